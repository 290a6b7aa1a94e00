namespace Talmoria;

/// <summary>
/// A guest of the running level: comes in, takes a free place at the counter, orders, waits, pays and leaves. A ring of them is used again and
/// again; each activation begins a new guest.
/// </summary>
public sealed partial class CustomerObject : Component
{
    /// <summary>How much higher children stand to look over the counter.</summary>
    private const float ChildStep = 35;

    /// <summary>A little to the left, so that the bubble hides less of the face.</summary>
    private static readonly Vector2 FigurePlace = new(-8, 0);

    /// <summary>The places at the counter, from left to right.</summary>
    private static readonly Vector2[] _posBar = [new(-530, -130), new(-260, -130), new(10, -130), new(280, -130)];

    private static readonly Vector2[] _posBar2 = [new(-480, -130), new(-210, -130), new(60, -130), new(330, -130)];

    /// <summary>The order in which free places are taken.</summary>
    private static readonly int[] Preferred = [1, 2, 0, 3];

    public int ID_Food1;
    public int ID_Food2;
    public int ID_Food3;

    /// <summary>The figure.</summary>
    public Rig ObjSkeleton = null!;

    /// <summary>Holds the figure; it is mirrored to look the other way.</summary>
    public GameObject ObjBG = null!;

    private CanvasGroup fade = null!;

    public Sorting _ObjCanvas = null!;
    public Target MoveTarget;

    /// <summary>The guest's own voice.</summary>
    private SoundSource _audio = null!;

    /// <summary>The bubble with the order and the patience, shown while the guest sits.</summary>
    public GameObject StatusPopup = null!;

    public StatusObject StatusObj = null!;

    /// <summary>The dishes that are still missing.</summary>
    public List<int> ProductID = [];

    /// <summary>The order by its places in the bubble; a served place holds -1.</summary>
    public List<int> LstIDFoodTemp = [];

    /// <summary>The places in the bubble to which a dish is on its way or has come.</summary>
    public List<int> lstOrder = [];

    /// <summary>The number of the guest in the level, and of the order, both counted from 1.</summary>
    public int IndexCustomer;

    public int ID_Cus;

    /// <summary>The price of the dish that came last.</summary>
    public int PriceFood;

    /// <summary>The tips for all dishes so far.</summary>
    public int coinTipDW;

    /// <summary>How many dishes were ordered; 0 once all have come.</summary>
    public int randomType;

    /// <summary>What the face shows; a booster can brighten it while the patience stays low.</summary>
    public Mood Feeling;

    /// <summary>The like was lost; a booster can give it back.</summary>
    public bool isPlusHeart;

    /// <summary>Sits and waits for an order.</summary>
    public bool isOrder;

    /// <summary>The whole order has come.</summary>
    public bool isServe;

    public bool isPayment;
    public bool isLeave;
    public bool isfollow;
    public bool isAddCoinTips;
    public bool isFlyLike;

    /// <summary>The guest is in use.</summary>
    public bool isActive;

    /// <summary>The place that is kept for the guest; from the choice until the guest turns to leave.</summary>
    private BarClick? _barClick;

    private Routine? idleAnimRoutine;

    /// <summary>Holds what shows the guest's joy.</summary>
    private GameObject mood = null!;

    /// <summary>A cloud of smoke when patience has ended.</summary>
    private Effect huff = null!;

    /// <summary>The number of the place at the counter, from 0.</summary>
    public int IndexLine { get; private set; }

    /// <summary>Everything is there: the patience stands still.</summary>
    public bool DoneSever => isServe;

    public bool isSad => Feeling == Mood.Sad;

    public bool isAngry => Feeling == Mood.Angry;

    private float StandingHeight => People.IsChild(ObjSkeleton) ? ChildStep : 0;

    private static List<BarClick> LstBarClick => GameManage.Instance?.lstBar ?? [];

    private static bool IsOutdoor => GameSetting._modeMoveCus == ModeMove.MOVE_OUTDOOR;

    /// <summary>Lets a new guest come in.</summary>
    public void InitDataCustomerObject(int indexCus, int idCus, bool isFollow)
    {
        TakeOrder(indexCus, idCus);
        isfollow = isFollow;
        if (!StartPostionRes()) return;
        if (IsOutdoor)
        {
            GameObject.LocalScale = new Vector2(GameSetting.IDRestaurant == 4 ? 0.45f : 0.5f);
            PosOrigin = Map.Instance.LstNodePostion[currentPos];
            MoveTarget = Target.START;
            SetLayerMeshRender("Default", 2);
            InitPostion();
        }
        else
        {
            MoveTarget = Target.GOTOBAR;
            SetLayerMeshRender("Player4", 0);
            GameObject.LocalPosition = PosOrigin;
        }
        StatusObj.ResetBubble();
        MoveCustomer();
    }

    /// <summary>Lets a guest of a lesson sit at the counter at once.</summary>
    public void InitDataCusTus2(int _indexPos, int indexCus, int idCus, int _currentIndexTouch)
    {
        TakeOrder(indexCus, idCus);
        CurrentIndexTouch = _currentIndexTouch;
        PosOrigin = IsOutdoor ? Map.Instance.LstNodePostion[_indexPos] : _posBar[_indexPos];
        MoveTarget = Target.GOTOBAR;
        SetLayerMeshRender("Player4", 0);
        StatusObj.ResetBubble(RiseTime * 0.7f);
        GameObject.LocalPosition = PosOrigin;
        GenerateListPosition();
        CheckTargetAction();
        Rise();
    }

    public void OnPauseAnimation() => ObjSkeleton.TimeScale = 0;

    public void UnPauseAnimation()
    {
        ObjSkeleton.TimeScale = 1;
        if (IsOutdoor && IsMoving) StartActionMoveCustomer();
    }

    public void SetLayerMeshRender(string layerName, int orderIndex) => (_ObjCanvas.Layer, _ObjCanvas.Order) = (layerName, orderIndex);

    /// <summary>Plays an animation of the figure.</summary>
    public void AnimationPlay(string AnimName, bool loop, float speed, bool StateMove)
    {
        ObjSkeleton.SetAnimation(AnimName, loop, speed);
        if (!StateMove) direction = Direction.None;
    }

    protected override void OnEnable()
    {
        isActive = true;
        isAddCoinTips = isLeave = isOrder = isServe = isFlyLike = isCusMove = isPayment = isPlusHeart = false;
        (Feeling, PriceFood, coinTipDW) = (Mood.Calm, 0, 0);
        lstOrder = [];
        ProductID = [];
        LstIDFoodTemp = [];
        (direction, tweenStep) = (Direction.None, default);
        GameObject.LocalScale = Vector2.One;
        ObjBG.LocalPosition = FigurePlace;
        fade.Alpha = 1;
        ObjSkeleton.TimeScale = 1;
        People.Dress(ObjSkeleton);
        Pout(false);
        ObjSkeleton.GameObject.LocalPosition = new Vector2(0, StandingHeight);
    }

    protected override void OnDisable()
    {
        isActive = false;
        Tweens.KillAll(GameObject);
        Tweens.KillAll(ObjBG);
        StopAllRoutines();
        StatusPopup.SetActive(false);
        LeaveBar();
    }

    private void TakeOrder(int indexCus, int idCus)
    {
        var order = GameSetting._infoCusLevel.GetValueOrDefault(idCus - 1) ?? new InfoCustomer();
        (ID_Food1, ID_Food2, ID_Food3) = (order.IDFood1, order.IDFood2, order.IDFood3);
        ProductID.AddRange(order.Dishes);
        LstIDFoodTemp.AddRange(order.Dishes);
        randomType = ProductID.Count;
        isPayment = false;
        (IndexCustomer, ID_Cus, indexPos) = (indexCus, idCus, -1);
    }

    // False when all places are taken.
    private bool StartPostionRes()
    {
        foreach (var place in Preferred)
        {
            if (place >= LstBarClick.Count || LstBarClick[place].IsLock) continue;
            TakeBar(place);
            var fromLeft = place < 2;
            CurrentIndexTouch = IsOutdoor ? fromLeft ? 0 : 1 : place;
            currentPos = fromLeft ? 199 : 220;
            PosOrigin = new Vector2(fromLeft ? -880 : 880, -130);
            walkPos = _posBar[place];
            Look(fromLeft);
            return true;
        }
        return false;
    }

    private void TakeBar(int place)
    {
        LeaveBar();
        IndexLine = place;
        _barClick = LstBarClick[place];
        _barClick.IsLock = true;
    }

    private void LeaveBar()
    {
        if (_barClick == null) return;
        _barClick.IsLock = false;
        _barClick.ObjCustomerCurrent = null;
        _barClick = null;
    }

    // People look to the right by themselves.
    private void Look(bool right) => ObjBG.LocalScale = new Vector2(right ? 1 : -1, 1);
}
