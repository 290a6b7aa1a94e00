/*
 * Turns taps in the pancake house into kitchen actions, chosen by the position of the tapped item.
 * Ingredients start a free pan, a tap on a pan can send its food to a plate, and toppings go onto
 * dishes by their recipe maps. Juice and yogurt are made in portions ahead of serving, and
 * ReadyDish gives the dish number for them, or 0 at other positions. TapVerbs and the inherited
 * helpers do the actual work.
 */
namespace Talmoria;

/// <summary>Everything in the pancake house that answers a tap.</summary>
public sealed class ItemClickRes2 : ItemClickBase
{
    private const int FirstEggPan = 1;
    private const int FirstFlourPan = 4;
    /// <summary>
    /// Plates 0 to 2 are for eggs and those from 3 on for pancakes. ManageRes2 splits them at the
    /// same number, so both must change together.
    /// </summary>
    private const int FirstFlourPlate = 3;
    private const int YogurtMachine = 13;
    private const int Egg = 2;
    private const int Pancake = 6;
    private const int YogurtCup = 10;
    private const float StirringTime = 2.333f;

    private static readonly ToppingMap Bread = Recipes.Topping(2, 7);
    private static readonly ToppingMap Meat = Recipes.Topping(2, 8);
    private static readonly ToppingMap Sauce = Recipes.Topping(2, 10);
    private static readonly ToppingMap Fruit = Recipes.Topping(2, 11);

    public override int ReadyDish => TypePos switch
    {
        TypeMovePos.POINT7 => this.ReadyDrink(GameSetting.Res2_Machine_Juice_Up),
        TypeMovePos.POINT9 => TapVerbs.ReadyPortion(ManageRestarant.Items[YogurtMachine]._clock, GameSetting.Res2_MachineYogurt_Up, YogurtCup),
        _ => 0,
    };

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            // GetEgg is handed over, not called: TapPan decides whether the food moves to a plate.
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetEgg); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetFlour); break;
            case TypeMovePos.POINT1: TakeEgg(); break;
            case TypeMovePos.POINT2: TapVerbs.TapTopping(Bread); break;
            case TypeMovePos.POINT3: TapVerbs.TapTopping(Meat); break;
            case TypeMovePos.POINT4: TakeFlour(); break;
            case TypeMovePos.POINT5: TapVerbs.TapTopping(Sauce); break;
            case TypeMovePos.POINT6: TapVerbs.TapTopping(Fruit); break;
            case TypeMovePos.POINT7: this.ServeDrink(GameSetting.Res2_Machine_Juice_Up, ShowEmptyGlass); break;
            case TypeMovePos.POINT8: StartYogurt(); break;
            case TypeMovePos.POINT9: ServeYogurt(); break;
        }
    }

    /// <summary>Starts the first free egg pan.</summary>
    public static void CheckPanEgg() => TapVerbs.StartFree(FirstEggPan, GameSetting.Pan_Egg_Up);

    /// <summary>Starts the first free pancake maker.</summary>
    public static void CheckPanFlour() => TapVerbs.StartFree(FirstFlourPan, GameSetting.Pan_Flour_Up);

    /// <summary>Puts the egg of this pan on the first free egg plate.</summary>
    public void GetEgg() => this.MoveToPlate(0, GameSetting.Res2_Storage1_Up, Egg);

    /// <summary>Puts the pancakes of this maker on the first free pancake plate.</summary>
    public void GetFlour() => this.MoveToPlate(FirstFlourPlate, GameSetting.Res2_Storage2_Up, Pancake);

    private static void TakeEgg()
    {
        AudioManage.instance.PlayFoodClick();
        // Without a free pan the tap still clicks, as the sound comes first and the result of the
        // search is ignored.
        CheckPanEgg();
    }

    /// <summary>
    /// Machine level and juice level stand side by side in the name: 2 and 3 give "Lv23_empty".
    /// </summary>
    private static void ShowEmptyGlass(ClockBase glass) => glass.ObjProduct?.SetAnimation($"Lv{GameSetting.Res2_Machine_Juice_Up}{GameSetting.Res2_Juice_Up}_empty", false);

    private void TakeFlour()
    {
        AudioManage.instance.PlayFoodClick();
        // A missing or empty LstSpine costs just the stirring; the pancake maker is started all
        // the same.
        if (LstSpine is [var bowl, ..])
        {
            bowl.SetAnimation($"lv{GameSetting.Res2_Flour_Up}-active", false);
            StartRoutine(AnimIdle(bowl));
        }
        CheckPanFlour();
    }

    private static IEnumerator<Wait> AnimIdle(Rig bowl)
    {
        yield return Wait.Seconds(StirringTime);
        bowl.SetAnimation($"lv{GameSetting.Res2_Flour_Up}-idle", false);
    }

    private void StartYogurt()
    {
        AudioManage.instance.PlayFoodClick();
        // Gives null when the kitchen has fewer than 14 items, and StartMachine is then called
        // without a clock.
        _itemClick = ManageRestarant.Items.ElementAtOrDefault(YogurtMachine);
        TapVerbs.StartMachine(_itemClick?._clock);
    }

    private void ServeYogurt()
    {
        // Looks up the same machine as StartYogurt, since the cups belong to the clock that filled
        // them.
        _itemClick = ManageRestarant.Items.ElementAtOrDefault(YogurtMachine);
        TapVerbs.ServePortion(_itemClick?._clock, GameSetting.Res2_MachineYogurt_Up, YogurtCup);
    }
}
