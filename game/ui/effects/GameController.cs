namespace Talmoria;

/// <summary>What all scenes share: effects, daily changes, taps that leave a mark.</summary>
public sealed partial class GameController : Component
{
    private static Instance<GameController> instance;

    public static GameController? Instance => instance.Value;

    /// <summary>What shows that a booster is in use.</summary>
    public GameObject objEffectUseBoost1 => field ??= BoostpriceEffect.Create(BoosterId.NoBurn);

    public GameObject objEffectUseBoost3 => field ??= BoostpriceEffect.Create(BoosterId.DoubleCoins);

    public GameObject objEffectUseBoost26 => field ??= BoostpriceEffect.Create(BoosterId.HelpingHand);

    /// <summary>Holds everything that the present scene shows.</summary>
    public GameObject? canvas => Scenes.Find("Canvas");

    /// <summary>Makes the one of this game, unless it is there.</summary>
    public static void Ensure()
    {
        if (Instance != null) return;
        var made = new GameObject("GameController");
        made.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Tutorial", 1000));
        made.Add<GameController>();
        Scenes.Kept.Add(made);
    }

    protected override void OnWake()
    {
        instance.Set(this);
        ListenToGoals();
        ListenToScenes();
        CheckLastTimeLogin();
        StoredSettings.Delete(RememberedSeasonItem);
    }

    protected override void OnFrame()
    {
        if (Pointer.IsPressed) MarkTap();
        TellTrouble();
    }

    // In a running level every tap has an answer of its own, and what a lesson keeps from the player doesn't answer.
    private void MarkTap()
    {
        var isPlaying = GameSetting.STATUSGAME == STATUSGAME.SceneGamePlay && GameSetting.isStartGame && !GameSetting.isOnPause;
        if (!isPlaying && canvas != null && TutorialManage.Instance?.Refuses(Pointer.Position) != true) Effects.Play("tap", Pointer.Position, GameObject);
    }
}
