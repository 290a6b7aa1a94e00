namespace Talmoria.Engine;

/// <summary>Writes all notes into a file, one line of JSON each, for whoever wants to see them. A full file begins anew.</summary>
public sealed class FileAnalytics(string path) : IAnalytics
{
    private const long MostBytes = 1 << 20;

    public void Send(string name, params IReadOnlyList<(string Name, object Value)> parameters) =>
        Write(new { at = Clock.UtcNow, name, values = parameters.DistinctBy(static parameter => parameter.Name).ToDictionary(static parameter => parameter.Name, static parameter => parameter.Value) });

    public void SetProperty(string name, string value) => Write(new { at = Clock.UtcNow, property = name, value });

    private void Write(object note)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: > MostBytes }) File.Delete(path);
            File.AppendAllText(path, Json.Write(note) + "\n");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be written: {exception.Message}");
        }
    }
}
