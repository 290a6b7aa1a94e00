namespace Talmoria;

// A ready dish that several guests want goes when the finger lifts: to the one to whom it was carried, else to the shortest bar.
public partial class ManageRestarant
{
    /// <summary>A finger that moves less only taps.</summary>
    private const float ShakyTap = 14;

    /// <summary>In the hand a dish hides less of whoever may get it.</summary>
    private const float SizeInHand = 0.75f;

    private static HeldDish? held;

    /// <summary>The dish that the finger carries; 0 when there is none.</summary>
    public static int CarriedDish => held is { Picture: not null } ? held.Dish : 0;

    /// <summary>The dish of this thing is on its way in the player's hand.</summary>
    public static bool IsCarriedFrom(GameObject thing) => CarriedDish != 0 && held!.Thing == thing;

    /// <summary>To whom the player carries this dish; null when nobody who wants it is below the finger.</summary>
    public static CustomerObject? CarriedTo(int dish) => CarriedDish == dish ? GameManage.Instance?.FindGuestAt(Pointer.Position, dish) : null;

    /// <summary>The pointer went down on a thing from which a tap would serve what is ready there.</summary>
    public static void Press(GameObject thing, Func<int> readyDish, GameObject? food, Action action)
    {
        if (TakesTaps && !IsRepeated(thing) && readyDish() is > 0 and var dish && GameManage.Instance?.CountGuestsFor(dish) > 1) held = new HeldDish(thing, dish, readyDish, food, action, Pointer.Position);
        else Tap(thing, action);
    }

    private static void HoldDish()
    {
        if (held == null) return;
        if (!TakesTaps || held.ReadyDish() != held.Dish)
        {
            PutBack();
        }
        else if (Pointer.IsHeld)
        {
            if (held.Picture == null && Vector2.Distance(Pointer.Position, held.Start) > ShakyTap) PickUp(held);
            if (held.Picture != null) held.Picture.Position = Pointer.Position;
        }
        else
        {
            Tap(held.Thing, held.Action);
            PutBack();
        }
    }

    private static void PickUp(HeldDish dish)
    {
        dish.Picture = Lift(dish.Dish, dish.Start);
        if (dish.Picture == null) return;
        dish.Picture.LocalScale = SizeInFlight(dish.Dish, dish.Food ?? dish.Thing, dish.Picture) * SizeInHand;
        dish.Food?.SetActive(false);
    }

    private static void PutBack()
    {
        if (held is { Picture: { } picture })
        {
            picture.Destroy();
            held.Food?.SetActive(true);
        }
        held = null;
    }

    [OnGameStart]
    private static void ForgetHeldDish() => held = null;

    private sealed record HeldDish(GameObject Thing, int Dish, Func<int> ReadyDish, GameObject? Food, Action Action, Vector2 Start)
    {
        /// <summary>Follows the finger once that has moved.</summary>
        public GameObject? Picture { get; set; }
    }
}
