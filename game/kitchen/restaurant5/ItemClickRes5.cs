/*
 * Turns taps in the bistro into kitchen steps, picked by TypePos. Raw duck or fish goes into a
 * pan, a tap on the pan moves the food to a plate of its own group, and toppings turn the plain
 * dish into a richer one. Juice and macarons are served directly from their stations. Pans and
 * plates are addressed by start index plus the number that an upgrade puts in use.
 */
namespace Talmoria;

/// <summary>Everything in the bistro that answers a tap.</summary>
public sealed class ItemClickRes5 : ItemClickBase
{
    /// <summary>
    /// Here the pans begin at item 8, so the order of items differs from the burger corner, where
    /// they begin at 0.
    /// </summary>
    private const int FirstDuckPan = 8;
    private const int FirstFishPan = 11;
    private const int FirstDuckPlate = 0;
    private const int FirstFishPlate = 3;

    /// <summary>
    /// Dish numbers of the plain duck, the plain fish and the macarons, as in ConfigFoodRes5.
    /// </summary>
    private const int Duck = 2;
    private const int Fish = 6;
    private const int Macarons = 10;

    private static readonly ToppingMap Potatoes = Recipes.Topping(5, 9);
    private static readonly ToppingMap Beans = Recipes.Topping(5, 10);
    private static readonly ToppingMap Avocado = Recipes.Topping(5, 12);
    private static readonly ToppingMap Caviar = Recipes.Topping(5, 13);

    public override int ReadyDish => TypePos switch
    {
        TypeMovePos.POINT7 => this.ReadyDrink(GameSetting.Res5_JuiceMachine_Up),
        TypeMovePos.POINT10 => TapVerbs.ReadyPortion(_clock, GameSetting.Res5_MacaronMachine_Up, Macarons),
        _ => 0,
    };

    /// <summary>
    /// POINT8 has no case, so a tap there does only what the base does.
    /// </summary>
    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetMeat); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetSteak); break;
            case TypeMovePos.POINT1: CheckPanMeat(); break;
            case TypeMovePos.POINT2: TapVerbs.TapTopping(Potatoes); break;
            case TypeMovePos.POINT3: TapVerbs.TapTopping(Beans); break;
            case TypeMovePos.POINT4: CheckPanSteak(); break;
            case TypeMovePos.POINT5: TapVerbs.TapTopping(Avocado); break;
            case TypeMovePos.POINT6: TapVerbs.TapTopping(Caviar); break;
            case TypeMovePos.POINT7: this.ServeDrink(GameSetting.Res5_JuiceMachine_Up, ShowEmptyGlass); break;
            // POINT9 taps the clock of its item as a machine, while POINT10 takes a finished
            // portion from the clock of its own.
            case TypeMovePos.POINT9: TapVerbs.TapMachine(_clock); break;
            case TypeMovePos.POINT10: TapVerbs.ServePortion(_clock, GameSetting.Res5_MacaronMachine_Up, Macarons); break;
        }
    }

    /// <summary>
    /// Needs a station with a product picture. Juice level 2 shows "coc2b", the full glass being
    /// "coc2" in orders.
    /// </summary>
    private static void ShowEmptyGlass(ClockBase glass) => glass.ImgProduct!.Picture = KitchenContent.Picture(5, $"coc{GameSetting.Res5_Juice_Up}b");

    private static void CheckPanMeat() => TapVerbs.TapRaw(FirstDuckPan, GameSetting.Res5_DuckPan_Up);

    private static void CheckPanSteak() => TapVerbs.TapRaw(FirstFishPan, GameSetting.Res5_FishPan_Up);

    /// <summary>
    /// Moves a duck, dish 2, to the plates from 0 on; GetSteak does the same with a fish, dish 6,
    /// from plate 3 on.
    /// </summary>
    private void GetMeat() => this.MoveToPlate(FirstDuckPlate, GameSetting.Res5_PlateDuck_Up, Duck);

    private void GetSteak() => this.MoveToPlate(FirstFishPlate, GameSetting.Res5_PlateFish_Up, Fish);
}
