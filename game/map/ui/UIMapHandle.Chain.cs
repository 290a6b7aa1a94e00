namespace Talmoria;

// What happens by itself when the player comes to the map: one thing after the other, and at last the next level opens.
public sealed partial class UIMapHandle
{
    private const float CardPause = 0.2f;

    /// <summary>Keeps taps away while the map decides what to show.</summary>
    public GameObject? imgOvelay { get; set; }

    private Routine? chain;

    /// <summary>Goes on with the next thing that wants to be shown, unless the map is on it already.</summary>
    public void RefreshShowPopup()
    {
        if (IsMap && GameObject.ActiveInHierarchy && chain is not { IsRunning: true }) chain = StartRoutine(CheckShowSomething());
    }

    /// <summary>Opens the next popup that wants to open by itself; when none does, the next level.</summary>
    public void InitAutoShowPopup()
    {
        imgOvelay?.SetActive(false);
        if (!IsMap || achievementNotice.Showing) return;
        if (!KeyLock.IsClosed(GameSetting.IDWorldMap) && OpenNextPopup()) return;
        GameSetting.SetlevelKey();
        ManageLevel.Instance?.CheckToShowAuto();
    }

    /// <summary>Hands a kitchen the first thing that was ordered for it and has arrived.</summary>
    [MapPopup(MapMoment.Last, 10)]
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
    private static bool IsPopupOpen => UIController.Instance?._parent.Children.Any(static popup => popup is { ActiveSelf: true } && popup.Get<PopupBase>() is not (null or MiniTopbar or LevelScreen)) == true;

    private IEnumerator<Wait> CheckShowSomething()
    {
        SetBlock();
        isShowFullPack |= SetTimeWelcomeback();
        if (GameSetting.isShowKey || GameSetting.isShowCard)
        {
            FlyEarned();
            yield break;
        }
        if (!PiggyBankManage.isCollectGem) OfferOtherGame();
        yield return Wait.Until(static () => !IsBusy && AdsCrossControl.intance == null);
        if (PiggyBankManage.isCollectGem) yield return FlyGemPiggy();
        if (GameController.IDResFullStar is not 0 and var restaurant)
        {
            UIController.Instance?.InitPopupFullStar();
            yield return Wait.Frame;
            EventDispatcher.Instance.Dispatch(EventName.InitFullStar, restaurant);
            imgOvelay?.SetActive(false);
            yield return Wait.Until(static () => !GameLoop.All<PopupBase>().Any(static popup => popup.GetNamePopup() == NamePopups.FullStar));
            yield return Wait.Until(static () => !IsBusy);
        }
        if (ThankUpdateVersion.IsDue)
        {
            UIController.Instance?.InitThankUpdateVersion();
            imgOvelay?.SetActive(false);
            yield return Wait.Until(static () => ThankUpdateVersion.Instance == null);
        }
        if (!CheckShowTut()) InitAutoShowPopup();
    }

    // A key and a card rise from the level just won, the card a moment later and to the left, and fly to their counters; the last one starts the chain again.
    private void FlyEarned()
    {
        GameSetting.isEffectKeyCard = true;
        var start = (ManageLevel.Instance?.PlaceOf(GameSetting.Num_Levels) ?? Vector2.Zero) + new Vector2(0, 50);
        var hasKey = GameSetting.isShowKey;
        if (hasKey) Fly(start + new Vector2(30, 0), true);
        if (GameSetting.isShowCard) Delay(() => Fly(start - new Vector2(hasKey ? 50 : 0, 0), false), hasKey ? CardPause : 0);

        void Fly(Vector2 from, bool isKey) => KeyEffect.Create(GameObject, from, isKey).GameObject.SetActive(true);
    }
}
