namespace Talmoria;

/// <summary>The bubble in which a guest shows the order: up to three dishes, and how long the guest still waits.</summary>
public sealed partial class StatusObject : Component
{
    /// <summary>A served dish is seen for so long. Then what it brings for the goal takes its place for a moment, and at last the tick.</summary>
    internal const float EatingTime = 0.55f;
    internal const float SignTime = 0.45f;

    private const float TickRise = 0.5f * Screen.UnitsPerWorld;

    private static readonly Vector2 PriceOffset = new(0, -20);
    private static readonly Vector2 DishOffset = new(-16, -7);

    public Sorting ObjCanvas = null!;
    public CustomerObject ObjCustomer = null!;
    public HeartTimeLest TimeLest = null!;

    /// <summary>The bubble itself.</summary>
    public GameObject BubbleOrder = null!;

    /// <summary>For each place the frame of its dish, what holds the picture of it, and where a served dish flies to.</summary>
    public GameObject[] _dish = [];

    public GameObject[] _parentDish = [];
    public Image[] LstImgProduct = [];

    /// <summary>For each place the point below its tick, and the tick.</summary>
    public GameObject[] lstAnim = [];

    public GameObject[] lstCheck = [];

    /// <summary>Everything that is drawn of the bubble.</summary>
    private GameObject sheet = null!;

    /// <summary>Opens it, once for each guest.</summary>
    private StatePopupAnimation? pop;

    /// <summary>For each place what shows that its dish has come.</summary>
    private Effect[] sparks = [];

    /// <summary>Free room above and below the dishes.</summary>
    private float margin = 35;

    /// <summary>The middle of the bubble's upper edge.</summary>
    public Vector2 Top => BubbleOrder.ToCanvas(new Vector2(0, Height / 2));

    /// <summary>Gets ready for the next guest, whose bubble opens after a delay.</summary>
    public void ResetBubble(float delay = 0)
    {
        GameObject.LocalPosition = new Vector2(95, 230);
        BubbleOrder.SetActive(false);
        pop?.Destroy();
        sheet.LocalScale = Vector2.Zero;
        var opening = pop = sheet.Add<StatePopupAnimation>(animation => (animation._cus, animation.Enabled) = (ObjCustomer, delay == 0));
        if (delay > 0) sheet.TweenWait(delay).OnDone(() => opening.Enabled = true);
        TimeLest.ResetTime();
    }

    /// <summary>Shows an order of one to three dishes.</summary>
    public void Show(int idFood1, int idFood2, int idFood3, int count)
    {
        if (count == 3) ShowBubbleType3(idFood1, idFood2, idFood3);
        else if (count == 2) ShowBubbleType2(idFood1, idFood2);
        else if (count == 1) ShowBubbleType1(idFood1);
    }

    public void ShowBubbleType1(int idfood) => ShowDishes(idfood);

    public void ShowBubbleType2(int idFood1, int idFood2)
    {
        margin = 18;
        ShowDishes(idFood1, idFood2);
    }

    public void ShowBubbleType3(int idFood1, int idFood2, int idFood3)
    {
        margin = 10;
        ShowDishes(idFood1, idFood2, idFood3);
    }

    /// <summary>Ticks a dish off; where it counts for the goal, its price or the dish itself pops up first.</summary>
    public void ActiveDoneOrder(int id, int NumPriceFood, bool isPriceFood)
    {
        var anchor = _dish[id].Position;
        var tick = lstCheck[id];
        tick.AnchoredPosition = lstAnim[id].AnchoredPosition + new Vector2(0, TickRise);
        tick.LocalScale = Vector2.Zero;
        tick.SetActive(true);
        tick.TweenScale(1, 0.2f).Ease(Ease.OutBack).Delay(EatingTime + (isPriceFood ? SignTime : 0));
        if (!isPriceFood) return;
        if (TopBar.instance?.levelType == LEVEL_TYPE.COIN) EventDispatcher.Instance.Dispatch(EventName.InitCoinPrice, (NumPriceFood, anchor + PriceOffset));
        if (TopBar.instance?.levelType == LEVEL_TYPE.DISH) EventDispatcher.Instance.Dispatch(EventName.InitDishDW, anchor + DishOffset);
    }

    /// <summary>Lets every place of the order that holds a dish beat once.</summary>
    public void Pulse(List<int> order, int food)
    {
        for (var i = 0; i < order.Count; i++)
        {
            if (order[i] != food) continue;
            var dish = _parentDish[i];
            dish.TweenScale(1.1f, 0.05f).OnDone(() => dish.TweenScale(1, 0.1f));
        }
    }

    /// <summary>A dish lands at its place.</summary>
    public void Land(int place)
    {
        sparks[place].GameObject.AnchoredPosition = _dish[place].AnchoredPosition;
        sparks[place].Play();
    }

    protected override void OnEnable()
    {
        foreach (var tick in lstCheck) tick.SetActive(false);
        TimeLest.ResetData();
        ObjCustomer.isServe = false;
    }

    private void ShowDishes(params ReadOnlySpan<int> dishes)
    {
        BubbleOrder.SetActive(true);
        BubbleOrder.LocalPosition = Rest;
        var room = (DishesHeight - 2 * margin) / dishes.Length;
        for (var i = 0; i < _dish.Length; i++)
        {
            _dish[i].SetActive(i < dishes.Length);
            if (i >= dishes.Length) continue;
            _dish[i].LocalScale = Vector2.One;
            _dish[i].AnchoredPosition = new Vector2(DishesX, DishesY + DishesHeight / 2 - margin - (i + 0.5f) * room);
            lstAnim[i].AnchoredPosition = _dish[i].AnchoredPosition - new Vector2(0, TickRise);
            PlaceLight(i, room);
            FillPlace(dishes[i], _parentDish[i], DishScales[dishes.Length - 1]);
        }
        StartRoutine(FitDishes(new Vector2(DishesWidth, room - Gap)));
    }
}
