using System.Globalization;

namespace Talmoria;

// What the level asks for; a tap on each line explains it.
public partial class LevelScreen
{
    private const float RowStep = 60;
    private const float RowStepOfThree = 55;
    private const float RowStepAboveNote = 51;
    private const float LargestRow = 1.08f;
    private const float RoomOfNote = 34;
    private const float RoomOfLongNote = 60;

    private static readonly Vector2 BubblePlace = new(0, 75);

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

    /// <summary>Says that the player needs the key of this level to go on, or that a later star brings it; else how likes are earned, where they are the goal.</summary>
    private Label note = null!;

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

    private string Note
    {
        get
        {
            var (world, level) = (GameSetting.IDWorldMap, GameSetting.Num_Levels);
            var aboutLikes = GameSetting.Type_Level == 3 ? GoalLine.HowToEarnLikes : "";
            if (GameSetting.IsBonusLevel || GameSetting.CheckKeyDone(world, level)) return aboutLikes;
            if (KeyLock.WaitsForKeys) return Tutkey.MissingText(KeyLock.MissingKeys);
            var star = ConnectDB.GetKeyLevel(level, world);
            return star > _levelStage ? string.Format(CultureInfo.InvariantCulture, Localization.Translate("KeyAtStar"), star) : aboutLikes;
        }
    }

    private void OnSetGoalLevel()
    {
        (imgTarget.PictureName, txtTarget.Text) = GoalLine.Limit;
        if (GoalLine.Goal is { } goal) (imgGoal1.PictureName, txtGoal1.Text) = goal;
        if (GoalLine.Rule is { } rule) (imgGoal2.PictureName, txtGoal2.Text) = rule;
        goal1 = GameSetting.OnGetGoalDescription(GameSetting.Type_Level switch { 2 => LEVEL_TYPE.DISH, 3 => LEVEL_TYPE.LIKE, 4 => LEVEL_TYPE.COMBO, _ => LEVEL_TYPE.COIN }) ?? "";
        goal3 = GameSetting.OnGetGoalDescription(GameSetting.Condition_Level switch { 1 => LEVEL_TYPE.NO_RECYLE, 2 => LEVEL_TYPE.NO_BURN, _ => LEVEL_TYPE.NO_CUSTOMER_LEAVE }) ?? "";
        goal2Parent.SetActive(GoalLine.Rule != null);
        GameObject[] rows = GoalLine.Rule != null ? [goal1Parent, objCondition, goal2Parent] : [goal1Parent, objCondition];
        note.Text = Note;
        var hasNote = note.Text.Length > 0;
        note.GameObject.SetActive(hasNote);
        var step = rows.Length < 3 ? RowStep : hasNote ? RowStepAboveNote : RowStepOfThree;
        var room = rows.Length < 3 ? RoomOfLongNote : RoomOfNote;
        var middle = hasNote ? room / 2 + 3 : 0;
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].AnchoredPosition = new Vector2(0, middle + ((rows.Length - 1) / 2f - i) * step);
            rows[i].LocalScale = new Vector2(Math.Min(LargestRow, step / RowStep));
        }
        note.GameObject.AnchoredPosition = new Vector2(0, middle - (rows.Length * step + room) / 2);
        note.GameObject.Size = new Vector2(RowWidth, room);
    }
}
