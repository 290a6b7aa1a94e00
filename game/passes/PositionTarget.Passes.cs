namespace Talmoria;

// The places of the passes.
public static partial class PositionTarget
{
    public static GameObject? freeSSP => SeasonPassControl.Instance?.Strip.FirstToTake(false);

    public static GameObject? freeBNP => BonusPassController.instance?.Strip.FirstToTake(false);

    public static GameObject? buyBNP => BonusPassController.instance?.Strip.FirstToTake(true);
}
