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
        card.Picture($"feature/shop/combo_pack{row.ID}", -110, 0, 128);
        var full = card.Area("Full", 0, 0, 1, 1);
        var contents = RewardList.Of(row.LstID_Reward, row.NumID_Reward);
        Amount(full, contents, REWARD_TYPE.Coins, -8);
        Amount(full, contents, REWARD_TYPE.Gems, 94);
        foreach (var cell in full.Rewards([.. contents.Where(static reward => reward.Type is not (REWARD_TYPE.Coins or REWARD_TYPE.Gems))], 57, 8, CellSize, 3))
        {
            cell.Count.Size = CountSize;
            (cell.Count.GameObject.Size, cell.Count.GameObject.AnchoredPosition) = (new Vector2(CellSize + 4, CountSize + 6), new Vector2(0, -CellSize * 0.44f));
        }
        if (row.ID is LikedPack or BestPack) Tag(full, row.ID == BestPack, -106, -82, 3);
        HelpingView.Add(card, item.PackName, full, card.FurtherHelping(64, 36, 58, 196), card.TakeButton(68, -74, 186, 58, click: item.ButtonClick));
        return item;
    }

    private static void Amount(GameObject full, IEnumerable<(REWARD_TYPE Type, int Quantity)> contents, REWARD_TYPE type, float x)
    {
        full.Picture(RewardPictures.Of((int)type), x, 52, 38);
        full.Text($"{contents.First(reward => reward.Type == type).Quantity}", x + 50, 53, 56, 30, 24, "Brown", HorizontalAlign.Left);
    }
}
