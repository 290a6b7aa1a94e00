namespace Talmoria;

/// <summary>The stored settings outside of the save's parts, and the way from those parts to the cloud save.</summary>
public static class DataUtils
{
    public static string GetString(string k, string v) => StoredSettings.GetText(k, v);

    public static int GetInt(string k, int v) => StoredSettings.GetInt(k, v);

    public static float GetFloat(string k, float v) => StoredSettings.GetFloat(k, v);

    public static void SetString(string k, string v) => StoredSettings.SetText(k, v);

    public static void SetInt(string k, int v) => StoredSettings.SetInt(k, v);

    public static void SetFloat(string k, float v) => StoredSettings.SetFloat(k, v);

    public static bool HasKey(string k) => StoredSettings.Has(k);

    public static void DeleteKey(string k)
    {
        StoredSettings.Delete(k);
        StoredSettings.Flush();
    }

    public static void DeleteAll()
    {
        StoredSettings.DeleteAll();
        StoredSettings.Flush();
    }

    public static void SetIntSync(DataManagerBase dataManagerBase, string k, int v) => DataSyncUtils.AddChangedKey(dataManagerBase.IntStorageKey, k, v);

    public static void SetFloatSync(DataManagerBase dataManagerBase, string k, float v) => DataSyncUtils.AddChangedKey(dataManagerBase.FloatStorageKey, k, v);

    public static void SetStringSync(DataManagerBase dataManagerBase, string k, string v) => DataSyncUtils.AddChangedKey(dataManagerBase.StringStorageKey, k, v);

    public static void DeleteIntSync(DataManagerBase dataManagerBase, string k) => DataSyncUtils.AddDeletedKey(dataManagerBase.IntStorageKey, k);

    public static void DeleteFloatSync(DataManagerBase dataManagerBase, string k) => DataSyncUtils.AddDeletedKey(dataManagerBase.FloatStorageKey, k);

    public static void DeleteStringSync(DataManagerBase dataManagerBase, string k) => DataSyncUtils.AddDeletedKey(dataManagerBase.StringStorageKey, k);
}
