namespace Talmoria;

/// <summary>The fixed packs of the shop. Those of the bundles 2 to 6 don't exist yet.</summary>
public enum IAPType
{
    IAP_GEMPACK1,
    IAP_GEMPACK2,
    IAP_GEMPACK3,
    IAP_GEMPACK4,
    IAP_GEMPACK5,
    IAP_GEMPACK6,
    IAP_STARTERPARK,
    IAP_COMBO1,
    IAP_STARTERPARK_SALESOFF,
    IAP_COMBO2,
    IAP_COMBO3,
    IAP_COMBO4,
    IAP_BundlePack1,
    IAP_BundlePack2,
    IAP_BundlePack3,
    IAP_BundlePack4,
    IAP_BundlePack5,
    IAP_BundlePack6,
    IAP_BundlePack1_Sale,
    IAP_Limited_Sale,
    IAP_COMBO5,
    IAP_COMBO6,
    IAP_GEMPACK7,
    IAP_GEMPACK8,
}
