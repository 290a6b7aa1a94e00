namespace Talmoria;

public sealed partial class StatusObject
{
    private const int Places = 3;
    private const float Width = 124;
    private const float Height = 200;
    private const float DishesX = -13;
    private const float DishesY = 11;
    private const float DishesWidth = 78;
    private const float DishesHeight = 186;

    /// <summary>The free room between two dishes.</summary>
    private const float Gap = 3;

    private const float DishSize = 64;
    private const float BarX = 40;
    private const float BarY = 12;

    /// <summary>The end of the tail, as a part of the bubble; the bubble grows out of it.</summary>
    private static readonly Vector2 Tail = new(0.08f, 0.02f);

    /// <summary>Keeps the bubble between its guest and the next one.</summary>
    private static readonly Vector2 Rest = new(14, 0);

    /// <summary>Makes the bubble of a guest.</summary>
    public static StatusObject AddTo(GameObject popup, CustomerObject guest) => popup.Add<StatusObject>(status =>
    {
        status.ObjCustomer = guest;
        status.ObjCanvas = popup.Add<Sorting>();
        status.BubbleOrder = popup.Area("Bubble", Rest.X, Rest.Y, Width, Height);
        var root = status.BubbleOrder.Area("Root", (Tail.X - 0.5f) * Width, (Tail.Y - 0.5f) * Height, 0, 0);
        root.LocalScale = new Vector2(1 / StatePopupAnimation.Size);
        var bubble = status.sheet = root.Area("Sheet", 0, 0, Width, Height);
        bubble.Pivot = Tail;
        bubble.Fill("ui/bubble", 0, 0, Width, Height, 0.9f);
        var alarm = bubble.Fill("ui/level/bubble_alarm", 0, 0, Width, Height, 0.9f);
        var behindDishes = bubble.Area("Lights", 0, 0, 0, 0);
        status._dish = [.. Enumerable.Range(1, Places).Select(number => bubble.Area($"Dish{number}", DishesX, 0, DishSize, DishSize))];
        foreach (var dish in status._dish)
        {
            dish.Picture("fx/shadow", 0, -DishSize * 0.36f, DishSize);
            dish.Add<DiskFoodAnim>();
        }
        status._parentDish = [.. status._dish.Select(static dish => dish.Area("Picture", 0, 0, 0, 0))];
        status.lights = [.. Enumerable.Range(0, Places).Select(place => status.AddLight(behindDishes, place))];
        for (var i = 0; i < Places; i++) status._dish[i].Add<UIHoldHandle>().Dish = status._parentDish[i];
        status.LstImgProduct = [.. status._dish.Select(static dish => dish.Area("Target", 0, 0, 0, 0).Add<Image>(static target => (target.Alpha, target.TakesTaps) = (0, false)))];
        status.TimeLest = AddPatience(bubble, alarm, guest);
        status.sparks = [.. status._dish.Select(_ => bubble.Area("Sparks", 0, 0, 0, 0).Still("dish_served"))];
        status.lstAnim = [.. status._dish.Select(_ => bubble.Area("TickPlace", DishesX, 0, 0, 0))];
        status.lstCheck = [.. status._dish.Select(_ => bubble.Picture("ui/level/tick", 0, 0, 44).GameObject)];
    });

    private static HeartTimeLest AddPatience(GameObject bubble, Image alarm, CustomerObject guest) => AddBar(bubble).Add<HeartTimeLest>(patience =>
    {
        var root = patience.GameObject;
        root.Add<AnimFoodBarWait>();
        patience.leaving = root.Add<AnimFoodBarWait1>(static leaving => leaving.Enabled = false);
        patience._CusScript = guest;
        patience.boderRedBubble = alarm;
        root.Fill("ui/patience_frame", 0, 0, 30, 148, 1.125f);
        patience.TimeBar = root.Fill("ui/patience_green", 0, 0, 18, 134, 1.35f);
        (patience.TimeBar.Fill, patience.TimeBar.FillOrigin) = (FillKind.Vertical, FillOrigin.Bottom);
        patience.likeMark = root.Picture("ui/level/like_mark", 0, 0, 32);
        patience.lostLike = root.Picture("ui/level/like_lost", 0, 78, 40);
        patience.imgLike = root.Picture("ui/level/like", 0, 78, 40);
        patience.creamImg = Hidden(root.Picture(RewardPictures.Of(BoosterId.Cupcake), 0, 0, 56));
        patience.patinceImg = Hidden(root.Picture(RewardPictures.Of(BoosterId.Patience), 0, 0, 56));
    });

    private static GameObject AddBar(GameObject bubble)
    {
        var place = bubble.Area("PatiencePlace", BarX, BarY, 0, 0);
        place.LocalScale = new Vector2(1 / AnimFoodBarWait.Size);
        return place.Area("Patience", 0, 0, 0, 0);
    }

    private static Image Hidden(Image image)
    {
        image.GameObject.SetActive(false);
        return image;
    }
}
