namespace Talmoria;

/// <summary>A pack on a card. It costs nothing.</summary>
public abstract class ItemShopPack : Component
{
    private const string Best = "IAP10";
    private const string Liked = "IAP21";

    protected PackItem Row { get; set; } = null!;

    /// <summary>The name by which reports know the pack.</summary>
    protected abstract string PackName { get; }

    /// <summary>Gives the pack.</summary>
    public void ButtonClick() => OfferKit.Take(Offer.Of(Row, PackName), static () =>
    {
        DataManager.GetInstance().m_DataCurrency.BUY_STARERPACK = 1;
        ShopAI.Instance?.BuySuccess();
    });

    /// <summary>A label round the edge of a card: the most useful pack, or the one that most take.</summary>
    protected static void Tag(GameObject card, bool isBest, float x, float y, float turn)
    {
        var tag = card.Fill("ui/panel/tag_" + (isBest ? "red" : "purple"), x, y, 158, 50, 1).GameObject;
        tag.Term(isBest ? Best : Liked, 0, 5, 124, 26, 19, isBest ? "Red" : "Purple");
        tag.LocalRotation = turn;
    }
}
