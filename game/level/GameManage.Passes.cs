namespace Talmoria;

// What winning and losing mean for the season pass and the bonus pass. A level counts for the season when it is won at its first play, or at
// the second one after a lost or broken off first play.
public sealed partial class GameManage
{
    private const string Done = "OK";
    private const int LastGift = 31;

    /// <summary>Holds <see cref="SetKeyPlayFirstLevel"/> while a level is played for the first time in its season.</summary>
    public static string InteractFirstPlay { get; set; } = null!;

    /// <summary>The name of the last result.</summary>
    public static string UserinteractWinlose { get; set; } = null!;

    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    private static DataBonusPass BonusPass => DataManager.GetInstance().GetCurrentBonusPass();

    private static bool IsSeasonOpen => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SSP;

    private static int Stage => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels);

    /// <summary>A level begins while the season runs.</summary>
    public void CheckFirlPlayLevel()
    {
        UseLevelKey();
        if (Season.SSP_FIRST_PLAY_LEVEL == Done) CheckSecondPlay();
        else SetKeyPlayFirstLevel();
    }

    public void SetKeyPlayFirstLevel()
    {
        Season.SSP_FIRST_PLAY_LEVEL = Done;
        if (InteractFirstPlay.Length == 0) InteractFirstPlay = nameof(SetKeyPlayFirstLevel);
    }

    public void CheckSecondPlay()
    {
        if (Season.SSP_LOSE_FIRST == Done || Season.SSP_WIN_FIRST != Done) Season.SSP_SECOND_PLAYER_LEVEL = Done;
    }

    public static void ResultWinFirst() => UserinteractWinlose = nameof(ResultWinFirst);

    public static void ResultWinSecond() => UserinteractWinlose = nameof(ResultWinSecond);

    public static void ResultLoseFirst() => UserinteractWinlose = nameof(ResultLoseFirst);

    public static void ResultLoseSecond() => UserinteractWinlose = nameof(ResultLoseSecond);

    public static void ResultLoseDefault() => UserinteractWinlose = nameof(ResultLoseDefault);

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
        UseLevelKey();
        var season = Season;
        if (season.SSP_FIRST_PLAY_LEVEL != Done) return SSP_Level_Type.NONE;
        if (season.SSP_SECOND_PLAYER_LEVEL == Done) return HasSecondResult(season) ? SSP_Level_Type.NONE : SSP_Level_Type.SECOND;
        return season.SSP_LOSE_FIRST == Done || season.SSP_WIN_FIRST == Done ? SSP_Level_Type.NONE : SSP_Level_Type.FIRST;
    }

    /// <summary>First wins in a row count three times from a certain tier on.</summary>
    public static bool CheckResultX3() =>
        UserinteractWinlose == nameof(ResultWinFirst) && ConnectDB.LasGiftSSPData is [var gift, ..] && PointSeasonPass.GetCurrentLevel() >= gift.levelx3Point;

    public int GetPointX3SSP() => PointSeasonPass.PointGoc * 3 + ForDifficulty(0, 2, 3);

    public int GetPointNonX3SSP() => GetTyleLevelSSP() switch
    {
        SSP_Level_Type.FIRST => PointSeasonPass.PointGoc + ForDifficulty(0, 2, 3),
        SSP_Level_Type.SECOND => PointSeasonPass.PointGoc + ForDifficulty(-1, 1, 2),
        _ => 0,
    };

    // The key of a level belongs to the stage that is being played.
    internal static void UseLevelKey() => UseLevelKey(GameSetting.isPlayLevelExtra);

    internal static void UseLevelKey(bool isExtra) => DataKey.DataSeasonPassKey.change_key = $"{GameSetting.IDWorldMap}_{GameSetting.Num_Levels}{(isExtra ? 4 : Stage)}";

    internal static int ForDifficulty(int normal, int hard, int superHard) => GameSetting.isSuperHard ? superHard : GameSetting.isHardLevel ? hard : normal;

    private static bool HasSecondResult(DataSeasonPass season) => season.SSP_WIN_SECOND == Done || season.SSP_LOSE_SECOND == Done;

    internal static bool IsSeasonRunning() => Season.IsRunning;

    /// <summary>The season runs, and its last gift wasn't taken yet.</summary>
    internal static bool CanEarnForSeason => IsSeasonRunning() && !Season.IsTaken(LastGift, true);

    /// <summary>It counts from the moment its button is there, not only once the player has looked at it.</summary>
    internal static bool IsBonusPassRunning() => BonusPass.IsRunning && GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_BONUSPASS;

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

    private static int BonusStage(bool isExtra) => (isExtra ? 4 : Stage) + 1;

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
        UseLevelKey();
        var season = Season;
        if (EndFirstPlay())
        {
            season.SSP_WIN_FIRST = Done;
            ResultWinFirst();
            if (season.SSP_SECOND_PLAYER_LEVEL != Done && season.SSP_WIN_SECOND != Done) CheckPlusX3PointBonus();
        }
        if (season.SSP_SECOND_PLAYER_LEVEL != Done || HasSecondResult(season)) return;
        season.SSP_WIN_SECOND = Done;
        PlusNonBonusPoint();
        ResultWinSecond();
    }

    // True when this play was the first of its level.
    internal static bool EndFirstPlay()
    {
        var isFirstPlay = InteractFirstPlay == nameof(SetKeyPlayFirstLevel);
        InteractFirstPlay = "";
        return isFirstPlay;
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
        UseLevelKey();
        var season = Season;
        if (EndFirstPlay())
        {
            season.SSP_LOSE_FIRST = Done;
            ResultLoseFirst();
            return true;
        }
        if (season.SSP_SECOND_PLAYER_LEVEL != Done || HasSecondResult(season))
        {
            ResultLoseDefault();
            return false;
        }
        season.SSP_LOSE_SECOND = Done;
        ResultLoseSecond();
        return true;
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetPasses() => InteractFirstPlay = UserinteractWinlose = "";
}
