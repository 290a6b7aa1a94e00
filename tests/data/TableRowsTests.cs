using System.Text.Json;

namespace Talmoria.Tests;

public sealed class TableRowsTests
{
    /// <summary>A table of a server, the game's own, and whether the first can take the place of the second.</summary>
    [Theory]
    [InlineData("""{"3":[{"lvl":1}],"4":[{"lvl":1}]}""", """{"3":[{"lvl":1},{"lvl":2}]}""", true)]
    [InlineData("""{}""", """{"3":[{"lvl":1}]}""", false)]
    [InlineData("""{"3":[]}""", """{"3":[{"lvl":1}]}""", false)]
    [InlineData("""{"3":null}""", """{"3":{"Time":5}}""", false)]
    [InlineData("""[{"a":1}]""", """{"3":{"Time":5}}""", false)]
    [InlineData("""[{"a":1}]""", """[{"a":1},{"a":2}]""", false)]
    [InlineData("""{"Gem":"7","New":[]}""", """{"Gem":5}""", true)]
    [InlineData("""{"1":{"Price":5}}""", """{}""", true)]
    public void A_table_of_a_server_needs_all_rows_of_the_games_own(string table, string own, bool isUsed)
    {
        using var served = JsonDocument.Parse(table);
        using var shipped = JsonDocument.Parse(own);
        Assert.Equal(isUsed, TableRows.AreAllIn(served.RootElement, shipped.RootElement));
    }
}
