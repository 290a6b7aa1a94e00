namespace Talmoria;

/// <summary>What all scenes share: effects, daily changes, taps that leave a mark.</summary>
public sealed partial class GameController : Component
{
    private static Instance<GameController> instance;

    /// <summary>What shows that a booster is in use.</summary>
    public GameObject objEffectUseBoost1 = null!;

    public GameObject objEffectUseBoost3 = null!;
    public GameObject objEffectUseBoost26 = null!;

    public static GameController? Instance => instance.Value;

    /// <summary>Makes the one of this game, unless it is there.</summary>
    public static void Ensure()
    {
        if (Instance != null) return;
        var made = new GameObject("GameController");
        made.Add<GameController>(static controller =>
        {
            controller.objEffectUseBoost1 = BoostpriceEffect.Create(1);
            controller.objEffectUseBoost3 = BoostpriceEffect.Create(3);
            controller.objEffectUseBoost26 = BoostpriceEffect.Create(26);
        });
        Scenes.Kept.Add(made);
    }

    protected override void OnWake()
    {
        instance.Set(this);
        ListenToGoals();
    }
}
