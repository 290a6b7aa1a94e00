namespace Talmoria;

public sealed partial class DataManager
{
    /// <summary>The season pass that runs now or ran last.</summary>
    public DataSeasonPass GetCurrentSeasonPass() => GetDataSeasonPass(StoredSettings.GetInt("IdSSP", 1));

    /// <summary>The bonus pass that runs now or ran last.</summary>
    public DataBonusPass GetCurrentBonusPass() => GetDataBonusPass(StoredSettings.GetInt("IdBonusPass", 1));

    public DataSeasonPass GetDataSeasonPass(int idSSP)
    {
        var pass = new DataSeasonPass { Id = idSSP };
        pass.SetPrefix($"season_pass_{idSSP}");
        return pass;
    }

    public DataBonusPass GetDataBonusPass(int id)
    {
        var pass = new DataBonusPass { Id = id };
        pass.SetPrefix($"bonus_pass_{id}");
        return pass;
    }
}
