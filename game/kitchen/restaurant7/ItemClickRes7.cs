/*
 * Turns a tap in restaurant 7 into its kitchen action, chosen by TypePos in RestaurantAction. Raw
 * meat and cabbage start a pan or pot; a tap on the pan moves meat to a plate, while cabbage goes
 * only onto meat that already lies there. Other toppings use their ToppingMap directly, and drinks
 * and fruit are served from their machines. ReadyDish reports what those two machines could serve.
 */
namespace Talmoria;

/// <summary>Everything in the grill house that answers a tap.</summary>
public sealed class ItemClickRes7 : ItemClickBase
{
    /// <summary>
    /// Meat pans start at 9 and cabbage pots at 12, so there is room for three pans.
    /// </summary>
    private const int FirstMeatPan = 9;
    private const int FirstCabbagePot = 12;

    /// <summary>
    /// Dish numbers, the same as ID2 and ID3 in ConfigFoodRes7.
    /// </summary>
    private const int Fruit = 2;
    private const int Meat = 3;

    private static readonly ToppingMap RedCabbage = Recipes.Topping(7, 10);
    private static readonly ToppingMap Broccoli = Recipes.Topping(7, 11);
    private static readonly ToppingMap Dumplings = Recipes.Topping(7, 12);
    private static readonly ToppingMap Sausage = Recipes.Topping(7, 15);
    private static readonly ToppingMap Cheese = Recipes.Topping(7, 16);

    /// <summary>
    /// The fruit case uses the same clock, level and dish as the tap on POINT9, so both speak of
    /// the same portions. Other positions give 0.
    /// </summary>
    public override int ReadyDish => TypePos switch
    {
        TypeMovePos.POINT6 => this.ReadyDrink(GameSetting.Res7_JuiceMachine_Up),
        TypeMovePos.POINT9 => TapVerbs.ReadyPortion(_clock, GameSetting.Res7_FruitMachine_Up, Fruit),
        _ => 0,
    };

    /// <summary>
    /// The click sound for pans and pots comes before the switch, so it is heard whatever state the
    /// pan is in.
    /// </summary>
    public override void RestaurantAction()
    {
        base.RestaurantAction();
        if (TypePos is >= TypeMovePos.PAN1 and <= TypeMovePos.PAN6) AudioManage.instance.PlayFoodClick();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetMeat); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetRedCabbage); break;
            case TypeMovePos.POINT1: CheckPanMeat(); break;
            case TypeMovePos.POINT2: CheckPanRedCabbage(); break;
            case TypeMovePos.POINT3 or TypeMovePos.POINT8: TapVerbs.TapMachine(_clock); break;
            case TypeMovePos.POINT4: TapVerbs.TapTopping(Broccoli); break;
            case TypeMovePos.POINT5: TapVerbs.TapTopping(Dumplings); break;
            case TypeMovePos.POINT6: this.ServeDrink(GameSetting.Res7_JuiceMachine_Up); break;
            case TypeMovePos.POINT9: TapVerbs.ServePortion(_clock, GameSetting.Res7_FruitMachine_Up, Fruit); break;
            case TypeMovePos.POINT10: TapVerbs.TapTopping(Sausage); break;
            case TypeMovePos.POINT11: TapVerbs.TapTopping(Cheese); break;
        }
    }

    /// <summary>Starts the first free meat pan.</summary>
    public static void CheckPanMeat() => TapVerbs.TapRaw(FirstMeatPan, GameSetting.Res7_MeatPan_Up);

    /// <summary>Starts the first free cabbage pot.</summary>
    public static void CheckPanRedCabbage() => TapVerbs.TapRaw(FirstCabbagePot, GameSetting.Res7_RedCabbagePan_Up);

    /// <summary>Puts the meat of this pan on the first free plate.</summary>
    public void GetMeat() => this.MoveToPlate(0, GameSetting.Res7_PlateMeat_Up, Meat);

    /// <summary>Puts the cabbage of this pot on the first meat without any; else it stays in the pot.</summary>
    public void GetRedCabbage() => this.MoveOntoDish(RedCabbage, 0, GameSetting.Res7_PlateMeat_Up);
}
