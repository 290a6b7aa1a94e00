namespace Talmoria;

/// <summary>A pack that is held ready for the player: its key, the names by which reports know its popup and itself, and what is in it.</summary>
public sealed record Offer(string Key, string Popup, string Item, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Rewards)
{
    /// <summary>The name under which the wallet books what is in it.</summary>
    public string Source { get; init; } = Popup;

    /// <summary>The name under which reports tell that its button was tapped.</summary>
    public string Tap { get; init; } = Popup;

    /// <summary>Where it was taken, if that differs from one time to the other.</summary>
    public string Place { get; init; } = "";

    /// <summary>It comes once: what is offered under the same name later that day is another pack, and whole.</summary>
    public bool IsUnique { get; init; }

    /// <summary>What whoever takes it now gets.</summary>
    public Offer NextHelping => IsUnique || Helping.IsFull(Popup) ? this : this with { Rewards = Helping.Further };

    public int Gems => Rewards.Where(static reward => reward.Type == REWARD_TYPE.Gems).Sum(static reward => reward.Quantity);

    public static Offer Of(PackItem row, string popup) => new(row.KeyBuy, popup, "IAP" + row.Name, RewardList.Of(row.LstID_Reward, row.NumID_Reward));

    /// <summary>The coins, gems and boosters of a pack of the shop.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents(TableShop pack) =>
        [(REWARD_TYPE.Coins, pack.Coins2), (REWARD_TYPE.Gems, pack.Gems2), .. Boosters(pack.IDBoost, pack.AllBoost)];

    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents(TableStarterKit kit) =>
        [(REWARD_TYPE.Gems, kit.Gem), (REWARD_TYPE.Coins, kit.Coin), .. Boosters(kit.IDBoost, kit.AllBoost)];

    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> Contents(TableBundle bundle) =>
        [(REWARD_TYPE.Gems, bundle.Gem), .. Boosters(ConnectDB.Numbers(bundle.IDBoost), bundle.AllBoost)];

    private static IEnumerable<(REWARD_TYPE, int)> Boosters(IEnumerable<int> boosters, int ofEach) => boosters.Select(booster => ((REWARD_TYPE)booster, ofEach));
}
