namespace Talmoria;

// What happens by itself when the player comes to the map: one thing after the other, and at last the next level opens.
public sealed partial class UIMapHandle
{
    private const float FlightPause = 0.1f;
    private const float TimeForNextPopup = 0.4f;

    /// <summary>Whoever taps a button this soon after a level has opened by itself didn't see it coming.</summary>
    private const float TimeToNotice = 0.6f;

    /// <summary>Keeps taps away while the map decides what to show.</summary>
    public GameObject? imgOvelay { get; set; }

    private Routine? chain;

    /// <summary>What the player has tapped while the map was busy.</summary>
    private Button? wanted;

    /// <summary>Until then a tap beside the level that has opened by itself was meant for the map.</summary>
    private double noticedAt;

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

    /// <summary>Hands a kitchen the first thing that was ordered for it and has arrived.</summary>
    [MapPopup(MapMoment.First)]
    public static bool CheckCompleteUpgrade()
    {
        if (Deliveries.TakeArrived() is not { } order) return false;
        UIController.Instance?.ShowUpgradeDone(order.IDItem, order.IDRes, false);
        return true;
    }

    /// <summary>Nothing lies open on the map, neither a popup nor a level.</summary>
    public static bool IsFree => Instance != null && !IsBusy && UIController.Instance?._objLevelScreen is not { GameObject.ActiveInHierarchy: true };

    private static bool IsBusy => IsPopupOpen || BoxReward2020.Instance != null || MysteryGift.Instance != null || GameSetting.isCheckUpdateAvailable || ManageLevel.Instance?.Sights.Exists(static sight => sight.IsOpening) == true;

    // The player was quicker than the map and has opened something else than a level.
    private static bool IsPopupOpen => UIController.Instance?._parent.Children.Any(static popup => popup is { ActiveSelf: true } && popup.Get<PopupBase>() is not (null or MiniTopbar or LevelScreen or achievementNotice)) == true;

    protected override void OnFrame()
    {
        if (!Pointer.IsPressed) return;
        if (imgOvelay is { ActiveInHierarchy: true } && chain is { IsRunning: true }) wanted = ButtonMap.Instance?.ButtonAt(Pointer.Position);
        else if (PointerRouter.IsPressWasted && Clock.UnscaledTime < noticedAt) GoBackFor(ButtonMap.Instance?.ButtonAt(Pointer.Position));
    }

    // The level comes again after what the player wants.
    private void GoBackFor(Button? button)
    {
        if (button == null || UIController.Instance?._objLevelScreen is not { GameObject.ActiveInHierarchy: true } level || TutorialManage.Instance is { isTutorial: true }) return;
        level.Hide();
        wanted = button;
        InitAutoShowPopup();
    }

    // What the player wants goes before what opens by itself.
    private bool OpenWanted()
    {
        if (wanted is not { GameObject.ActiveInHierarchy: true, Click: { } click }) return false;
        wanted = null;
        imgOvelay?.SetActive(false);
        click();
        return true;
    }

    private IEnumerator<Wait> CheckShowSomething()
    {
        wanted = null;
        SetBlock();
        if (SetTimeWelcomeback()) (isShowFullPack, opened) = (true, opened + 1);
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
        yield return Wait.For(StartRoutine(LeadOn()));
    }

    // Whoever closes what has opened here is led on, unless it has led somewhere itself.
    private IEnumerator<Wait> LeadOn()
    {
        imgOvelay?.SetActive(false);
        while (true)
        {
            // Whoever has chosen the next round is led there at once.
            var hasChosen = ManageLevel.Wanted > 0;
            var isAsked = OpenWanted();
            var hasOpened = isAsked || HandOverFoodFestGift();
            if (!hasOpened && !hasChosen)
            {
                isAsked = CheckShowTut();
                hasOpened = isAsked || OpenNextPopup();
            }
            if (!hasOpened) break;
            yield return Wait.Until(static () => TutorialManage.Instance is not { isTutorial: true });
            while (IsBusy)
            {
                yield return Wait.Until(static () => !IsBusy);
                if (isAsked) yield return Wait.Seconds(TimeForNextPopup);
            }
            if (IsFree && LoadingNew.Instance is not { isStartLoading: true } && LoadingController.Instance == null) continue;
            EndGreeting();
            yield break;
        }
        GameSetting.SetlevelKey();
        var hasWish = ManageLevel.Wanted > 0;
        ManageLevel.Instance?.CheckToShowAuto();
        if (!hasWish) noticedAt = Clock.UnscaledTime + TimeToNotice;
        // What opens on the map has the stage for itself.
        if (!hasWish && !IsBusy) TellOfAchievement();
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
