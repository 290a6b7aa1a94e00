namespace Talmoria.Engine.Tests;

/// <summary>A program that does nothing but change and store the settings of some data folders, and tells each round that it begins and has stored, until it is killed.</summary>
internal static class SettingsWriter
{
    public const string Writing = "writing ";
    public const string Stored = "stored ";

    private static readonly TimeSpan LongestLife = TimeSpan.FromSeconds(60);

    private static void Main(string[] folders)
    {
        var stores = Array.ConvertAll(folders, static folder => new SettingStore(folder));
        var round = stores.Max(static store => Read(store) ?? 0);
        for (var end = DateTime.UtcNow + LongestLife; DateTime.UtcNow < end;)
        {
            Change(stores, ++round);
            Console.WriteLine(Writing + round);
            foreach (var store in stores) store.Save();
            Console.WriteLine(Stored + round);
        }
    }

    /// <summary>The round that the settings are from; null when there are none, -1 when they are from several.</summary>
    public static int? Read(SettingStore store)
    {
        if (store.Get("first") is not { } first) return store.Get("text") == null && store.Get("last") == null ? null : -1;
        return first == store.Get("last") && store.Get("text")?.Text == TextOf(first.Number) ? first.Number : -1;
    }

    private static void Change(SettingStore[] stores, int round)
    {
        foreach (var store in stores)
        {
            if (round % 5 == 0) store.DeleteAll();
            store.Set("first", SettingValue.Of(round));
            store.Set("text", SettingValue.Of(TextOf(round)));
            store.Set("last", SettingValue.Of(round));
        }
    }

    private static string TextOf(int round) => new((char)('a' + round % 26), round * 37 % 20_000);
}
