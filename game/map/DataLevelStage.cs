namespace Talmoria;

/// <summary>The stars of a world's levels, by their numbers.</summary>
public sealed class DataLevelStage : DataManagerBase;
