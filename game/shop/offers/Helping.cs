namespace Talmoria;

/// <summary>Packs can be taken again at once. The first helping of a day is the whole pack, each further one only a single coin: taken as fast as one can tap, it still earns less than cooking.</summary>
public static class Helping
{
    /// <summary>What is in a further helping.</summary>
    public static readonly IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Further = [(REWARD_TYPE.Coins, 1)];

    /// <summary>Whether the next helping is the whole pack.</summary>
    public static bool IsFull(string pack) => Moments.Read(StoredSettings.GetText(KeyOf(pack)), TimeUtils.StableServerTime)?.Date != TimeUtils.StableServerTime.Date;

    public static void NoteTaken(string pack) => StoredSettings.SetText(KeyOf(pack), GameSetting.ConvertTimeToString(TimeUtils.StableServerTime));

    private static string KeyOf(string pack) => $"LastHelping_{pack}";
}
