namespace Talmoria;

public sealed partial class DataManager
{
    /// <summary>The season pass that runs now or ran last.</summary>
    public DataSeasonPass GetCurrentSeasonPass() => GetDataSeasonPass(m_DataCurrency.IDSSP);

    /// <summary>The bonus pass that runs now or ran last.</summary>
    public DataBonusPass GetCurrentBonusPass() => GetDataBonusPass(m_DataCurrency.IDBonusPass);

    public DataSeasonPass GetDataSeasonPass(int idSSP)
    {
        if (dataModel.dataSeasonPass.TryGetValue(idSSP, out var known)) return known;
        var made = new DataSeasonPass { Id = idSSP };
        made.SetPrefix($"season_pass_{idSSP}");
        return dataModel.dataSeasonPass[idSSP] = made;
    }

    public DataBonusPass GetDataBonusPass(int id)
    {
        if (dataModel.dataBonusPass.TryGetValue(id, out var known)) return known;
        var made = new DataBonusPass { Id = id };
        made.SetPrefix($"bonus_pass_{id}");
        return dataModel.dataBonusPass[id] = made;
    }
}
