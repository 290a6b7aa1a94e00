namespace Talmoria;

/// <summary>What lies over a screen while a lesson or a broken rule asks for attention.</summary>
public sealed partial class TutorialManage : Component
{
    private static Instance<TutorialManage> instance;

    private Blocker panelBlock = null!;
    private Component? lesson;
    private Action? overheard;
    private CanvasGroup presence = null!;

    public static TutorialManage? Instance => instance.Value;

    /// <summary>The lesson that has the overlay now. When it goes, however it ends, the overlay lets the player go on.</summary>
    public Component? Lesson => lesson is { IsRunning: true } ? lesson : null;

    public bool isTutorial => Lesson != null;

    /// <summary>Taps don't reach what lies below.</summary>
    public bool HoldsTaps => panelBlock is { GameObject.ActiveSelf: true };

    /// <summary>Whether a tap here does nothing that the player could mean by it.</summary>
    public bool Refuses(Vector2 point) => HoldsTaps && (panelBlock.Click == null || panelBlock.Click == ShowWhere) && HitTest.At(point) == panelBlock;

    /// <summary>The lesson tells about burnt food; all stations wait.</summary>
    public bool TutorialBurn { get; set; }

    /// <summary>This level has shown what calms guests; one such lesson is enough for it.</summary>
    public bool HasHelped { get; set; }

    /// <summary>Guests may come to the counter during the lesson.</summary>
    public bool CusCanGoToBar { get; set; }

    /// <summary>Guests who have paid stay where they are.</summary>
    public bool DontMoveCus { get; set; }

    /// <summary>Lays the overlay over a scene.</summary>
    public static TutorialManage AddTo(GameObject canvas)
    {
        var root = new GameObject("Tutorial", canvas);
        root.Stretch();
        root.Add<Sorting>(sorting => sorting.Layer = "Tutorial");
        return root.Add<TutorialManage>(overlay =>
        {
            overlay.presence = root.Add<CanvasGroup>();
            overlay.panelBlock = new GameObject("Block", root).Add<Blocker>();
            overlay.BuildFocus(root);
            overlay.BuildConversation(root);
            overlay.Clear();
        });
    }

    /// <summary>Gives the overlay to a lesson; the one that had it ends.</summary>
    public void Take(Component next)
    {
        if (lesson != null && lesson != next) EndLesson();
        // It lies above the pause panel, which nobody could close any more.
        GameLoop.Find<PauseGameControll>()?.ContinusGame();
        lesson = next;
    }

    /// <summary>Ends the lesson that runs, wherever it stands, and lets the player go on.</summary>
    public void EndLesson()
    {
        var ended = lesson;
        lesson = null;
        Clear();
        TutorialBurn = CusCanGoToBar = DontMoveCus = false;
        ended?.Destroy();
    }

    /// <summary>Keeps all taps from what lies below, or lets them through again. A lesson that runs decides that alone.</summary>
    public void SetBlockInput(bool isBlock)
    {
        if (TakeBack()) Block(isBlock, null);
    }

    /// <summary>Takes everything away, unless it belongs to a lesson.</summary>
    public void OnClear()
    {
        if (TakeBack()) Clear();
    }

    /// <summary>For the lesson itself: keeps all taps from what lies below; a tap anywhere runs the callback.</summary>
    internal void Block(bool isBlock, Action? callback)
    {
        overheard = null;
        panelBlock.GameObject.SetActive(isBlock);
        panelBlock.Click = callback != null ? ReadOn : hand.ActiveSelf ? ShowWhere : null;
        if (callback != null) BackKey.Push(panelBlock, ReadOn);
        else BackKey.Pop(panelBlock);

        void ReadOn()
        {
            if (Clock.UnscaledTime >= heardFrom) callback();
        }
    }

    /// <summary>For the lesson itself: a tap anywhere runs the callback, and does what it does without a lesson.</summary>
    internal void LetThrough(Action callback)
    {
        Block(false, null);
        overheard = callback;
    }

    /// <summary>For the lesson itself: the cook says no more, and the room is bright. The hand stays.</summary>
    internal void Hush()
    {
        ClearConversation();
        LightUp();
    }

    /// <summary>For the lesson itself: takes away what the last step has shown.</summary>
    internal void Clear()
    {
        Block(false, null);
        ClearFocus();
        ClearConversation();
    }

    /// <summary>Seats the guest of a lesson at a place of the counter, counted from 0.</summary>
    public void CreateCusTut(int posBar)
    {
        if (GameManage.Instance is not { } level || posBar < 0 || posBar >= level.lstBar.Count) return;
        var start = GameSetting._modeMoveCus == ModeMove.MOVE_OUTDOOR ? 118 + 4 * posBar : posBar;
        level.CreateCustomerTus2(start, posBar);
        level.lstBar[posBar].IsLock = true;
    }

    /// <summary>Puts a dish on the first plate.</summary>
    public void InitFoodStorge1(int idFood1) => InitFoodStorge(0, idFood1);

    /// <summary>Puts a dish on the second plate.</summary>
    public void InitFoodStorge2(int idFood2) => InitFoodStorge(1, idFood2);

    internal static void InitFoodStorge(int plate, int food)
    {
        if (GameManage.Instance is not { } level || plate >= level.lstStorage.Count) return;
        level.lstStorage[plate].isFull = true;
        level.lstStorage[plate].InitFoodStorage(food);
    }

    // What the player opens while a lesson lets the kitchen work lies below it: meanwhile nothing of it is seen, and no tap is for it, nor the ones that open and close that.
    private bool IsAside
    {
        get => !presence.TakesTaps;
        set => (presence.TakesTaps, presence.Alpha) = (!value, value ? 0 : 1);
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnFrame()
    {
        TakeBack();
        var wasAside = IsAside;
        IsAside = GameSetting.isPauseGame || UIBoostInfo.Instance != null;
        if (Pointer.IsReleased && !wasAside && !IsAside && Clock.UnscaledTime >= heardFrom) overheard?.Invoke();
    }

    protected override void OnDisable() => instance.Clear(this);

    // Whether no lesson runs. One that went without a word leaves nothing behind.
    private bool TakeBack()
    {
        if (lesson is { IsRunning: false }) EndLesson();
        return lesson == null;
    }
}
