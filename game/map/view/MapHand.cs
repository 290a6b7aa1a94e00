namespace Talmoria;

/// <summary>The hand that points at what the player can open.</summary>
public static class MapHand
{
    public static Rig PointingHand(this GameObject parent, Vector2 place) =>
        new GameObject("Hand", parent) { LocalPosition = place }.Add<Rig>(static hand => (hand.DataName, hand.StartingAnimation, hand.TakesTaps) = ("map/hand", "idle", false));
}
