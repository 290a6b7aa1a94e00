/*
 * Builds the view that UIGameplayManager puts behind the kitchen of restaurant 4, found by its
 * template path. A KitchenWindow carries the view, and one car rig is set up inside it for
 * Careffect to drive.
 */
namespace Talmoria;

/// <summary>The street behind the windows of the burger corner, on which cars drive away into the town.</summary>
public static class BurgerStreet
{
    private const float CarAlpha = 0.5f;

    private static readonly Rect Panes = new(-244, -28, 496, 166);

    [Template("Prefab/Restaurant/Background4")]
    private static GameObject Build()
    {
        var street = new GameObject("Street");
        var window = new KitchenWindow(street, "kitchen/room_res4", Panes);
        var car = window.View.Area("Car", 0, 0, 0, 0);
        car.Add<Rig>(static rig => (rig.DataName, rig.Color, rig.TakesTaps) = ("rigs/car", Color.White, false));
        car.Add<CanvasGroup>(static group => group.Alpha = CarAlpha);
        // Both ends lie outside the panes, which span -244 to 252, so the car comes and goes
        // unseen. It shrinks from 0.55 to 0.4 and rises by 18, which looks like distance.
        car.Add<Careffect>(static drive =>
        {
            (drive._Objskeleton, drive.RtfCar) = (drive.Get<Rig>()!, drive.GameObject);
            (drive.startPonit, drive.endPoint) = (new Vector2(-350, -80), new Vector2(330, -62));
            (drive._scaleBegin, drive._scaleEnd) = (0.55f, 0.4f);
        });
        window.Close((-172, 11), (-94, 21), (-5, 10), (76, 17), (161, 11));
        return street;
    }
}
