namespace Talmoria;

/// <summary>A machine, a raw food or a tray of a kitchen that is described by data alone.</summary>
public sealed class ItemClickRes : ItemClickBase
{
    /// <summary>The pans that a raw food can be put into.</summary>
    public ItemClickBase[] lstItemPanMainFood = [];

    /// <summary>The upgrade item that tells how many pans, portions or glasses are in use.</summary>
    public int idItemCheckUpgrade;

    public int idFoodServe;
    public TypeJuice typeJuice;

    /// <summary>How the name of the picture of an empty glass begins.</summary>
    public string PreNameJuiceEmty = "";

    /// <summary>The upgrade item of the drink.</summary>
    public int idItemDrink;

    private int InUse => LevelOf(idItemCheckUpgrade);

    private ClockBase? Machine => _itemClick?._clock;

    public override int ReadyDish => TypePos switch
    {
        TypeMovePos.TRAYDRINK when typeJuice != TypeJuice.Type1 => this.ReadyDrink(InUse),
        TypeMovePos.TRAYFOOD or TypeMovePos.TRAYDRINK or TypeMovePos.MACHINE4 => TapVerbs.ReadyPortion(Machine, InUse, idFoodServe),
        _ => 0,
    };

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            case >= TypeMovePos.MACHINE1 and <= TypeMovePos.MACHINE3: TapVerbs.TapMachine(Machine); break;
            case >= TypeMovePos.MAINFOOD1 and <= TypeMovePos.MAINFOOD3: StartPan(); break;
            case TypeMovePos.TRAYFOOD: TapVerbs.ServePortion(Machine, InUse, idFoodServe); break;
            case TypeMovePos.TRAYDRINK when typeJuice == TypeJuice.Type1: ServeCup(); break;
            case TypeMovePos.TRAYDRINK: this.ServeDrink(InUse, ShowEmptyGlass); break;
            case TypeMovePos.MACHINE4 when Machine is { } machine && TapVerbs.FindPortion(machine, InUse) >= 0: TapVerbs.ServePortion(machine, InUse, idFoodServe); break;
            case TypeMovePos.MACHINE4 when Machine is { GameObject.ActiveSelf: false }: TapVerbs.TapMachine(Machine); break;
            case TypeMovePos.MACHINE4 when Machine is { } machine: TapVerbs.WaitFor(machine); break;
        }
    }

    private void StartPan()
    {
        AudioManage.instance.PlayFoodClick();
        if (itemSpines is [var food, ..]) food.RunAnimationMainFood();
        TapVerbs.StartFree(lstItemPanMainFood.Take(ConnectDB.GetSlotMachine(Restaurant, idItemCheckUpgrade, InUse)));
    }

    private void ServeCup()
    {
        if (Machine is not ClockJuice machine) return;
        TapVerbs.ServePortion(machine, InUse, idFoodServe, cup =>
        {
            ShowEmpty(machine, cup.GetInChildren<Rig>());
            machine.PlayAnimRot();
        });
    }

    private void ShowEmptyGlass(ClockBase glass)
    {
        if (glass.ImgProduct is { } picture) picture.PictureName = $"{PreNameJuiceEmty}{LevelOf(idItemDrink)}";
        else if (glass is ClockJuice drink) ShowEmpty(drink, drink.ObjProduct);
    }

    private static void ShowEmpty(ClockJuice machine, Rig? cup) => machine.PlayEffect(cup, machine.LevelUpJuice, machine.TimeCook, machine.timeAnimActive, StatusJuice.Empty);
}
