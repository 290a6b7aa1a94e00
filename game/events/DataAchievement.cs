namespace Talmoria;

/// <summary>How far the player has come with each achievement.</summary>
public sealed partial class DataAchievement : DataManagerBase
{
    private Dictionary<int, ModelAchievement>? dictModelAchievement;

    public override string StorageKeyPrefix => "achi";

    /// <summary>A tier was reached of which the player hasn't been told.</summary>
    public bool ShowAchieNotice { get; set; }

    private Dictionary<int, ModelAchievement> Records => dictModelAchievement ??= LoadAchievement();

    public int GetScoreAchiment(int type) => Records.TryGetValue(type, out var record) ? record.score : 0;

    /// <summary>How many tiers were taken.</summary>
    public int GetLevelDoneAchiment(int type) => Records.TryGetValue(type, out var record) ? record.levelDone : 0;

    /// <summary>Counts something that the player has done; on the map it shows at once.</summary>
    public void AddScoreAchiment(int typeAchi, int number)
    {
        SetScoreAchiment(typeAchi, GetScoreAchiment(typeAchi) + number);
        if (UIMapHandle.Instance != null) AchievementControl.CheckDataAchie();
    }

    public void SetScoreAchiment(int typeAchi, int numScore) => SetData(new ModelAchievement { id = typeAchi, score = numScore, levelDone = GetLevelDoneAchiment(typeAchi) });

    public void SetLevelDoneAchiment(int typeAchi, int levelDone) => SetData(new ModelAchievement { id = typeAchi, score = GetScoreAchiment(typeAchi), levelDone = levelDone });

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
