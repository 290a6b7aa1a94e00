namespace Talmoria;

/// <summary>Everything in the donut shop that answers a tap.</summary>
public sealed class ItemClickDonut : ItemClickBase
{
    private const int FirstOven = 1;
    private const int Donut = 2;

    /// <summary>The upgrade item that tells how many plates are laid.</summary>
    private const int PlateUpgrade = 9;

    // Nuts and sprinkles also come onto a plain donut, which makes a dish that nobody orders until something lies below them.
    private static readonly ToppingMap Strawberry = new([.. Recipes.Topping(1, 7).Steps, (8, 6)]);
    private static readonly ToppingMap Sprinkles = new([.. Recipes.Topping(1, 8).Steps, (2, 8)]);
    private static readonly ToppingMap Chocolate = new([.. Recipes.Topping(1, 5).Steps, (7, 5)]);
    private static readonly ToppingMap Nuts = new([.. Recipes.Topping(1, 6).Steps, (2, 7)]);

    private static int Ovens => GameSetting.Pan_Donut_Up == 1 ? 2 : 4;

    private static int Plates => ConnectDB.GetSlotMachine(1, PlateUpgrade, GameSetting.Res1_Storage_Up);

    public override int ReadyDish => TypePos == TypeMovePos.POINT10 ? this.ReadyDrink(GameSetting.DonutMachine_Juice_Up) : 0;

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN4: this.TapPan(GetDonut); break;
            case TypeMovePos.POINT1: TakeDough(); break;
            case TypeMovePos.POINT6: AddTopping(Strawberry); break;
            case TypeMovePos.POINT7: AddTopping(Sprinkles); break;
            case TypeMovePos.POINT8: AddTopping(Chocolate); break;
            case TypeMovePos.POINT9: AddTopping(Nuts); break;
            case TypeMovePos.POINT10: this.ServeDrink(GameSetting.DonutMachine_Juice_Up, ShowEmptyGlass); break;
        }
    }

    /// <summary>Starts the first free oven, if there is one.</summary>
    public bool OpenPanDonut()
    {
        if (TapVerbs.StartFree(FirstOven, Ovens) is not { } oven) return false;
        oven.isNull = true;
        return true;
    }

    /// <summary>Puts the donut of this oven on the first free plate.</summary>
    public void GetDonut() => this.MoveToPlate(0, Plates, Donut);

    private static void AddTopping(ToppingMap topping)
    {
        AudioManage.instance.PlayFoodClick();
        TapVerbs.AddTopping(topping);
    }

    private static void ShowEmptyGlass(ClockBase glass) => glass.ObjProduct?.SetAnimation($"Lv{GameSetting.DonutJuice_Up}_empty", false);

    private void TakeDough()
    {
        AudioManage.instance.PlayFoodClick();
        // Without a free oven the dough stays on its tray.
        if (OpenPanDonut() && itemSpines is [var tray, ..]) tray.itemEffect?.SetAnimation($"Lv{GameSetting.Donut_Up}_action", false);
    }
}
