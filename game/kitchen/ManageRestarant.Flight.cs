namespace Talmoria;

// The way of a served dish from its plate to the guest.
public partial class ManageRestarant
{
    private const float SlowestFlight = 0.2f;
    private const float FlightLength = 4.68f;

    /// <summary>Lets a picture of the dish fly from one thing to another.</summary>
    public virtual void OnCreateFoodEffect(int index, GameObject start, GameObject end)
    {
        if (UIGameplayManager.Instance?._parent is not { } parent || CreateDish(index, parent) is not { } dish) return;
        dish.Add<Sorting>(sorting => sorting.Layer = "Popup");
        dish.Position = start.Position;
        dish.LocalScale = GameSetting.IDRestaurant == 1 || (GameSetting.IDRestaurant == 2 && index == 1) ? new Vector2(0.8f) : start.WorldScale / parent.WorldScale;
        dish.SetActive(true);
        var distance = Vector2.Distance(start.Position, end.Position) / Screen.UnitsPerWorld;
        var seconds = SlowestFlight + (distance - FlightLength) * SlowestFlight / FlightLength;
        var size = end.Children is [var picture, ..] ? picture.LocalScale : end.LocalScale;
        dish.TweenScale(size * 0.9f, seconds).Ease(Ease.Linear);
        EffectController.Instance.MoveFoodEfect(dish, dish.Position, end.Position, -0.005f, seconds, dish.Destroy, false);
    }

    private static GameObject? CreateDish(int index, GameObject parent)
    {
        if (GameSetting.IDRestaurant != 1) return KitchenContent.Create($"Food{index}", parent);
        var path = $"Donut/MainFood/Prefab/Food{index}";
        return Templates.Exists(path) ? Templates.Create(path, parent) : null;
    }
}
