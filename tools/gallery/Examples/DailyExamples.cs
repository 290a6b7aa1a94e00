namespace Talmoria.Gallery;

/// <summary>What is new every day, as players meet it.</summary>
internal static class DailyExamples
{
    [Example(typeof(DailyBonusController), "Third day")]
    private static void ThirdDay(GameObject popup) => Bonus(3, 1);

    [Example(typeof(DailyBonusController), "Last day")]
    private static void LastDay(GameObject popup)
    {
        Services.Ads = new RecordedAds();
        Bonus(7, 1);
    }

    [Example(typeof(DailyBonusController), "Claimed today")]
    private static void ClaimedToday(GameObject popup) => Bonus(5, 0);

    [Example(typeof(DailyBonusController), "Doubled")]
    private static void Doubled(GameObject popup)
    {
        Services.Ads = new RecordedAds();
        Bonus(3, 1);
        popup.SetActive(true);
        popup.Get<DailyBonusController>()!.WatchAds();
    }

    private static void Bonus(int day, int daysAgo)
    {
        StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, day);
        DataManager.GetInstance().m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(-daysAgo));
    }
}
