namespace Talmoria;

// What a guest does with a dish: pay it, tick it off, be happy, leave.
public sealed partial class CustomerObject
{
    private const int LevelOfTips = 5;
    private const float HopHeight = 26;
    private const float HopTime = 0.3f;
    private const float ReliefHeight = 200;
    private const float FaceHeight = 250;

    /// <summary>Tips lie before their guest, on the edge of the counter.</summary>
    private static readonly Vector2 TipPlace = new(0, 78);

    private static readonly float[] ServedBounce = [1.08f, 0.8f, 1.25f];
    private static readonly string[] Relieved = ["ui/level/relief"];
    private static readonly string[] LostLike = ["ui/level/like_lost"];

    /// <summary>The like that breaks above the head.</summary>
    private GameObject? sorrow;

    /// <summary>Pays the dish that has come last, and the tips with the last dish of the order.</summary>
    public void SaveCoinServe(bool isSad, bool isAngry)
    {
        GameSetting.Current_Coins += PriceFood;
        GameSetting.Coin_New_DW += PriceFood;
        if (isAngry || ProductID.Count > 0) return;
        if (!isSad) GameSetting.AddScoreDailyTask(DailyTaskId.HappyCustomers, 1);
        if (isAddCoinTips || GameData.OnGetLevel(1) < LevelOfTips) return;
        isAddCoinTips = true;
        GameSetting.AddScoreDailyTask(DailyTaskId.TipCoins, coinTipDW);
        GameSetting.Current_Coins += coinTipDW;
        var isAtRightEnd = !IsOutdoor && CurrentIndexTouch == 3;
        EventDispatcher.Instance.Dispatch(EventName.InitCoinTips, (coinTipDW, ItemCoinTipDW.BesideStations(GameObject.ToCanvas(TipPlace)), isAtRightEnd));
    }

    /// <summary>A dish has arrived: its place in the bubble is ticked off.</summary>
    public void ServeProductDone(int id, int NumPriceFood, bool isPriceFood)
    {
        if (randomType == 0) return;
        // Nobody is sorry and glad at once.
        if (Alive(sorrow)) sorrow.Destroy();
        StatusObj.Pulse(LstIDFoodTemp, id);
        var place = randomType == 1 ? 0 : LstIDFoodTemp.IndexOf(id);
        if (place < 0) return;
        StatusObj.ActiveDoneOrder(place, NumPriceFood, isPriceFood);
        StartRoutine(HideDish(place, StatusObject.EatingTime + (isPriceFood ? StatusObject.SignTime : 0)));
        if (randomType > 1) LstIDFoodTemp[place] = -1;
    }

    /// <summary>Gives a like, one at most.</summary>
    public void ShowNumLikeTopbar(int numLike)
    {
        if (numLike < 1 || isFlyLike) return;
        isFlyLike = true;
        GameSetting.Current_Likes++;
        EventDispatcher.Instance.Dispatch(EventName.FlyLikeGameplay, StatusObj.TimeLest.imgLike.GameObject);
        GameSetting.AddScoreDailyTask(DailyTaskId.Likes, 1);
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Likes, 1);
    }

    /// <summary>Everything has come.</summary>
    public void CusHappyDone()
    {
        if (GameSetting.IDRestaurant <= 2) MyFirebaseTracking.TrackServerCus(GameSetting.Num_Levels, IndexCustomer, $"{ID_Food1}_{ID_Food2}_{ID_Food3}");
        isServe = true;
        GameSetting.ServedGuests++;
        GameSetting.HappyPeople.Add(ObjSkeleton.DataName);
        AudioManage.instance.PlayOrderFinishSound();
        if (MoveTarget == Target.GOTOBAR)
        {
            StopIdleCorotine();
            AnimationPlay("happy", true, 1, false);
            if (!isSad) ShowJoy();
        }
        _audio.PlayOneShot(Sounds.Get(People.IsChild(ObjSkeleton) ? "Sounds/child_happy" : "Sounds/guest_happy"));
        StartRoutine(StartAnimationHappy());
    }

    /// <summary>The round is won: whoever still waits in a good mood cheers for a moment, and everybody does when it was narrow.</summary>
    public void Cheer(bool isNarrow)
    {
        if (!isOrder || isServe || isLeave) return;
        var hops = isNarrow ? 4 : 2;
        ObjBG.TweenLocalJump(FigurePlace, HopHeight, hops * HopTime, hops);
        if (Feeling != Mood.Calm) return;
        StopIdleCorotine();
        AnimationPlay("happy", true, 1, false);
        idleAnimRoutine = StartRoutine(RunNextAnim(hops * 2 * HopTime));
    }

    /// <summary>A sweet has been eaten: the guest hops among hearts and stars.</summary>
    public void EnjoySweet()
    {
        Effects.Play("sweet_eaten", ObjBG.Position + new Vector2(0, FaceHeight), GameObject).GameObject.Index = 0;
        ObjBG.TweenLocalJump(FigurePlace, 1.5f * HopHeight, HopTime);
    }

    /// <summary>The guest won't give a like any more: it breaks above the head.</summary>
    public void ShowLostLike()
    {
        sorrow = Express();
        sorrow.Get<ExpressionsController>()!.LstSprHappy = LostLike;
        sorrow.GetInChildren<Effect>()!.DataName = "like_lost";
        sorrow.SetActive(true);
    }

    // Whoever was saved at the last moment is more than happy.
    private void ShowJoy()
    {
        var joy = Express();
        if (isAngry)
        {
            joy.Get<ExpressionsController>()!.LstSprHappy = Relieved;
            Effects.Play("combo_max", ObjBG.Position + new Vector2(0, ReliefHeight), GameObject).GameObject.Index = 0;
        }
        joy.SetActive(true);
    }

    // Above tall people's hair, too.
    private GameObject Express()
    {
        var head = ObjSkeleton.PlaceOf("head").Translation.Y * FigureSize;
        mood.LocalPosition = new Vector2(FigurePlace.X, ChestHeight + Math.Max(0, head - UsualHeadHeight));
        return Templates.Create(ExpressionsController.Path, mood)!;
    }

    private void CountDish()
    {
        GameSetting.AddScoreDailyTask(DailyTaskId.Dishes, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.MoreDishes, 1);
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Dishes, 1);
        if (!Tournament.CountsDishes) return;
        GameSetting.ScorePlus++;
        TopBar.instance?.Tournament.SendPoint(StatusObj.Top);
    }

    private IEnumerator<Wait> HideDish(int place, float countsAfter)
    {
        var (dish, end) = (StatusObj._dish[place], Clock.Time + countsAfter);
        dish.Get<DiskFoodAnim>()!.StopAllRoutines();
        dish.LocalScale = Vector2.One;
        yield return Wait.Seconds(0.2f);
        StatusObj.Land(place);
        if (!isServe) ObjBG.TweenLocalJump(FigurePlace, HopHeight, HopTime);
        foreach (var size in ServedBounce)
        {
            dish.TweenScale(size, 0.1f);
            yield return Wait.Seconds(0.1f);
        }
        dish.TweenScale(0, 0.1f);
        yield return Wait.Until(() => Clock.Time >= end);
        CountDish();
        dish.SetActive(false);
    }

    private IEnumerator<Wait> StartAnimationHappy()
    {
        yield return Wait.Seconds(0.6f);
        randomType = 0;
        yield return Wait.Seconds(0.5f);
        isOrder = false;
        if (MoveTarget == Target.GOTOBAR)
        {
            isPayment = true;
            StartRoutine(PaymentClick());
        }
        DataManager.GetInstance().GetDataAchievement().AddScoreAchiment(AchievementId.Orders, 1);
    }
}
