/*
 * Gives a level that has run out of time more seconds for a booster or a watched ad; Lose ends the
 * level instead. Both ways of accepting go through AddTime, which sets the time and lets play go
 * on, and the booster way then counts its use.
 */
using System.Globalization;

namespace Talmoria;

/// <summary>Offers more time after a missed goal.</summary>
public sealed class NeedBuyTimes : LevelOffer
{
    /// <summary>
    /// Guests derives from this too: with 20 served and a CacheTarget of 60, 20 * 30 / 60 gives 10,
    /// while 4 served give 2, which is raised to 3.
    /// </summary>
    private const int Seconds = 30;

    /// <summary>So many guests can be served in that time: as many as before, and at least some who are patient.</summary>
    internal static int Guests => Math.Max(NeedBuyCus.Guests, GameSetting.ServedGuests * Seconds / Math.Max(1, GameSetting.CacheTarget));

    protected override int Booster => BoosterId.MoreTime;

    protected override VideoOffer Free { get; } = new(2, PlayerPrefKey.FREE_NMT_ADS_QUANTITY);

    protected override OfferNames Names { get; } = new("GAMEPLAY", "Popup_NTM", "Buy1_bts", "Buy3_bts", "Rw_Ads_NMT", "Ads_NMT");

    public override void Lose()
    {
        GameManage.Instance?.InitGameLose(1);
        SetPending(false);
    }

    protected override void SetPending(bool isPending) => GameSetting.isNeedTimer = isPending;

    protected override void ShowContent()
    {
        txtContent.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Gameplay/nmt1"), Seconds);
        txtFree.Text = $"+{Free.Terms.Reward}";
    }

    protected override void OnUseBoost()
    {
        AddTime(Seconds);
        if (GameManage.Instance is { } level) level._countNeedMoreTimes++;
        GameSetting.Count_NMT++;
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.MoreTime, 1);
        CountUse();
        BoostGameplay.Report(Booster);
    }

    protected override void OnUseAd() => AddTime(Free.Terms.Reward);

    private static void AddTime(int seconds)
    {
        // CUS_NUM takes seconds here, not guests, and is overwritten: whatever stood there doesn't
        // add to the new time.
        GameSetting.CUS_NUM = seconds;
        UIGameplayManager.Instance?.ShowLockClick(false);
        GameManage.Instance?.UsingBoost(true);
        // Play is unlocked before this check, so a missing top bar leaves out the display alone.
        if (TopBar.instance is not { } bar) return;
        bar.ShowTimeUp(false);
        bar.IconTypeLevel.Get<EffectClock>()!.Enabled = false;
    }

    [Template("UI/Gameplay/NeedBuyTime")]
    private static GameObject Build() => BuildMore<NeedBuyTimes>("NeedBuyTime", "Boost_8", "ui/clock", "ui/level/limit_time");
}
