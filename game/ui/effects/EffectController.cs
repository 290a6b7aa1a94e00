namespace Talmoria;

/// <summary>Lets things fly over the screen.</summary>
public sealed partial class EffectController : Component
{
    private static Instance<EffectController> present;

    /// <summary>The one of this game; it is made when it is first asked for.</summary>
    public static EffectController Instance
    {
        get
        {
            if (present.Value is { } known) return known;
            var made = new GameObject("EffectController");
            present.Set(made.Add<EffectController>());
            Scenes.Kept.Add(made);
            return present.Value!;
        }
    }

    /// <summary>Brings a dish to its guest.</summary>
    public void MoveFoodEfect(GameObject _object, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool destroy) =>
        _object.TweenPosition(end, duration).OnDone(() => action?.Invoke());

    /// <summary>Lets a thing fly in an arc.</summary>
    public void MoveFood(GameObject FoodTrans, Vector2 start, Vector2 end, float radius, float duration, Action? action, bool isDestroy)
    {
        FoodTrans.Position = start;
        FoodTrans.TweenPosition(end, duration).OnDone(() =>
        {
            action?.Invoke();
            if (isDestroy) FoodTrans.Destroy();
        });
    }
}
