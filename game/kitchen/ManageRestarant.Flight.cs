namespace Talmoria;

// The way of a served dish from its plate to the guest.
public partial class ManageRestarant
{
    private const float SlowestFlight = 0.2f;
    private const float FlightLength = 4.68f;

    /// <summary>The part of its size in the order at which a dish arrives.</summary>
    private const float SizeAtEnd = 0.9f;

    /// <summary>Lets a dish that lies on no plate hop to its place in an order.</summary>
    public static void Hop(int dish, Vector2 start, GameObject end)
    {
        if (Lift(dish, start) is not { } hopping) return;
        hopping.LocalScale = SizeIn(end) * SizeAtEnd;
        hopping.Add<MoveOrder>(order => (order._target, order.idFood) = (end, dish));
    }

    /// <summary>Lets a picture of the dish fly from one thing to another.</summary>
    public virtual void OnCreateFoodEffect(int index, GameObject start, GameObject end)
    {
        var isInHand = index == CarriedDish;
        if (isInHand) start = held!.Picture!;
        if (Lift(index, start.Position) is not { } dish) return;
        dish.LocalScale = isInHand ? start.LocalScale : SizeInFlight(index, start, dish);
        var distance = Vector2.Distance(start.Position, end.Position) / Screen.UnitsPerWorld;
        var seconds = SlowestFlight + (distance - FlightLength) * SlowestFlight / FlightLength;
        dish.TweenScale(SizeIn(end) * SizeAtEnd, seconds).Ease(Ease.Linear);
        EffectController.Instance.MoveFoodEfect(dish, dish.Position, end.Position, -0.005f, seconds, dish.Destroy, false);
    }

    private static Vector2 SizeInFlight(int index, GameObject start, GameObject dish) =>
        GameSetting.IDRestaurant == 1 || (GameSetting.IDRestaurant == 2 && index == 1) ? new Vector2(0.8f) : start.WorldScale / dish.Parent!.WorldScale;

    private static Vector2 SizeIn(GameObject order) => order.Children is [var picture, ..] ? picture.LocalScale : order.LocalScale;

    private static GameObject? Lift(int index, Vector2 start)
    {
        if (UIGameplayManager.Instance?._parent is not { } parent || KitchenContent.CreateDish(GameSetting.IDRestaurant, index, parent) is not { } dish) return null;
        dish.Add<Sorting>(static sorting => sorting.Layer = "Popup");
        dish.Position = start;
        dish.SetActive(true);
        return dish;
    }
}
