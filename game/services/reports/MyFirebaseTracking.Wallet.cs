/*
 * Reports changes of coins and gems, the use and purchase of boosters, upgrades and visits to the
 * store. Coin and gem changes both run through SendChange, which works out the earlier balance
 * from the present one. The purchase events send the amounts before and after just as their
 * callers give them. UserBoost differs from the rest, since it sets a user property instead of
 * sending an event.
 */
namespace Talmoria;

// How coins, gems and boosters come and go.
public static partial class MyFirebaseTracking
{
    /// <summary>
    /// Boosters are numbered from 1 to this in the property, while the values of BOOST_TYPE that
    /// are read run from 0 to 11.
    /// </summary>
    private const int LastCountedBooster = 12;

    /// <summary>
    /// Call this after the coins have changed, since the present balance is taken as the value
    /// after. The change carries its sign, negative for spending.
    /// </summary>
    public static void TrackCoinChange(string _changeType, string _desc, string _detail, int value_change) =>
        SendChange("CoinChange", _changeType, _desc, _detail, value_change, GameConstan.GetCoin());

    /// <summary>
    /// The same rule as for coins: the gems must already be booked when this is called.
    /// </summary>
    public static void TrackGemChange(string _changeType, string _desc, string _detail, int value_change) =>
        SendChange("GemChange", _changeType, _desc, _detail, value_change, GameConstan.GetGem());

    /// <summary>Notes the use of a booster.</summary>
    public static void UseBoost(int boost_id) => MyFirebase.TrackEvent($"UseBoost_{boost_id}", [.. LevelBlock, ("boost_id", boost_id)]);

    /// <summary>Notes how many boosters the player has.</summary>
    public static void UserBoost()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        // Writes one JSON object with an entry for each number, such as "boost_1":{"Value":3}. The
        // cast takes one off, so boost_1 reads the booster with enum value 0 and boost_12 the one
        // with 11.
        SetUserProperties("BOOST", Json.Write(Enumerable.Range(1, LastCountedBooster).ToDictionary(static number => $"boost_{number}", number => new Dictionary<string, int> { ["Value"] = wallet.GetBooster((BOOST_TYPE)(number - 1)) })));
    }

    /// <summary>Notes that boosters were taken for gems.</summary>
    public static void SpendCurrencyBoost(string Location, string LaslevelPlayed, string Detail, int Quantity_before, int Quantity_change, int Quantity_after, int Gem_before, int Gem_change, int Gem_after, string Server_user_id, bool is_tester, bool is_use) =>
        MyFirebase.TrackEvent("Buy_Boost",
            ("Location", Location),
            ("Last_Level_Played", LaslevelPlayed),
            ("Detail", Detail),
            ("Quantity_before", Quantity_before),
            ("Quantity_change", Quantity_change),
            ("Quantity_after", Quantity_after),
            ("Gem_before", Gem_before),
            ("Gem_change", Gem_change),
            ("Gem_after", Gem_after),
            ("Server_user_id", Server_user_id),
            ("is_tester", is_tester),
            ("is_Use", is_use));

    /// <summary>Notes what an upgrade has cost.</summary>
    public static void SpenCurrencyUpgrade(string LaslevelPlayed, string Detail, int coin_before, int coin_change, int coin_after, int Gem_before, int Gem_change, int Gem_after, string Server_user_id, bool is_tester) =>
        MyFirebase.TrackEvent("Buy_Upgrade",
            ("Last_Level_Played", LaslevelPlayed),
            ("Detail", Detail),
            ("coin_before", coin_before),
            ("coin_change", coin_change),
            ("coin_after", coin_after),
            ("Gem_before", Gem_before),
            ("Gem_change", Gem_change),
            ("Gem_after", Gem_after),
            ("Server_user_id", Server_user_id),
            ("is_tester", is_tester));

    /// <summary>Notes that something was taken for gems.</summary>
    public static void ClickBuyItem(string ItemID, string ItemName, bool isPremium) =>
        MyFirebase.TrackEvent("ClickBuyItem", [.. LevelBlock, ("StoreName", ""), ("isPremium", isPremium), ("item_id", ItemID), ("item_name", ItemName)]);

    /// <summary>Notes where the lucky wheel will stop.</summary>
    public static void TrackRewardSpinWhell(string Key, int LevelStart, int LevelEnd, int IDMap, bool is_tester) =>
        MyFirebase.TrackEvent("SpinWheel_" + Key, ("SpinWheel_", Key), ("LevelStart", LevelStart), ("LevelEnd", LevelEnd), ("Map", IDMap), ("is_tester", is_tester));

    public static void StoreOpened(string StoreName, bool isPremium) => MyFirebase.TrackEvent("StoreOpened", [.. LevelBlock, ("StoreName", StoreName), ("isPremium", isPremium)]);

    public static void ShowStarterPack() => MyFirebase.TrackEvent("ShowStarterPack", LevelBlock);

    /// <summary>
    /// The earlier balance isn't measured but derived as after less change: a balance of 470 after
    /// a change of -30 gives 500 before. A call made ahead of the booking would therefore shift
    /// both figures.
    /// </summary>
    private static void SendChange(string name, string changeType, string desc, string detail, int change, int after)
    {
        // The map is asked first, so it wins if both screens exist. With neither there is no
        // location, and the pair is left out of the event altogether instead of being sent empty.
        var location = UIMapHandle.Instance != null ? "MAP" : UIGameplayManager.Instance != null ? "GAMEPLAY" : null;
        // In an extra level the caller's detail is replaced by "LevelExtra".
        MyFirebase.TrackEvent(name,
        [
            ("change_type", changeType),
            ("desc", desc),
            ("detail", GameSetting.isPlayLevelExtra ? "LevelExtra" : detail),
            ("value_change_new", change),
            ("value_after", after),
            ("value_before", after - change),
            .. location == null ? [] : new (string, object?)[] { ("location", location) },
        ]);
    }
}
