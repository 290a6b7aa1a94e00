namespace Talmoria;

/// <summary>A guest of the running level.</summary>
public sealed partial class CustomerObject : Component
{
    /// <summary>The dishes that are still missing.</summary>
    public List<int> ProductID = [];

    /// <summary>The order by its places in the bubble; a served place holds -1.</summary>
    public List<int> LstIDFoodTemp = [];

    /// <summary>The places in the bubble to which a dish is on its way or has come.</summary>
    public List<int> lstOrder = [];

    public Target MoveTarget;
    public StatusObject? StatusObj;
    public int PriceFood;
    public int coinTipDW;
    public bool isSad;
    public bool isAngry;

    /// <summary>The guest has sat down and waits for an order.</summary>
    public bool isOrder;

    /// <summary>The whole order has come.</summary>
    public bool isServe;

    public bool isPayment;
    public bool DoneSever;

    /// <summary>The guest is in use.</summary>
    public bool isActive;

    /// <summary>Lets a new guest come in.</summary>
    public void InitDataCustomerObject(int indexCus, int idCus, bool isFollow) { }

    /// <summary>Lets a guest of a lesson sit at the counter at once.</summary>
    public void InitDataCusTus2(int _indexPos, int indexCus, int idCus, int _currentIndexTouch) { }

    public void ExitTimeLest(bool isLeave) { }

    public void PaymentEndTime() { }

    public void OnPauseAnimation() { }

    public void UnPauseAnimation() { }

    public void SaveCoinServe(bool isSad, bool isAngry) { }

    public void ServeProductDone(int id, int NumPriceFood, bool isPriceFood) { }

    public void ShowNumLikeTopbar(int numLike) { }

    public void CusHappyDone() { }

    [Template("Prefab/Customer")]
    private static GameObject Build()
    {
        var guest = new GameObject("Customer");
        guest.Add<CustomerObject>();
        return guest;
    }
}
