namespace Talmoria;

/// <summary>Whether a station burns its food when nobody takes it.</summary>
public enum TypeCook
{
    Burn, NoBurn,
}
