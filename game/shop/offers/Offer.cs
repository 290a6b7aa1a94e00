namespace Talmoria;

/// <summary>A pack that is held ready for the player: its key, the names by which reports know its popup and itself, and what is in it.</summary>
public sealed record Offer(string Key, string Popup, string Item, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Rewards)
{
    /// <summary>The name under which the wallet books what is in it.</summary>
    public string Source { get; init; } = Popup;

    /// <summary>Where it was taken, if that differs from one time to the other.</summary>
    public string Place { get; init; } = "";

    public int Gems => Rewards.Where(static reward => reward.Type == REWARD_TYPE.Gems).Sum(static reward => reward.Quantity);

    public static Offer Of(PackItem row, string popup) => new(row.KeyBuy, popup, "IAP" + row.Name, Contents(row.LstID_Reward, row.NumID_Reward));

    /// <summary>The contents of a pack as its table lists them.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents(IEnumerable<int> kinds, IEnumerable<int> amounts) =>
        [.. kinds.Zip(amounts, static (kind, amount) => ((REWARD_TYPE)kind, amount))];
}
