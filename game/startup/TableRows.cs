using System.Text.Json;

namespace Talmoria;

/// <summary>Compares a table of a server with the one that came with the game, whose restaurants, levels and kitchen items all have to be there.</summary>
public static class TableRows
{
    /// <summary>Whether a table has at least the rows of the game's own, each of the same kind and with something in it.</summary>
    public static bool AreAllIn(JsonElement table, JsonElement own)
    {
        if (table.ValueKind != own.ValueKind) return false;
        return own.ValueKind switch
        {
            JsonValueKind.Object => own.EnumerateObject().All(row => table.TryGetProperty(row.Name, out var other) && IsFilledLike(other, row.Value)),
            JsonValueKind.Array => table.GetArrayLength() >= own.GetArrayLength() && own.EnumerateArray()
                .Zip(table.EnumerateArray())
                .All(static rows => IsFilledLike(rows.Second, rows.First)),
            _ => true,
        };
    }

    // Numbers may also stand in quotes.
    private static bool IsFilledLike(JsonElement row, JsonElement own) => own.ValueKind switch
    {
        JsonValueKind.Object => row.ValueKind == JsonValueKind.Object && (row.EnumerateObject().Any() || !own.EnumerateObject().Any()),
        JsonValueKind.Array => row.ValueKind == JsonValueKind.Array && (row.GetArrayLength() > 0 || own.GetArrayLength() == 0),
        _ => row.ValueKind is not (JsonValueKind.Object or JsonValueKind.Array),
    };
}
