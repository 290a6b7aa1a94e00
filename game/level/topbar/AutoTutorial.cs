namespace Talmoria;

/// <summary>Points at what the player could do next.</summary>
public sealed partial class AutoTutorial : Component
{
    private static Instance<AutoTutorial> instance;

    /// <summary>The thing that the hand points at.</summary>
    public ItemClickBase? itemclick;

    public GameObject? hand;

    public static AutoTutorial? Instance => instance.Value;

    public void destroyHand()
    {
        itemclick = null;
        hand?.Destroy();
        hand = null;
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
