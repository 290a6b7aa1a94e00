namespace Talmoria;

// What the level will bring for the season pass and the bonus pass.
public partial class LevelScreen
{
    private const string Done = "OK";
    private const int LastBonusTier = 21;

    public GameObject SSPGroup = null!;
    public GameObject BNPGroup = null!;
    public Image imgPoint = null!;
    public Image imgBNPoint = null!;
    public Label txtSSpoint = null!;
    public Label txtBNPoint = null!;

    /// <summary>The points of a first win, after wins in a row, and those of a second one.</summary>
    public static int PointX3FirstWin() => PointSeasonPass.PointGoc * 3 + GameManage.ForDifficulty(0, 2, 3);

    public static int PointNonX3FirstWin() => PointSeasonPass.PointGoc + GameManage.ForDifficulty(0, 2, 3);

    public static int PointSecondWin() => PointSeasonPass.PointGoc + GameManage.ForDifficulty(-1, 1, 2);

    private static bool ShowsTags => GameSetting.ShowTagSelectLevel == 2;

    private void ShowInfoSSP()
    {
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        DataKey.DataSeasonPassKey.change_key = GameManage.LastGift;
        var isOver = season.SSP_CLAIM_BUY == "CLAIMED" || season.SSP_FIRST_PLAY_LEVEL == Done && season.SSP_SECOND_PLAYER_LEVEL == Done;
        var points = ShowsTags && !isOver && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP && GameManage.IsSeasonRunning() ? CheckPointSSP() : 0;
        SSPGroup.SetActive(points > 0);
        if (points == 0) return;
        if (SeasonPassControl.listSprite?.GetValueOrDefault("ic-event") is { } icon) imgPoint.Picture = icon;
        txtSSpoint.Text = $"+{points}";
        GameSetting.PointPlusTag = points;
    }

    private static int CheckPointSSP()
    {
        GameManage.UseLevelKey();
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        return (season.SSP_FIRST_PLAY_LEVEL == Done, season.SSP_LOSE_FIRST == Done, season.SSP_SECOND_PLAYER_LEVEL == Done) switch
        {
            (false, false, _) => GameManage.CheckResultX3() ? PointX3FirstWin() : PointNonX3FirstWin(),
            (true, false, _) or (true, true, false) => PointSecondWin(),
            _ => 0,
        };
    }

    private void ShowInfoBonusPass()
    {
        var pass = DataManager.GetInstance().GetCurrentBonusPass();
        var points = pass.BONUSPASS_GET_POINT_LEVEL(GameSetting.Num_Levels, _levelStage);
        var isShown = ShowsTags && BonusPassController.Level <= LastBonusTier && points > 0 && GameManage.IsBonusPassRunning();
        BNPGroup.SetActive(isShown);
        if (pass.LevelUnlockBonusPass >= pass.Levelx3BonusPass && pass.StatusX3 == 1) points *= 3;
        txtBNPoint.Text = $"{points + GameManage.ForDifficulty(0, 2, 3)}";
    }
}
