namespace Talmoria;

/// <summary>Makes rewards of the kinds and the amounts that tables and the server list side by side.</summary>
public static class RewardList
{
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Of(IEnumerable<int> kinds, IEnumerable<int> amounts) =>
        [.. kinds.Zip(amounts, static (kind, amount) => ((REWARD_TYPE)kind, amount))];

    /// <summary>The same of JSON arrays.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Read(string kinds, string amounts, string source) =>
        Of(Json.Read<List<int>>(kinds, source), Json.Read<List<int>>(amounts, source));
}
