using System.Globalization;

namespace Talmoria;

// What the level asks for; a tap on each thing explains it.
public partial class LevelScreen
{
    private static readonly Vector2 BubblePlace = new(0, 75);

    /// <summary>The limit, the goal and the rule, each with its picture.</summary>
    public GameObject objCondition = null!;

    public GameObject goal1Parent = null!;
    public GameObject goal2Parent = null!;
    public Image imgTarget = null!;
    public Image imgGoal1 = null!;
    public Image imgGoal2 = null!;
    public Label txtTarget = null!;
    public Label txtGoal1 = null!;

    /// <summary>What goal and rule mean, in words.</summary>
    public string goal1 = "";

    public string goal3 = "";

    public void ShowInfoGoal1()
    {
        if (goal1.Length > 0) Explain(goal1Parent, string.Format(CultureInfo.InvariantCulture, goal1, GameSetting.GOAL));
    }

    public void ShowInfoGoal2() => Explain(objCondition, Localization.Translate(GameSetting.Mode_Level == 1 ? "icon_clock_select_level" : "TargetMode1"));

    public void ShowInfoGoal3() => Explain(goal2Parent, goal3);

    /// <summary>Opens a small bubble above a control; a second tap closes it.</summary>
    protected static void Explain(GameObject control, string text)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (Alive(UIWarningHandle.Instance)) UIWarningHandle.Instance.Hide();
        else UIController.Instance?.InitPopupWarning(1, control, text, BubblePlace, 1);
    }

    private void LoadTarget()
    {
        imgTarget.PictureName = GameSetting.Mode_Level == 1 ? "ui/level/limit_time" : "ui/level/limit_customers";
        txtTarget.Text = $"{GameSetting.CacheTarget}";
    }

    private void OnSetGoalLevel()
    {
        (imgGoal1.PictureName, var type) = GameSetting.Type_Level switch
        {
            2 => ("ui/level/goal_dishes", LEVEL_TYPE.DISH),
            3 => ("ui/level/goal_likes", LEVEL_TYPE.LIKE),
            4 => ("ui/level/goal_combo", LEVEL_TYPE.COMBO),
            _ => (RewardPictures.CoinOf(GameSetting.IDWorldMap), LEVEL_TYPE.COIN),
        };
        txtGoal1.Text = $"{GameSetting.GOAL}";
        goal1 = GameSetting.OnGetGoalDescription(type) ?? "";
        (imgGoal2.PictureName, var rule) = GameSetting.Condition_Level switch
        {
            1 => ("ui/level/no_trash", LEVEL_TYPE.NO_RECYLE),
            2 => ("ui/level/no_burn", LEVEL_TYPE.NO_BURN),
            _ => ("ui/level/no_leave", LEVEL_TYPE.NO_CUSTOMER_LEAVE),
        };
        goal3 = GameSetting.OnGetGoalDescription(rule) ?? "";
        var hasRule = GameSetting.Condition_Level is >= 1 and <= 3;
        goal2Parent.SetActive(hasRule);
        objCondition.AnchoredPosition = new Vector2(hasRule ? -150 : -80, 0);
        goal1Parent.AnchoredPosition = new Vector2(hasRule ? 0 : 80, 0);
    }
}
