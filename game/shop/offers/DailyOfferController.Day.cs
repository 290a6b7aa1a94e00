namespace Talmoria;

// The day of the offer, by the server's clock: what was taken, and how the next one gets better or easier.
public sealed partial class DailyOfferController
{
    /// <summary>The level of world 1 from which on there is an offer.</summary>
    public const int FirstLevel = 8;

    private const int Packs = 2;
    private const string Shown = "isShowDaily";

    /// <summary>When the offer of the day began.</summary>
    public static string TimeDailyOffer
    {
        get => StoredSettings.GetText("TimeDailyOffer");
        private set => StoredSettings.SetText("TimeDailyOffer", value);
    }

    /// <summary>The videos that were watched today for the free gifts, and all that were asked for.</summary>
    public static int CountAds
    {
        get => StoredSettings.GetInt("CountAds");
        private set => StoredSettings.SetInt("CountAds", value);
    }

    public static int TotalCountAds
    {
        get => StoredSettings.GetInt("TotalCountAds");
        set => StoredSettings.SetInt("TotalCountAds", value);
    }

    /// <summary>What the packs that were taken today are worth.</summary>
    public static float PriceDaily
    {
        get => StoredSettings.GetFloat("PriceDaily");
        set => StoredSettings.SetFloat("PriceDaily", value);
    }

    /// <summary>Whether something of the day is still to be had.</summary>
    public static bool IsOn => GameData.OnGetLevel(1) >= FirstLevel && Left > TimeSpan.Zero && !IsUsedUp;

    /// <summary>The time until the next offer.</summary>
    public static TimeSpan Left => Began?.Date.AddDays(1) - TimeUtils.GetStableServerTime() ?? TimeSpan.Zero;

    private static DateTime? Began => Moments.Read(TimeDailyOffer, TimeUtils.GetStableServerTime());

    /// <summary>Whether one of the day's packs is still to be had.</summary>
    public static bool HasPacks => BuyPackUpgrade.Count < Packs;

    private static bool IsUsedUp => !HasPacks && CountAds >= FreePack.Quantity;

    /// <summary>The packs that were taken today.</summary>
    private static List<int> BuyPackUpgrade
    {
        get => Numbers("BuyPackUpgrade");
        set => StoredSettings.SetText("BuyPackUpgrade", Json.Write(value));
    }

    /// <summary>The free gifts that were drawn today, by their places in the list.</summary>
    private static List<int> DataClaimOfferFree
    {
        get => Numbers("DataClaimOfferFree");
        set => StoredSettings.SetText("DataClaimOfferFree", Json.Write(value));
    }

    /// <summary>The free gifts of the day; new tables count from the next day on.</summary>
    private static DailyOfferStage FreePack
    {
        get
        {
            var stored = StoredSettings.GetText("DataPackFree");
            if (stored.Length > 0 && Json.TryRead<DailyOfferStage>(stored, "DataPackFree", out var today)) return today;
            StoredSettings.SetText("DataPackFree", Json.Write(Stage));
            return Stage;
        }
    }

    private static DailyOfferStage Stage => dicStage.GetValueOrDefault(Wallet.stageOffer) ?? new DailyOfferStage();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Begins the offer of a new day. Who has watched many videos gets an easier stage, who has taken many packs a better one.</summary>
    public static void CheckDay()
    {
        var now = TimeUtils.GetStableServerTime();
        var isFirst = Began == null;
        if (Began?.Date == now.Date) return;
        TimeDailyOffer = GameSetting.ConvertTimeToString(now);
        if (isFirst) return;
        if (TotalCountAds >= Stage.TotalAds) Wallet.stageOffer = Math.Max(1, Wallet.stageOffer - 1);
        if (PriceDaily >= Stage.PriceStage) Wallet.stageOffer = Math.Min(Math.Max(1, dicStage.Count), Wallet.stageOffer + 1);
        foreach (var ofTheDay in new[] { "DataPackFree", "CountAds", "TotalCountAds", "PriceDaily", "BuyPackUpgrade", "DataClaimOfferFree" }) StoredSettings.Delete(ofTheDay);
    }

    /// <summary>Shows the first offer when it comes.</summary>
    [MapPopup(MapMoment.Novelty, 10)]
    public static bool Introduce() => IsOn && HasPacks && OfferPause.Introduce(Shown, FirstLevel, static popups => popups.InitIAPDailyOffer());

    [MapPopup(MapMoment.DrawnOffer, 4)]
    private static bool OfferToday() => IsOn && HasPacks && OfferPause.Open(Shown, static popups => popups.InitIAPDailyOffer());

    private static List<int> Numbers(string key) => StoredSettings.GetText(key) is { Length: > 0 } stored ? Json.Read<List<int>>(stored, key) : [];
}
