namespace Talmoria;

/// <summary>A car that drives away into the distance again and again, each time another one.</summary>
public sealed class Careffect : Component
{
    private const int Cars = 3;
    private const float DriveTime = 3;
    private const float Pause = 5;

    public Rig _Objskeleton = null!;
    public GameObject RtfCar = null!;
    public Vector2 startPonit;
    public Vector2 endPoint;
    public float _scaleBegin = 50;
    public float _scaleEnd = 30;

    /// <summary>The car that is shown, from 1 on.</summary>
    public int random;

    protected override void OnEnable()
    {
        _Objskeleton.Initialize();
        MoveCar();
    }

    protected override void OnDisable() => GameObject.Destroy();

    private void MoveCar()
    {
        random = Chance.Range(1, Cars + 1);
        _Objskeleton.SetAnimation($"car-{random}");
        Park();
        RtfCar.TweenScale(_scaleEnd, DriveTime);
        RtfCar.TweenAnchoredPosition(endPoint, DriveTime).Ease(Ease.Linear).OnDone(() =>
        {
            Park();
            Delay(MoveCar, Pause);
        });
    }

    private void Park() => (RtfCar.AnchoredPosition, RtfCar.LocalScale) = (startPonit, new Vector2(_scaleBegin));
}
