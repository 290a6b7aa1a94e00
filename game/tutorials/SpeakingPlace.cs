namespace Talmoria;

/// <summary>Finds where the cook hides the least of what she speaks of, and of what happens around it.</summary>
internal static class SpeakingPlace
{
    /// <summary>So far a guest stands beside the order and below it.</summary>
    private static readonly Vector2 GuestBeyondOrder = new(150, 100);

    /// <summary>What stands at a level of the map, from its foot.</summary>
    private static readonly Rect StopOnMap = new(-90, -70, 180, 210);

    /// <summary>The thing itself counts so much more than what stands around it.</summary>
    private const float WeightOfThing = 100;

    /// <summary>So does what is in use in a kitchen, since the player may go on cooking.</summary>
    private const float WeightInKitchen = 2;

    /// <summary>The best form and place for a thing in its light; the usual place wins when it hides nothing.</summary>
    public static (BubbleShape Shape, Vector2 Middle) For(GameObject thing, Hole light, Vector2 usual, Label text)
    {
        var (meant, others) = (Meant(thing, light).ToArray(), Around(thing).ToArray());
        Rect[] inUse = GameManage.Instance is { } level && GameLoop.Find<LevelOffer>() == null ? [.. ThingsToTap(level)] : [];
        var tall = BubbleShape.Tall(text);
        return new[] { BubbleShape.Wide, tall }.Concat(tall.WithCookAtEnds())
            .SelectMany(static shape => shape.Places(), static (shape, middle) => (shape, middle))
            .MinBy(spot => WeightOfThing * Hidden(spot, meant) + WeightInKitchen * Hidden(spot, inUse) + Hidden(spot, others) + Vector2.Distance(spot.middle, usual));

        static float Hidden((BubbleShape Shape, Vector2 Middle) spot, Rect[] areas) => areas.Sum(area => spot.Shape.Hides(spot.Middle, area));
    }

    /// <summary>The areas of all stations with their dials, and of all plates of a kitchen on the canvas.</summary>
    public static IEnumerable<Rect> ThingsToTap(GameManage level) =>
        level.LstItemClick.Where(Alive).Select(static station => station.GameObject).Concat(level.lstStorage.Where(Alive).Select(static plate => plate.GameObject))
            .Where(static thing => thing.ActiveInHierarchy).Select(AreaOf).Concat(Dials(level));

    /// <summary>The areas of all dials of a kitchen, which only appear while something cooks.</summary>
    public static IEnumerable<Rect> Dials(GameManage level) =>
        level.LstItemClick.Where(Alive).Select(static station => station._clock).OfType<ClockBase>().Distinct().Select(static clock => clock.GameObject)
            .Where(static dial => dial.Parent is { ActiveInHierarchy: true }).Select(AreaOf);

    // Of what stands in the garden she says what the player can do with it.
    private static IEnumerable<Rect> Meant(GameObject thing, Hole light)
    {
        if (TutorialManage.Instance is { TutorialBurn: true } && ManageRestarant.Instance?.Bin is { } bin) return [light.Area, AreaOf(bin)];
        if (DecorateController.Instance?.lstClone.Exists(built => built.body == thing) != true) return [light.Area, .. WaysBeside(thing)];
        GameObject?[] ways = SelectOptionController.Instance is { } looks ? [looks.RectBG] : [PositionTarget.btnBackMapDecorate, PositionTarget.btnMissionDecorate];
        return ways.OfType<GameObject>().Select(AreaOf);
    }

    // Whoever may leave the lesson sees where: the window's tabs, its close button and the free gifts.
    private static IEnumerable<Rect> WaysBeside(GameObject thing)
    {
        if (TutorialManage.Instance is { HoldsTaps: true } || UIController.Instance?._parent.Children.FirstOrDefault(thing.IsBelow) is not { } window) return [];
        var tabs = window.GetAll<TabBar>().SelectMany(static bar => bar.GameObject.Children);
        var closing = window.GetAll<Button>().Where(static button => button.Name == Kit.CloseName).Select(static button => button.GameObject);
        var gifts = window.GetAll<DailyWeeklGift>().Select(static gift => gift.GameObject);
        return tabs.Concat(closing).Concat(gifts).Where(static way => way.ActiveInHierarchy).Select(AreaOf);
    }

    // In a popup that is its row and the whole panel, in a kitchen all that the player needs.
    private static IEnumerable<Rect> Around(GameObject thing)
    {
        if (MissionController.Instance is { } missions && thing.IsBelow(missions.GameObject))
        {
            foreach (var needed in missions.Needed) yield return AreaOf(needed);
            yield break;
        }
        // An offer lies above the kitchen, and its title and its picture look out above its panel.
        if (thing.Parent is { } panel && GameLoop.Find<LevelOffer>() is { } offer && thing.IsBelow(offer.GameObject))
        {
            foreach (var part in panel.Children.Append(panel)) yield return AreaOf(part);
            yield break;
        }
        for (var outer = thing.Parent; outer != null; outer = outer.Parent)
        {
            // What scrolls may be longer than its window.
            if (outer.Size.X < Screen.Size.X && outer.Size.Y < Screen.Height) yield return AreaOf(outer);
            if (outer.Parent?.Name != Popup.Stand) continue;
            foreach (var content in ContentOf(outer)) yield return content;
        }
        if (DecorateController.Instance is { } garden)
        {
            var built = garden.ObjectOf(SelectOptionController.IDMission).SeenOnCanvas;
            var room = SelectOptionController.Instance == null ? Neighbours.Room : 0;
            yield return new Rect(built.X - room, built.Y, built.Width + 2 * room, built.Height);
        }
        if (ManageLevel.Instance is { Cook: { } cook } path && !MapCourse.IsPopupOpen)
        {
            foreach (var stop in new[] { cook, path.Gate.GameObject }) yield return AreaOf(stop, StopOnMap);
            foreach (var counter in TopBarMap.Instance?.GameObject.Children ?? []) yield return AreaOf(counter);
        }
        if (GameManage.Instance == null) yield break;
        foreach (var guest in GameSetting.LstCustomerCreate.Where(static guest => Alive(guest) && guest.GameObject.ActiveInHierarchy))
        {
            var order = AreaOf(guest.StatusObj.BubbleOrder);
            yield return new Rect(order.X - GuestBeyondOrder.X, order.Y - GuestBeyondOrder.Y, order.Width + GuestBeyondOrder.X, order.Height + GuestBeyondOrder.Y);
        }
    }

    // Of a window she hides rather its edge than what it shows, and rather that than its title, which looks over it.
    private static IEnumerable<Rect> ContentOf(GameObject panel) => panel.GetAll<Graphic>()
        .Where(graphic => graphic.IsRunning && graphic.Alpha > 0 && graphic.GameObject != panel && graphic.GameObject.Size.Y < panel.Size.Y / 2)
        .Select(static graphic => AreaOf(graphic.GameObject, graphic is Label text ? text.LettersRect : graphic.GameObject.Rect));

    internal static Rect AreaOf(GameObject thing) => AreaOf(thing, thing.Rect);

    private static Rect AreaOf(GameObject thing, Rect part)
    {
        var (middle, size) = (thing.ToCanvas(part.Center), part.Size * Vector2.Abs(thing.WorldScale));
        return new Rect(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }
}
