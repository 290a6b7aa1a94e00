using System.Globalization;

namespace Talmoria;

/// <summary>Explains keys: they open new levels and restaurants. It leads to the next one.</summary>
public sealed class Tutkey : ExplainPopup
{
    public override NamePopups GetNamePopup() => NamePopups.Tutkey;

    protected override Action? WayOn => static () => ManageLevel.Instance?.AutoShowLevelKey();

    protected override void OnEnable()
    {
        base.OnEnable();
        Use.PictureName = KeyLock.PictureOf(KeyLock.Level);
        if (KeyLock.MissingKeys is > 0 and var missing) Hint.Text = MissingText(missing);
    }

    /// <summary>Says how many keys it takes until the way goes on.</summary>
    public static string MissingText(int keys) => string.Format(CultureInfo.InvariantCulture, Localization.Translate("MissingKeys"), keys);

    [Template("Prefabs/PopupTutKey")]
    private static GameObject Build() => Build<Tutkey>("PopupTutKey", "ui/reward/key", "EarnKey", "feature/map/new-landmark", "CompleteRes");
}
