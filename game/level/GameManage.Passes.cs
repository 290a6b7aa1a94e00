namespace Talmoria;

// What winning and losing mean for the season pass and the bonus pass. A level counts for the season when it is won at its first play, or at
// the second one after a lost or broken off first play.
public sealed partial class GameManage
{
    private const int LastGift = 31;
    private const int StarOfExtraJobs = 4;

    /// <summary>A level is played for the first time in its season.</summary>
    public static bool InteractFirstPlay { get; set; }

    public static PassResult UserinteractWinlose { get; private set; }

    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    private static DataBonusPass BonusPass => DataManager.GetInstance().GetCurrentBonusPass();

    private static bool IsSeasonOpen => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP;

    private static int Stage => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    /// <summary>The season's marks of the level that is played, at the star for which it is played.</summary>
    internal static SeasonLevel PlayedInSeason => InSeason(GameSetting.isPlayLevelExtra);

    /// <summary>A level begins while the season runs.</summary>
    public void CheckFirlPlayLevel()
    {
        if (PlayedInSeason.SSP_FIRST_PLAY_LEVEL) CheckSecondPlay();
        else SetKeyPlayFirstLevel();
    }

    public void SetKeyPlayFirstLevel() => PlayedInSeason.SSP_FIRST_PLAY_LEVEL = InteractFirstPlay = true;

    public void CheckSecondPlay()
    {
        var level = PlayedInSeason;
        if (level.SSP_LOSE_FIRST || !level.SSP_WIN_FIRST) level.SSP_SECOND_PLAYER_LEVEL = true;
    }

    public static void ResultWinFirst() => UserinteractWinlose = PassResult.WinFirst;

    public static void ResultWinSecond() => UserinteractWinlose = PassResult.WinSecond;

    public static void ResultLoseFirst() => UserinteractWinlose = PassResult.LoseFirst;

    public static void ResultLoseSecond() => UserinteractWinlose = PassResult.LoseSecond;

    public static void ResultLoseDefault() => UserinteractWinlose = PassResult.LoseDefault;

    /// <summary>Gives the points that the level screen has promised.</summary>
    public void CheckPlusX3PointBonus() => PlusPointBonus();

    public void PlusPointBonus() => Give(GameSetting.PointPlusTag);

    /// <summary>Gives the points of a second play.</summary>
    public void PlusNonBonusPoint() => Give(PointSeasonPass.PointGoc + ForDifficulty(-1, 1, 2));

    /// <summary>Whether this play can earn season points, and how many.</summary>
    public (bool, int) CheckLevelPoint() => GetTyleLevelSSP() switch
    {
        SSP_Level_Type.FIRST => (true, CheckResultX3() ? GetPointX3SSP() : GetPointNonX3SSP()),
        SSP_Level_Type.SECOND => (true, GetPointNonX3SSP()),
        _ => (false, 0),
    };

    public SSP_Level_Type GetTyleLevelSSP()
    {
        var level = PlayedInSeason;
        if (!level.SSP_FIRST_PLAY_LEVEL) return SSP_Level_Type.NONE;
        var (lost, again) = (level.SSP_LOSE_FIRST, level.SSP_SECOND_PLAYER_LEVEL);
        if (!lost && !again) return SSP_Level_Type.FIRST;
        return lost && again && !level.HasSecondResult ? SSP_Level_Type.SECOND : SSP_Level_Type.NONE;
    }

    /// <summary>First wins in a row count three times from a certain tier on.</summary>
    public static bool CheckResultX3() =>
        UserinteractWinlose == PassResult.WinFirst && ConnectDB.LasGiftSSPData is [var gift, ..] && PointSeasonPass.GetCurrentLevel() >= gift.levelx3Point;

    public int GetPointX3SSP() => PointSeasonPass.PointGoc * 3 + ForDifficulty(0, 2, 3);

    public int GetPointNonX3SSP() => GetTyleLevelSSP() switch
    {
        SSP_Level_Type.FIRST => PointSeasonPass.PointGoc + ForDifficulty(0, 2, 3),
        SSP_Level_Type.SECOND => PointSeasonPass.PointGoc + ForDifficulty(-1, 1, 2),
        _ => 0,
    };

    internal static SeasonLevel InSeason(bool isExtra) => Season.LevelAt(GameSetting.IDWorldMap, GameSetting.Num_Levels, isExtra ? StarOfExtraJobs : Stage);

    internal static int ForDifficulty(int normal, int hard, int superHard) => GameSetting.isSuperHard ? superHard : GameSetting.isHardLevel ? hard : normal;

    internal static bool IsSeasonRunning() => Season.IsRunning;

    /// <summary>The season runs, and its last gift wasn't taken yet.</summary>
    internal static bool CanEarnForSeason => IsSeasonRunning() && !Season.IsTaken(LastGift, true);

    internal static bool IsBonusPassRunning() => BonusPass is { OPENBONUSPASS: 1, IsRunning: true } && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_BONUSPASS;

    /// <summary>The points of the bonus pass that a level still holds.</summary>
    internal static int BonusBudget(bool isExtra) => BonusPass.BONUSPASS_GET_POINT_LEVEL(GameSetting.Num_Levels, BonusStage(isExtra));

    /// <summary>What winning the level brings for the bonus pass now.</summary>
    internal static int BonusPointsOf(bool isExtra)
    {
        if (!IsBonusPassRunning() || BonusPassController.Level >= BonusPassController.Tiers || BonusBudget(isExtra) is not (> 0 and var budget)) return 0;
        var isTriple = BonusPass.LevelUnlockBonusPass >= BonusPass.Levelx3BonusPass && BonusPass.StatusX3 == 1;
        return budget * (isTriple ? 3 : 1) + ForDifficulty(0, 2, 3);
    }

    /// <summary>A lost or broken off play takes a point from what the level holds.</summary>
    internal static void LowerBonusBudget() => BonusPass.BONUSPASS_SET_POINT_LEVEL(GameSetting.Num_Levels, BonusStage(GameSetting.isPlayLevelExtra));

    private static int BonusStage(bool isExtra) => (isExtra ? StarOfExtraJobs : Stage) + 1;

    private static void Give(int points)
    {
        if (!IsSeasonOpen) return;
        PointSeasonPass.PlusPoint(points);
        (GameWin.PointSSPWin, GameWin.IsBonusPoint) = (points, false);
    }

    private void BeginForPasses()
    {
        GameWin.PointSSPWin = GameWin.PointsBesideBonus = 0;
        if (IsSeasonRunning()) CheckFirlPlayLevel();
    }

    private void WinForPasses()
    {
        if (CanEarnForSeason) WinForSeason();
        WinForBonusPass();
    }

    private void WinForSeason()
    {
        var (level, isFirstPlay) = (PlayedInSeason, InteractFirstPlay);
        InteractFirstPlay = false;
        if (isFirstPlay)
        {
            level.SSP_WIN_FIRST = true;
            ResultWinFirst();
            if (!level.SSP_SECOND_PLAYER_LEVEL && !level.SSP_WIN_SECOND) CheckPlusX3PointBonus();
        }
        if (!level.SSP_SECOND_PLAYER_LEVEL || level.HasSecondResult) return;
        level.SSP_WIN_SECOND = true;
        PlusNonBonusPoint();
        ResultWinSecond();
    }

    private static void WinForBonusPass()
    {
        var points = BonusPointsOf(GameSetting.isPlayLevelExtra);
        if (points == 0) return;
        // A level that was never lost lets the points count three times again from the next one on.
        var pass = BonusPass;
        if (pass.LevelUnlockBonusPass >= pass.Levelx3BonusPass && pass.StatusX3 != 1 && BonusBudget(GameSetting.isPlayLevelExtra) == GameSetting.PointBonusPass) pass.StatusX3 = 1;
        pass.BONUSPASS_POINT += points;
        (GameWin.PointsBesideBonus, GameWin.PointSSPWin, GameWin.IsBonusPoint) = (GameWin.PointSSPWin, points, true);
    }

    private static void LoseForPasses()
    {
        if (IsSeasonRunning() && LoseForSeason()) return;
        if (GameSetting.TryParseExactFormat(BonusPass.TIME_START, out _) && IsBonusPassRunning()) LowerBonusBudget();
    }

    // True when the loss has counted for the season.
    private static bool LoseForSeason()
    {
        var (level, isFirstPlay) = (PlayedInSeason, InteractFirstPlay);
        InteractFirstPlay = false;
        if (isFirstPlay)
        {
            level.SSP_LOSE_FIRST = true;
            ResultLoseFirst();
            return true;
        }
        if (!level.SSP_SECOND_PLAYER_LEVEL || level.HasSecondResult)
        {
            ResultLoseDefault();
            return false;
        }
        level.SSP_LOSE_SECOND = true;
        ResultLoseSecond();
        return true;
    }

    [OnGameStart]
    private static void ResetPasses() => (InteractFirstPlay, UserinteractWinlose) = (false, PassResult.None);
}
