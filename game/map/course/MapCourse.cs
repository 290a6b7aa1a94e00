namespace Talmoria;

/// <summary>
/// Leads from one round to the next: the player arrives and sees the map, what wants to open by itself does, and at last the next level's window opens. Then
/// the map rests. What there is to open, it learns from <see cref="MapRow"/>; how much of it comes, from <see cref="MapPace"/>.
/// </summary>
public sealed class MapCourse : Component
{
    /// <summary>So long the map is seen between two windows.</summary>
    private const float TimeBetweenWindows = 0.4f;

    /// <summary>The same between a window and the next level.</summary>
    private const float TimeToTurnAway = 0.8f;

    /// <summary>A pointer that rests for so long aims at nothing any more.</summary>
    private const float TimeToAim = 0.5f;

    /// <summary>The same for who has plans of his own: who has opened something himself, or doesn't come from a round.</summary>
    private const float TimeToChoose = 2.5f;

    private const float WayOfDrag = 10;

    private Routine? arrival;
    private double coveredAt = double.NegativeInfinity;
    private bool hasPlans;
    private Vector2 pressedAt;

    public MapState State { get; private set; } = MapState.AtRest;

    /// <summary>Nothing lies open on the map, neither a popup nor a level, and the player stays there.</summary>
    public static bool IsFree => UIMapHandle.Instance != null && !IsBusy && !IsLevelOpen && !IsLeaving;

    /// <summary>Something lies open on the map, or is about to open. A level's window isn't counted.</summary>
    public static bool IsBusy => IsPopupOpen || UIMapHandle.Instance is { IsAwaited: true } || ManageLevel.Instance is { IsOpening: true };

    /// <summary>Nothing lies open, no finger is down and the player stays, so that the window may come for which something on the map has opened.</summary>
    public static bool HasRoom => !Pointer.IsHeld && !IsPopupOpen && !IsLevelOpen && !IsLeaving;

    public static bool IsPopupOpen
    {
        get
        {
            if (AccountChange.IsUnderWay) return true;
            if (UIController.Instance is not { } popups) return false;
            for (var i = 0; i < popups._parent.Children.Count; i++)
            {
                var popup = popups._parent.Children[i];
                if (popup != popups._objLevelScreen?.GameObject && IsOpen(popup)) return true;
            }
            return false;
        }
    }

    /// <summary>Whether an open window lies over a thing of the map or of another window.</summary>
    public static bool IsCovered(GameObject thing) =>
        UIMapHandle.Instance != null && UIController.Instance?._parent.Children.LastOrDefault(IsOpen) is { } top && !thing.IsBelow(top);

    private static bool IsOpen(GameObject popup) => popup.ActiveSelf && popup.Get<PopupBase>() is { IsAside: false };

    /// <summary>Nothing lies open, nobody speaks and the player stays, so that something may open by itself.</summary>
    public static bool IsQuiet => HasTurn && !IsLevelOpen;

    private static bool IsLevelOpen => UIController.Instance?._objLevelScreen is { GameObject.ActiveInHierarchy: true };

    private static bool IsTeaching => TutorialManage.Instance is { isTutorial: true } || MoreTutorialBase.IsUnderWay;

    private static bool IsLeaving => LoadingNew.Instance is { isStartLoading: true } || LoadingController.Instance != null;

    /// <summary>A finger taps, or a mouse is on its way. Nothing opens under it by itself.</summary>
    public static bool IsAiming => Clock.UnscaledTime < Pointer.StirredAt + TimeToAim;

    /// <summary>Nothing lies open, opens or speaks on the map, and the player stays there. A level's window isn't counted.</summary>
    public static bool HasTurn => !IsBusy && !IsTeaching && !IsLeaving;

    private static bool MayOpen => !IsAiming && HasTurn;

    /// <summary>The player comes to the map, or sees it change. What is shown of that comes first.</summary>
    public void Arrive(IEnumerator<Wait> view)
    {
        if (State == MapState.Arriving) return;
        arrival = StartRoutine(view);
        hasPlans = !UIMapHandle.isPlayGame;
        if (hasPlans) coveredAt = Clock.Time;
        Go(MapState.Arriving);
    }

    /// <summary>Looks once more for what wants to open, and leads on.</summary>
    public void GoOn()
    {
        if (State == MapState.AtRest) Go(MapState.Showing);
    }

    /// <summary>The player goes for the next level. True when something has to come before it; then the map leads there afterwards.</summary>
    public bool HasOnWay()
    {
        hasPlans = false;
        MapPace.Hasten();
        // What opens there just now brings its window at once, and a lesson that has begun shows itself in a moment.
        if (ManageLevel.Instance is { IsOpening: true }) Hurry.GoOn();
        if (ManageLevel.Instance is not { IsOpening: true } && !MoreTutorialBase.IsComing && !MapPace.Due().Any(Open)) return false;
        ManageLevel.ContinueByItself();
        GoOn();
        return true;
    }

    protected override void OnEnable()
    {
        MapPace.BeginVisit();
        Repeat(LookAround, 1, 1);
    }

    protected override void OnFrame()
    {
        if (Pointer.IsPressed) pressedAt = Pointer.Position;
        if (IsBusy || IsTeaching)
        {
            // Only the player opens something on a free map. What a tap on a gate shows leads on, like what opens by itself.
            hasPlans |= IsBusy && ManageLevel.Instance is not { IsOpening: true } && Clock.Time > coveredAt + TimeBetweenWindows;
            coveredAt = Clock.Time;
        }
        if (State == MapState.AtRest) return;
        // Whoever moves the map wants to look at it.
        var isMoved = Pointer.Wheel != 0 || Pointer.IsHeld && Vector2.Distance(Pointer.Position, pressedAt) > WayOfDrag;
        if (isMoved && IsFree && ManageLevel.Instance is { } path) path.isAutoShowLevel = false;
        if (IsLevelOpen) Go(MapState.AtRest);
        else if (!MayOpen) return;
        else if (Clock.Time >= coveredAt + (hasPlans ? TimeToChoose : State == MapState.LeadingOn ? TimeToTurnAway : TimeBetweenWindows)) TakeStep();
    }

    private void TakeStep()
    {
        switch (State)
        {
            case MapState.Arriving when arrival is not { IsRunning: true } && !Pictures.IsLoading:
                Go(MapState.Showing);
                break;
            case MapState.Showing when !MapPace.Due().Any(Open):
                Go(MapState.LeadingOn);
                break;
            case MapState.LeadingOn:
                Go(MapState.AtRest);
                ManageLevel.Instance?.CheckToShowAuto();
                NoteOpened();
                break;
        }
    }

    // The only place where the state changes.
    private void Go(MapState next) => State = next;

    private bool Open(MapMoment moment)
    {
        if (!MapRow.Open(moment)) return false;
        MapPace.Note(moment);
        NoteOpened();
        return true;
    }

    private void NoteOpened()
    {
        (hasPlans, coveredAt) = (false, Clock.Time);
        UIController.Instance?.IgnoreLateTaps();
    }

    // What arrives while the player looks at the map, or prepares for a level, is told at once.
    private void LookAround()
    {
        if (State == MapState.AtRest && MayOpen && !(MapPace.Allows(MapMoment.Order) && Open(MapMoment.Order))) MapRow.Open(MapMoment.Notice);
    }
}
