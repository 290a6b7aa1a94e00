namespace Talmoria;

// Lets guests in: one after the other from a ring of nine, at most four at a time.
public sealed partial class GameManage
{
    private const int MostGuests = 4;

    /// <summary>A time level lets nobody in when less than this is left.</summary>
    private const int LastSeconds = 6;

    /// <summary>Holds the guests who are in the level.</summary>
    public GameObject LstCustomer = null!;

    /// <summary>The number of the last guest of this level.</summary>
    public int IndexCustomerWait;

    /// <summary>Seconds gathered since the last guest.</summary>
    public float time;

    /// <summary>Seconds to gather before the next guest comes.</summary>
    public float _timeCreateCus;

    /// <summary>The order, counted from 1, that the last guest has brought.</summary>
    public int CountCusTus;

    /// <summary>Guests who have come and not yet turned to leave.</summary>
    public int CountCusInit;

    /// <summary>The place in the ring to try next.</summary>
    public int Cus_Index;

    public int MaxObjCus = PoolSize;

    /// <summary>Guests who are still to come; only counts in levels without a clock.</summary>
    public int CusNum_Level;

    /// <summary>Guests of the level who have not yet turned to leave.</summary>
    public int totalCusLevel;

    /// <summary>What is left of the level: guests to come, or seconds.</summary>
    public int CheckTypeLevel() => CheckTimesInitCus() ? CusNum_Level : GameSetting.CUS_NUM;

    public bool CheckTimesInitCus() => !GameSetting.HasClock;

    /// <summary>Lets the next guest in; false when none of the ring is free.</summary>
    public bool CreateCustomer()
    {
        if (GameSetting.HasClock && GameSetting.CUS_NUM < LastSeconds) return true;
        if (NextFree() is not { } guest) return false;
        TakeNextOrder();
        guest.GameObject.SetParent(LstCustomer);
        guest.GameObject.Index = 0;
        Restart(guest);
        GameSetting.LstCustomerCreate.Add(guest);
        IndexCustomerWait++;
        CusNum_Level--;
        Cus_Index = (Cus_Index + 1) % MaxObjCus;
        guest.InitDataCustomerObject(IndexCustomerWait, CountCusTus, false);
        return true;
    }

    /// <summary>Lets a guest in at once, when more guests or time were bought.</summary>
    public void CreateCusUsingBoost()
    {
        time = 0;
        _timeCreateCus = GameSetting.TimeCreateCustomer;
        CreateCustomer();
    }

    /// <summary>Lets guests come again soon after a lesson.</summary>
    public void SetTimeDelayCusLastTus()
    {
        time = 0;
        _timeCreateCus = GameSetting.timeDelayLastTus;
    }

    /// <summary>The orders of the guests who are still to come, and of so many more that could be bought now.</summary>
    internal IEnumerable<InfoCustomer> OrdersToCome(int moreGuests) => OrdersAfter(moreGuests > 0 ? OrderWhenGoingOn : CountCusTus, Math.Max(0, CusNum_Level) + moreGuests);

    /// <summary>The orders of so many guests of the chosen level who come after this order.</summary>
    internal static IEnumerable<InfoCustomer> OrdersAfter(int order, int guests)
    {
        for (; guests > 0; guests--)
        {
            order = OrderAfter(order);
            if (GameSetting._infoCusLevel.GetValueOrDefault(order - 1) is { } next) yield return next;
        }
    }

    /// <summary>Seats the guest of a lesson.</summary>
    public void CreateCustomerTus2(int index, int indexTouch)
    {
        if (NextFree() is not { } guest) return;
        TakeNextOrder();
        guest.GameObject.SetParent(LstCustomer);
        Restart(guest);
        guest.Feeling = Mood.Angry;
        IndexCustomerWait++;
        CusNum_Level--;
        GameSetting.LstCustomerCreate.Add(guest);
        guest.InitDataCusTus2(index, IndexCustomerWait, CountCusTus, indexTouch);
        Cus_Index = (Cus_Index + 1) % MaxObjCus;
    }

    /// <summary>A guest turns to leave: the top bar counts one less.</summary>
    public void SetCusnumTopbar()
    {
        if (GameSetting.HasClock) return;
        totalCusLevel--;
        if (TopBar.instance?.txtCUS_NUM is { } text) text.Text = $"{totalCusLevel}";
    }

    /// <summary>Tells that nobody else will come.</summary>
    public void ShowClose()
    {
        if ((GameSetting.HasClock ? GameSetting.CUS_NUM : CusNum_Level) == 0) TopBar.instance?.ShowCloseCus(true);
    }

    private void CheckInitCus()
    {
        if (!GameSetting.isStartGame || GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true, CusCanGoToBar: false }) return;
        time += Tick;
        if (CountCusInit >= MostGuests || CheckTypeLevel() < 1 || time < _timeCreateCus || !CreateCustomer()) return;
        time -= _timeCreateCus;
        _timeCreateCus = GameSetting.TimeCreateCustomer;
    }

    // The first order is only for the first guest of a level.
    private void TakeNextOrder()
    {
        CountCusInit++;
        CountCusTus = OrderAfter(CountCusTus);
    }

    private static int OrderAfter(int order) => order < GameSetting.Max_Cus ? order + 1 : Math.Min(2, GameSetting.Max_Cus);

    private CustomerObject? NextFree()
    {
        if (UIGameplayManager.Instance?.lstCustomer is not { Count: > 0 } ring) return null;
        for (var i = 0; i < ring.Count; i++)
        {
            var at = (Cus_Index + i) % ring.Count;
            if (ring[at].isActive) continue;
            Cus_Index = at;
            return ring[at];
        }
        return null;
    }

    private static void Restart(CustomerObject guest)
    {
        guest.GameObject.SetActive(false);
        guest.GameObject.SetActive(true);
    }
}
