using System.Globalization;

namespace Talmoria;

// Builds also fill a bar, and a full bar is a gift.
public sealed partial class MissionController
{
    private const string GiftAhead = "MissionNew/BigGift";
    private const string GiftWaits = "TaptoClaim";
    private const float FillTime = 0.5f;
    private const float LightTime = 18;

    private ProgressView barMSB = null!;
    private Label txtGift = null!;
    private Button btnRewardMSB = null!;
    private EffectGift shaking = null!;
    private GameObject giftHand = null!;
    private Image imgLight = null!;

    /// <summary>Something was built since the list was last seen, so the bar grows before the player's eyes.</summary>
    public static bool UserinteractMission { get; set; }

    /// <summary>Whether a gift waits to be taken.</summary>
    public static bool HasGift => ShownStep is >= 0 and var shown && DecorateController.Instance!.lstProcessMSB[shown].process >= GameSetting._MissionBigData[shown].CountNeed;

    private static int ShownStep => DecorateController.Instance?.lstProcessMSB.FindIndex(static step => !step.Rewarded) ?? -1;

    /// <summary>Takes the gift of a full bar; before that, shows what it holds.</summary>
    public void ClaimMSB()
    {
        if (BoxReward2020.Instance is { HoldsUp: true } || FlyingCard || ShownStep is not (>= 0 and var shown)) return;
        AudioManage.instance.PlayButtonNormalClick();
        if (!HasGift)
        {
            ShowGift(GameSetting._MissionBigData[shown]);
            return;
        }
        TakeGift();
        Hide();
    }

    /// <summary>Gives what a full bar has earned.</summary>
    public static void TakeGift()
    {
        var (decoration, shown) = (DecorateController.Instance!, ShownStep);
        decoration.lstProcessMSB[shown].Rewarded = true;
        decoration.SaveBigMission();
        Present(
            new RewardGrant("GIF BOX DECORATE", "Reward_missionBig", "GIF_BOX_DECORATE").Give(GameSetting._MissionBigData[shown].Rewards),
            static () => GameSetting.showAdsMisionBigDecorate("Decorate MissionBig"));
    }

    // The counters to which rewards fly aren't all on the bar of the decoration.
    private static void Present(RewardGrant grant, Action? closed = null)
    {
        UIController.Instance?.ShowStrip(true, true, true, grant);
        BoxReward2020.Present<GiftBoxReward>(grant.Given, () =>
        {
            MiniTopbar.Instance?.Release(grant);
            closed?.Invoke();
        });
    }

    private void ShowGift(MissionBigData gift)
    {
        UIController.Instance?.InitReviewReward(btnRewardMSB.GameObject.Position);
        if (ReviewRewardMSB.Instance is not { } bubble) return;
        foreach (var (type, number) in gift.Rewards) bubble.CreateOneItem(type, number);
        bubble.PointAt(btnRewardMSB.GameObject);
    }

    private void UpdateUIMSB()
    {
        var isGrowing = UserinteractMission;
        UserinteractMission = false;
        var shown = ShownStep;
        btnRewardMSB.GameObject.SetActive(shown >= 0);
        txtGift.GameObject.SetActive(shown >= 0);
        if (shown < 0)
        {
            ShowPart(1);
            return;
        }
        var steps = DecorateController.Instance!.lstProcessMSB;
        var (built, need) = (steps[shown].process, (float)GameSetting._MissionBigData[shown].CountNeed);
        // A build that went on into the next step has changed nothing here.
        var before = isGrowing && steps.ElementAtOrDefault(shown + 1) is { process: 0 } ? Math.Max(0, built - 1) : built;
        ShowPart(before / need);
        barMSB.Bar.GameObject.TweenFloat(before / need, built / need, FillTime, part => barMSB.Bar.Value = part).Ease(Ease.Linear).OnDone(() =>
        {
            ShowPart(built / need);
            var isFull = built >= need;
            shaking.Enabled = isFull;
            giftHand.SetActive(isFull);
            txtGift.Bind(isFull ? GiftWaits : GiftAhead);
            imgLight.GameObject.SetActive(isFull);
            if (isFull) imgLight.GameObject.TweenRounds(-360, LightTime).Ease(Ease.Linear).Forever();
        });
    }

    private void ShowPart(float part)
    {
        barMSB.Bar.Value = part;
        barMSB.Text.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(part * 100)}%");
    }
}
