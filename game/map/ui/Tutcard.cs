namespace Talmoria;

/// <summary>Explains cards: they pay for decoration.</summary>
public sealed class Tutcard : ExplainPopup
{
    public override NamePopups GetNamePopup() => NamePopups.Tutcard;

    protected override Action? WayOn => ButtonMap.Decoration() is var garden && GameData.OnGetLevel(1) >= garden.Level && garden.HasNews!() ? garden.Click : null;

    [Template("Prefabs/PopupTutCard")]
    private static GameObject Build() => Build<Tutcard>("PopupTutCard", "ui/reward/card", "EarnCard", "ui/icon/decoration", "CompleteDecorate");
}
