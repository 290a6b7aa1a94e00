namespace Talmoria;

/// <summary>Everything in the pizzeria that answers a tap, except the plates.</summary>
public sealed class ItemClickRes8 : ItemClickBase
{
    /// <summary>The place of the first pizza oven among the items.</summary>
    public const int FirstOven = 1;

    /// <summary>The place of the dough among the items.</summary>
    public const int Dough = 6;

    /// <summary>The place of the tomato sauce among the items.</summary>
    public const int Sauce = 7;

    private const int Juice = 1;
    private const int Cannoli = 22;

    private static readonly ToppingMap TomatoSauce = new((0, 2));
    private static readonly ToppingMap Arugula = Recipes.Topping(8, 10);
    private static readonly ToppingMap Olives = Recipes.Topping(8, 11);
    private static readonly ToppingMap Cheese = Recipes.Topping(8, 12);
    private static readonly ToppingMap Salami = Recipes.Topping(8, 13);
    private static readonly ToppingMap GreenOlives = Recipes.Topping(8, 15);
    private static readonly ToppingMap BrownOlives = Recipes.Topping(8, 16);

    // Two quick taps throw a ready pizza away; those on a burnt one are counted by themselves.
    public new bool onClick;
    public new float delay = 0.5f;
    public new double timeClick;

    private static int PizzaPlates => GameSetting.Res_Item5_Up;

    private static IEnumerable<StorageBase> PlatesInUse => ManageRestarant.Plates.Take(PizzaPlates);

    /// <summary>Points at the thing that comes next.</summary>
    public static void ShowHand(int item) => EventDispatcher.Instance.Dispatch(EventName.SetHandError, (item, false, 0));

    public static void HideHand() => EventDispatcher.Instance.Dispatch(EventName.DestroyHandError, Dough);

    public override int ReadyDish => TypePos switch
    {
        >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3 => ReadyPizza?.ConfigFood.id ?? 0,
        TypeMovePos.POINT7 => TapVerbs.ReadyPortion(_clock, GameSetting.Res_Item1_Up, Juice),
        TypeMovePos.POINT9 => TapVerbs.ReadyPortion(_clock, GameSetting.Res_Item4_Up, Cannoli),
        _ => 0,
    };

    private ClockRes8? ReadyPizza => _clock is ClockRes8 { isComplete: true, Burn: false } oven ? oven : null;

    public override void RestaurantAction()
    {
        base.RestaurantAction();
        switch (TypePos)
        {
            case >= TypeMovePos.PAN1 and <= TypeMovePos.PAN3:
                AudioManage.instance.PlayFoodClick();
                CountAsOther();
                TapOven();
                break;
            case TypeMovePos.POINT1:
                AudioManage.instance.PlayFoodClick();
                CountAsOther();
                GetBot();
                break;
            case TypeMovePos.POINT2: AddSauce(); break;
            case TypeMovePos.POINT3: AddTopping(Arugula); break;
            case TypeMovePos.POINT4: AddTopping(Olives); break;
            case TypeMovePos.POINT5: AddTopping(Cheese); break;
            case TypeMovePos.POINT6: AddTopping(Salami); break;
            case TypeMovePos.POINT7: ServeJuice(); break;
            case TypeMovePos.POINT8 or TypeMovePos.POINT10:
                TakeUp();
                TapVerbs.StartMachine(_clock);
                break;
            case TypeMovePos.POINT9: ServeCannoli(); break;
            case TypeMovePos.POINT11: AddToHam(GreenOlives); break;
            case TypeMovePos.POINT12: AddToHam(BrownOlives); break;
        }
    }

    /// <summary>Offers the ready pizza of this oven to the guests.</summary>
    public void ServerFood()
    {
        if (ReadyPizza is { } oven) Serve(oven);
    }

    /// <summary>Puts dough on the first free plate.</summary>
    public void GetBot()
    {
        if (PlatesInUse.FirstOrDefault(static plate => !plate.isFull) is StorageRes8 free) free.PutDough();
        else SetAutoHand();
    }

    /// <summary>Points at what a pizza needs before its toppings.</summary>
    public void SetAutoHand()
    {
        if (!PlatesInUse.Any(CheckStorageToShowHand)) _ = PlatesInUse.Any(CheckStorageToShowHandFullFalse);
    }

    /// <summary>Points at the sauce when there is plain dough on a plate.</summary>
    public bool CheckStorageToShowHand(StorageBase plate)
    {
        if (!plate.isFull || plate.IDFood != 0) return false;
        ShowHand(Sauce);
        return true;
    }

    /// <summary>Points at the dough when a plate is empty.</summary>
    public bool CheckStorageToShowHandFullFalse(StorageBase plate)
    {
        if (plate.isFull) return false;
        ShowHand(Dough);
        return true;
    }

    private static void Empty(ClockRes8 oven)
    {
        oven.GetFood();
        oven.Burn = false;
        oven.ConfigFood.SetFood(IDFOOD.ID1);
        oven.item?.SetActive(false);
    }

    private static void ThrowAway(ClockRes8 oven)
    {
        ManageRestarant.ThrowAway(oven.item!);
        Empty(oven);
    }

    private static void Serve(ClockRes8 oven) => TapVerbs.Serve(oven.ConfigFood.id, oven.item!, () => Empty(oven));

    // Two taps on a plate only count together when nothing else was tapped between them.
    private void CountAsOther() => EventDispatcher.Instance.Dispatch(EventName.ResetIsClick, GameObject);

    private void TakeUp()
    {
        AudioManage.instance.PlayGetPlate();
        CountAsOther();
    }

    private void TapOven()
    {
        if (_clock is not ClockRes8 oven) return;
        if (oven.Burn)
        {
            CheckRemoveFood(() => ThrowAway(oven));
            return;
        }
        if (!oven.isComplete)
        {
            TapVerbs.WaitFor(oven);
            return;
        }
        if (ManageRestarant.IsSecondTap(ref onClick, ref timeClick, delay))
        {
            GameSetting.isItemRecebin = true;
            ThrowAway(oven);
            return;
        }
        Serve(oven);
    }

    private void AddSauce()
    {
        TakeUp();
        if (TapVerbs.AddTopping(TomatoSauce)) HideHand();
        else _ = PlatesInUse.Any(CheckStorageToShowHandFullFalse);
    }

    private void AddTopping(ToppingMap topping)
    {
        TakeUp();
        if (!TapVerbs.AddTopping(topping)) SetAutoHand();
    }

    private void AddToHam(ToppingMap topping)
    {
        TakeUp();
        TapVerbs.AddTopping(topping);
    }

    private void ServeJuice()
    {
        TapVerbs.ServePortion(_clock, GameSetting.Res_Item1_Up, Juice, glass =>
        {
            glass.GetInChildren<Rig>()?.SetAnimation($"Lv{GameSetting.Res_Item7_Up}_empty", false);
            _clock!.PlayAnimRot();
            CountAsOther();
        });
    }

    private void ServeCannoli()
    {
        TapVerbs.ServePortion(_clock, GameSetting.Res_Item4_Up, Cannoli, cannoli =>
        {
            cannoli.SetActive(false);
            CountAsOther();
        });
    }
}
