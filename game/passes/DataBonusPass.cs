namespace Talmoria;

/// <summary>What the save holds about one bonus pass.</summary>
public sealed partial class DataBonusPass : DataManagerBase
{
    public int Id { get; set; }

    /// <summary>1 while the pass is open.</summary>
    public int OPENBONUSPASS
    {
        get => GetInt(nameof(OPENBONUSPASS));
        set => SetInt(nameof(OPENBONUSPASS), value);
    }

    public string TIME_START
    {
        get => GetString(nameof(TIME_START));
        set => SetString(nameof(TIME_START), value);
    }

    public string TIME_TO
    {
        get => GetString(nameof(TIME_TO));
        set => SetString(nameof(TIME_TO), value);
    }

    public int BONUSPASS_POINT
    {
        get => GetInt(nameof(BONUSPASS_POINT));
        set => SetInt(nameof(BONUSPASS_POINT), value);
    }

    public int LevelUnlockBonusPass
    {
        get => GetInt(nameof(LevelUnlockBonusPass), 1);
        set => SetInt(nameof(LevelUnlockBonusPass), value);
    }

    /// <summary>The tier from which points can count three times.</summary>
    public int Levelx3BonusPass
    {
        get => GetInt(nameof(Levelx3BonusPass), 15);
        set => SetInt(nameof(Levelx3BonusPass), value);
    }

    /// <summary>1 while points count three times.</summary>
    public int StatusX3
    {
        get => GetInt(nameof(StatusX3), 1);
        set => SetInt(nameof(StatusX3), value);
    }

    /// <summary>The points that a level still gives at a stage.</summary>
    public int BONUSPASS_GET_POINT_LEVEL(int level, int stage) => GetInt(KeyOf(level, stage), GameSetting.PointBonusPass);

    /// <summary>A lost level gives one point less.</summary>
    public void BONUSPASS_SET_POINT_LEVEL(int level, int stage)
    {
        SetInt(KeyOf(level, stage), BONUSPASS_GET_POINT_LEVEL(level, stage) - 1);
        StatusX3 = 0;
    }

    private static string KeyOf(int level, int stage) => $"BONUSPASS_POINT_LEVEL{GameSetting.IDWorldMap}_{level}_{stage}";
}
