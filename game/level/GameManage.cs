namespace Talmoria;

/// <summary>The rules of the running level.</summary>
public sealed partial class GameManage : Component
{
    private static Instance<GameManage> instance;

    public List<BarClick> lstBar = [];

    public static GameManage? Instance => instance.Value;

    /// <summary>Offers a dish to the guests at the counter; the first one who wants it takes it.</summary>
    public void ServeCustomer(int IDFood, GameObject _posItem, Action? callback, StorageBase? _itemStorage, bool isCreateFoodEffect, bool isCombo, bool isAutoServe, CustomerObject? CusWhenNoAuto)
    {
        if (lstBar.Find(place => place.ObjCustomerCurrent?.ProductID.Contains(IDFood) == true)?.ObjCustomerCurrent is not { } guest) return;
        guest.ProductID.Remove(IDFood);
        _itemStorage?.ServerDone();
        callback?.Invoke();
    }

    /// <summary>Tells everybody that the kitchen may look different now.</summary>
    public void LoadItem() => EventDispatcher.Instance.Dispatch(EventName.UpgradeItem, null);

    /// <summary>Begins to count time and guests.</summary>
    public void CountTime() { }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
