namespace Talmoria;

/// <summary>A pack of gems, the larger ones with free hearts.</summary>
public sealed class ItemShopGem : ItemShopPack
{
    private const int LikedPack = 5;
    private const int BestPack = 8;

    protected override string PackName => NameOf(Row.ID);

    public static string NameOf(int pack) => $"GEM_SINGLE_0{pack}";

    public static ItemShopGem Create(GameObject parent, PackItem row, Tone tone, float x, float y)
    {
        var card = parent.Card(tone, "", x, y, 268, 234);
        var item = card.Add<ItemShopGem>(item => item.Row = row);
        var full = card.Area("Full", 0, 0, 1, 1);
        var contents = RewardList.Of(row.LstID_Reward, row.NumID_Reward);
        var hearts = contents.FirstOrDefault(static reward => reward.Type == REWARD_TYPE.HeartIntiny).Quantity;
        var hasTag = row.ID is LikedPack or BestPack;
        var head = hasTag ? 62 : 0;
        full.Picture("ui/reward/gem", head - 34, 93, 38);
        full.Text($"{contents.First(static reward => reward.Type == REWARD_TYPE.Gems).Quantity}", head + 22, 94, 90, 40, 32, Theme.TextOn(tone));
        var middle = hearts > 0 ? -46 : 0;
        full.Rays(middle, 12, 190);
        full.Picture($"feature/shop/pack{row.ID}", middle, 12, 124);
        if (hearts > 0)
        {
            full.Picture("ui/reward/heart_infinite", 76, 24, 66);
            full.Text($"+ {OfferKit.Count(REWARD_TYPE.HeartIntiny, hearts)}", 76, -22, 96, 30, 23, "Pink");
        }
        if (hasTag) Tag(full, row.ID == BestPack, -72, 106, 4);
        HelpingView.Add(card, item.PackName, full, card.FurtherHelping(0, 12, 96, 236, 22, 82, Theme.TextOn(tone)), card.TakeButton(0, -76, 216, 58, click: item.ButtonClick));
        return item;
    }
}
