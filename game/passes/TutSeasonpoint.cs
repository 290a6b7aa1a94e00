namespace Talmoria;

/// <summary>Tells how points for the season are earned.</summary>
public sealed class TutSeasonpoint : PassHelp
{
    [Template("Prefabs/TutSeasonPoint")]
    private static GameObject Build() => Build<TutSeasonpoint>("TutSeasonPoint", "TutSeasonPoint/Title", Tone.Purple, false,
        (PassArt.Folder + "pu2-ic-lv2", "TutSeasonPoint/FirstTry"), (PassArt.Folder + "pu2-ic-lv1", "TutSeasonPoint/SecondTry"), ("map/node_hard", "TutSeasonPoint/Hard"));
}
