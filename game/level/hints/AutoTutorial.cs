/*
 * Runs two pointing hands: an idle hint, worked out frame by frame in OnFrame, and an error hand,
 * set and removed by events. When the idle time is up, ChooseGuest has settled on a guest and
 * ShowHint asks HintRules where the hand goes. showAT then holds that hint until a press, a rest
 * of the level, a leaving guest or a newly ready dish clears it. In restaurants 4 and 8 just the
 * error hand works; outside 1, 2, 4 and 8 the component destroys itself.
 */
namespace Talmoria;

/// <summary>
/// Points at a finished dish that somebody waits for, else at the next step for the least patient guest, when the player has done nothing for a while; in
/// some kitchens also at what the kitchen names.
/// </summary>
public sealed class AutoTutorial : Component
{
    private const string HandPath = "UI/Gameplay/TapHand";
    private const float IdleTime = 5;
    /// <summary>
    /// Start value when looking for the least patience; a guest with 1000 or more left isn't
    /// picked.
    /// </summary>
    private const float Endless = 1000;

    private static Instance<AutoTutorial> instance;

    /// <summary>Seconds until the hint may come.</summary>
    public float timeShowAT = IdleTime;

    /// <summary>The hint counts as shown, with or without its hand.</summary>
    public bool showAT;

    /// <summary>
    /// While this is set, the idle countdown stands still.
    /// </summary>
    public bool showError;
    public GameObject? hand;
    public GameObject? handError;

    /// <summary>The thing that the hand points at.</summary>
    public ItemClickBase? itemclick;

    /// <summary>The guest for whom the hint works.</summary>
    public CustomerObject? minCus;

    /// <summary>
    /// The dish that the hint works toward, 0 for none. OnFrame compares it with the ready dish to
    /// see whether the hint is outdated.
    /// </summary>
    public int idFood;

    /// <summary>The one of this scene; it is made when there is none.</summary>
    public static AutoTutorial Instance
    {
        get
        {
            if (instance.Value == null) instance.Set((TopBar.instance?.GameObject ?? Scenes.Current.Add("AutoTutorial")).Add<AutoTutorial>());
            return instance.Value!;
        }
    }

    private static bool IsResting =>
        GameSetting.LevelState != LevelState.Playing || GameSetting.isOnPause
        || GameSetting.isNeedTimer || GameSetting.isNeedCus || GameSetting.isNeedBoostChance || TutorialManage.Instance is { isTutorial: true };

    /// <summary>Takes the hint's hand away.</summary>
    public void destroyHand()
    {
        itemclick = null;
        showAT = false;
        hand?.Destroy();
        hand = null;
    }

    /// <summary>A guest has left.</summary>
    public void destroyHandWhenCusMove()
    {
        // The countdown isn't reset, so the hint for another guest can follow without a new wait.
        minCus = null;
        destroyHand();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        EventDispatcher.Instance.AddListener(EventName.SetHandError, SetHandError);
        EventDispatcher.Instance.AddListener(EventName.DestroyHandError, RemoveHandError);
    }

    protected override void OnDisable() => instance.Clear(this);

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.SetHandError, SetHandError);
        EventDispatcher.Instance.RemoveListener(EventName.DestroyHandError, RemoveHandError);
    }

    protected override void OnFrame()
    {
        if (GameSetting.IDRestaurant is not (1 or 2 or 4 or 8))
        {
            Destroy();
            return;
        }
        if (IsResting)
        {
            // Only the hand goes. The countdown and minCus stay, so a hint that was due can return
            // right after the rest.
            if (showAT) destroyHand();
            if (showError) RemoveHandError(EventName.DestroyHandError, null);
            return;
        }
        if (GameSetting.IDRestaurant > 2) return;
        if (Pointer.IsPressed)
        {
            StartAgain();
            return;
        }
        if (showError || GameManage.Instance is not { } level || !IsAnybodyThere(level)) return;
        // destroyHand leaves the countdown at or below zero, so the next frame can already bring
        // the new hint. A hint without a hand is given up as soon as any dish is ready.
        if (showAT)
        {
            // The step that is shown may use up what has been ordered meanwhile.
            if (level.FindReadyOrder() is > 0 and var ready && (ready != idFood || hand == null)) destroyHand();
            return;
        }
        timeShowAT -= Clock.Delta;
        ChooseGuest(level);
    }

    private static bool IsAnybodyThere(GameManage level)
    {
        foreach (var place in level.lstBar)
        {
            if (Alive(place.ObjCustomerCurrent)) return true;
        }
        return false;
    }

    /// <summary>
    /// Of guests with 12, 8 and 8 left the first with 8 wins, as an equal time doesn't replace the
    /// one found. Null means that nobody in the list has ordered, is visible, sits at the bar and
    /// still has time.
    /// </summary>
    private static CustomerObject? FindLeastPatient(GameManage level, List<CustomerObject> guests)
    {
        CustomerObject? found = null;
        var least = Endless;
        foreach (var guest in guests)
        {
            if (!guest.isOrder || !guest.GameObject.ActiveInHierarchy || guest.StatusObj?.TimeLest is not { timeTemp: > 0 } patience) continue;
            if (patience.timeTemp >= least || !IsSeated(level, guest)) continue;
            (found, least) = (guest, patience.timeTemp);
        }
        return found;
    }

    private static bool IsSeated(GameManage level, CustomerObject guest)
    {
        foreach (var place in level.lstBar)
        {
            if (place.IsLock && place.ObjCustomerCurrent == guest) return true;
        }
        return false;
    }

    /// <summary>Lets a hand tap on something.</summary>
    public static GameObject Point(GameObject target, Vector2 offset)
    {
        // The caller keeps the returned hand and has to destroy it, as nothing here remembers it.
        var pointer = Templates.Create(HandPath, target)!;
        pointer.LocalPosition = offset;
        pointer.SetActive(true);
        return pointer;
    }

    [Template(HandPath)]
    private static GameObject Build()
    {
        var root = new GameObject("TapHand") { Size = new Vector2(80) };
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableTop", 40));
        root.Add<TapHand>(tap =>
        {
            tap.ring = root.Icon("ui/button/tap_ring", 0, 0, 64, 64);
            // TapHand moves the hand from this same spot, 26 and -34, so both places have to
            // change together.
            tap.hand = root.Picture("ui/button/tap_hand", 26, -34, 88).GameObject;
        });
        return root;
    }

    /// <summary>Waits anew until the player has done nothing for a while.</summary>
    public void StartAgain()
    {
        minCus = null;
        timeShowAT = IdleTime;
        idFood = 0;
        destroyHand();
    }

    // The hand comes when the choice has settled.
    private void ChooseGuest(GameManage level)
    {
        if (UIGameplayManager.Instance?.lstCustomer is not { Count: > 0 } guests)
        {
            StartAgain();
            return;
        }
        if (FindLeastPatient(level, guests) is not { } guest) return;
        // A new guest is only noted here. The hint needs the same guest to be chosen twice in
        // succession, even when the time is long up.
        if (guest != minCus) minCus = guest;
        else if (timeShowAT <= 0) ShowHint(level, guest);
    }

    private void ShowHint(GameManage level, CustomerObject guest)
    {
        // A ready dish goes before this guest's own first open one. If there is neither, idFood
        // keeps its value.
        var missing = guest.LstIDFoodTemp.FindIndex(static dish => dish > 0);
        if (level.FindReadyOrder() is > 0 and var ready) idFood = ready;
        else if (missing >= 0) idFood = guest.LstIDFoodTemp[missing];
        var hint = HintRules.Find(level, idFood);
        // With ComesLater showAT stays false and the countdown stays used up, so the next frame
        // tries again. A missing target without ComesLater counts as shown, which stops the search
        // until showAT is cleared.
        showAT = !hint.ComesLater;
        if (hint.Target == null) return;
        itemclick = hint.Item;
        hand = Point(hint.Target, hint.Offset);
    }

    private void SetHandError(EventName key, object? data)
    {
        RemoveHandError(key, null);
        // The old hand is already gone here, so data of another shape merely removes it.
        if (GameManage.Instance is not { } level || data is not ValueTuple<int, bool, int>(var id, var isStorage, var idJuice)) return;
        // The order matters: item 12 has to come before the general storage case, and 0 gets to
        // its own case only when isStorage is false. Just these two use idJuice, to pick one part
        // of the item. An index outside its list gives null, and so no hand.
        var target = (id, isStorage) switch
        {
            (12, true) => level.LstItemClick.ElementAtOrDefault(12)?._clock?.FriedFood.ElementAtOrDefault(idJuice),
            (_, true) => level.lstStorage.ElementAtOrDefault(id)?.GameObject,
            (0, _) => level.LstItemClick.ElementAtOrDefault(0)?.Lstclock.ElementAtOrDefault(idJuice)?.ObjProduct?.GameObject,
            _ => level.LstItemClick.ElementAtOrDefault(id)?.GameObject,
        };
        if (target == null) return;
        showError = true;
        handError = Point(target, Vector2.Zero);
    }

    private void RemoveHandError(EventName key, object? data)
    {
        handError?.Destroy();
        handError = null;
        itemclick = null;
        showError = false;
    }
}
