/*
 * Shows at one node of the path what KeyLock bars, a gift box or a gate with doors, along with a
 * key counter, a hand and an invitation. Refresh copies the state of KeyLock into Level and IsGift
 * and lays everything out from it; it runs when the sight is enabled and on the InitGift event.
 * Level and IsGift thus keep what was last shown, and OpenDoors compares that Level with KeyLock
 * to see whether the way has become free.
 */
namespace Talmoria;

/// <summary>What bars the path at the level up to which the keys reach: a gift box, or a gate where a restaurant or a landmark waits.</summary>
public sealed partial class GateSight : MapSight
{
    private const float GiftScale = 0.6f;
    private const float GateScale = 0.8f;
    private const float GateDrop = 44;
    private const float RoomAboveDock = 4;

    private static readonly Vector2 HandAtCounter = new(40, 56);

    private Rig hand = null!;
    private Infokey counter = null!;
    private GameObject invitation = null!;
    private ControllGiftUnlockMap box = null!;

    /// <summary>The barred level; 0 when the whole path is open.</summary>
    public int Level { get; private set; }

    /// <summary>
    /// Changes only when Refresh finds a barred level and its node; after an earlier return it
    /// keeps its old value, so check Level as well.
    /// </summary>
    public bool IsGift { get; private set; }

    public override bool IsOpening => box.IsOpening;

    public static GateSight Create(GameObject parent)
    {
        // They stand behind the posts and the lock.
        var doors = AddDoors(parent);
        return Create<GateSight>(parent, "Gate", Vector2.Zero, 1, new Vector2(150, 150), sight =>
        {
            sight.doors = doors;
            sight.invitation = sight.GameObject.Fill("ui/bubble", 0, 0, 236, 62, 0.5f).GameObject;
            sight.invitation.LocalPosition = new Vector2(100, 176);
            sight.invitation.Term("CompleteRes", 0, 5, 212, 40, 24);
            sight.counter = Infokey.Create(sight.GameObject, Vector2.Zero);
            sight.hand = sight.GameObject.PointingHand(Vector2.Zero);
            sight.box = sight.GameObject.Add<ControllGiftUnlockMap>();
            sight.Clicked = sight.Tap;
        });
    }

    public override void Refresh()
    {
        // While the box opens or the doors swing, the old figure and Level must stay; going on
        // here would already show the next barred level.
        if (box.IsOpening || isPassed) return;
        var (gate, kind) = (KeyLock.Level, KeyLock.Present);
        GameObject.SetActive(kind != KeyLock.Kind.None);
        Level = kind == KeyLock.Kind.None ? 0 : gate;
        doors.GameObject.SetActive(kind is KeyLock.Kind.Restaurant or KeyLock.Kind.Landmark);
        if (Level == 0 || ManageLevel.Instance?.NodeOf(gate) is not { } node) return;
        IsGift = kind == KeyLock.Kind.GiftBox;
        ShowFigure(IsGift ? "map/gift" : "map/gate");
        GameObject.LocalScale = new Vector2(IsGift ? GiftScale : GateScale);
        GameObject.LocalPosition = node.LocalPosition + new Vector2(0, IsGift ? 12 : -GateDrop);
        (doors.GameObject.LocalPosition, doors.GameObject.LocalScale) = (GameObject.LocalPosition, GameObject.LocalScale);
        // Cancels the scale of the parent, so that the counter keeps its size: 1 / 0.8 = 1.25 on a
        // gate.
        counter.GameObject.LocalScale = Vector2.One / GameObject.LocalScale;
        // The lowest place, in the gate's own scaled space, at which the counter still clears the
        // dock by 4 units. A distance of -8 on a gate gives -8 / 0.8 = -10, which lies above the
        // usual -26 and wins; -40 gives -50, and -26 stays.
        var lowest = (ButtonMap.TopOfDock + counter.GameObject.Size.Y / 2 + RoomAboveDock - GameObject.LocalPosition.Y) / GameObject.LocalScale.Y;
        counter.GameObject.LocalPosition = new Vector2(0, Math.Max(lowest, IsGift ? -88 : -26));
        hand.GameObject.LocalPosition = counter.GameObject.LocalPosition + HandAtCounter;
        ShowKeys();
        // The building site beside it shows the same numbers.
        counter.GameObject.SetActive(kind != KeyLock.Kind.Restaurant);
        hand.GameObject.SetActive(KeyLock.HasLandedKeys);
        invitation.SetActive(KeyLock.HasLandedKeys && kind == KeyLock.Kind.Landmark);
    }

    public override void ShowKeys() => counter.OnUpdateKey(KeyLock.Level - 1);

    /// <summary>Leaves only the figure, while it opens.</summary>
    public void HideMarks()
    {
        hand.GameObject.SetActive(false);
        counter.GameObject.SetActive(false);
        invitation.SetActive(false);
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.InitGift, Renew);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.InitGift, Renew);

    private void Tap()
    {
        // What opens there just now brings its window.
        if (ManageLevel.Instance is { IsOpening: true }) return;
        // The first match wins: a landmark that is ready plays its reward before the unlock popup
        // is considered, and what matches nothing is handed to ClickLevel.
        if (ManageLevel.Instance?.BehindGate is Landmark { IsReady: true } landmark) landmark.PlayAnimReward();
        else if (KeyLock.Present == KeyLock.Kind.Landmark && KeyLock.HasKeys) UIMapHandle.OnShowPopupUnlock();
        else if (IsGift && !KeyLock.HasKeys) UIController.Instance?.InitPopupInfoRes(Level);
        else ManageLevel.Instance?.ClickLevel(Level);
    }

    private void Renew(EventName eventName, object? payload) => Refresh();
}
