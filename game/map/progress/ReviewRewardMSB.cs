namespace Talmoria;

/// <summary>A bubble that shows what a gift holds. A tap anywhere or the wheel closes it, and does besides what it does there.</summary>
public sealed class ReviewRewardMSB : PopupBase
{
    public const string Path = "Prefabs/ReviewReward";
    public const string FoodFestPath = "Prefabs/ReviewRewardFoodFest";
    public const string EventPath = "Prefabs/ReviewRewardEvent";

    private const float CellSize = 78;
    private const float CellStep = 92;
    private const float ShownTime = 5;
    private const float Margin = 12;

    private static Instance<ReviewRewardMSB> instance;

    private GameObject cells = null!;
    private GameObject tip = null!;

    public static ReviewRewardMSB? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.ReviewRewardMSB;

    /// <summary>Adds a reward to what the bubble shows.</summary>
    public void CreateOneItem(REWARD_TYPE type, int count)
    {
        cells.Reward((int)type, OfferKit.Count(type, count), 0, 6, CellSize);
        for (var i = 0; i < cells.Children.Count; i++) cells.Children[i].AnchoredPosition = new Vector2((i - (cells.Children.Count - 1) / 2f) * CellStep, 6);
    }

    /// <summary>Stands below a thing, or above it where there is no room, and points at it.</summary>
    public void PointAt(GameObject thing)
    {
        var (place, room) = (thing.Position, Screen.Size / 2 - GameObject.Size / 2 - new Vector2(Margin, 0));
        var distance = thing.Size.Y / 2 + GameObject.Size.Y / 2 + Margin;
        var isBelow = place.Y - distance > -room.Y;
        var x = Math.Clamp(place.X, -room.X, room.X);
        GameObject.Position = new Vector2(x, place.Y + (isBelow ? -distance : distance));
        (tip.Anchor, tip.AnchoredPosition, tip.LocalRotation) = (new Vector2(0.5f, isBelow ? 1 : 0), new Vector2(place.X - x, isBelow ? 5 : -5), isBelow ? 180 : 0);
    }

    protected override void OnWake() => instance.Set(this);

    // What lies beside a world stays until the player goes on.
    protected override void OnEnable()
    {
        if (WorldMap.Instance == null) Delay(Hide, ShownTime);
    }

    protected override void OnFrame()
    {
        // What the tap presses besides has a sound of its own.
        if (PointerRouter.IsPressWasted) AudioManage.instance.PlayButtonNormalClick();
        if (Pointer.IsPressed || Pointer.Wheel != 0) Hide();
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template(Path)]
    [Template(FoodFestPath)]
    private static GameObject BuildLarge() => Build(new Vector2(300, 144), 1);

    [Template(EventPath)]
    private static GameObject BuildSmall() => Build(new Vector2(300, 95), 0.84f);

    private static GameObject Build(Vector2 size, float scale)
    {
        var root = new GameObject("ReviewReward") { Size = size };
        root.Add<UIBubbleHandle>(static pop => pop.timeTween = 0.25f);
        return root.Add<ReviewRewardMSB>(bubble =>
        {
            var back = root.Fill("ui/panel/tooltip", 0, 0, 0, 0);
            back.GameObject.Stretch();
            bubble.tip = root.Picture("ui/panel/tooltip_tip", 0, 0).GameObject;
            (bubble.tip.Anchor, bubble.tip.AnchoredPosition, bubble.tip.LocalRotation) = (new Vector2(0.5f, 1), new Vector2(0, 5), 180);
            bubble.cells = root.Area("Cells", 0, 0, 1, 1);
            bubble.cells.LocalScale = new Vector2(scale);
        }).GameObject;
    }
}
