namespace Talmoria;

/// <summary>A plate: it holds one dish until a guest takes it or the player throws it away.</summary>
public class StorageBase : KitchenThing
{
    private const float ServeDelay = 0.5f;

    /// <summary>Seconds in which the player reaches for a topping.</summary>
    private const float TimeToTop = 2;

    public bool isFull;

    /// <summary>The dish stays where it is when the plate is emptied; else it is destroyed.</summary>
    public bool isDestroy;

    /// <summary>The layers of the dish are hidden when the plate is emptied.</summary>
    public bool isDisable;

    public TypeStorage _typeStorage;

    /// <summary>The dish on the plate; 0 when there is none.</summary>
    public int IDFood;

    public Image? imgFood;
    public GameObject _parentFood = null!;
    public Vector2 _pos;
    public float _scale = 1;

    /// <summary>The last dish that was made from a template.</summary>
    public GameObject? ObjFood;

    public ItemClickEffect? _clickEffect;

    /// <summary>The first of two taps has come.</summary>
    public bool onClick;

    /// <summary>Seconds within which two taps throw the dish away.</summary>
    public float delay = 0.5f;

    public double timeClick;
    public bool isFood;
    public ClipPlayer? animation;
    public ConfigFoodBase? _configFood;

    /// <summary>Rises for a moment from hot food.</summary>
    public GameObject? steam;

    /// <summary>The plate doesn't serve by itself.</summary>
    public bool isDontServe;

    /// <summary>When the dish got what was put on it last.</summary>
    private double changedAt;

    /// <summary>The dish that a tap serves now; 0 when there is none.</summary>
    public int ReadyDish => isFull && !isDontServe ? IDFood : 0;

    /// <summary>Somebody wants the dish as it is. Of several equal ones as many count as are wanted.</summary>
    public bool IsAwaited =>
        ReadyDish != 0 && !ManageRestarant.IsCarriedFrom(GameObject) && ManageRestarant.CountPlates(ReadyDish, this) < GameManage.Instance?.CountOrders(ReadyDish);

    /// <summary>Guests wait, but none of them for the dish or for what can still become of it.</summary>
    public bool IsSurplus => isFull && Recipes.IsKnown(Restaurant, IDFood) && Wanted is { Length: > 0 } wanted && !wanted.Any(dish => Recipes.LeadsTo(Restaurant, IDFood, dish));

    private static int[] Wanted => [.. GameManage.Instance?.lstBar.SelectMany(static seat => Alive(seat.ObjCustomerCurrent) ? seat.ObjCustomerCurrent.ProductID : []) ?? []];

    /// <summary>Somebody wants another dish that needs such a plate.</summary>
    private bool IsPlateWanted => Wanted.Any(dish => Recipes.PlainOf(Restaurant, dish) == Recipes.PlainOf(Restaurant, IDFood));

    private bool IsBeingTopped => Clock.Time < changedAt + TimeToTop && GameManage.Instance is { } level && level.IsMoreUrgentWithToppings(IDFood);

    /// <summary>Two quick taps throw the dish away.</summary>
    public virtual void CheckRemoveFood(Action? callBack)
    {
        if (!ManageRestarant.IsSecondTap(ref onClick, ref timeClick, delay) || !isFull) return;
        GameSetting.isItemRecebin = true;
        ManageRestarant.ThrowAway(_parentFood);
        callBack?.Invoke();
        ServerDone();
    }

    /// <summary>What a tap does.</summary>
    public virtual void OnClickServe()
    {
        _clickEffect?.OnClick();
        if (!isFull)
        {
            ManageRestarant.Await(() => isFull);
            ManageRestarant.PointOutAwaited();
            return;
        }
        CheckRemoveFood(null);
        if (isFull) Serve();
        // A plain dish may be what the next guest wants.
        if (IsSurplus && IsPlateWanted && Recipes.PlainOf(Restaurant, IDFood) != IDFood) ManageRestarant.ExplainThrowing(GameObject, () => isFull);
    }

    /// <summary>Shows a dish on the plate. Whoever puts it there marks the plate as full.</summary>
    public virtual void InitFoodStorage(int ID) => (IDFood, onClick, changedAt) = (ID, false, Clock.Time);

    /// <summary>Hot food has just come onto the plate.</summary>
    public void Steam()
    {
        steam?.SetActive(false);
        steam?.SetActive(true);
    }

    /// <summary>Empties the plate.</summary>
    public virtual void ServerDone()
    {
        if (!isDestroy)
        {
            _parentFood.DestroyChildren();
            _configFood = null;
        }
        if (isDisable && _parentFood.Children is [var dish, ..])
        {
            foreach (var layer in dish.Children) layer.SetActive(false);
        }
        IDFood = 0;
        isFull = false;
        imgFood?.GameObject.SetActive(false);
        steam?.SetActive(false);
        onClick = false;
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.AutoServeStorage, AutoServe);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.AutoServeStorage, AutoServe);

    private void AutoServe(EventName name, object? payload)
    {
        if (isFull && !isDontServe) StartRoutine(ServeSoon());
    }

    private IEnumerator<Wait> ServeSoon()
    {
        yield return Wait.Seconds(ServeDelay);
        if (!IsBeingTopped) Serve();
    }

    protected void Serve() => GameManage.Instance?.ServeCustomer(IDFood, _parentFood, null, this, true, true, true, null);
}
