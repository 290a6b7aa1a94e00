namespace Talmoria;

/// <summary>What all scenes share: effects, daily changes, taps that leave a mark.</summary>
public sealed partial class GameController : Component
{
    private static Instance<GameController> instance;

    /// <summary>What shows that a booster is in use.</summary>
    public GameObject? objEffectUseBoost1;

    public GameObject? objEffectUseBoost3;
    public GameObject? objEffectUseBoost26;

    public static GameController? Instance => instance.Value;

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
