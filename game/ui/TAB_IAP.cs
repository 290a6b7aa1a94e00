namespace Talmoria;

/// <summary>The tabs of the shop.</summary>
public enum TAB_IAP
{
    BUNDLES,
    GEM,
    BOOST,
}
