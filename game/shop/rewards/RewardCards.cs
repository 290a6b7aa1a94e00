namespace Talmoria;

/// <summary>The cards of a reward popup, each in its own light: a fan as long as they fit into one row, else up to three rows. When these get too long, all cards are smaller.</summary>
internal sealed class RewardCards(GameObject parent, float width, bool hasRoomForNames = true)
{
    private const int MostInRow = 5;
    private const int MostRows = 3;
    private const float RowLength = 1100;
    private const float Gap = 26;
    private const float NameHeight = 24;
    private const float LeastWidthForName = 120;
    private const float GrowTime = 0.25f;
    private const float LeapTime = 0.4f;
    private const float Turn = 2.5f;
    private const float Drop = 9;
    private const float LightSize = 2.1f;
    private const float LightAlpha = 0.9f;

    private static readonly float[] ScaleByRows = [1, 1, 0.8f, 0.62f];
    private static readonly float[] ScaleOfFew = [1, 1.4f, 1.32f, 1.24f, 1.12f, 1];

    private readonly List<ItemRewardIAP2020> cards = [];
    private readonly List<Vector2> places = [];

    public IReadOnlyList<ItemRewardIAP2020> All => cards;

    /// <summary>They need more than one row.</summary>
    public bool AreMany => cards.Count > MostInRow;

    /// <summary>The scale at which they fill the stage: the fewer there are, the larger.</summary>
    public float Scale => parent.LocalScale.X;

    /// <summary>What lay below the cards is gone, and their names can be read.</summary>
    public void ShowNames()
    {
        hasRoomForNames = true;
        foreach (var card in cards) card.Caption?.TweenAlpha(1, GrowTime);
    }

    /// <summary>Adds a card; it stays hidden until it is shown.</summary>
    public void Add(REWARD_TYPE type, int value)
    {
        var light = parent.Rays(0, 0, width * LightSize, 0);
        light.GameObject.Index = cards.Count;
        light.Color = ColorOf(type);
        light.Alpha = 0;
        var card = ItemRewardPopup.Create<ItemRewardIAP2020>(parent, 0, 0, width);
        card.Light = light;
        (card.Type, card.Quantity) = (type, value);
        card.SetIcon(type, value);
        card.SetValueReward(value);
        card.SetColorLine();
        if (ItemBoostInfor.TermOf(type).Length > 0)
        {
            var name = card.GameObject.Term($"Boost_{(int)type}", 0, -(card.GameObject.Size.Y + NameHeight) / 2, width + Gap - 4, NameHeight, 20, "Plum");
            name.Alpha = hasRoomForNames ? 1 : 0;
            card.Caption = name;
        }
        card.GameObject.SetActive(false);
        cards.Add(card);
        places.Add(default);
        Arrange();
    }

    /// <summary>Lets a card pop up with its note; each one sounds higher than the last.</summary>
    public void Reveal(int place)
    {
        Show(cards[place]);
        AudioManage.instance.PlayComboSound(place);
    }

    /// <summary>Lets a card leap out of something to its place.</summary>
    public void Reveal(int place, Vector2 from)
    {
        Reveal(place);
        var card = cards[place].GameObject;
        card.Position = from;
        var way = card.AnchoredPosition - places[place];
        card.TweenFloat(1, 0, LeapTime, rest => card.AnchoredPosition = places[place] + way * rest).Ease(Ease.OutBack);
    }

    /// <summary>Lets a card pop up.</summary>
    public static void Show(ItemRewardIAP2020 card)
    {
        card.GameObject.SetActive(true);
        card.GameObject.LocalScale = Vector2.Zero;
        card.Group.Alpha = 0;
        card.Group.TweenAlpha(1, GrowTime).Ease(Ease.Linear);
        card.Light?.TweenAlpha(LightAlpha, GrowTime);
        card.GameObject.TweenScale(1.1f, GrowTime).Ease(Ease.Linear).OnDone(() => card.GameObject.TweenScale(1, 0.2f));
        card.RunEffectStar();
    }

    private static Color ColorOf(REWARD_TYPE type) => Color.Parse(type switch
    {
        REWARD_TYPE.Coins => "#FFD45A",
        REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny => "#FF8FB4",
        REWARD_TYPE.Gems => "#C99BFF",
        _ => "#FFE9A6",
    });

    private void Arrange()
    {
        var rows = Math.Min(MostRows, (cards.Count + MostInRow - 1) / MostInRow);
        var perRow = (cards.Count + rows - 1) / rows;
        parent.LocalScale = new Vector2(rows == 1 ? ScaleOfFew[cards.Count] : Math.Min(ScaleByRows[rows], RowLength / perRow / (width + Gap)));
        // On the smallest cards nobody could read them.
        foreach (var card in cards) card.Caption?.GameObject.SetActive(rows < MostRows && width >= LeastWidthForName);
        for (var i = 0; i < cards.Count; i++)
        {
            var (row, column) = (i / perRow, i % perRow);
            var place = column - (Math.Min(perRow, cards.Count - row * perRow) - 1) / 2f;
            // The outer cards of a fan hang a little lower.
            var (turn, drop) = rows == 1 ? (-place * Turn, place * place * Drop) : (0, 0);
            var card = cards[i].GameObject;
            card.LocalRotation = turn;
            places[i] = card.AnchoredPosition = new Vector2(place * (width + Gap), ((rows - 1) / 2f - row) * (width * 1.15f + Gap) - drop);
            if (cards[i].Light is { } light) light.GameObject.AnchoredPosition = card.AnchoredPosition;
        }
    }
}
