namespace Talmoria;

/// <summary>A plate of the pizzeria. On three of them pizzas are put together, which then go into an oven; from the others hams are served.</summary>
public sealed class StorageRes8 : StorageBase
{
    private const int Dough = 0;

    private static readonly Dictionary<int, string> Plain = new() { [Dough] = "Pizza", [18] = "MeatFood" };

    public override void CheckRemoveFood(Action? callBack) => base.CheckRemoveFood(null);

    public override void OnClickServe()
    {
        base.OnClickServe();
        EventDispatcher.Instance.Dispatch(EventName.ResetIsClick, GameObject);
    }

    /// <summary>What a tap on a pizza plate does: it brings dough, sends the pizza into an oven, or throws it away when it comes at once after another one.</summary>
    public void CookPizza()
    {
        AudioManage.instance.PlayGetPlate();
        if (Alive(_configFood) && _configFood._idFood == IDFOOD.NONE)
        {
            if (isFull) ItemClickRes8.ShowHand(ItemClickRes8.Sauce);
            return;
        }
        if (ManageRestarant.IsSecondTap(ref onClick, ref timeClick, delay))
        {
            if (!isFull) return;
            GameSetting.isItemRecebin = true;
            ManageRestarant.ThrowAway(_parentFood);
            ServerDone();
            return;
        }
        EventDispatcher.Instance.Dispatch(EventName.ResetIsClick, GameObject);
        if (isFull) CheckPanPizza();
        else PutDough();
    }

    /// <summary>Lets the pizza slide into the first free oven; without one it stays here.</summary>
    public void CheckPanPizza()
    {
        AudioManage.instance.PlayGetPlate();
        if (_configFood is not { } pizza || TapVerbs.StartFree(ItemClickRes8.FirstOven, GameSetting.Res_Item2_Up) is not ClockRes8 oven) return;
        oven.ConfigFood.SetFood(pizza._idFood);
        ServerDone();
    }

    /// <summary>Puts plain dough on the plate.</summary>
    public void PutDough()
    {
        InitFoodStorage(Dough);
        isFull = true;
        ItemClickRes8.HideHand();
    }

    /// <summary>Something else was tapped: the next tap here is a first one again.</summary>
    public void ResetClick(EventName name, object? ob)
    {
        if (!ReferenceEquals(ob, GameObject)) onClick = false;
    }

    public override void InitFoodStorage(int ID)
    {
        base.InitFoodStorage(ID);
        TemplatePlate.Show(this, ID, Plain);
        _clickEffect?.OnClickScaleStorage(null);
    }

    protected override void OnWake()
    {
        base.OnWake();
        EventDispatcher.Instance.AddListener(EventName.ResetIsClick, ResetClick);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EventDispatcher.Instance.RemoveListener(EventName.ResetIsClick, ResetClick);
    }
}
