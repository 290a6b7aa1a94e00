namespace Talmoria;

/// <summary>The boosters that the player uses while a level runs.</summary>
public sealed partial class BoostGameplay : Component
{
    private static Instance<BoostGameplay> instance;

    public static BoostGameplay? Instance => instance.Value;

    /// <summary>Puts the boosters into the scene of a level.</summary>
    public static BoostGameplay AddTo(GameObject canvas) => new GameObject("Boosters", canvas).Add<BoostGameplay>();

    /// <summary>Shows which boosters are new.</summary>
    public void CheckUnlockBoost() { }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
