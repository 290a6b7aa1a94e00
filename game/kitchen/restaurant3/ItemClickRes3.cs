/*
 * Turns a tap on an item of the seafood kitchen into one kitchen step, picked by the item's
 * TypePos. Raw crab or lobster starts on a station, a tapped pan hands its food to a plate, and
 * toppings, juice and ice cream go through the shared tap helpers. Stations and plates are found
 * by fixed start indexes into lists that the whole kitchen shares, with an upgrade value from
 * GameSetting beside them as the number in use. The order of items and plates in the scene
 * therefore has to match the constants here.
 */
namespace Talmoria;

/// <summary>Everything in the seafood restaurant that answers a tap.</summary>
public sealed class ItemClickRes3 : ItemClickBase
{
    /// <summary>
    /// Index into the kitchen's list of tap items; ManageRes3 uses the same number to find the
    /// machine whose cups it sets up.
    /// </summary>
    public const int IceMachine = 13;
    public const int FirstIcePlate = 6;

    private const int FirstGrill = 1;
    private const int FirstPot = 4;
    /// <summary>
    /// Crab plates start at 0, lobster plates at 3 and ice plates at 6, so each of the first two
    /// groups has room for three before it runs into the next.
    /// </summary>
    private const int FirstCrabPlate = 0;
    private const int FirstLobsterPlate = 3;
    private const int Crab = 2;
    private const int Lobster = 6;

    private static readonly ToppingMap Vegetables = Recipes.Topping(3, 6);
    private static readonly ToppingMap CrabSauce = Recipes.Topping(3, 7);
    private static readonly ToppingMap Lemon = Recipes.Topping(3, 9);
    private static readonly ToppingMap LobsterSauce = Recipes.Topping(3, 10);
    private static readonly ToppingMap Chocolate = Recipes.Topping(3, 12);
    private static readonly ToppingMap Cherry = Recipes.Topping(3, 13);

    public override int ReadyDish => TypePos == TypeMovePos.POINT7 ? this.ReadyDrink(GameSetting.Res3_MachineJuice_Up) : 0;

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            // The ranges rely on PAN1 to PAN6 following each other in the enum.
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3: this.TapPan(GetCrab); break;
            case >= TypeMovePos.PAN4 and <= TypeMovePos.PAN6: this.TapPan(GetLobster); break;
            case TypeMovePos.POINT1:
                // The sound is played here and not in CheckPanCrab, so other callers of that
                // public method start a crab without it.
                AudioManage.instance.PlayFoodClick();
                CheckPanCrab();
                break;
            case TypeMovePos.POINT2: TapVerbs.TapTopping(Vegetables); break;
            case TypeMovePos.POINT3: TapVerbs.TapTopping(CrabSauce); break;
            case TypeMovePos.POINT4:
                AudioManage.instance.PlayFoodClick();
                CheckPanLobster();
                break;
            case TypeMovePos.POINT5: TapVerbs.TapTopping(Lemon); break;
            case TypeMovePos.POINT6: TapVerbs.TapTopping(LobsterSauce); break;
            case TypeMovePos.POINT7: this.ServeDrink(GameSetting.Res3_MachineJuice_Up, ShowEmptyGlass); break;
            case TypeMovePos.POINT8: MakeIce(); break;
            case TypeMovePos.POINT9: AddToIce(Chocolate); break;
            case TypeMovePos.POINT10: AddToIce(Cherry); break;
        }
    }

    /// <summary>Puts a crab on the first free grill.</summary>
    public void CheckPanCrab() => TapVerbs.StartFree(FirstGrill, GameSetting.Pan_Crab_Up);

    /// <summary>Puts the crab of this grill on the first free plate.</summary>
    public void GetCrab() => this.MoveToPlate(FirstCrabPlate, GameSetting.Res3_Storage1_Up, Crab);

    /// <summary>Puts a lobster into the first free pot.</summary>
    public void CheckPanLobster() => TapVerbs.StartFree(FirstPot, GameSetting.Pan_Lobster_Up);

    /// <summary>Puts the lobster of this pot on the first free plate.</summary>
    public void GetLobster() => this.MoveToPlate(FirstLobsterPlate, GameSetting.Res3_Storage2_Up, Lobster);

    private static void AddToIce(ToppingMap topping)
    {
        AudioManage.instance.PlayGetGlass();
        TapVerbs.AddTopping(topping);
    }

    private static void ShowEmptyGlass(ClockBase glass)
    {
        // The picture follows the juice upgrade: level 2 gives "nuoc_empty_lv2". A station without
        // a product picture is left as it is.
        if (glass.ImgProduct is { } picture) picture.Picture = KitchenContent.Picture(3, $"nuoc_empty_lv{GameSetting.Res3_Juice_Up}");
    }

    private void MakeIce()
    {
        // The clock that makes ice belongs to item 13, so that item is looked up and its clock
        // tapped instead of the clock of the tapped item.
        _itemClick = ManageRestarant.Items[IceMachine];
        TapVerbs.TapMachine(_itemClick._clock);
    }
}
