using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>What all parts of a server share.</summary>
internal sealed class World(Store store, ServerOptions options)
{
    public Store Store => store;

    public ServerOptions Options => options;

    public DateTime Now => options.Time.GetUtcNow().UtcDateTime;

    /// <summary>The open connections of players.</summary>
    public Sockets Sockets { get; } = new();

    /// <summary>The Monday on which all seasons and events of this server began.</summary>
    public DateTime Began
    {
        get
        {
            if (field != default) return field;
            if (Texts.TryTime(Store.Text("SELECT value FROM setting WHERE name = 'began'") ?? "", out var stored)) return field = stored;
            field = Now.Date.AddDays(-((int)Now.DayOfWeek + 6) % 7);
            Store.Run("INSERT INTO setting VALUES ('began', $0)", Texts.OfTime(field));
            return field;
        }
    }

    /// <summary>A file of the built content; null when it isn't there.</summary>
    public string? Content(string name)
    {
        var path = Path.Combine(options.ContentFolder, name);
        return File.Exists(path) ? File.ReadAllText(path) : null;
    }

    public JsonObject Table(string name) => Texts.Object(Content($"tables/{name}.json")) ?? [];
}
