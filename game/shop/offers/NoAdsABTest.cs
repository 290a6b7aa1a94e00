namespace Talmoria;

/// <summary>Names what costs a video by pictures or by a text, as the table wants it.</summary>
public sealed class NoAdsABTest : Component
{
    /// <summary>1 when pictures are shown.</summary>
    public static int OpenIconAdsShop { get; set; }

    public List<GameObject> lstIconAds { get; } = [];

    public GameObject? txtAds { get; set; }

    protected override void OnEnable()
    {
        foreach (var icon in lstIconAds) icon.SetActive(OpenIconAdsShop == 1);
        txtAds?.SetActive(OpenIconAdsShop != 1);
    }

    [OnGameStart]
    private static void Reset() => OpenIconAdsShop = 0;
}
