namespace Talmoria;

// What the level will bring for the season pass and the bonus pass.
public partial class LevelScreen
{
    private const string Done = "OK";

    public GameObject SSPGroup = null!;
    public GameObject BNPGroup = null!;
    public Image imgPoint = null!;
    public Image imgBNPoint = null!;
    public Label txtSSpoint = null!;
    public Label txtBNPoint = null!;
    public Button btnInfoBonusPass = null!;

    /// <summary>The points of a first win, after wins in a row, and those of a second one.</summary>
    public static int PointX3FirstWin() => PointSeasonPass.PointGoc * 3 + GameManage.ForDifficulty(0, 2, 3);

    public static int PointNonX3FirstWin() => PointSeasonPass.PointGoc + GameManage.ForDifficulty(0, 2, 3);

    public static int PointSecondWin() => PointSeasonPass.PointGoc + GameManage.ForDifficulty(-1, 1, 2);

    /// <summary>Tells how the bonus pass works.</summary>
    public static void ShowBonusPassPoint() => BonusPassController.InitPopupHowDoesItWork();

    /// <summary>Tells how points for the season pass are earned.</summary>
    public static void ShowSeasonPassPoint()
    {
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitTutSeasonPoint();
    }

    private static bool ShowsTags => GameSetting.ShowTagSelectLevel == 2;

    private void ShowInfoSSP()
    {
        var points = ShowsTags && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP && GameManage.CanEarnForSeason ? CheckPointSSP() : 0;
        SSPGroup.SetActive(points > 0);
        if (points == 0) return;
        txtSSpoint.Text = $"+{points}";
        GameSetting.PointPlusTag = points;
    }

    // A level counts at its first play, and once more when that wasn't won.
    private int CheckPointSSP()
    {
        GameManage.UseLevelKey(isLevelExtra);
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        if (season.SSP_FIRST_PLAY_LEVEL != Done) return GameManage.CheckResultX3() ? PointX3FirstWin() : PointNonX3FirstWin();
        return season.SSP_WIN_FIRST == Done || season.SSP_WIN_SECOND == Done || season.SSP_LOSE_SECOND == Done ? 0 : PointSecondWin();
    }

    private void ShowInfoBonusPass()
    {
        var points = ShowsTags ? GameManage.BonusPointsOf(isLevelExtra) : 0;
        BNPGroup.SetActive(points > 0);
        txtBNPoint.Text = $"+{points}";
    }
}
