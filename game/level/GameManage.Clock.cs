namespace Talmoria;

// The clock of the level, its rule, and the end of its guests or of its time.
public sealed partial class GameManage
{
    /// <summary>The station whose burning was shown last, so that the next time another one is shown.</summary>
    internal const string BurnCondition = "BurnCondition";

    private const int NoStation = 1000;
    private const float LastTapTime = 0.5f;
    private const float TimeBetweenOutlooks = 1;

    /// <summary>The part of a second that the clock of a time level has gathered.</summary>
    public float countSeconds;

    private double nextOutlook;
    private bool areDrinksHeld;

    /// <summary>The broken rule is being shown; what follows comes by itself.</summary>
    private Routine? judgement;

    /// <summary>The broken rule is being shown; no lesson begins meanwhile.</summary>
    public bool IsJudging => judgement is { IsRunning: true };

    /// <summary>The rule of the level if it was broken.</summary>
    public static LEVEL_TYPE BrokenRule => GameSetting.Condition_Level switch
    {
        LevelRule.NoTrash when GameSetting.isItemRecebin => LEVEL_TYPE.NO_RECYLE,
        LevelRule.NoBurning when GameSetting.isItemFire => LEVEL_TYPE.NO_BURN,
        LevelRule.NobodyLeaves when GameSetting.isHungry => LEVEL_TYPE.NO_CUSTOMER_LEAVE,
        _ => LEVEL_TYPE.NONE,
    };

    /// <summary>Nothing ends the level by itself any more.</summary>
    public void StopCountTimes()
    {
        Cancel(CountDownTimer);
        Cancel(CheckEndGame);
    }

    /// <summary>Stops the drinks, for a lesson about burnt food.</summary>
    public void PauseAnimCupWater() => HoldDrinks(true);

    public void UnPauseAnimCupWater() => HoldDrinks(false);

    private void StartCountdown()
    {
        if (!IsPending(CountDownTimer)) Repeat(CountDownTimer, 0, Tick);
    }

    private void pauseDozadudAnim()
    {
        var isStill = GameSetting.isOnPause || GameSetting.isNeedTimer;
        foreach (var rig in dozadudAnim) rig.Frozen = isStill;
        var isExplained = TutorialManage.Instance is { TutorialBurn: true };
        if (isExplained && !areDrinksHeld) PauseAnimCupWater();
        else if (!isExplained && areDrinksHeld) UnPauseAnimCupWater();
        foreach (var station in ManageRestarant.Instance?.ObjClockJuice ?? []) station.Hold(isStill || areDrinksHeld);
    }

    private void HoldDrinks(bool held)
    {
        areDrinksHeld = held;
        ManageSoundJuice.ManageSound(!held);
    }

    private void CountDownTimer()
    {
        if (GameSetting.isOnPause || IsLesson || GameSetting.CUS_NUM < 1) return;
        if (!isEnding && !_endGame && BrokenRule is not LEVEL_TYPE.NONE and var rule)
        {
            Judge(rule);
            return;
        }
        if (GameSetting.HasClock) CountSecond();
        else if (IsEmpty) End();
        else if (Clock.Time >= nextOutlook) LookAhead();
    }

    // Adding up all orders takes too much to do it at every tick.
    private void LookAhead()
    {
        nextOutlook = Clock.Time + TimeBetweenOutlooks;
        if (!PlaysToEnd && !isEnding && !_endGame && MoreTutorialBase.IsAnybodyToServe && !BestEnding.ReachesGoal()) EndOutOfReach();
    }

    private bool IsAnythingToServe => lstBar.Exists(static seat => seat.ObjCustomerCurrent is { } guest && Alive(guest) && guest.ProductID.Exists(ManageRestarant.IsReady));

    private bool IsEmpty => CusNum_Level < 1 && GameSetting.LstCustomerCreate.TrueForAll(static guest => guest.isLeave) && !_endGame;

    private void CountSecond()
    {
        countSeconds += Tick;
        if (countSeconds >= 1)
        {
            GameSetting.CUS_NUM--;
            countSeconds = 0;
        }
        TopBar.instance?.ConvertIntToTime(GameSetting.CUS_NUM);
        if (GameSetting.CUS_NUM == 0) StartRoutine(EndTime());
    }

    // Whoever was about to serve a finished dish when the time ran out may still do it.
    private IEnumerator<Wait> EndTime()
    {
        for (var left = LastTapTime; left > 0 && IsAnythingToServe; left -= GameSetting.isOnPause ? 0 : Clock.Delta) yield return Wait.Frame;
        UIGameplayManager.Instance?.ShowLockClick(true);
        GameSetting.isNeedTimer = true;
        EndgameLevelTime();
    }

    // Who has everything still pays; everybody else goes.
    private void EndgameLevelTime()
    {
        foreach (var guest in GameSetting.LstCustomerCreate.ToArray())
        {
            if (guest.MoveTarget != Target.GOTOBAR)
            {
                guest.GameObject.SetActive(false);
                GameSetting.LstCustomerCreate.Remove(guest);
            }
            else if (guest.ProductID.Count == 0)
            {
                if (!guest.isPayment) guest.PaymentEndTime();
            }
            else
            {
                guest.ExitTimeLest(false);
            }
        }
        StopCountTimes();
        Repeat(CheckEndGame, 0, Tick);
        Hurry.While(this, () => !_endGame, TimeToSee);
    }

    private void CheckEndGame()
    {
        if (!IsEmpty || IsLesson || GameSetting.isOnPause) return;
        StopCountTimes();
        End();
    }

    // The level stands still while the broken rule is shown. The first time a second chance follows, later the level is lost.
    private void Judge(LEVEL_TYPE rule)
    {
        GameSetting.OnPauseGame();
        if (IsJudging || (GameSetting.isShowChane && !GameSetting.isUsedChanceBoost)) return;
        if (TutorialManage.Instance is { } overlay)
        {
            overlay.EndLesson();
            overlay.SetBlockInput(true);
            overlay.ShowFocus(rule == LEVEL_TYPE.NO_BURN ? TakeBurningStation() : null);
        }
        if (TopBar.instance is { } bar)
        {
            bar.RotateIfinish();
            if (bar.NoteIsfinish != null) bar.NoteIsfinish.Text = GameSetting.OnGetGoalDescription(rule) ?? "";
        }
        judgement = StartRoutine(GameSetting.isUsedChanceBoost ? OnShowGameLost(1) : OnShowChancePopup(rule));
        Hurry.While(judgement, TimeToSee);
    }

    private GameObject? TakeBurningStation()
    {
        var last = StoredSettings.GetInt(BurnCondition, NoStation);
        for (var i = 0; i < LstItemClick.Count; i++)
        {
            if (i == last || LstItemClick[i]._clock is not { Burn: true }) continue;
            StoredSettings.SetInt(BurnCondition, i);
            return LstItemClick[i].GameObject;
        }
        return null;
    }
}
