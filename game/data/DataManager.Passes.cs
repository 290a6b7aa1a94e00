namespace Talmoria;

public sealed partial class DataManager
{
    /// <summary>The season pass that runs now or ran last.</summary>
    public DataSeasonPass GetCurrentSeasonPass() => GetDataSeasonPass(m_DataCurrency.IDSSP);

    /// <summary>The bonus pass that runs now or ran last.</summary>
    public DataBonusPass GetCurrentBonusPass() => GetDataBonusPass(m_DataCurrency.IDBonusPass);

    /// <summary>All seasons that have begun for this player.</summary>
    public IEnumerable<DataSeasonPass> StartedSeasons =>
        [.. SeasonIds.Where(static id => StoredSettings.Has($"season_pass_{id}_s")).Select(GetDataSeasonPass).Where(static season => season.SSP_TIME_START.Length > 0)];

    /// <summary>The numbers under which the save can hold seasons. They grow without end.</summary>
    public IEnumerable<int> SeasonIds => Enumerable.Range(1, Math.Max(GameConstan.lstIdSeasonPass.Count, m_DataCurrency.IDSSP));

    /// <summary>The same for bonus passes.</summary>
    public IEnumerable<int> BonusPassIds => Enumerable.Range(1, Math.Max(GameConstan.lstIdBonusPass.Count, m_DataCurrency.IDBonusPass));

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
