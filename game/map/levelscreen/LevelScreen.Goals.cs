using System.Globalization;

namespace Talmoria;

// What the level asks for; a tap on each line explains it.
public partial class LevelScreen
{
    private const float RowStep = 60;
    private const float RowStepOfThree = 55;
    private const float RowStepAboveLine = 51;
    private const float LargestRow = 1.08f;
    private const float RoomOfLine = 34;
    private const float RoomOfAdvice = 60;

    private const float BubbleHeight = 75;

    /// <summary>The lines with the limit, the goal and the rule.</summary>
    public GameObject objCondition = null!;

    public GameObject goal1Parent = null!;
    public GameObject goal2Parent = null!;
    public Image imgTarget = null!;
    public Image imgGoal1 = null!;
    public Image imgGoal2 = null!;
    public Label txtTarget = null!;
    public Label txtGoal1 = null!;
    public Label txtGoal2 = null!;

    /// <summary>Says that the player needs the key of this level to go on, or how many stars bring it where one isn't enough.</summary>
    private Label aboutKey = null!;

    /// <summary>Tells that better dishes are needed, what is harder in a hard level, or how coins, likes or combo coins are earned where they are the goal.</summary>
    private Label advice = null!;

    /// <summary>What goal and rule mean, in words.</summary>
    public string goal1 = "";

    public string goal3 = "";

    public void ShowInfoGoal1() => Explain(goal1Parent, string.Format(CultureInfo.InvariantCulture, goal1, GameSetting.GOAL));

    public void ShowInfoGoal2() => Explain(objCondition, Localization.Translate(GameSetting.Mode_Level == 1 ? "icon_clock_select_level" : "TargetMode1"));

    public void ShowInfoGoal3() => Explain(goal2Parent, goal3);

    /// <summary>Opens a small bubble above a control; a second tap closes it.</summary>
    protected static void Explain(GameObject control, string text, float height = BubbleHeight)
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (UIController.Instance?.Explained == control) UIController.Instance.HideWarning();
        else UIController.Instance?.InitPopupWarning(1, control, text, new Vector2(0, height), 1);
    }

    private void ShowKey()
    {
        var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
        var hasKeyLeft = !GameSetting.IsBonusLevel && !GameSetting.CheckKeyDone(world, level);
        var isNeeded = hasKeyLeft && KeyLock.WaitsForKeys;
        var stars = ConnectDB.GetKeyLevel(level, world);
        aboutKey.GameObject.SetActive(isNeeded || hasKeyLeft && stars > _levelStage);
        aboutKey.Text = isNeeded ? Tutkey.MissingText(KeyLock.MissingKeys) : string.Format(CultureInfo.InvariantCulture, Localization.Translate("LevelScreen/StarsForKey"), stars);
    }

    private void OnSetGoalLevel()
    {
        (imgTarget.PictureName, txtTarget.Text) = GoalLine.Limit;
        if (GoalLine.Goal is { } goal) (imgGoal1.PictureName, txtGoal1.Text) = goal;
        if (GoalLine.Rule is { } rule) (imgGoal2.PictureName, txtGoal2.Text) = rule;
        var counted = GameSetting.Type_Level switch
        {
            LevelGoal.Dishes => LEVEL_TYPE.DISH,
            LevelGoal.Likes => LEVEL_TYPE.LIKE,
            LevelGoal.Combos => LEVEL_TYPE.COMBO,
            _ => LEVEL_TYPE.COIN,
        };
        var forbidden = GameSetting.Condition_Level switch
        {
            LevelRule.NoTrash => LEVEL_TYPE.NO_RECYLE,
            LevelRule.NoBurning => LEVEL_TYPE.NO_BURN,
            _ => LEVEL_TYPE.NO_CUSTOMER_LEAVE,
        };
        goal1 = GameSetting.OnGetGoalDescription(counted) ?? Localization.Translate("Levscreen10");
        goal3 = GameSetting.OnGetGoalDescription(forbidden) ?? "";
        goal2Parent.SetActive(GoalLine.Rule != null);
        GameObject[] rows = GoalLine.Rule != null ? [goal1Parent, objCondition, goal2Parent] : [goal1Parent, objCondition];
        ShowKey();
        var tellsKeys = aboutKey.GameObject.ActiveSelf;
        var tellsDishes = !tellsKeys && CoinOutlook.FoodToUpgrade > 0;
        var tellsHurry = !tellsKeys && !tellsDishes && (GameSetting.isHardLevel || GameSetting.isSuperHard);
        var tellsGoal = !tellsKeys && !tellsHurry && rows.Length < 3 && GameSetting.Type_Level is LevelGoal.Coins or LevelGoal.Likes or LevelGoal.Combos;
        advice.GameObject.SetActive(tellsDishes || tellsHurry || tellsGoal);
        advice.Text = tellsHurry ? Localization.Translate("LevelScreen/Hurry") : GameSetting.Type_Level switch
        {
            LevelGoal.Likes => GoalLine.HowToEarnLikes,
            LevelGoal.Combos => Localization.Translate("Gameplay/Combo_goal_tip"),
            _ => Localization.Translate(tellsDishes ? "Tips/Tip11" : "Gameplay/Combo_tip"),
        };
        var hasLine = tellsKeys || tellsHurry || tellsDishes && !tellsGoal;
        var room = hasLine ? RoomOfLine : tellsGoal ? RoomOfAdvice : 0;
        advice.GameObject.Size = new Vector2(RowWidth, room);
        var step = rows.Length < 3 ? RowStep : hasLine ? RowStepAboveLine : RowStepOfThree;
        var middle = room > 0 ? room / 2 + 3 : 0;
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].AnchoredPosition = new Vector2(0, middle + ((rows.Length - 1) / 2f - i) * step);
            rows[i].LocalScale = new Vector2(Math.Min(LargestRow, step / RowStep));
        }
        aboutKey.GameObject.AnchoredPosition = advice.GameObject.AnchoredPosition = new Vector2(0, middle - (rows.Length * step + room) / 2);
    }
}
