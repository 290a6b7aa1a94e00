namespace Talmoria;

// A dish finds its guest.
public sealed partial class GameManage
{
    /// <summary>
    /// Offers a dish to the guests at the counter: the least patient one who wants it takes it. With isAutoServe off it goes to one
    /// guest or to nobody. The callback only runs when the dish was taken.
    /// </summary>
    public void ServeCustomer(
        int IDFood, GameObject _posItem, Action? callback, StorageBase? _itemStorage, bool isCreateFoodEffect, bool isCombo, bool isAutoServe, CustomerObject? CusWhenNoAuto)
    {
        var chosen = ManageRestarant.IsTapped ? ManageRestarant.CarriedTo(IDFood) : null;
        var guest = isAutoServe ? chosen ?? FindGuest(IDFood) : CusWhenNoAuto;
        if (!Alive(guest) || !guest.ProductID.Contains(IDFood))
        {
            ManageRestarant.Answer(false);
            return;
        }
        if (isAutoServe && chosen == null && CountGuestsFor(IDFood) > 1) TopBar.instance?.Advice.TellWhoIsFirst();
        var price = PriceOf(IDFood);
        GameSetting.Current_Dishes++;
        TopBar.instance?.Goal.CountDish();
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

    /// <summary>A dish that one tap would serve, the least patient guest's before others'; 0 when nobody waits for one that fits.</summary>
    public int FindReadyOrder(Predicate<int>? fits = null)
    {
        foreach (var seat in GetListBar())
        {
            if (!Alive(seat.ObjCustomerCurrent)) continue;
            foreach (var dish in seat.ObjCustomerCurrent.ProductID)
            {
                if (ManageRestarant.IsReady(dish) && fits?.Invoke(dish) != false) return dish;
            }
        }
        return 0;
    }

    /// <summary>How often the guests at the counter still wait for this dish.</summary>
    public int CountOrders(int food)
    {
        var orders = 0;
        foreach (var seat in lstBar)
        {
            if (!Wants(seat, food)) continue;
            foreach (var dish in seat.ObjCustomerCurrent!.ProductID)
            {
                if (dish == food) orders++;
            }
        }
        return orders;
    }

    /// <summary>How many guests at the counter still wait for this dish.</summary>
    public int CountGuestsFor(int food)
    {
        var guests = 0;
        foreach (var seat in lstBar)
        {
            if (Wants(seat, food)) guests++;
        }
        return guests;
    }

    /// <summary>Who stands at this place of the canvas and waits for the dish.</summary>
    public CustomerObject? FindGuestAt(Vector2 point, int food)
    {
        foreach (var seat in lstBar)
        {
            if (Wants(seat, food) && seat.ObjCustomerCurrent!.IsAt(point)) return seat.ObjCustomerCurrent;
        }
        return null;
    }

    /// <summary>Whether a dish lies ready that would now come to this place of the guest's order, when all that is ready is served.</summary>
    public bool IsNext(CustomerObject guest, int place)
    {
        if (guest.LstIDFoodTemp[place] is not (> 0 and var food) || guest.lstOrder.Contains(place)) return false;
        if (ManageRestarant.CarriedDish == food) return FreePlace(guest, food) == place && (ManageRestarant.CarriedTo(food) ?? FindGuest(food)) == guest;
        return ManageRestarant.CountReady(food) is > 0 and var ready && CountBefore(guest, place, food) < ready;
    }

    /// <summary>Whether somebody who waits for this dish with toppings is less patient than the guest who would get it as it is.</summary>
    public bool IsMoreUrgentWithToppings(int food) =>
        FindGuest(food) is { } next && lstBar.Exists(place => place.ObjCustomerCurrent is { } guest && Alive(guest) && PatienceOf(guest) < PatienceOf(next)
            && guest.ProductID.Exists(wanted => wanted != food && Recipes.LeadsTo(GameSetting.IDRestaurant, food, wanted)));

    private CustomerObject? FindGuest(int food)
    {
        foreach (var place in GetListBar())
        {
            if (Wants(place, food)) return place.ObjCustomerCurrent;
        }
        return null;
    }

    private static bool Wants(BarClick seat, int food) => seat.ObjCustomerCurrent is { } guest && Alive(guest) && guest.ProductID.Contains(food);

    // The orders of this dish that are served before this one.
    private int CountBefore(CustomerObject guest, int place, int food)
    {
        var (patience, before, isBehind) = (PatienceBefore(guest, place, food), 0, false);
        foreach (var seat in GetListBar())
        {
            if (!Wants(seat, food)) continue;
            var other = seat.ObjCustomerCurrent!;
            for (var i = 0; i < other.LstIDFoodTemp.Count; i++)
            {
                if (other.LstIDFoodTemp[i] != food || other.lstOrder.Contains(i)) continue;
                var otherPatience = PatienceBefore(other, i, food);
                if (other == guest ? i < place : otherPatience < patience || otherPatience == patience && !isBehind) before++;
            }
            isBehind |= other == guest;
        }
        return before;
    }

    // Each dish gives back some patience, so that the next one may go to somebody else.
    private static float PatienceBefore(CustomerObject guest, int place, int food)
    {
        var patience = PatienceOf(guest);
        for (var i = 0; i < place; i++)
        {
            if (guest.LstIDFoodTemp[i] == food && !guest.lstOrder.Contains(i)) patience = Math.Min(patience + GameSetting.calExtraTime, guest.StatusObj.TimeLest.times);
        }
        return patience;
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
