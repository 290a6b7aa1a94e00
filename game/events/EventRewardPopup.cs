namespace Talmoria;

/// <summary>The reward of an event: its box flies in and bursts, and what was in it flies to the counters. It gives nothing itself.</summary>
public class EventRewardPopup : PopupBase
{
    private const float CellWidth = 130;
    private const float CellStep = 150;
    private const float BoxTime = 0.5f;
    private const float BoxSpeed = 10 * Screen.UnitsPerWorld;
    private const float BoxArc = 4 * Screen.UnitsPerWorld;
    private const float CellSpeed = 10.5f * Screen.UnitsPerWorld;
    private const float CellArc = -3.5f * Screen.UnitsPerWorld;
    private const float Beside = 1.5f * Screen.UnitsPerWorld;

    private static readonly string[] CacheBoxGifts = ["ui/chest/gift_purple_closed", "ui/chest/gold_closed"];

    private static Instance<EventRewardPopup> instance;

    private readonly List<ItemRewardPopup> Clones = [];
    private Button btnClaim = null!;
    private Image imgBoxGift = null!;
    private bool isClick;

    public static EventRewardPopup? Instance => instance.Value;

    /// <summary>The row of the rewards.</summary>
    protected GameObject Parent { get; set; } = null!;

    public override NamePopups GetNamePopup() => NamePopups.EventRewardPopup;

    /// <summary>Adds a reward to what is shown.</summary>
    public virtual void CreateOneItems(REWARD_TYPE type, int value)
    {
        var cell = ItemRewardPopup.Create<ItemRewardPopup>(Parent, 0, 0, CellWidth);
        cell.SetRewardType(type);
        cell.SetIcon(type, value);
        cell.txtNumber.Text = OfferKit.Count(type, value);
        Clones.Add(cell);
        for (var i = 0; i < Clones.Count; i++) Clones[i].GameObject.AnchoredPosition = new Vector2((i - (Clones.Count - 1) / 2f) * CellStep, 0);
    }

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.ShowRewardEventPopup, RunEffectBox);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        EventDispatcher.Instance.RemoveListener(EventName.ShowRewardEventPopup, RunEffectBox);
    }

    // The event names the place on the canvas from which the box comes.
    private void RunEffectBox(EventName key, object? place)
    {
        btnClaim.GameObject.SetActive(false);
        Parent.SetActive(false);
        imgBoxGift.PictureName = CacheBoxGifts[EventLeaderboard.Instance == null ? 0 : 1];
        var box = imgBoxGift.GameObject;
        box.SetActive(true);
        box.LocalScale = Vector2.Zero;
        box.TweenScale(1, BoxTime);
        EffectController.Instance.MoveObjectParabolBasic(box, place is Vector2 from ? from : Vector2.Zero, Vector2.Zero, BoxSpeed, BoxArc, Burst, true);
    }

    private void Burst()
    {
        AudioManage.instance.PlayCongrat();
        foreach (var (effect, x) in ((string, float)[])[(EffectName.EffectLightYellow, 0), (EffectName.EffectDiamon, 0), (EffectName.EffectBufterFly, -Beside), (EffectName.EffectDolar, Beside)])
        {
            EffectController.Instance.RunEffectTransForm(new Vector2(x, 0), effect, static () => { }, true);
        }
        btnClaim.GameObject.SetActive(true);
        Parent.SetActive(true);
        foreach (var cell in Clones)
        {
            cell.GameObject.LocalScale = Vector2.Zero;
            cell.GameObject.TweenScale(1, BoxTime).Ease(Ease.OutBack);
        }
    }

    private void RunEffectItem()
    {
        if (isClick) return;
        isClick = true;
        AudioManage.instance.PlayButtonNormalClick();
        AudioManage.instance.PlayClickGem();
        btnClaim.GameObject.SetActive(false);
        var flights = Clones.ConvertAll(static cell => (Cell: cell, Start: cell.GameObject.Position, End: RewardFlight.CounterOf(cell.Type) ?? Vector2.Zero));
        var last = flights.MaxBy(static flight => Vector2.Distance(flight.Start, flight.End)).Cell;
        foreach (var (cell, start, end) in flights)
        {
            cell.txtNumber.GameObject.SetActive(false);
            cell.GameObject.TweenScale(0.5f, 1).Ease(Ease.Linear);
            EffectController.Instance.MoveEffectParabol(EffectName.EffectKey, start, end, CellSpeed, CellArc, 0, static () => { });
            EffectController.Instance.MoveObjectParabolBasic(cell.GameObject, start, end, CellSpeed, CellArc, () => Arrive(cell == last), true);
        }
        if (flights.Count == 0) Hide();
    }

    private void Arrive(bool isLast)
    {
        RewardFlight.RefreshCounters();
        ManageLevel.Instance?.ReUpdateUI();
        if (!isLast) return;
        AudioManage.instance.PlayRunGem();
        Hide();
        if (EventLeaderboard.Instance != null) EventDispatcher.Instance.Dispatch(EventName.ActionCompHideEventReward, true);
    }

    [Template("Prefab/EventRewardPopup")]
    private static GameObject Build()
    {
        var root = new GameObject("EventRewardPopup");
        root.Stretch();
        root.Backdrop().GameObject.Add<Dimmer>();
        root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
        return root.Add<EventRewardPopup>(popup =>
        {
            root.Rays(0, 20, 560, 0.6f);
            popup.Parent = root.Area("Rewards", 0, 30, 1, 1);
            popup.imgBoxGift = root.Picture(CacheBoxGifts[0], 0, 0, 200);
            popup.imgBoxGift.GameObject.SetActive(false);
            popup.btnClaim = root.WideButton("Clam", 0, -190, 260, click: popup.RunEffectItem);
        }).GameObject;
    }
}
