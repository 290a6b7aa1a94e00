namespace Talmoria;

/// <summary>What the save holds about one bonus pass.</summary>
public sealed partial class DataBonusPass : DataManagerBase
{
    private const string Taken = "CLAIMED";

    public int Id { get; set; }

    /// <summary>1 once the player has seen the pass; from then on levels count for it.</summary>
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

    public DateTime? End => GameSetting.TryParseExactFormat(TIME_TO, out var end) ? end : null;

    public bool IsRunning => End > TimeUtils.GetStableServerTime() && !TimeUtils.IsFarAhead(TIME_START);

    /// <summary>All that counts when the pass is over.</summary>
    public SettledPass Settled
    {
        get => new(BONUSPASS_POINT, BONUSPASS_PURCHASE == "OK", SettledPass.Mark(BONUSPASS_CLAIM_FREE), SettledPass.Mark(BONUSPASS_CLAIM_BUY));
        set
        {
            (BONUSPASS_POINT, BONUSPASS_PURCHASE, OPENBONUSPASS, TUTORIAL) = (value.Points, value.HasPremium ? "OK" : "", 1, "OK");
            foreach (var tier in SettledPass.TiersOf(value.Free)) SET_BONUSPASS_CLAIM_FREE(tier);
            foreach (var tier in SettledPass.TiersOf(value.Paid)) SET_BONUSPASS_CLAIM_BUY(tier);
        }
    }

    public int BONUSPASS_POINT
    {
        get => GetInt(nameof(BONUSPASS_POINT));
        set => SetInt(nameof(BONUSPASS_POINT), value);
    }

    /// <summary>"OK" once the premium rewards are open.</summary>
    public string BONUSPASS_PURCHASE
    {
        get => GetString(nameof(BONUSPASS_PURCHASE));
        set => SetString(nameof(BONUSPASS_PURCHASE), value);
    }

    /// <summary>The lesson about the pass was given.</summary>
    public string TUTORIAL
    {
        get => GetString("BONUSPASS_TUTORIAL");
        set => SetString("BONUSPASS_TUTORIAL", value);
    }

    /// <summary>The lesson about its premium rewards was given.</summary>
    public string TUTORIAL_BUY
    {
        get => GetString("BONUSPASS_TUTORIAL_BUY");
        set => SetString("BONUSPASS_TUTORIAL_BUY", value);
    }

    /// <summary>The number of its content.</summary>
    public int ID_BUNDLE
    {
        get => GetInt(nameof(ID_BUNDLE));
        set => SetInt(nameof(ID_BUNDLE), value);
    }

    /// <summary>Its tiers, as the server has told them.</summary>
    public string DataPass
    {
        get => GetString(nameof(DataPass));
        set => SetString(nameof(DataPass), value);
    }

    /// <summary>How many tiers were shown open.</summary>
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

    public bool BONUSPASS_CLAIM_BUY(int idPass) => GetString($"{nameof(BONUSPASS_CLAIM_BUY)}{idPass}") == Taken;

    public bool BONUSPASS_CLAIM_FREE(int idPass) => GetString($"{nameof(BONUSPASS_CLAIM_FREE)}{idPass}") == Taken;

    public void SET_BONUSPASS_CLAIM_BUY(int idPass) => SetString($"{nameof(BONUSPASS_CLAIM_BUY)}{idPass}", Taken);

    public void SET_BONUSPASS_CLAIM_FREE(int idPass) => SetString($"{nameof(BONUSPASS_CLAIM_FREE)}{idPass}", Taken);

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
