namespace Talmoria;

public static partial class MyFirebaseTracking
{
    /// <summary>Notes what an upgrade has cost.</summary>
    public static void SpenCurrencyUpgrade(string LaslevelPlayed, string Detail, int coin_before, int coin_change, int coin_after, int Gem_before, int Gem_change, int Gem_after, string Server_user_id, bool is_tester) =>
        Services.Analytics.Send("Buy_Upgrade",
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
}
