/*
 * Plays a short animation on the object's rig once a second while the component is enabled.
 * OnEnable starts the repetition and OnDisable ends it; Loop picks the animation by Type, which
 * ShowDish sets from the running restaurant.
 */
namespace Talmoria;

/// <summary>A ready food that stirs once a second.</summary>
public sealed class FoodCook : Component
{
    public enum Foodstye
    {
        MEAT, HOTDOG, FISH, LOBSTER, BITET, CHICKEN,
    }

    public Rig Objkelton = null!;
    public Foodstye Type;

    /// <summary>Becomes the dish for which the running restaurant is known.</summary>
    public void ShowDish()
    {
        // GetOrAdd adds a rig only where none exists, so this is the one that Objkelton holds.
        var dish = GameObject.GetOrAdd<Rig>();
        (dish.DataName, dish.TakesTaps) = ("rigs/cooked", false);
        dish.SetPicture("food", GoalLine.Dishes);
        Type = GameSetting.IDRestaurant switch
        {
            3 => Foodstye.LOBSTER,
            5 or 7 => Foodstye.CHICKEN,
            6 => Foodstye.HOTDOG,
            _ => Foodstye.MEAT,
        };
    }

    public void Loop()
    {
        // Type is read anew at each run, so a change shows at the next stir.
        var animation = Type switch
        {
            Foodstye.MEAT => "b-done",
            Foodstye.HOTDOG => "s-done",
            Foodstye.FISH => "f-done",
            Foodstye.LOBSTER => "l-done",
            Foodstye.BITET => "bit-tet-done",
            Foodstye.CHICKEN => "duiga-done",
            _ => null,
        };
        if (animation == null) return;
        Objkelton.SetAnimation(animation, false);
        Objkelton.TimeScale = 1;
    }

    protected override void OnWake() => Objkelton = GameObject.GetOrAdd<Rig>();

    protected override void OnEnable()
    {
        Objkelton.Clear();
        Repeat(Loop, 1, 1);
    }

    protected override void OnDisable()
    {
        // Otherwise the next OnEnable could add a second repetition to this one.
        Cancel(Loop);
        Objkelton.Initialize();
    }
}
