namespace Talmoria;

/// <summary>A pack of coins, gems, free hearts and boosters.</summary>
public sealed class ItemShopBundle : ItemShopPack
{
    private const int LikedPack = 3;
    private const int BestPack = 4;
    private const float CellSize = 50;
    private const float CountSize = 19;

    private static readonly string[] Names = ["PRO_PACK", "LEGEN_PACK", "CHAMPION_PACK", "MASTER_PACK", "SOUS_PACK", "APPRENTICE_PACK"];

    protected override string PackName => Names.ElementAtOrDefault(Row.ID - 1) ?? Names[0];

    public static ItemShopBundle Create(GameObject parent, PackItem row, Tone tone, float x, float y)
    {
        var card = parent.Card(tone, "", x, y, 360, 234);
        card.GetInChildren<Label>()!.Bind($"IAP/SHOPPACK{row.ID}");
        var item = card.Add<ItemShopBundle>(item => item.Row = row);
        card.Rays(-110, 2, 190);
        card.Picture($"feature/Shop/combo_pack{row.ID}", -110, 0, 128);
        var contents = RewardList.Of(row.LstID_Reward, row.NumID_Reward);
        Amount(card, contents, REWARD_TYPE.Coins, -8);
        Amount(card, contents, REWARD_TYPE.Gems, 94);
        foreach (var cell in card.Rewards([.. contents.Where(static reward => reward.Type is not (REWARD_TYPE.Coins or REWARD_TYPE.Gems))], 57, 8, CellSize, 3))
        {
            cell.Count.Size = CountSize;
            (cell.Count.GameObject.Size, cell.Count.GameObject.AnchoredPosition) = (new Vector2(CellSize + 4, CountSize + 6), new Vector2(0, -CellSize * 0.44f));
        }
        card.TakeButton(68, -74, 186, 58, click: item.ButtonClick);
        if (row.ID is LikedPack or BestPack) Tag(card, row.ID == BestPack, -106, -82, 3);
        return item;
    }

    private static void Amount(GameObject card, IEnumerable<(REWARD_TYPE Type, int Quantity)> contents, REWARD_TYPE type, float x)
    {
        card.Picture(RewardPictures.Of((int)type), x, 52, 38);
        card.Text($"{contents.First(reward => reward.Type == type).Quantity}", x + 50, 53, 56, 30, 24, "Brown", HorizontalAlign.Left);
    }
}
