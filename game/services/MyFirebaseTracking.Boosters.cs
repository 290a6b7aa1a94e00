namespace Talmoria;

public static partial class MyFirebaseTracking
{
    /// <summary>Notes how many boosters the player has.</summary>
    public static void UserBoost()
    {
        var wallet = DataManager.GetInstance().m_DataCurrency;
        Services.Analytics.SetProperty("BOOST", Json.Write(Enumerable.Range(1, 12).ToDictionary(static number => $"boost_{number}", number => wallet.GetBooster((BOOST_TYPE)(number - 1)))));
    }

    /// <summary>Notes the use of a booster.</summary>
    public static void UseBoost(int boost_id) => Services.Analytics.Send($"UseBoost_{boost_id}",
        ("level", GameSetting.Num_Levels),
        ("res_id", GameSetting.IDRestaurant),
        ("res_level_id", $"{GameSetting.IDRestaurant}_{GameSetting.Num_Levels}"),
        ("sceneName", $"{GameSetting.STATUSGAME}"),
        ("boost_id", boost_id));

    /// <summary>Notes that boosters were taken for gems.</summary>
    public static void SpendCurrencyBoost(string Location, string LaslevelPlayed, string Detail, int Quantity_before, int Quantity_change, int Quantity_after, int Gem_before, int Gem_change, int Gem_after, string Server_user_id, bool is_tester, bool is_use) =>
        Services.Analytics.Send("Buy_Boost",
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
}
