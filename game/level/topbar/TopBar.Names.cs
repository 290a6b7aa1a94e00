namespace Talmoria;

// The names by which the level, its lessons and its effects know what is on the bar.
public sealed partial class TopBar
{
    public LEVEL_TYPE levelType => Goal.levelType;
    public int totalValue => Goal.totalValue;
    public Image iconCoins => Goal.iconCoins;
    public GameObject objGoal => Goal.GameObject;
    public Label txtCoins => Goal.txtCoins;
    public ProgressBar progressBar => Goal.progressBar;
    public GameObject posEffect => Goal.posEffect;
    public GameObject efFull => Goal.efFull;
    public Button btnInfoGoal2 => Goal.btnInfoGoal2;

    public Image IconTypeLevel => Counter.IconTypeLevel;
    public GameObject objLevelType => Counter.GameObject;
    public Label txtCUS_NUM => Counter.txtCUS_NUM;
    public bool under5s => Counter.under5s;
    public bool isTypeLevelTimes => Counter.isTypeLevelTimes;
    public Button btnInfoGoal1 => Counter.btnInfoGoal1;

    public Image iconFinish => rule.iconFinish;
    public GameObject objLevelCondition => rule.GameObject;
    public Label NoteIsfinish => rule.NoteIsfinish;
    public Tween tween => rule.tween;
    public Tween tween1 => rule.tween1;
    public Vector2 posIsFinish => rule.posIsFinish;
    public Button btnInfoGoal3 => rule.btnInfoGoal3;

    public Image ObjClose => sign.ObjClose;
    public Label Close_txt => sign.Close_txt;

    public float timeCombo => Combo.timeCombo;
    public bool isCombo => Combo.isCombo;
    public int CountCombo => Combo.CountCombo;
    public GameObject? posCombo => Combo.posCombo;
    public Rig? animMaxCombo => Combo.posCombo?.Get<Rig>();
    public GameObject objCombo => Combo.GameObject;
    public Image ClockCombo => Combo.Dial.ClockCombo;
    public Image imgBGCircle => Combo.Dial.imgBGCircle;
    public Image imgCombo => Combo.Dial.imgCombo;
    public Image imgSnow => Combo.Dial.imgSnow;
    public GameObject[] LstItemCombo => Combo.Stars.LstItemCombo;
    public Label txtCoinCombo => Combo.txtCoinCombo;
    public Label txtCombo => Combo.txtCombo;
    public Image imgBGProgressbar => Combo.imgBGProgressbar;
    public GameObject EffectSnow => Combo.EffectSnow;

    public GameObject noFire => boosters.noFire;
    public GameObject x2Coin => boosters.x2Coin;
    public GameObject Boost26 => boosters.Boost26;
    public Button btnInfoBoost1 => boosters.btnInfoBoost1;
    public Button btnInfoBoost3 => boosters.btnInfoBoost3;
    public Button btnInfoBoost26 => boosters.btnInfoBoost26;

    public GameObject objEvents => Tournament.objEvents;
    public Label txtEvent => Tournament.txtEvent;

    /// <summary>Shows the seconds that are left.</summary>
    public void ConvertIntToTime(int time)
    {
        if (time == 0) sign.Show(true);
        Counter.ShowTime(time);
    }

    /// <summary>Drops the sign that nobody else will come; or turns it over and lets it slide away.</summary>
    public void ShowCloseCus(bool isActive) => sign.Show(isActive);

    /// <summary>The same when the time runs out.</summary>
    public void ShowTimeUp(bool isActive) => sign.Show(isActive);

    /// <summary>The sign has gone, or the goal was shown.</summary>
    public void showTimeCusLevel() { }

    /// <summary>A dish was served: the combo goes on, or begins anew.</summary>
    public void UpdateClockCombo(CustomerObject cus, Vector2 enpos)
    {
        cheer.Served = cus;
        Combo.Serve(cus, enpos);
    }

    public void UseBoost11() => Combo.UseBoost11();

    /// <summary>Lets the combo look frozen while easy combo is on.</summary>
    public void UpdateUIBoost11(EventName key, object? on) => Combo.Freeze(on is true);

    /// <summary>Shows the points of a tournament that the player has joined.</summary>
    public void ShowEvent() => Tournament.Show();

    /// <summary>Tells in a small bubble what something on the bar means.</summary>
    public void ShowInfo(GameObject obj, string content) => SignInfo.Show(obj, content);

    /// <summary>Moves the decoration to the edges of the bar: 1 for the one with a rule, anything else for the small one.</summary>
    public void SetPosDeco(int type) => decoration.Place(type == 1);

    /// <summary>Brings the rule to the middle of the screen, tells that it was broken, and puts it back.</summary>
    public void RotateIfinish()
    {
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
        AutoTutorial.Instance.destroyHand();
        EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, 0);
        rule.Rotate();
    }

    /// <summary>Puts the rule back at once; no window opens below it.</summary>
    public void PutRuleAway() => rule.PutAway();

    /// <summary>Darkens the kitchen with the same sound; the rule stays in its place, and nothing is told.</summary>
    public void RotateIfinishNomal()
    {
        BlackBG.SetActive(true);
        GameSetting.StopAllAudio();
        AudioManage.instance.PlayShowError();
    }
}
