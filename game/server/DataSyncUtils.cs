namespace Talmoria;

/// <summary>Collects what the cloud save has to learn, and brings it there.</summary>
public static partial class DataSyncUtils
{
    /// <summary>Notes a changed value of a part of the save: a number, a text or a list of numbers.</summary>
    public static void AddChangedKey(string cateId, string k, object v) { }

    /// <summary>Notes a value that is gone.</summary>
    public static void AddDeletedKey(string cateId, string k) { }

    /// <summary>Reads the whole save again, after the stored settings were replaced.</summary>
    public static void ReloadGameDatas() => DataManager.GetDataModel().LoadAllDatas();
}
