using System.Globalization;
using System.Net;

namespace Talmoria.GameServer;

/// <summary>One call: who makes it, as the session tells, what was sent, and what it may use.</summary>
internal sealed record Call(World World, int Player, string Session, IReadOnlyDictionary<string, string> Form, IPAddress? From)
{
    public Store Store => World.Store;

    public DateTime Now => World.Now;

    /// <summary>A field of the form; empty when it is missing.</summary>
    public string Text(string field) => Form.GetValueOrDefault(field, "");

    public int Number(string field) => int.TryParse(Text(field), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
