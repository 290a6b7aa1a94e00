namespace Talmoria;

// The pictures of the dishes in an order.
public sealed partial class StatusObject
{
    /// <summary>How large dishes are that are ordered alone, by two and by three.</summary>
    private static readonly float[] DishScales = [1.15f, 1, 0.9f];

    /// <summary>How large a dish of the current restaurant is drawn in an order.</summary>
    public static float SizeOf(int food) => LookOf(food).Scale;

    /// <summary>Puts a dish of the current restaurant into a place, as guests order it.</summary>
    public static void FillPlace(int food, GameObject place, float size)
    {
        place.DestroyChildren();
        place.LocalScale = Vector2.One;
        var (scale, offset) = LookOf(food);
        if (scale == 0) return;
        if (KitchenContent.CreateDish(GameSetting.IDRestaurant, food, place) is not { } picture) return;
        picture.LocalPosition = offset * size;
        picture.LocalScale = new Vector2(scale * size);
        picture.SetActive(true);
    }

    // Some dishes are put together only when they appear, which nobody sees while the bubble opens.
    private IEnumerator<Wait> FitDishes(Vector2 room)
    {
        yield return Wait.Frame;
        foreach (var place in _parentDish)
        {
            if (place.Children is [var dish, ..]) Fit(dish, room);
        }
    }

    // No dish hides another one or the patience bar.
    private static void Fit(GameObject dish, Vector2 room)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var layer in dish.GetAll<Image>())
        {
            if (layer.Picture is not { Solid: var solid } || !layer.GameObject.ActiveInHierarchy) continue;
            var area = layer.GameObject.Rect;
            low = Vector2.Min(low, In(dish, layer.GameObject, area.At(new Vector2(solid.X, solid.Y))));
            high = Vector2.Max(high, In(dish, layer.GameObject, area.At(new Vector2(solid.Right, solid.Top))));
        }
        if (low.X > high.X) return;
        var size = (high - low) * dish.LocalScale;
        dish.LocalScale *= Math.Min(1, Math.Min(room.X / size.X, room.Y / size.Y));
        dish.LocalPosition = Vector2.Clamp(dish.LocalPosition, -room / 2 - low * dish.LocalScale, room / 2 - high * dish.LocalScale);
    }

    // The bubble may still be closed, so that nothing in it has a place on the canvas.
    private static Vector2 In(GameObject dish, GameObject layer, Vector2 point)
    {
        for (var inner = layer; inner != dish; inner = inner.Parent!) point = inner.LocalPosition + inner.LocalScale * point;
        return point;
    }

    // Size and place of a dish.
    private static (float Scale, Vector2 Offset) LookOf(int food) => (GameSetting.IDRestaurant, food) switch
    {
        (1, 1) => (0.5f, Vector2.Zero),
        (1, >= 2) => (0.45f, Vector2.Zero),
        (2, 1) => (0.6f, new Vector2(0, -5)),
        (2, >= 2 and <= 9) => (0.55f, new Vector2(0, -10)),
        (2, >= 10) => (0.5f, new Vector2(0, -5)),
        (3, >= 1 and <= 9) => (0.65f, Vector2.Zero),
        (3, >= 10) => (1, Vector2.Zero),
        (4, 1) => (0.55f, new Vector2(5, 10)),
        (4, >= 2) => (0.6f, Vector2.Zero),
        (5, >= 1 and <= 9) => (0.65f, Vector2.Zero),
        (5, >= 10) => (0.8f, Vector2.Zero),
        (6, >= 2 and <= 9) => (0.7f, Vector2.Zero),
        (6, 1 or >= 10) => (0.6f, Vector2.Zero),
        (7, 1) => (0.8f, Vector2.Zero),
        (7, 2) => (0.75f, Vector2.Zero),
        (7, >= 3 and <= 10) => (0.5f, Vector2.Zero),
        (7, >= 11) => (0.6f, Vector2.Zero),
        (8, 1) => (0.8f, Vector2.Zero),
        (8, >= 2 and <= 18) => (0.6f, new Vector2(5, 0)),
        (8, >= 19) => (0.7f, Vector2.Zero),
        ( >= 9, _) => (0.6f, Vector2.Zero),
        _ => (0, Vector2.Zero),
    };
}
