namespace Talmoria;

/// <summary>One layer of a dish: which one it is and what it shows; without a picture it shows the one that it has.</summary>
public readonly record struct DishLayer(int Index, Func<string>? Picture = null, bool HasNaturalSize = false);
