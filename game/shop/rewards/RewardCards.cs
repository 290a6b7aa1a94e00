namespace Talmoria;

/// <summary>The cards of a reward popup, in up to three centred rows.</summary>
internal sealed class RewardCards(GameObject parent, float width)
{
    private const int MostInRow = 5;
    private const float Gap = 24;
    private const float GrowTime = 0.25f;

    private readonly List<ItemRewardIAP2020> cards = [];

    public IReadOnlyList<ItemRewardIAP2020> All => cards;

    /// <summary>Adds a card; it stays hidden until it is shown.</summary>
    public void Add(REWARD_TYPE type, int value)
    {
        var card = ItemRewardPopup.Create<ItemRewardIAP2020>(parent, 0, 0, width);
        card.Type = type;
        card.SetIcon(type, value);
        card.SetValueReward(value);
        card.SetColorLine();
        card.GameObject.SetActive(false);
        cards.Add(card);
        Arrange();
    }

    /// <summary>Lets a card pop up.</summary>
    public static void Show(ItemRewardIAP2020 card)
    {
        card.GameObject.SetActive(true);
        card.GameObject.LocalScale = Vector2.Zero;
        card.Group.Alpha = 0;
        card.Group.TweenAlpha(1, GrowTime).Ease(Ease.Linear);
        card.GameObject.TweenScale(1.1f, GrowTime).Ease(Ease.Linear).OnDone(() => card.GameObject.TweenScale(1, 0.2f));
        card.RunEffectStar();
    }

    private void Arrange()
    {
        var rows = (cards.Count + MostInRow - 1) / MostInRow;
        var perRow = (cards.Count + rows - 1) / rows;
        for (var i = 0; i < cards.Count; i++)
        {
            var (row, column) = (i / perRow, i % perRow);
            var inRow = Math.Min(perRow, cards.Count - row * perRow);
            cards[i].GameObject.AnchoredPosition = new Vector2((column - (inRow - 1) / 2f) * (width + Gap), ((rows - 1) / 2f - row) * (width * 1.15f + Gap));
        }
    }
}
