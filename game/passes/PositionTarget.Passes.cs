namespace Talmoria;

// The places of the passes.
public static partial class PositionTarget
{
    public static GameObject? freeSSP => SeasonPassControl.Instance?.Strip.Last.Free.GameObject;

    public static GameObject? freeBNP => BonusPassController.instance?.Strip.Last.Free.GameObject;

    public static GameObject? buyBNP => BonusPassController.instance?.Strip.Last.Buy.GameObject;
}
