/*
 * Runs in a loop without end: SetPosAndScale picks a side, places the car and starts Move, which
 * calls it again after drive and pause. OnFrame turns the wheels independently of that.
 */
namespace Talmoria;

/// <summary>A car that drives past again and again, from a side chosen by chance.</summary>
public sealed class CarDonut : Component
{
    private const float Pause = 5;

    public GameObject[] wheels = [];
    /// <summary>
    /// Serves twice: as the seconds of a drive and as a factor of the wheel speed, here 9 * 35 =
    /// 315 per second.
    /// </summary>
    public float timeRotion = 9;
    public Vector2 PosLeft = new(-1000, 295);
    public Vector2 PosRight = new(1000, 295);
    public Vector2 localscale = Vector2.One;
    public int speedWheel = 35;

    private float x;

    public void SetPosAndScale()
    {
        var leftwards = Chance.Range(0, 2) == 1;
        GameObject.LocalPosition = leftwards ? PosRight : PosLeft;
        // A negative X mirrors the car for the way left, and its child wheels then seem to roll
        // the other way too.
        GameObject.LocalScale = leftwards ? localscale with { X = -localscale.X } : localscale;
        StartRoutine(Move(GameObject, leftwards ? PosLeft : PosRight));
    }

    protected override void OnStart() => SetPosAndScale();

    protected override void OnFrame()
    {
        x -= Clock.Delta * timeRotion * speedWheel;
        foreach (var wheel in wheels) wheel.LocalRotation = x;
    }

    private IEnumerator<Wait> Move(GameObject ob, Vector2 PosEnd)
    {
        ob.TweenLocalPosition(PosEnd, timeRotion).Ease(Ease.Linear);
        // Must outlast the tween, or the next drive would start during this one; here 9 + 5 = 14
        // seconds.
        yield return Wait.Seconds(timeRotion + Pause);
        SetPosAndScale();
    }
}
