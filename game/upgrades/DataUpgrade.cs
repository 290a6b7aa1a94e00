namespace Talmoria;

/// <summary>How far the things of one kitchen are upgraded.</summary>
public sealed partial class DataUpgrade : DataManagerBase
{
    private Dictionary<int, ModelUpgradeData>? dictModelUpgradeData;

    public override string StorageKeyPrefix => "upgr";

    private Dictionary<int, ModelUpgradeData> Items => dictModelUpgradeData ??= LoadUpgradeData();

    public bool IsAnythingBetter => Items.Values.Any(static item => item.lvl > 1);

    /// <summary>The name under which all of it is stored.</summary>
    public string GetStorageKey() => m_StorageKeyPrefix;

    /// <summary>The state of a thing; one that was never upgraded has level 1.</summary>
    public ModelUpgradeData GetUpgradeData(int itemId) => Items.TryGetValue(itemId, out var item) ? item : new ModelUpgradeData { id = itemId, lvl = 1 };

    public int LevelOf(int itemId) => Items.TryGetValue(itemId, out var item) ? item.lvl : 1;

    public void SetData(ModelUpgradeData record)
    {
        Items[record.id] = record;
        AddChangedData(record);
        SaveUpgradeDatas();
    }

    public Dictionary<int, ModelUpgradeData> LoadUpgradeData() => SavedText.Read<int, ModelUpgradeData>(GetStorageKey());

    public void SaveUpgradeDatas() => StoredSettings.SetText(GetStorageKey(), Json.Write(Items));

    /// <summary>The form in which the cloud save takes it.</summary>
    public string UpgradeDataToJson() => Json.Write(Items.ToDictionary(static item => item.Key, static item => Numbers(item.Value)));

    public override void DeleteAll()
    {
        StoredSettings.SetText(GetStorageKey(), "");
        dictModelUpgradeData = null;
    }

    public void AddChangedData(ModelUpgradeData record) => DataSyncUtils.AddChangedKey(GetStorageKey(), $"{record.id}", Numbers(record));

    private static int[] Numbers(ModelUpgradeData record) => [record.id, record.lvl, record.eff, record.effgp];
}
