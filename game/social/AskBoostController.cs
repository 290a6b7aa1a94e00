namespace Talmoria;

/// <summary>Lets the player ask the team for a booster.</summary>
public sealed partial class AskBoostController : Component
{
    private static Instance<AskBoostController> instance;

    public ItemSelectBoost[] lstItemBoost = [];

    public static AskBoostController? Instance => instance.Value;

    /// <summary>The booster that was chosen.</summary>
    public static int id_boost_select { get; set; }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    [OnGameStart]
    private static void Reset() => id_boost_select = 0;
}
