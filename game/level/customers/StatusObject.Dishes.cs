namespace Talmoria;

// The pictures of the dishes in an order.
public sealed partial class StatusObject
{
    /// <summary>How large dishes are that are ordered alone, by two and by three.</summary>
    private static readonly float[] DishScales = [1.15f, 1, 0.9f];

    private void FillPlace(int food, GameObject place, float room)
    {
        place.DestroyChildren();
        place.LocalScale = Vector2.One;
        var (scale, offset) = LookOf(food);
        if (scale == 0) return;
        if (KitchenContent.CreateDish(GameSetting.IDRestaurant, food, place) is not { } picture) return;
        picture.LocalPosition = offset * room;
        picture.LocalScale = new Vector2(scale * room);
        picture.SetActive(true);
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
