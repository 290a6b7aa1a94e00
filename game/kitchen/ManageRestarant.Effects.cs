namespace Talmoria;

// How the kitchen answers: sparks at every tap, smoke over burnt food, and a bin that opens.
public partial class ManageRestarant
{
    private const float FallTime = 0.35f;
    private const float FallHeight = 90;
    private const float ShakeTime = 0.07f;

    private static readonly Vector2 AboveTap = new(0, 40);
    private static readonly Vector2 BinMouth = new(0, 110);
    private static readonly float[] Shake = [-14, 14, -12, 10, -5, 0];

    private static Tween shaking;

    private ItemSpine? bin;

    /// <summary>The place of the bin.</summary>
    public GameObject? Bin => bin?.GameObject.Parent;

    /// <summary>Lies over everything in the kitchen.</summary>
    public GameObject? effects;

    /// <summary>Takes what is thrown away; a way leads into it from above.</summary>
    public void SetBin(ItemSpine? can)
    {
        bin = can;
        can?.GameObject.Add<ScenePath>(static way => way.Points = [BinMouth + new Vector2(0, FallHeight), BinMouth]);
        if (can?.GameObject.Parent?.Get<TriggerItemClick>() is { } lid) lid.Down += ExplainBin;
    }

    /// <summary>Plays an effect at a place on the canvas.</summary>
    public static void ShowEffect(string name, Vector2 place)
    {
        if (Instance?.effects is { } parent) Effects.Play(name, place, parent);
    }

    /// <summary>Whatever shakes its head is back in its place.</summary>
    public static void StopShaking() => shaking.Kill(true);

    /// <summary>Something falls into the bin; without a bin it is gone in a puff.</summary>
    public static void ThrowAway(GameObject thrown)
    {
        AudioManage.instance.PlaySoundTrash();
        if (Instance?.bin is not { } can)
        {
            ShowEffect("thrown_away", thrown.Position);
            return;
        }
        can.PlayItemClickEffect();
        var mouth = can.GameObject.ToCanvas(BinMouth);
        // A rig is a whole pan, which stays where it is.
        var falls = thrown.Get<Rig>() == null;
        if (falls) Throw(thrown, can.Name);
        can.GameObject.TweenWait(falls ? FallTime : 0).OnDone(() => ShowEffect("thrown_away", mouth));
    }

    /// <summary>An empty plate was tapped: a dish that somebody waits for stands on another one, and moves.</summary>
    public static void PointOutAwaited() => Plates.Find(static plate => plate.IsAwaited)?._clickEffect?.OnClick();

    private static void Refuse(GameObject thing)
    {
        StopShaking();
        AudioManage.instance.PlayButtonClose();
        if (isNotYet) ShowEffect("not_ready", Pointer.Position + AboveTap);
        else ShowEffect("refused", thing.Position);
        var (rest, steps) = (thing.LocalPosition.X, thing.TweenSequence());
        foreach (var way in Shake) steps.Then(thing.TweenLocalX(rest + way, ShakeTime));
        shaking = steps;
    }

    private static void Throw(GameObject thrown, string way)
    {
        if (Instance?.effects is not { } parent) return;
        var falling = thrown.Clone();
        falling.SetParent(parent);
        falling.Position = thrown.Position;
        falling.LocalScale = thrown.WorldScale / parent.WorldScale;
        falling.TweenScale(falling.LocalScale * 0.5f, FallTime);
        falling.Add<FoodEffect>(food => (food.pathName, food.time) = (way, FallTime));
    }
}
