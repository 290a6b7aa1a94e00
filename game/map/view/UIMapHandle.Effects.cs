namespace Talmoria;

// The gift after a long absence, and how taps are kept away while something is shown.
public sealed partial class UIMapHandle
{
    private const string LastVisit = PlayerPrefKey.TIMEWELCOMEBACK;

    /// <summary>What a beginner gets in place of a booster that can't be used yet.</summary>
    private const int CoinsForUnknown = 50;

    private const float KeyCardTime = 4.2f;

    private static readonly TimeSpan LongAbsence = TimeSpan.FromHours(72);

    /// <summary>Keeps taps away, unless something is open that the player has to answer.</summary>
    public void SetBlock()
    {
        if (BoxReward2020.Instance == null) imgOvelay?.SetActive(true);
    }

    /// <summary>Keeps taps away while something opens that brings a popup; they only hurry it.</summary>
    public void Watch(float seconds)
    {
        SetBlock();
        Hurry.For(this, seconds);
        Delay(() => imgOvelay?.SetActive(false), seconds);
    }

    /// <summary>Gives a gift to a player who was away for three days; true when there was one. Where a lesson is due, it waits for the next visit.</summary>
    public bool SetTimeWelcomeback()
    {
        var away = Moments.Since(StoredSettings.GetText(LastVisit));
        if (away >= LongAbsence && IsWayFull) return false;
        StoredSettings.SetText(LastVisit, Moments.Now);
        if (away is null || away < LongAbsence || !ConnectDB.Read<Dictionary<int, ItemRewardWelcomeback>>("WelcomeBack").TryGetValue(1, out var gift)) return false;
        var grant = new RewardGrant("WELCOMEBACK", "WELCOMEBACK", "WELCOMEBACK");
        DataSyncUtils.ByItself(() =>
        {
            foreach (var (type, quantity) in gift.Rewards.Where(static reward => !ItemBoostInfor.IsUnknown(reward.Type))) grant.Give(type, quantity);
            grant.Give(REWARD_TYPE.Coins, CoinsForUnknown * gift.Rewards.Where(static reward => ItemBoostInfor.IsUnknown(reward.Type)).Sum(static reward => reward.Quantity));
        });
        imgOvelay?.SetActive(false);
        BoxReward2020.Present<WelcomeBack>(grant.Given);
        return grant.Given.Count > 0;
    }

    private static IEnumerator<Wait> IESetVariableEffectKeyCard()
    {
        if (!GameSetting.isEffectKeyCard) yield break;
        yield return Wait.Seconds(KeyCardTime);
        GameSetting.isEffectKeyCard = false;
    }
}
