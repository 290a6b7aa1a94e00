/*
 * Fills the explaining popup with the card's texts and pictures and leads on to decoration when
 * there is something new.
 */
namespace Talmoria;

/// <summary>Explains cards: they pay for decoration.</summary>
public sealed class Tutcard : ExplainPopup
{
    public override NamePopups GetNamePopup() => NamePopups.Tutcard;

    protected override Action? WayOn => ButtonMap.Decoration() is var garden && GameData.OnGetLevel(1) >= garden.Level && garden.HasNews!() ? garden.Click : null;

    protected override void OnEnable()
    {
        base.OnEnable();
        // Set after the base has run, so that its own hint can't replace this one.
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_DECORATE) Hint.Text = OpenDecoInfo.OpensAt;
    }

    [Template("Prefabs/PopupTutCard")]
    private static GameObject Build() => Build<Tutcard>("PopupTutCard", "ui/reward/card", "EarnCard", "ui/icon/decoration", "CompleteDecorate");
}
