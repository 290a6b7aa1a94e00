namespace Talmoria;

public sealed partial class DataManager
{
    /// <summary>The season pass that runs now or ran last.</summary>
    public DataSeasonPass GetCurrentSeasonPass() => GetDataSeasonPass(m_DataCurrency.IDSSP);

    /// <summary>The bonus pass that runs now or ran last.</summary>
    public DataBonusPass GetCurrentBonusPass() => GetDataBonusPass(m_DataCurrency.IDBonusPass);

    /// <summary>All seasons that have begun for this player.</summary>
    public IEnumerable<DataSeasonPass> StartedSeasons =>
        [.. SeasonIds.Where(static id => StoredSettings.Has($"{PrefixOfSeason(id)}_s")).Select(GetDataSeasonPass).Where(static season => season.SSP_TIME_START.Length > 0)];

    /// <summary>The prefixes of all passes that the save holds whole.</summary>
    public IEnumerable<string> PassPrefixes => SeasonIds.Select(PrefixOfSeason).Concat(BonusPassIds.Select(PrefixOfBonusPass)).Where(IsWhole);

    /// <summary>The numbers under which the save can hold seasons. They grow without end.</summary>
    private IEnumerable<int> SeasonIds => Enumerable.Range(1, Math.Max(GameConstan.lstIdSeasonPass.Count, m_DataCurrency.IDSSP));

    /// <summary>The same for bonus passes.</summary>
    private IEnumerable<int> BonusPassIds => Enumerable.Range(1, Math.Max(GameConstan.lstIdBonusPass.Count, m_DataCurrency.IDBonusPass));

    public DataSeasonPass GetDataSeasonPass(int idSSP)
    {
        if (dataModel.dataSeasonPass.TryGetValue(idSSP, out var known)) return known;
        var made = new DataSeasonPass { Id = idSSP };
        made.SetPrefix(PrefixOfSeason(idSSP));
        return dataModel.dataSeasonPass[idSSP] = made;
    }

    public DataBonusPass GetDataBonusPass(int id)
    {
        if (dataModel.dataBonusPass.TryGetValue(id, out var known)) return known;
        var made = new DataBonusPass { Id = id };
        made.SetPrefix(PrefixOfBonusPass(id));
        return dataModel.dataBonusPass[id] = made;
    }

    /// <summary>Keeps one line of each pass that is over, in place of its parts: a save of many years stays as small as a new one.</summary>
    public void FoldPasses()
    {
        foreach (var id in SeasonIds.Where(id => id != m_DataCurrency.IDSSP && IsWhole(PrefixOfSeason(id))).ToArray())
        {
            var season = GetDataSeasonPass(id);
            if (season.SSP_TIME_START.Length > 0 && season.SSP_CLAIMED_OUTTIME.Length == 0) continue;
            Fold(season, season.Settled);
            dataModel.dataSeasonPass.Remove(id);
        }
        foreach (var id in BonusPassIds.Where(id => id != m_DataCurrency.IDBonusPass && IsWhole(PrefixOfBonusPass(id))).ToArray())
        {
            var pass = GetDataBonusPass(id);
            Fold(pass, pass.Settled);
            dataModel.dataBonusPass.Remove(id);
        }
    }

    /// <summary>What was kept of a pass that is over, once; null for one that is new.</summary>
    public SettledPass? Unfold(DataManagerBase pass)
    {
        if (dataModel.settledPasses.GetString(pass.StorageKeyPrefix) is not { Length: > 0 } line) return null;
        dataModel.settledPasses.Delete(pass.StorageKeyPrefix);
        return SettledPass.Parse(line);
    }

    // The parts are gone from the server, too, when it gets the whole save.
    private void Fold(DataManagerBase pass, SettledPass settled)
    {
        if (settled != default) DataSyncUtils.ByItself(() => dataModel.settledPasses.SetString(pass.StorageKeyPrefix, $"{settled}"));
        foreach (var part in (string[])[pass.IntStorageKey, pass.FloatStorageKey, pass.StringStorageKey]) StoredSettings.Delete(part);
        DataLoginUtils.SyncAllDatas = 1;
    }

    private static string PrefixOfSeason(int id) => $"season_pass_{id}";

    private static string PrefixOfBonusPass(int id) => $"bonus_pass_{id}";

    private static bool IsWhole(string prefix) => StoredSettings.Has($"{prefix}_s") || StoredSettings.Has($"{prefix}_i");
}
