namespace Talmoria;

/// <summary>Tells how the season pass works.</summary>
public sealed class HowDoesItWork : PassHelp
{
    [Template("Prefabs/howdoesitwork")]
    private static GameObject Build() => Build<HowDoesItWork>("howdoesitwork", "HowDoesItWork/Title", Tone.Purple, true,
        (PassArt.Folder + "progress-bar", "HowDoesItWork/Progress"), ("ui/chest/gift_purple_closed", "HowDoesItWork/Rewards"), (PassArt.Folder + "pu1-ic-dog", "HowDoesItWork/MainReward"));
}
