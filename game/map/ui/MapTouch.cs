namespace Talmoria;

/// <summary>Where the things of the map that answer a tap were at one moment. What opens over them moves them away.</summary>
internal sealed class MapTouch
{
    private readonly List<(Matrix3x2 ToThing, Graphic Place, Action Click)> things = [];

    /// <summary>Takes them as they stand now; the buttons around the map lie above the land.</summary>
    public MapTouch()
    {
        GameObject?[] layers = [CameraMapManager.Instance.GameObject, ButtonMap.Instance?.GameObject, TopBarMap.Instance?.GameObject];
        foreach (var layer in layers)
        {
            foreach (var place in layer?.GetAll<Graphic>() ?? [])
            {
                if (place.IsRunning && ClickOf(place) is { } click && Matrix3x2.Invert(place.GameObject.World, out var toThing)) things.Add((toThing, place, click));
            }
        }
    }

    /// <summary>What a tap at a place of the canvas was meant to do.</summary>
    public Action? At(Vector2 point) => things.LastOrDefault(thing => Alive(thing.Place) && thing.Place.Contains(Vector2.Transform(point, thing.ToThing))).Click;

    private static Action? ClickOf(Graphic place) => place is PressArea area ? area.Click : place.Get<Button>() is { Interactable: true } button ? button.Click : null;
}
