namespace Talmoria;

/// <summary>What a play of a level is for the season pass.</summary>
public enum SSP_Level_Type { FIRST, SECOND, NONE = 3 }
