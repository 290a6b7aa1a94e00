/*
 * An AnimRes event that carries this restaurant's number starts a single routine, which trades the
 * building site for the open house and ends by passing the number to UIController. While it runs,
 * isOpening turns away a second event and makes Refresh return early, so the figure isn't swapped
 * in the middle of the animation.
 */
namespace Talmoria;

// The opening: the building site shrinks away, the restaurant springs up behind its ribbon, and the ribbon is cut.
public sealed partial class RestaurantSight
{
    private const float ShrinkTime = 0.6f;
    private const float RibbonTime = 0.9f;

    private bool isOpening;

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.AnimRes, StartOpening);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.AnimRes, StartOpening);

    /// <summary>
    /// The event has to come while UnlockRes is still empty; once the restaurant counts as open,
    /// nothing is played.
    /// </summary>
    private void StartOpening(EventName eventName, object? payload)
    {
        if (payload is int id && id == Restaurant && !IsOpen && !isOpening) StartRoutine(Open());
    }

    private IEnumerator<Wait> Open()
    {
        isOpening = true;
        progress.Root.SetActive(false);
        var house = Figure.GameObject;
        house.TweenScale(0, ShrinkTime);
        yield return Wait.Seconds(ShrinkTime);
        AudioManage.instance.PlayFireSound();
        AudioManage.instance.PlayCalpCut();
        ShowFigure(look.open);
        // The four steps last 0.3 + 0.15 + 0.15 + 0.3 = 0.9 seconds, as long as RibbonTime, so the
        // ribbon is cut just when the house comes to rest.
        house.TweenSequence().Then(house.TweenScale(1.15f, 0.3f)).Then(house.TweenScale(0.95f, 0.15f)).Then(house.TweenScale(1.05f, 0.15f)).Then(house.TweenScale(1, 0.3f));
        Effects.Play("fireworks", house.Position + new Vector2(0, 150), GameObject);
        var ribbon = new GameObject("Ribbon", GameObject).Add<Rig>(static rig => (rig.DataName, rig.StartingAnimation) = ("map/ribbon", "idle"));
        yield return Wait.Seconds(RibbonTime);
        AudioManage.instance.PlayFireNew();
        ribbon.SetAnimation("active", false);
        yield return Wait.Seconds(ribbon.Length("active"));
        ribbon.GameObject.Destroy();
        isOpening = false;
        UIController.Instance?.InitNewRestaurant(Restaurant);
    }
}
