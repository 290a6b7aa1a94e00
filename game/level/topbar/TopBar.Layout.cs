/*
 * Sets up the bar from the level's settings: its limit, its goal, its rule and the size of the
 * board. RefreshUI takes down the signs, fills in counter, goal and rule, and ends a combo left
 * open. ShowRule settles the size through SetUIBig or SetUISmall, which lead by TakeSize to Fit,
 * where the board is scaled to the window. Later times come in through ConvertIntToTime, which
 * ShowCounter also uses for the first number when it is large enough.
 */
namespace Talmoria;

// What the bar shows for the level.
public sealed partial class TopBar
{
    private const float ClockSize = 0.35f;
    private const int MostGuests = 29;
    private const float BoardMargin = 26;
    private const int LastSeconds = 10;
    private const float SecondPulse = 0.6f;

    private static readonly Color Alarming = new(1, 0.8f, 0.2f);

    /// <summary>
    /// The second written last. Calls that repeat it are skipped, so the pulse isn't started again
    /// within the same second.
    /// </summary>
    private int shownTime;

    /// <summary>Lays the bar out for the level.</summary>
    public void RefreshUI()
    {
        ShowCloseCus(false);
        ShowTimeUp(false);
        ShowCounter();
        ShowValue(0);
        efFull.SetActive(false);
        ShowGoal();
        ShowRule();
        // Also runs with no combo open: a count of zero drops no stars, and the dial is still
        // hidden and set back to its plain look.
        ResetCombo();
        UpdateUIBoost11(EventName.UsingBoost11, GameSetting.useBoost11);
    }

    /// <summary>Shows the seconds that are left.</summary>
    public void ConvertIntToTime(int time)
    {
        if (time == 0) ShowTimeUp(true);
        if (time != shownTime) ShowSecond(time);
        // The alarm starts at exactly 10, and under5s keeps further calls with 10 from starting it
        // again. A time above 10 arms it anew, so it rings again if seconds are added.
        if (time == LastSeconds && !under5s)
        {
            clockAlarm.Enabled = true;
            AudioManage.instance.PlayTimeClockSound();
            under5s = true;
        }
        if (time > LastSeconds) under5s = false;
    }

    /// <summary>Makes room for a rule.</summary>
    public void SetUIBig()
    {
        TakeSize("big", -187, 0, true);
        SetPosDeco(1);
    }

    public void SetUISmall()
    {
        TakeSize("small", -131, 56, false);
        SetPosDeco(0);
    }

    // The last seconds beat, ever harder.
    private void ShowSecond(int time)
    {
        shownTime = time;
        txtCUS_NUM.Text = $"{time}";
        var isLast = time <= LastSeconds;
        txtCUS_NUM.Color = isLast ? Alarming : Color.White;
        // Back to full size first, so that a pulse doesn't build on what is left of the one
        // before. The strength grows by 0.02 a second: 1.15 at 10, 1.25 at 5, 1.35 at 0.
        objLevelType.LocalScale = Vector2.One;
        if (isLast) objLevelType.TweenScale(1.15f + 0.02f * (LastSeconds - time), SecondPulse).Ease(Ease.Punch);
    }

    private void ShowCounter()
    {
        var isTime = GameSetting.Mode_Level == 1;
        IconTypeLevel.PictureName = isTime ? "ui/level/bar_clock" : "ui/level/limit_customers";
        IconTypeLevel.GameObject.LocalPosition = new Vector2(-20, 0);
        if (isTime)
        {
            // The native size comes first because the next line multiplies: without it a second
            // refresh would shrink the clock from 0.35 to about 0.12.
            IconTypeLevel.SetNativeSize();
            IconTypeLevel.GameObject.Size *= ClockSize;
        }
        else
        {
            txtCUS_NUM.GameObject.LocalPosition = new Vector2(25, 0);
        }
        // From 30 on the number is shown as seconds, with colour, pulse and alarm; 29 or less is
        // written as it is.
        if (GameSetting.CUS_NUM > MostGuests)
        {
            ConvertIntToTime(GameSetting.CUS_NUM);
            isTypeLevelTimes = true;
            Explain(btnInfoGoal1, "TargetMode2");
        }
        else
        {
            txtCUS_NUM.Text = $"{GameSetting.CUS_NUM}";
            Explain(btnInfoGoal1, "TargetMode1");
        }
    }

    private void ShowGoal()
    {
        (levelType, var picture, var term) = GameSetting.Type_Level switch
        {
            1 => (LEVEL_TYPE.COIN, "", "InfoCOIN"),
            2 => (LEVEL_TYPE.DISH, GoalLine.Dishes, "InfoDISH"),
            3 => (LEVEL_TYPE.LIKE, "ui/level/goal_likes", "InfoLIKE"),
            4 => (LEVEL_TYPE.COMBO, "ui/level/goal_combo", "InfoCOMBO"),
            _ => (LEVEL_TYPE.NONE, "", ""),
        };
        // Without a known goal the icon and the button keep what they had.
        if (levelType == LEVEL_TYPE.NONE) return;
        if (levelType == LEVEL_TYPE.COIN) GameSetting.ChangeUICoin(iconCoins);
        else iconCoins.PictureName = picture;
        btnInfoGoal2.Click = () =>
        {
            // Asked at the click, not at the layout: once the win is certain the same button opens
            // the finish instead of the explanation.
            if (GameManage.Instance is { IsWinCertain: true }) UIGameplayManager.Instance?.onShowFinish();
            else ShowInfo(btnInfoGoal2.GameObject, Localization.Translate(term));
        };
    }

    private void ShowRule()
    {
        var (picture, term) = GameSetting.Condition_Level switch
        {
            1 => ("ui/level/no_trash", "Levscreen7"),
            2 => ("ui/level/no_burn", "Levscreen9"),
            3 => ("ui/level/no_leave", "Levscreen8"),
            _ => ("", ""),
        };
        if (picture.Length == 0)
        {
            SetUISmall();
            return;
        }
        iconFinish.PictureName = picture;
        Explain(btnInfoGoal3, term);
        SetUIBig();
    }

    private void TakeSize(string size, float counterX, float goalX, bool hasRule)
    {
        imgBg.PictureName = $"ui/level/bar_{size}" + (GameSetting.isHardLevel ? "_hard" : GameSetting.isSuperHard ? "_super" : "");
        imgBg.SetNativeSize();
        objLevelType.LocalPosition = new Vector2(counterX, 5);
        objGoal.LocalPosition = new Vector2(goalX, 5);
        objLevelCondition.SetActive(hasRule);
        Fit();
    }

    // On narrow windows the board and the combo shrink until the boosters have room beside them.
    private void Fit()
    {
        var isNarrow = GameSetting.isSceneIPAD;
        Boost26.AnchoredPosition = new Vector2(isNarrow ? -240 : -320, -40);
        noFire.AnchoredPosition = new Vector2(isNarrow ? -180 : -250, -40);
        x2Coin.AnchoredPosition = new Vector2(isNarrow ? -130 : -180, -40);
        ButtonPause.GameObject.AnchoredPosition = new Vector2(GameSetting.isIphoneX ? -76 : -46, -41);
        // Reads the place Boost26 was given above, so it has to come after it. On a window 1280
        // wide that isn't narrow, 640 - 320 - 26 leaves 294 for half the board. The big board is
        // measured even when the small one shows, so both get the same scale, and Min keeps it
        // from growing beyond 1.
        var room = Screen.Size.X / 2 + Boost26.AnchoredPosition.X - BoardMargin;
        objCombo.Parent!.LocalScale = board.LocalScale = new Vector2(Math.Min(1, room / (Pictures.Get("ui/level/bar_big").Size.X / 2)));
        PlaceTournament(board.LocalScale.X);
        PlaceTip();
    }

    private void ExplainBoosters()
    {
        Explain(btnInfoBoost1, "InfoNoBurn");
        Explain(btnInfoBoost3, "InfoX2");
        Explain(btnInfoBoost26, "BoostInfo_26");
    }

    /// <summary>
    /// Translates at the click, so the text follows the language chosen by then.
    /// </summary>
    private void Explain(Button button, string term) => button.Click = () => ShowInfo(button.GameObject, Localization.Translate(term));
}
