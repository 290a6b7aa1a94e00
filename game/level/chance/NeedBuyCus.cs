/*
 * Adds guests to the running level for a booster or a watched ad; Lose ends the level instead.
 * Both ways of accepting meet in AddCus, which brings the level, GameSetting and the top bar to
 * the same new count. The booster way also counts its use for the level, the achievements and
 * tracking, which the ad way leaves out.
 */
namespace Talmoria;

/// <summary>Offers more guests after a missed goal.</summary>
public sealed class NeedBuyCus : LevelOffer
{
    /// <summary>So many more guests come for a booster.</summary>
    public const int Guests = 3;

    protected override int Booster => BoosterId.MoreCustomers;

    protected override VideoOffer Free { get; } = new(1, PlayerPrefKey.FREE_NMC_ADS_QUANTITY);

    protected override OfferNames Names { get; } = new("GAMEPLAY", "PopupNMC", "Buy_1bstNMC", "Buy_1bstNMC", "Rw_Ads_NMC", "Ads_NMC");

    /// <summary>
    /// While somebody can still be served the guests haven't run out, so the goal being out of
    /// reach is named as the reason.
    /// </summary>
    protected override string Reason => MoreTutorialBase.IsAnybodyToServe ? GoalLine.OutOfReachTerm : base.Reason;

    public override void Lose()
    {
        GameManage.Instance?.InitGameLose(1);
        SetPending(false);
    }

    protected override void SetPending(bool isPending) => GameSetting.isNeedCus = isPending;

    protected override void ShowContent()
    {
        txtContent.Text = Localization.Translate("Gameplay/nmc3");
        txtFree.Text = $"+{Free.Terms.Reward}";
    }

    protected override void OnUseBoost()
    {
        AddCus(Guests);
        if (GameManage.Instance is { } level) level._countNeedMorCus++;
        GameSetting.Count_NMC++;
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.MoreCustomers, 1);
        CountUse();
        MyFirebaseTracking.UseBoost(Booster);
    }

    protected override void OnUseAd() => AddCus(Free.Terms.Reward);

    private static void AddCus(int guests)
    {
        if (GameManage.Instance is not { } level) return;
        // Some may still be waiting when the goal has got out of reach.
        level.CusNum_Level = Math.Max(0, level.CusNum_Level) + guests;
        // A count below zero is raised to 0 before adding, so the guests arrive in full: -1 and 3
        // give 3, not 2. The top bar shows this same number.
        GameSetting.CUS_NUM = level.totalCusLevel = Math.Max(0, level.totalCusLevel) + guests;
        if (TopBar.instance is { } bar) bar.txtCUS_NUM.Text = $"{level.totalCusLevel}";
        level.UsingBoost(true);
        TopBar.instance?.ShowCloseCus(false);
    }

    [Template("UI/Gameplay/NeedBuyCus")]
    private static GameObject Build() => BuildMore<NeedBuyCus>("NeedBuyCus", "Boost_7", "ui/level/limit_customers", "ui/level/limit_customers");
}
