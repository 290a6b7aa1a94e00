namespace Talmoria;

// What happens by itself when the player comes to the map: one thing after the other, and at last the next level opens.
public sealed partial class UIMapHandle
{
    private const float FlightPause = 0.1f;
    private const float TimeForNextPopup = 0.4f;

    /// <summary>Whoever taps the map this soon after a window has opened over it by itself didn't see it coming.</summary>
    private const float TimeToNotice = 1.2f;

    /// <summary>Nobody is quick enough to tap the window itself before.</summary>
    private const float TimeToReact = 0.4f;

    /// <summary>So long the map is seen between a window and the next level.</summary>
    private const float TimeToTurnAway = 0.8f;

    /// <summary>A pointer that rests for so long aims at nothing any more.</summary>
    private const float TimeToAim = 0.3f;

    private const float WayOfDrag = 10;

    /// <summary>Keeps taps away while the map decides what to show.</summary>
    public GameObject? imgOvelay { get; set; }

    private Routine? chain;

    /// <summary>What the player has tapped while the map was busy.</summary>
    private Action? wanted;

    /// <summary>The map before a window has opened over it by itself, and when that was.</summary>
    private MapTouch? covered;

    private double coveredAt;

    private Vector2 pressedAt;
    private double movedAt;

    /// <summary>Goes on with the next thing that wants to be shown, unless the map is on it already.</summary>
    public void RefreshShowPopup()
    {
        if (IsMap && GameObject.ActiveInHierarchy && chain is not { IsRunning: true }) chain = StartRoutine(CheckShowSomething());
    }

    /// <summary>Opens what wants to open by itself, one thing after the other, and at last the next level.</summary>
    public void InitAutoShowPopup()
    {
        if (IsMap && chain is not { IsRunning: true }) chain = StartRoutine(LeadOn());
    }

    /// <summary>Hands the kitchens what was ordered for them and has arrived, and shows it in one window. That leads on when it closes, unless the player stays at what is open below.</summary>
    public static bool CheckCompleteUpgrade(bool staysHere = false)
    {
        for (var things = 0; things < ItemUpgradeDone.MostThings; things++)
        {
            if (Deliveries.TakeArrived() is not { } order) return things > 0;
            UIController.Instance?.ShowUpgradeDone(order.IDItem, order.IDRes, staysHere);
        }
        return true;
    }

    /// <summary>Nothing lies open on the map, neither a popup nor a level.</summary>
    public static bool IsFree => Instance != null && !IsBusy && !IsLevelOpen;

    /// <summary>The player was quicker than the map and has opened something else than a level.</summary>
    public static bool IsPopupOpen => UIController.Instance?._parent.Children.Any(static popup => popup is { ActiveSelf: true } && popup.Get<PopupBase>() is not (null or MiniTopbar or LevelScreen or achievementNotice)) == true;

    private static bool IsLevelOpen => UIController.Instance?._objLevelScreen is { GameObject.ActiveInHierarchy: true };

    private static bool IsBusy => IsPopupOpen || BoxReward2020.Instance != null || MysteryGift.Instance != null || GameSetting.isCheckUpdateAvailable || ManageLevel.Instance?.Sights.Exists(static sight => sight.IsOpening) == true;

    private static bool IsLeaving => LoadingNew.Instance is { isStartLoading: true } || LoadingController.Instance != null;

    private bool IsPointerBusy => Pointer.IsHeld || Clock.UnscaledTime < movedAt + TimeToAim;

    protected override void OnFrame()
    {
        if (Pointer.Movement != Vector2.Zero) movedAt = Clock.UnscaledTime;
        if (Pointer.IsPressed) pressedAt = Pointer.Position;
        // Whoever moves the map wants to look at it.
        if (chain is { IsRunning: true } && IsFree && (Pointer.Wheel != 0 || Pointer.IsHeld && Vector2.Distance(Pointer.Position, pressedAt) > WayOfDrag)) ManageLevel.IsLeftInPeace = true;
        if (!Pointer.IsPressed) return;
        if (chain is { IsRunning: true } && (imgOvelay is { ActiveInHierarchy: true } || TutorialManage.Instance is { IsShow: true })) wanted = new MapTouch().At(Pointer.Position);
        else if (covered != null && Clock.UnscaledTime < coveredAt + (PointerRouter.IsPressWasted ? TimeToNotice : TimeToReact)) GoBackFor(covered.At(Pointer.Position));
    }

    // What the player wants lies over a window that has opened by itself; a level comes again after it.
    private void GoBackFor(Action? click)
    {
        if (click == null || IsFree || TutorialManage.Instance is { isTutorial: true }) return;
        covered = null;
        PointerRouter.Cancel();
        if (IsBusy || UIController.Instance?._objLevelScreen is not { } level)
        {
            click();
            return;
        }
        level.Hide();
        wanted = click;
        LeadToLevel();
        InitAutoShowPopup();
    }

    // What the player wants goes before what opens by itself.
    private bool OpenWanted()
    {
        if (wanted is not { } click) return false;
        wanted = null;
        imgOvelay?.SetActive(false);
        click();
        return true;
    }

    private IEnumerator<Wait> CheckShowSomething()
    {
        wanted = null;
        SetBlock();
        if (SetTimeWelcomeback())
        {
            (isShowFullPack, opened) = (true, opened + 1);
            LeadToLevel();
        }
        LoadDailyBonus();
        var view = StartRoutine(LetLookAround());
        Hurry.While(view);
        var invitation = isPlayGame && !MayInterrupt && !IsWayFull && CardInvitation.IsDue ? StartRoutine(InviteToGarden()) : view;
        yield return Wait.For(StartRoutine(FlyEarned()));
        yield return Wait.For(invitation);
        yield return Wait.For(view);
        OfferOtherGame();
        yield return Wait.Until(static () => !IsBusy && AdsCrossControl.intance == null);
        if (GameController.IDResFullStar is not 0 and var restaurant)
        {
            UIController.Instance?.InitPopupFullStar();
            yield return Wait.Frame;
            EventDispatcher.Instance.Dispatch(EventName.InitFullStar, restaurant);
            imgOvelay?.SetActive(false);
            yield return Wait.Until(static () => !GameLoop.All<PopupBase>().Any(static popup => popup.GetNamePopup() == NamePopups.FullStar));
            yield return Wait.Until(static () => !IsBusy);
        }
        if (opened == 0 && ThankUpdateVersion.IsDue)
        {
            UIController.Instance?.InitThankUpdateVersion();
            opened++;
            imgOvelay?.SetActive(false);
            yield return Wait.Until(static () => ThankUpdateVersion.Instance == null);
        }
        yield return Wait.Until(static () => !DailyBonusController.IsDue || !Pictures.IsLoading);
        // Who is being taught looks elsewhere, so what the last round has brought is told before.
        if (IsLessonDue && IsFree && wanted == null && ManageLevel.Wanted == 0 && TellOfAchievement()) yield return Wait.Until(() => !achievementNotice.IsUnread || wanted != null);
        yield return Wait.For(StartRoutine(LeadOn()));
    }

    // Whoever closes what has opened here is led on, unless it has led somewhere itself.
    private IEnumerator<Wait> LeadOn()
    {
        imgOvelay?.SetActive(false);
        var hasShown = false;
        while (true)
        {
            // Nothing opens under a finger or a mouse on its way, nor over what that has opened; and what has just closed may lead away from here.
            yield return Wait.Frame;
            yield return Wait.Until(() => !IsPointerBusy && !IsBusy);
            if (!IsFree || IsLeaving) yield break;
            Cover();
            // Whoever has chosen the next round is led there at once.
            var hasChosen = ManageLevel.Wanted > 0;
            var isAsked = OpenWanted();
            var hasOpened = isAsked || CheckCompleteUpgrade() || HandOverFoodFestGift();
            if (!hasOpened && !hasChosen)
            {
                isAsked = CheckShowTut();
                hasOpened = isAsked || ShowTournamentResult() || OpenNextPopup();
            }
            if (!hasOpened) break;
            hasShown = true;
            if (!hasChosen) LeadToLevel();
            var hasSeenLevel = false;
            yield return Wait.Until(() =>
            {
                hasSeenLevel |= IsLevelOpen;
                return TutorialManage.Instance is not { isTutorial: true };
            });
            while (IsBusy)
            {
                yield return Wait.Until(static () => !IsBusy);
                if (isAsked) yield return Wait.Seconds(TimeForNextPopup);
            }
            // Whoever has closed the next level in a lesson doesn't want it now.
            if (IsFree && !IsLeaving && !hasSeenLevel) continue;
            EndGreeting();
            yield break;
        }
        GameSetting.SetlevelKey();
        var hasWish = ManageLevel.Wanted > 0;
        if (hasWish) covered = null;
        else if (hasShown)
        {
            var pause = StartRoutine(LetTurnAway());
            Hurry.While(pause);
            yield return Wait.For(pause);
            if (!IsFree || IsLeaving) yield break;
            Cover();
        }
        ManageLevel.Instance?.CheckToShowAuto();
        // What opens on the map has the stage for itself.
        if (!hasWish && !IsBusy && !IsLessonDue) TellOfAchievement();
    }

    private void Cover() => (covered, coveredAt) = (new MapTouch(), Clock.UnscaledTime);

    private IEnumerator<Wait> LetTurnAway()
    {
        yield return Wait.Seconds(TimeToTurnAway);
        yield return Wait.Until(() => !IsPointerBusy);
    }

    // What arrives while the player looks at the map, or prepares for a level, is told at once.
    private void TellOfArrival()
    {
        if (chain is { IsRunning: true } || IsPointerBusy || IsBusy || IsLeaving || TutorialManage.Instance is { isTutorial: true } || GameLoop.Find<LevelScreen>() is { onClickPlay: true }) return;
        if (IsFree) Cover();
        CheckCompleteUpgrade(staysHere: true);
    }

    // Whatever has opened by itself leads on when it closes, also for who has just come.
    private static void LeadToLevel()
    {
        if (ManageLevel.Instance is { } path) path.isAutoShowLevel = true;
    }

    // What the last level has brought rises from it and flies to its counters: a key, a card and gems for the piggy bank, each a moment after the other.
    private IEnumerator<Wait> FlyEarned()
    {
        var start = (ManageLevel.Instance?.PlaceOf(GameSetting.Num_Levels) ?? Vector2.Zero) + new Vector2(0, 50);
        GameSetting.isEffectKeyCard = GameSetting.isShowKey || GameSetting.isShowCard;
        if (GameSetting.isShowKey)
        {
            KeyEffect.Create(GameObject, start + new Vector2(30, 0), true).GameObject.SetActive(true);
            yield return Wait.Seconds(FlightPause);
        }
        if (GameSetting.isShowCard)
        {
            KeyEffect.Create(GameObject, start - new Vector2(GameSetting.isShowKey ? 50 : 0, 0), false).GameObject.SetActive(true);
            yield return Wait.Seconds(FlightPause);
        }
        if (PiggyBankManage.isCollectGem) EventDispatcher.Instance.Dispatch(EventName.RunEffectGemPiggyBank, GameSetting.Num_Levels);
        yield return Wait.Until(static () => !GameSetting.isShowKey && !GameSetting.isShowCard && !PiggyBankManage.isCollectGem);
    }
}
