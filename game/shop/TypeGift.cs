namespace Talmoria;

/// <summary>How often a gift of the shop is free.</summary>
public enum TypeGift
{
    Daily,
    Weekly,
}
