namespace Talmoria;

/// <summary>A bubble on the leaderboard that shows what a place brings. A press beside it closes it.</summary>
public sealed class EventReviewReward : EventRewardPopup
{
    private const float CellSize = 78;
    private const float CellStep = 92;
    private const float Rise = 1.5f * Screen.UnitsPerWorld;

    private static Instance<EventReviewReward> instance;

    public static new EventReviewReward? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.EventReviewReward;

    public override void CreateOneItems(REWARD_TYPE type, int value)
    {
        Parent.Reward((int)type, OfferKit.Count(type, value), 0, 0, CellSize);
        for (var i = 0; i < Parent.Children.Count; i++) Parent.Children[i].AnchoredPosition = new Vector2((i - (Parent.Children.Count - 1) / 2f) * CellStep, 0);
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.ShowReviewRewardEvent, SetPosPopup);
    }

    protected override void OnFrame()
    {
        if (Pointer.IsPressed && !GameObject.Rect.Contains(GameObject.ToLocal(Pointer.Position))) Hide();
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.ShowReviewRewardEvent, SetPosPopup);
    }

    // The event names the place on the canvas that the bubble points at.
    private void SetPosPopup(EventName key, object? place)
    {
        if (place is Vector2 shown) GameObject.Position = shown + new Vector2(0, Rise);
    }

    [Template("Prefab/EventReviewReward")]
    private static GameObject Build()
    {
        var root = new GameObject("EventReviewReward") { Size = new Vector2(340, 130) };
        root.Add<UIBubbleHandle>(static pop => pop.timeTween = 0.25f);
        return root.Add<EventReviewReward>(bubble =>
        {
            root.Fill("ui/panel/tooltip", 0, 0, 340, 130);
            root.Picture("ui/panel/tooltip_tip", 0, -68);
            bubble.Parent = root.Area("Rewards", 0, 4, 1, 1);
        }).GameObject;
    }
}
