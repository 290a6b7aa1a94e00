namespace Talmoria;

/// <summary>The chest of the season pass, for several rewards that were given together.</summary>
public sealed class BoxRewardSSP : BoxReward2020
{
    private const int Looks = 3;

    private static Instance<BoxRewardSSP> instance;

    public static BoxRewardSSP? InstanceSSP => instance.Value;

    /// <summary>Its look, from 1 to 3.</summary>
    public int idAnim { get; set; } = 1;

    protected override bool IsGeneral => false;

    protected override (string Waits, string Opens) Moves => (idAnim == 1 ? "bundle1-idle" : $"bundle{idAnim}", $"bundle{idAnim}-unbox");

    public override NamePopups GetNamePopup() => NamePopups.BoxRewardSSP;

    /// <summary>Opens a chest for rewards that were given.</summary>
    public static void Present(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, int look) =>
        Present<BoxRewardSSP>(static () => InstanceSSP, rewards, null, chest => chest.idAnim = Math.Clamp(look, 1, Looks));

    protected override void OnWake()
    {
        base.OnWake();
        if (InstanceSSP == null) instance.Set(this);
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        base.OnDestroy();
    }

    [Template("Prefabs/BoxRewardSSP")]
    private static GameObject Build() => Build<BoxRewardSSP>("SeasonPass/Rewards", PassArt.Folder + "chest").WithFriends();
}
