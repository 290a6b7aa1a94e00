namespace Talmoria;

/// <summary>Explains keys: they open new levels and restaurants.</summary>
public sealed class Tutkey : ExplainPopup
{
    public override NamePopups GetNamePopup() => NamePopups.Tutkey;

    [Template("Prefabs/PopupTutKey")]
    private static GameObject Build() => Build<Tutkey>("PopupTutKey", "ui/reward/key", "EarnKey", $"feature/map/imageInfoRes{Math.Max(1, GameSetting.IDRestaurant)}", "CompleteRes");
}
