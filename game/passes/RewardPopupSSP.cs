namespace Talmoria;

/// <summary>Shows what the first premium tier and a small last gift of the season pass have given.</summary>
public sealed class RewardPopupSSP : RewardIAP2020
{
    private static Instance<RewardPopupSSP> instance;

    public static RewardPopupSSP? InstanceSSP => instance.Value;

    protected override bool IsOfPack => false;

    public override NamePopups GetNamePopup() => NamePopups.RewardPopupSSP;

    /// <summary>Opens the popup for rewards that were given.</summary>
    public static void Present(IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards) => Present<RewardPopupSSP>(static () => InstanceSSP, rewards, null);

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

    [Template("Prefabs/RewardPopupSSP")]
    private static GameObject Build() => Build<RewardPopupSSP>("SeasonPass/Rewards", Tone.Purple).WithFriends();
}
