/*
 * Shows a badge on a guest for a paid combo and lets it clean up after itself. Show creates the
 * template that Build made for that number of dishes, fills in the coins, places it and starts the
 * rig. Each late frame the rig carries the two texts along and its time sets their fading. The
 * badge destroys itself when the animation completes, or sooner when TakeAway shrinks it.
 */
namespace Talmoria;

/// <summary>Celebrates a combo on the guest who was served last: a badge with the number of dishes, and the coins.</summary>
public sealed class ComboEffect : Component
{
    private const string Path = "Prefab/Combo/ComboEffect";
    private const float Scale = 32 / Screen.UnitsPerWorld;
    private const float Speed = 1.3f;
    private const float FadeStart = 1.55f;
    private const float FadeTime = 0.3f;
    private const float LeavingTime = 0.15f;

    /// <summary>Below the order, between the guest and the next one, it hides no face.</summary>
    private const float Height = 140;
    /// <summary>
    /// PlaceNear tries shifts of -18, -9, 0, 9 and 18 sideways with 0, 9 or 18 added to Y, fifteen
    /// places in all.
    /// </summary>
    private const float Step = 9;

    private static readonly Vector2 Size = new(80, 80);

    private Rig rig = null!;
    private GameObject number = null!;
    private GameObject coins = null!;
    private CanvasGroup fade = null!;

    /// <summary>Puts a badge beside the dish that a guest was served.</summary>
    public static GameObject? Show(int dishes, int coins, CustomerObject guest, Vector2 dish)
    {
        // Without a template for this number nothing is shown, and the caller gets null.
        if (Templates.Create($"{Path}{dishes}", guest.GameObject) is not { } badge) return null;
        badge.Get<FlyEffectComobo>()!.numCombo = coins;
        // Only X comes from the dish; the height is counted from the guest.
        badge.Position = PlaceNear(dish with { Y = guest.GameObject.Position.Y + Height });
        badge.SetActive(true);
        badge.Get<Rig>()!.SetAnimation($"+{dishes}", false);
        return badge;
    }

    public static void TakeAway(GameObject badge) => badge.TweenScale(0, LeavingTime).OnDone(badge.Destroy);

    protected override void OnWake() => rig.Completed = _ => GameObject.Destroy();

    protected override void OnLateFrame()
    {
        rig.Carry("number", number);
        rig.Carry("coins", coins);
        // Runs on the rig's time: full until 1.55, half at 1.70, gone from 1.85 on. The clamp
        // keeps it within 0 and 1.
        fade.Alpha = Math.Clamp(1 - (rig.Time - FadeStart) / FadeTime, 0, 1);
    }

    // It may move a little, so that the dials of the stations can be read.
    private static Vector2 PlaceNear(Vector2 wanted) =>
        PlaceBetweenStations.Nearest(wanted, Size, from x in Enumerable.Range(-2, 5) from y in Enumerable.Range(0, 3) select wanted + Step * new Vector2(x, y));

    [NumberedTemplates(Path, Combo.Longest, First = Combo.FirstPaid)]
    private static GameObject Build(int dishes)
    {
        var root = new GameObject($"ComboEffect{dishes}") { LocalScale = new Vector2(Scale), Size = new Vector2(230) };
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableTop", 20));
        var rig = root.Add<Rig>(rig =>
        {
            rig.DataName = "rigs/combo";
            rig.StartingAnimation = $"+{dishes}";
            rig.StartingLoop = false;
            rig.TimeScale = Speed;
            rig.TakesTaps = false;
        });
        var texts = root.Area("Texts", 0, 0, 0, 0);
        var number = texts.Area("Number", 0, 0, 110, 80);
        number.Text($"x{dishes}", 0, 3, 110, 80, 60, "Pink");
        var coins = texts.Area("Coins", 0, 0, 120, 40);
        root.Add<FlyEffectComobo>(label =>
        {
            label.imgCoin = coins.Icon("ui/reward/coin", -32, 0, 34, 34);
            label.txtNumCombo = coins.Text("", 16, 1, 70, 36, 28, "Orange");
            label.FlyEffect();
        });
        // The group sits on the texts alone, so this fading does not touch the rig.
        root.Add<ComboEffect>(effect => (effect.rig, effect.number, effect.coins, effect.fade) = (rig, number, coins, texts.Add<CanvasGroup>()));
        return root;
    }
}
