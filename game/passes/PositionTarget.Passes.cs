namespace Talmoria;

// The places of the passes.
public static partial class PositionTarget
{
    public static GameObject? freeSSP => SeasonPassControl.Instance?.Strip.Last.Free.GameObject;

    public static GameObject? lockSSP => SeasonPassControl.Instance?.Strip.Next.Buy.GameObject;

    public static GameObject? QuestionSSP => SeasonPassControl.Instance?.btnQuestsionB1;

    public static GameObject? freeBNP => BonusPassController.instance?.ProcessBar;

    public static GameObject? buyBNP => BonusPassController.instance?.Strip.Last.Buy.GameObject;

    public static GameObject? btnQSBNP => BonusPassController.instance?.btnNotice;
}
