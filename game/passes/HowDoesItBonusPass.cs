namespace Talmoria;

/// <summary>Tells how the bonus pass works, and how its points are earned.</summary>
public sealed class HowDoesItBonusPass : PassHelp
{
    public const string Path = "BonusPass/HowDoesItWork";
    public const string PointsPath = "BonusPass/HowGetPoints";

    [Template(Path)]
    private static GameObject Build() => Build<HowDoesItBonusPass>("HowDoesItWork", "HowDoesItBonusPass/Title", Tone.Blue, true,
        (PassArt.Folder + "progress-bar", "HowDoesItBonusPass/Progress"),
        ("feature/bonuspass/ticket_premium", "HowDoesItBonusPass/Premium"),
        ("ui/clock", "HowDoesItBonusPass/End"));

    [Template(PointsPath)]
    private static GameObject BuildPoints() => Build<HowDoesItBonusPass>("HowGetPoints", "HowGetPoints/Title", Tone.Blue, false,
        (PassArt.Folder + "pu2-ic-lv2", "HowGetPoints/Win"), (PassArt.Folder + "pu2-ic-lv1", "HowGetPoints/Loss"));
}
