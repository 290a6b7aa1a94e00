namespace Talmoria;

// A dish finds its guest.
public sealed partial class GameManage
{
    /// <summary>
    /// Offers a dish to the guests at the counter: the least patient one who wants it takes it. With isAutoServe off it goes to one
    /// guest or to nobody. The callback only runs when the dish was taken.
    /// </summary>
    public void ServeCustomer(int IDFood, GameObject _posItem, Action? callback, StorageBase? _itemStorage, bool isCreateFoodEffect, bool isCombo, bool isAutoServe, CustomerObject? CusWhenNoAuto)
    {
        var guest = isAutoServe ? FindGuest(IDFood) : CusWhenNoAuto;
        if (!Alive(guest) || !guest.ProductID.Contains(IDFood))
        {
            ManageRestarant.Answer(false);
            return;
        }
        if (isAutoServe && lstBar.Exists(place => place.ObjCustomerCurrent is { } other && other != guest && Alive(other) && other.ProductID.Contains(IDFood))) TopBar.instance?.TellWhoIsFirst();
        var price = PriceOf(IDFood);
        GameSetting.Current_Dishes++;
        TopBar.instance?.CountDish();
        var end = Vector2.Zero;
        if (FreePlace(guest, IDFood) is >= 0 and var place)
        {
            if (isCreateFoodEffect) CreatFoodEffect(IDFood, StartOf(_itemStorage) ?? _posItem, guest, place);
            if (guest.StatusObj?.LstImgProduct.ElementAtOrDefault(place) is { } shown) end = shown.GameObject.Position;
            guest.lstOrder.Add(place);
        }
        guest.PriceFood = price;
        guest.coinTipDW += Common.GetCoinTips(IDFood);
        CalcProduct(guest, IDFood);
        guest.SaveCoinServe(guest.isSad, guest.isAngry);
        Common.CheckAddScoreAchivement(IDFood);
        StartRoutine(DelayFoodEffect(guest, IDFood, price));
        if (isCombo) TopBar.instance?.UpdateClockCombo(guest, end);
        _itemStorage?.ServerDone();
        callback?.Invoke();
    }

    /// <summary>The places at the counter; those with guests are in the order of their patience.</summary>
    public List<BarClick> GetListBar()
    {
        if (_currentList.Count != lstBar.Count) _currentList = [.. lstBar];
        for (var i = 0; i < _currentList.Count; i++)
        {
            for (var j = i + 1; j < _currentList.Count; j++)
            {
                if (PatienceAt(j) < PatienceAt(i)) (_currentList[i], _currentList[j]) = (_currentList[j], _currentList[i]);
            }
        }
        return _currentList;
    }

    /// <summary>Whether somebody at the counter still waits for this dish.</summary>
    public bool IsWanted(int food) => FindGuest(food) != null;

    /// <summary>Whether a dish lies ready that a tap would now bring to this place of the guest's order.</summary>
    public bool IsNext(CustomerObject guest, int place) =>
        guest.LstIDFoodTemp[place] is > 0 and var food && FreePlace(guest, food) == place && ManageRestarant.IsReady(food) && FindGuest(food) == guest;

    /// <summary>Whether somebody who waits for this dish with toppings is less patient than the guest who would get it as it is.</summary>
    public bool IsMoreUrgentWithToppings(int food) =>
        FindGuest(food) is { } next && lstBar.Exists(place => place.ObjCustomerCurrent is { } guest && Alive(guest) && PatienceOf(guest) < PatienceOf(next)
            && guest.ProductID.Exists(wanted => wanted != food && Recipes.LeadsTo(GameSetting.IDRestaurant, food, wanted)));

    private CustomerObject? FindGuest(int food)
    {
        foreach (var place in GetListBar())
        {
            if (place.ObjCustomerCurrent is { } guest && Alive(guest) && guest.ProductID.Contains(food)) return guest;
        }
        return null;
    }

    // Not a number where nobody stands, so that an empty place is never swapped.
    private float PatienceAt(int index) => _currentList[index].ObjCustomerCurrent is { } guest ? PatienceOf(guest) : float.NaN;

    private static float PatienceOf(CustomerObject guest) => guest.StatusObj?.TimeLest?.timeTemp ?? 0;

    private static int FreePlace(CustomerObject guest, int food)
    {
        for (var i = 0; i < guest.LstIDFoodTemp.Count; i++)
        {
            if (guest.LstIDFoodTemp[i] == food && !guest.lstOrder.Contains(i)) return i;
        }
        return -1;
    }

    private static GameObject? StartOf(StorageBase? plate) =>
        plate == null ? null : Alive(plate._parentFood) && plate._parentFood.Children is [var dish, ..] ? dish : plate.imgFood?.GameObject;

    private static void CreatFoodEffect(int IDFood, GameObject startPos, CustomerObject _cusInBar, int idProduct)
    {
        if (_cusInBar.StatusObj?._parentDish.ElementAtOrDefault(idProduct) is { } target) ManageRestarant.Instance?.OnCreateFoodEffect(IDFood, startPos, target);
    }

    /// <summary>Ticks a dish off; a guest who waits for more gets some patience back.</summary>
    private static void CalcProduct(CustomerObject _cusInBar, int id)
    {
        var waitsForMore = _cusInBar.ProductID.Count > 1;
        _cusInBar.ProductID.Remove(id);
        if (waitsForMore) _cusInBar.StatusObj?.TimeLest?.AddTimes(GameSetting.calExtraTime);
    }

    private static IEnumerator<Wait> DelayFoodEffect(CustomerObject guest, int food, int price)
    {
        yield return Wait.Frame;
        if (!Alive(guest)) yield break;
        var goal = TopBar.instance?.levelType;
        var showsPrice = goal is LEVEL_TYPE.COIN or LEVEL_TYPE.DISH;
        guest.ServeProductDone(food, showsPrice ? price : 0, showsPrice);
        if (guest.ProductID.Count > 0 || guest.DoneSever) yield break;
        if (guest.StatusObj?.TimeLest is { } patience)
        {
            if (goal == LEVEL_TYPE.LIKE) guest.ShowNumLikeTopbar(patience.MaxLike);
            patience.TakeAway();
        }
        guest.CusHappyDone();
    }

    internal static int PriceOf(int food) => GameSetting.IDRestaurant switch
    {
        1 => Common.GetPriceDonut(food),
        2 => Common.GetPriceRes2(food),
        3 => Common.GetPriceRes3(food),
        4 => Common.GetPriceRes4(food),
        5 => Common.GetPriceRes5(food),
        6 => Common.GetPriceRes6(food),
        7 => Common.GetPriceRes7(food),
        8 => Common.GetPriceRes8(food),
        9 => Common.GetPriceRes(food),
        10 => Common.GetPriceRes10(food),
        _ => Common.GetPriceResDefauft(food),
    };
}
