/*
 * Carries out the three boosters, from the tap to the moment the help reaches the guests. A tap is
 * first checked for lock, stock and use; then the booster is spent and pictures fly from its
 * button to the guests. The effect comes in the callback at the end of a flight, not at the tap.
 * Patience and cupcake share lstTimebar and switch their buttons off while sweets fly, whereas
 * fast serve is held back by its running routine.
 */
namespace Talmoria;

// What the boosters do.
public sealed partial class BoostGameplay
{
    private const float FlightTime = 0.4f;
    private const float FadeTime = 0.15f;

    private const float JumpHeight = 2 * Screen.UnitsPerWorld;
    private const float ServiceTime = 0.5f;

    /// <summary>Sweets fly into the hands of their guest, so that everybody sees whose they are.</summary>
    private static readonly Vector2 Hands = new(0, 150);

    /// <summary>The patience of the guests who were picked last.</summary>
    public List<HeartTimeLest> lstTimebar = [];

    /// <summary>The sweets that have flown to them.</summary>
    public List<GameObject> creamImg = new(4);

    /// <summary>The guest who got the last cupcake.</summary>
    public HeartTimeLest? scriptHasMinTimeTemp;

    /// <summary>The cupcake that flies.</summary>
    public GameObject? objBoost10;

    /// <summary>Fast serve is on its way to the guests.</summary>
    private Routine? service;

    /// <summary>Fast serve: every waiting guest gets all that is missing, one after the other.</summary>
    public void UsingBoost4()
    {
        // Nothing is checked here: ClickFastServe has to make sure first that the booster is open,
        // in stock and useful.
        AudioManage.instance.PlayButtonNormalClick();
        MyFirebaseTracking.UserBoost();
        Spend(BoosterId.FastServe);
        // IsUseful looks at this routine and turns down a second fast serve as long as it runs.
        service = StartRoutine(GetCusService());
        MyFirebaseTracking.UseBoost(BoosterId.FastServe);
        GameSetting.Count_FastService++;
        ResetNumBoost();
    }

    /// <summary>Patience: all waiting guests are patient again.</summary>
    public void UsingBoost5()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (IsRefused(BoosterId.Patience, GameSetting.lvUnlockBoost_5)) return;
        MyFirebaseTracking.UserBoost();
        creamImg.Clear();
        FindWaiting();
        // Leaving before the buttons go off matters, because only a landing sweet switches them on
        // again. Nothing has been spent yet either.
        if (lstTimebar.Count == 0) return;
        EnableButtons(false);
        for (var i = 0; i < lstTimebar.Count; i++)
        {
            // Both are declared inside the loop, so each callback keeps its own guest, and only
            // the last flight brings the buttons back, two seconds after landing.
            var (guest, isLast) = (lstTimebar[i], i == lstTimebar.Count - 1);
            guest.AwaitSweet();
            creamImg.Add(Fly(RewardPictures.Of(BoosterId.Patience), modelBooster5, guest, () =>
            {
                guest.AddTimesBoostPatience();
                if (isLast) StartRoutine(EnableClickBoost(2));
            }));
        }
        StartRoutine(SoundBoostPatience());
        Spend(BoosterId.Patience);
        GameSetting.AddScoreDailyTask(DailyTaskId.PatienceUsed, 1);
        Report(BoosterId.Patience);
        GameSetting.Count_Pacitence++;
    }

    /// <summary>Cupcake: the least patient guest is patient again.</summary>
    public void UsingBoost10()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (IsRefused(BoosterId.Cupcake, GameSetting.lvUnlockBoost_10)) return;
        MyFirebaseTracking.UserBoost();
        FindWaiting();
        // With nobody waiting MinBy gives null, which fails the pattern just like a guest whose
        // cupcake animation still runs. Of the times 12, 5 and 9 the guest with 5 is taken.
        if (lstTimebar.MinBy(static bar => bar.timeTemp) is not { isCupcakeAnimationRunning: false } guest) return;
        scriptHasMinTimeTemp = guest;
        EnableButtons(false);
        guest.AwaitSweet();
        objBoost10 = Fly(RewardPictures.Of(BoosterId.Cupcake), modelBooster10, guest, () =>
        {
            guest.AddTimesBoost10();
            StartRoutine(EnableClickBoost(0));
        });
        StartRoutine(SoundBoostPatience());
        Spend(BoosterId.Cupcake);
        GameSetting.AddScoreDailyTask(DailyTaskId.CupcakeUsed, 1);
        Report(BoosterId.Cupcake);
    }

    private static IEnumerator<Wait> SoundBoostPatience()
    {
        yield return Wait.Seconds(1.3f);
        AudioManage.instance.PlayUseBoostSound();
    }

    private static IEnumerator<Wait> DelayDestroyClone(float timeDelay, GameObject thing)
    {
        yield return Wait.Seconds(timeDelay);
        thing.Destroy();
    }

    /// <summary>Notes the use of a booster, also for the friends of the player.</summary>
    internal static void Report(int id)
    {
        // The same text serves as the name of the event and as the key under which the level is
        // sent.
        var name = $"Use_Boost_{id}_v{GameSetting.strVersion}";
        if (Services.SocialNetwork.Player != null) Services.Analytics.Send(name, (name, GameSetting.Num_Levels));
        MyFirebaseTracking.UseBoost(id);
    }

    /// <summary>
    /// The order of the cases decides what the player sees: a locked booster tells its level even
    /// when the stock is empty. The branch that uses the booster plays no click, since UsingBoost4
    /// does.
    /// </summary>
    private void ClickFastServe()
    {
        if (!IsFastServeOpen)
        {
            AudioManage.instance.PlayButtonNormalClick();
            ShowInfoBoost(LstItemBoost[0].GameObject, GameSetting.lvUnlockBoost_4);
        }
        else if (StockOf(BoosterId.FastServe) < 1)
        {
            AudioManage.instance.PlayButtonNormalClick();
            InitPopupInfoBoost(BoosterId.FastServe);
        }
        else if (IsUseful(BoosterId.FastServe))
        {
            UsingBoost4();
        }
        else
        {
            AudioManage.instance.PlayButtonNormalClick();
        }
    }

    private bool IsRefused(int id, int unlockLevel)
    {
        // The unlock level itself still counts as locked: if it is 7, a player on level 7 is
        // refused and one on level 8 is not. A finished lesson or a later world opens the booster
        // regardless.
        if (!GameSetting.HasTutorial($"TUTORIAL_BOOST_{id}") && unlockLevel >= GameSetting.Num_Levels && GameSetting.IDWorldMap == 1)
        {
            ShowInfoBoost(ModelOf(id)!.imgBG.GameObject, unlockLevel);
            return true;
        }
        if (StockOf(id) > 0) return false;
        // An empty stock is refused too, but with the panel that sells the booster.
        InitPopupInfoBoost(id);
        return true;
    }

    private void FindWaiting()
    {
        lstTimebar.Clear();
        foreach (var guest in GameSetting.LstCustomerCreate)
        {
            // A guest without a status object or patience bar is left out, so the sweets go only
            // to bars that exist.
            if (IsWaiting(guest) && guest.StatusObj?.TimeLest is { } patience) lstTimebar.Add(patience);
        }
    }

    private void Spend(int id)
    {
        Wallet.AddBooster(DataCurrency.SlotOf(id), -1, "GAMEPLAY", "SPENT");
        GameSetting.MarkBoostUsed(id);
        // Redraws the button, so that the number on it drops at once.
        ShowUnlockBoost(id);
    }

    // Taps on the two sweets wait until the last ones have arrived.
    private IEnumerator<Wait> EnableClickBoost(float time)
    {
        yield return Wait.Seconds(time);
        EnableButtons(true);
    }

    private void EnableButtons(bool areOn)
    {
        // Skips the first button, fast serve. LstItemBoost must be filled by now, as AsSpan(1)
        // throws on an empty array.
        foreach (var button in LstItemBoost.AsSpan(1)) button.Get<Button>()!.Enabled = areOn;
    }

    private GameObject Fly(string picture, ModelBooster from, HeartTimeLest to, Action landed)
    {
        var thing = Flyer(picture, 85);
        thing.Position = from.imgBG.GameObject.Position;
        thing.LocalScale = new Vector2(1.5f);
        thing.TweenScale(1, FlightTime);
        // The fade starts once the flight and the time in the guest's hands are over. The sweet is
        // destroyed 1.5 seconds after landing, so TimeInHands has to stay below 1.35 for the fade
        // to finish.
        thing.Get<CanvasGroup>()!.TweenAlpha(0, FadeTime).Ease(Ease.InCubic).Delay(FlightTime + HeartTimeLest.TimeInHands);
        thing.TweenJump(to._CusScript.GameObject.ToCanvas(Hands), JumpHeight, FlightTime).OnDone(() =>
        {
            StartRoutine(DelayDestroyClone(1.5f, thing));
            landed();
        });
        return thing;
    }

    private GameObject Flyer(string picture, float width)
    {
        var thing = canvas.Picture(picture, 0, 0, width).GameObject;
        // Fly and Service both fetch this group again to fade the thing out.
        thing.Add<CanvasGroup>();
        thing.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("TableTop", 30));
        return thing;
    }

    private IEnumerator<Wait> GetCusService()
    {
        // FindAll makes a list of its own, so guests may come or go during the waits without
        // breaking the loop. That is also why each one is checked again below.
        foreach (var guest in GameSetting.LstCustomerCreate.FindAll(IsWaiting))
        {
            if (!Alive(guest)) continue;
            Service(guest);
            yield return Wait.Seconds(0.1f);
        }
        // Keeps the routine running until the last trail has landed. With three guests the trails
        // start at 0, 0.1 and 0.2 seconds, the last lands at 0.7 and the routine ends at 0.8.
        yield return Wait.Seconds(ServiceTime);
    }

    private void Service(CustomerObject guest)
    {
        var line = Flyer("ui/level/serve_trail", 150);
        var (start, end) = (modelBooster4.imgIcon.GameObject.Position, (guest.StatusObj?.GameObject ?? guest.GameObject).Position);
        line.Position = start;
        // Turns the trail towards the guest, in degrees: 0 points to the right and 90 straight up.
        line.LocalRotation = MathF.Atan2(end.Y - start.Y, end.X - start.X) * 180 / MathF.PI;
        for (var place = 0; place < guest.LstIDFoodTemp.Count; place++)
        {
            // The place in LstIDFoodTemp is also the place of the dish in _parentDish, so the loop
            // counts over the whole order and skips what ProductID no longer holds.
            if (guest.ProductID.Contains(guest.LstIDFoodTemp[place])) ManageRestarant.Hop(guest.LstIDFoodTemp[place], start, guest.StatusObj!._parentDish[place]);
        }
        line.TweenPosition(end, ServiceTime).Ease(Ease.InBack).OnDone(() =>
        {
            line.Get<CanvasGroup>()!.Alpha = 0;
            StartRoutine(DelayDestroyClone(0.5f, line));
            // The guest may have been served or have left during the half second of flight.
            if (!IsWaiting(guest)) return;
            // Goes through a copy, so that serving may take dishes out of ProductID meanwhile.
            foreach (var dish in guest.ProductID.ToArray()) GameManage.Instance?.ServeCustomer(dish, line, null, null, false, true, false, guest);
        });
    }
}
