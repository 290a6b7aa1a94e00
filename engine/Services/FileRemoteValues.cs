namespace Talmoria.Engine;

/// <summary>Takes the values from the file "remote.json" in the data folder, if there is one.</summary>
public sealed class FileRemoteValues : IRemoteValues
{
    private const string FileName = "remote.json";

    private Dictionary<string, string> values = [];

    public void Fetch(Action<bool> done)
    {
        var isThere = DataFolder.Exists(FileName) && Json.TryRead(DataFolder.ReadText(FileName), FileName, out values!);
        if (!isThere) values = [];
        done(isThere);
    }

    public string? Get(string name) => values.GetValueOrDefault(name);
}
