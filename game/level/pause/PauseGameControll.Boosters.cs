/*
 * Handles the boosters of the pause panel from opening to closing. CheckShowBoost refills them and
 * decides whether their row or the goals are seen. A tap goes through Choose, which only marks a
 * booster or puts it back; SetDataBoost spends the marked ones and starts their effects when the
 * level goes on. Recommend runs beside this as a routine and hangs a bubble on one slot. All of
 * them read the boosters array, which has to be built first.
 */
namespace Talmoria;

// The boosters that can be added to the running level; who has none yet reads the goals in their place.
public sealed partial class PauseGameControll
{
    private const float EffectDelay = 0.5f;

    /// <summary>
    /// The swings change sides and lose 0.5 each time; the closing 0 leaves the bubble upright.
    /// Nine turns of 0.1 take 0.9 together.
    /// </summary>
    private static readonly float[] Wobble = [-4, 3.5f, -3, 2.5f, -2, 1.5f, -1, 0.5f, 0];

    /// <summary>The bubble that points at the booster which suits the level.</summary>
    public GameObject RecommentBubble = null!;

    private GameObject boosterRow = null!;
    private GameObject goalRows = null!;
    private (Image Picture, Label Text)[] goals = [];
    private PauseBooster[] boosters = [];
    private GameObject? cloneRecommend;
    private Tween tweenrecommend;

    /// <summary>
    /// The index is a position in the boosters array and has nothing to do with the number in the
    /// method's name: OnclickBoost6 chooses index 1.
    /// </summary>
    public void OnclickBoost1() => Choose(0);

    public void OnclickBoost6() => Choose(1);

    public void OnclickBoost3() => Choose(2);

    public void OnclickBoost11() => Choose(3);

    public void OnclickBoost26() => Choose(4);

    private void CheckShowBoost()
    {
        // Fill drops every mark left from an earlier opening and reads the owned count again.
        foreach (var booster in boosters) booster.Fill();
        var hasBoosters = Array.Exists(boosters, static booster => !booster.IsLocked);
        boosterRow.SetActive(hasBoosters);
        goalRows.SetActive(!hasBoosters);
        // A level without a goal or without a rule shows its limit in that row instead.
        ShowGoal(0, GoalLine.Goal ?? GoalLine.Limit);
        ShowGoal(1, GoalLine.Rule ?? GoalLine.Limit);
    }

    private void ShowGoal(int row, GoalLine goal) => (goals[row].Picture.PictureName, goals[row].Text.Text) = goal;

    private void Choose(int index)
    {
        var booster = boosters[index];
        AudioManage.instance.PlayButtonClick();
        MyFirebaseTracking.UserBoost();
        if (index < 3) ByteBrewTracking.DefintionBoost = "gamepause";
        // A locked booster gets only a warning and never reaches Toggle. Toggle returns false when
        // the booster is unmarked and none is left, and then its info popup opens in place of the
        // panel.
        if (booster.IsLocked) UIController.Instance?.InitPopupWarning(1, booster.Slot.GameObject, BoostGameplay.OpensAt(booster.UnlockLevel), new Vector2(0, 75), 1);
        else if (!booster.Toggle()) ShowUiBoost(booster.Id);
    }

    // The panel comes back when the player has bought some, or has seen enough.
    private void ShowUiBoost(int id)
    {
        HidePause();
        GameSetting.PauseByPlayer(false);
        BoostGameplay.Instance?.InitPopupInfoBoost(id);
    }

    private void SetDataBoost()
    {
        // Spending has its own loop first. Spend leaves usingBoost set, so the loop below still
        // knows which boosters were marked.
        foreach (var booster in boosters) booster.Spend();
        if (GameManage.Instance is not { } level) return;
        foreach (var booster in boosters)
        {
            // Fast cooking counts at every pause, also when it was chosen before the level.
            if (!booster.usingBoost && !(booster.Id == BoosterId.FastCooking && GameSetting.isUsingFaskcook)) continue;
            FlashSaleManager.lstBoostUse.Add(booster.Id);
            switch (booster.Id)
            {
                case BoosterId.NoBurn:
                    level.InitEffectBoost1();
                    break;
                case BoosterId.DoubleCoins:
                    level.InitEffectBoost3(EffectDelay);
                    GameSetting.AddScoreDailyTask(DailyTaskId.DoubleCoinsUsed, 1);
                    break;
                case BoosterId.EasyCombo:
                    TopBar.instance?.UseBoost11();
                    EventDispatcher.Instance.Dispatch(EventName.UsingBoost11, true);
                    break;
                case BoosterId.HelpingHand:
                    level.InitEffectBoost26(EffectDelay);
                    break;
            }
            GameSetting.MarkBoostUsed(booster.Id);
        }
    }

    private IEnumerator<Wait> Recommend()
    {
        yield return Wait.Frame;
        var recommended = GameSetting.Recommend_Boost;
        if (Array.Find(boosters, booster => booster.Id == recommended) is not { } suited || GameData.OnGetLevel(1) < suited.UnlockLevel) yield break;
        // No copy is made: this is the bubble itself, moved to the slot. The field is set only
        // while the bubble is in use, and OnDisable hides it and sets the field back to null.
        cloneRecommend = RecommentBubble;
        cloneRecommend.SetParent(suited.Slot.GameObject);
        cloneRecommend.LocalPosition = new Vector2(0, 50);
        cloneRecommend.LocalRotation = 0;
        cloneRecommend.LocalScale = new Vector2(0.5f);
        cloneRecommend.SetActive(true);
        cloneRecommend.TweenScale(1, 0.3f);
        Repeat(AnimRecommend, 2, 4);
    }

    private void AnimRecommend()
    {
        if (cloneRecommend is not { } bubble) return;
        // The former wobble is stopped first, so that two sequences don't turn the bubble at the
        // same time.
        tweenrecommend.Kill();
        var sequence = bubble.TweenSequence();
        foreach (var angle in Wobble) sequence = sequence.Then(bubble.TweenRotation(angle, 0.1f));
        tweenrecommend = sequence;
    }
}
