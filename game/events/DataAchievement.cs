namespace Talmoria;

/// <summary>How far the player has come with each achievement.</summary>
public sealed partial class DataAchievement : DataManagerBase
{
    private Dictionary<int, ModelAchievement>? dictModelAchievement;

    public override string StorageKeyPrefix => "achi";

    private Dictionary<int, ModelAchievement> Records => dictModelAchievement ??= LoadAchievement();

    public int GetScoreAchiment(int type) => Records.TryGetValue(type, out var record) ? record.score : 0;

    /// <summary>How many tiers were taken.</summary>
    public int GetLevelDoneAchiment(int type) => Records.TryGetValue(type, out var record) ? record.levelDone : 0;

    public void AddScoreAchiment(int typeAchi, int number)
    {
        if (!Records.TryGetValue(typeAchi, out var record)) record = new ModelAchievement { id = typeAchi };
        record.score += number;
        SetData(record);
    }

    public void SetData(ModelAchievement record)
    {
        Records[record.id] = record;
        DataSyncUtils.AddChangedKey(StorageKeyPrefix, $"{record.id}", Numbers(record));
        StoredSettings.SetText(StorageKeyPrefix, Json.Write(Records));
    }

    /// <summary>Reads the stored achievements again.</summary>
    public Dictionary<int, ModelAchievement> LoadAchievement() => dictModelAchievement = SavedText.Read<int, ModelAchievement>(StorageKeyPrefix);

    /// <summary>The form in which the cloud save takes it.</summary>
    public string UpgradeDataToJson() => Json.Write(Records.ToDictionary(static record => record.Key, static record => Numbers(record.Value)));

    private static int[] Numbers(ModelAchievement record) => [record.id, record.score, record.levelDone];
}
