namespace Talmoria;

/// <summary>Names under which the save keeps its values.</summary>
public static partial class DataKey
{
    /// <summary>The season pass keeps many values for each level or tier.</summary>
    public static class DataSeasonPassKey
    {
        /// <summary>The end of those names: "_" and a tier, or world, level and stage.</summary>
        public static string change_key { get; set; } = null!;

        [OnGameStart]
        private static void Reset() => change_key = "";
    }

    /// <summary>The wallet keeps how often something was exchanged.</summary>
    public static class CurrencyKey
    {
        /// <summary>The end of those names: what was exchanged, and where.</summary>
        public static string change_key { get; set; } = null!;

        [OnGameStart]
        private static void Reset() => change_key = "";
    }
}
