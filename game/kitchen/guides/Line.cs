namespace Talmoria;

/// <summary>A dish that begins as something raw, cooks in one of some pans and lies on one of some plates.</summary>
public sealed record Line(int Dish, int Raw, int FirstPan, int Pans, int FirstPlate, int Plates);
