namespace Talmoria;

// Sitting down, waiting and leaving.
public sealed partial class CustomerObject
{
    private const int FirstSeatNode = 118;
    private const int NodesBetweenSeats = 4;
    private const int Seats = 4;
    private const float PayTime = 0.6f;
    private const float RiseHeight = 330;
    private const float FumeTime = 1;

    /// <summary>From the middle of a guest to both neighbours, and up to the edge of the counter.</summary>
    private const float FromLeft = -85;
    private const float ToRight = 185;
    private const float CounterHeight = 90;

    private const float StepBackTime = 0.35f;

    /// <summary>Seconds in which the guest of a lesson comes up from behind the counter.</summary>
    internal const float RiseTime = 0.45f;

    /// <summary>Whether this place of the canvas belongs to the guest or the order.</summary>
    public bool IsAt(Vector2 point)
    {
        var way = point - GameObject.Position;
        return way.X > FromLeft && way.X < ToRight && way.Y > CounterHeight;
    }

    /// <summary>A way has ended.</summary>
    public void CheckTargetAction()
    {
        switch (MoveTarget)
        {
            case Target.DONTSERVE: MoveDoneServe(); break;
            case Target.START: SetPosMoveTarget(); break;
            case Target.GOTOBAR: SitDown(IsOutdoor ? (LstPositionMove[^1] - FirstSeatNode) / NodesBetweenSeats : CurrentIndexTouch); break;
        }
    }

    /// <summary>The patience has ended.</summary>
    public void LeaveHungry()
    {
        if (!isfollow) GameSetting.isHungry = true;
        GameSetting.LostGuests++;
        GameSetting.HungryPeople.Add(ObjSkeleton.DataName);
        huff.Play();
        BrokenHeart.Show(GameObject, StatusObj.BubbleOrder.Position);
        AudioManage.instance.PlayShowError();
        _audio.PlayOneShot(Sounds.Get("Sounds/guest_angry"));
        TopBar.instance?.Counter.ShowLoss();
        ExitTimeLest(true);
    }

    /// <summary>Sends the guest away without payment; when the time is up and the level won, nobody minds.</summary>
    public void ExitTimeLest(bool isLeave)
    {
        GameSetting.MissedDishes.AddRange(ProductID);
        Pout(isLeave || GameManage.Score < GameSetting.GOAL);
        DoneLest(IndexLine);
        isOrder = false;
        AutoTutorial.Instance.destroyHandWhenCusMove();
    }

    /// <summary>The time is up: a guest who has everything pays and goes.</summary>
    public void PaymentEndTime() => StartRoutine(PaymentClick());

    /// <summary>Turns to leave and gives the place free. Once the level is won everybody stays.</summary>
    public void DoneLest(int index)
    {
        if (GameSetting.isGamewin || isLeave) return;
        if (GameManage.Instance is { } level)
        {
            level.SetCusnumTopbar();
            level.CountCusInit--;
        }
        SetLayerMeshRender("Player1", 2);
        MoveTarget = Target.DONTSERVE;
        isLeave = true;
        StopIdleCorotine();
        LeaveBar();
        StatusPopup.SetActive(false);
        var toRight = index > 1;
        walkPos = toRight ? Common.posEndRight : Common.posEndLeft;
        if (IsStarved) StartRoutine(Fume(toRight));
        else WalkAway(toRight);
    }

    /// <summary>Plays how the guest orders, then how the guest waits.</summary>
    public void RandomAnimIdle()
    {
        StopIdleCorotine();
        if (isSad || isAngry) return;
        AnimationPlay("order", false, 1, false);
        idleAnimRoutine = StartRoutine(RunNextAnim(ObjSkeleton.Length("order")));
    }

    public void StopIdleCorotine()
    {
        idleAnimRoutine?.Stop();
        idleAnimRoutine = null;
    }

    /// <summary>Lets the guest smile with closed eyes.</summary>
    public void Beam(bool beams)
    {
        ObjSkeleton.SetPicture("mouth", beams ? "characters/mouth_cheer" : null);
        ObjSkeleton.SetPicture("eyes_mood", beams ? "characters/eyes_joy" : null);
        if (!beams) return;
        StopIdleCorotine();
        Stand(Mood.Calm);
    }

    /// <summary>Waits in this mood.</summary>
    public void Stand(Mood shown)
    {
        var name = shown switch { Mood.Calm => "idle", Mood.Sad => "sad_idle", _ => "angry" };
        if (ObjSkeleton.Animation != name) AnimationPlay(name, true, 1, false);
    }

    private bool IsLastOfWonRound =>
        GameManage.Instance is { IsOnlyFinishing: true } && TopBar.instance is not { Goal.IsCelebrating: true }
        && GameSetting.LstCustomerCreate.TrueForAll(guest => guest == this || guest.isLeave);

    private bool IsStarved => StatusObj.TimeLest.timeTemp <= 0;

    // Who leaves hungry walks away with a long face.
    private void Pout(bool pouts)
    {
        Beam(false);
        ObjSkeleton.SetPicture("mouth", pouts ? "characters/mouth_pout" : null);
        ObjSkeleton.SetPicture("cheeks_mood", pouts ? "characters/cheeks_red" : null);
    }

    private void SitDown(int place)
    {
        Look(true);
        StandBack(0);
        if (_barClick != LstBarClick[place]) TakeBar(place);
        LstBarClick[place].ObjCustomerCurrent = this;
        GameObject.LocalPosition = (IsOutdoor && GameSetting.IDRestaurant == 2 ? _posBar2 : _posBar)[place];
        // No hair hides an order or how long somebody still waits.
        var order = place + 1;
        (StatusObj.ObjCanvas.Layer, StatusObj.ObjCanvas.Order) = ("Player4", order + Seats);
        isOrder = true;
        if (isSad || isAngry) AnimationPlay("idle", true, 1, false);
        else RandomAnimIdle();
        StatusPopup.SetActive(true);
        SetLayerMeshRender("Player4", order);
        StatusPopup.LocalPosition = new Vector2(110, GameSetting.IDRestaurant == 3 ? 290 : 285);
        StatusObj.Show(ID_Food1, ID_Food2, ID_Food3, ProductID.Count);
        StatusPopup.LocalScale = new Vector2(isfollow ? 0 : 1);
        GameManage.Instance?.ShowClose();
        if (ProductID.Count == 0) StartRoutine(PaymentClick());
    }

    // The player has to see who goes, and why: she turns her back on the order first.
    private IEnumerator<Wait> Fume(bool leavesToRight)
    {
        Look(false);
        AnimationPlay("angry", true, 1, false);
        yield return Wait.Seconds(FumeTime);
        WalkAway(leavesToRight);
    }

    private void WalkAway(bool toRight)
    {
        Look(toRight);
        isCusMove = true;
        GameObject.TweenFloat(0, 1, StepBackTime, StandBack);
        // Arms and face stay angry: she stamps out.
        if (!IsStarved) AnimationPlay("walk", true, 1, true);
    }

    // Comes up from behind the counter, and orders then.
    private void Rise()
    {
        ObjBG.LocalPosition = FigurePlace - new Vector2(0, RiseHeight);
        ObjBG.TweenLocalPosition(FigurePlace, RiseTime).Ease(Ease.OutBack);
    }

    private void MoveDoneServe()
    {
        GameSetting.LstCustomerCreate.Remove(this);
        GameObject.SetActive(false);
    }

    private IEnumerator<Wait> RunNextAnim(float timeWait)
    {
        yield return Wait.Seconds(timeWait);
        if (!isSad && !isAngry) AnimationPlay("idle", true, 1, false);
    }

    private IEnumerator<Wait> PaymentClick()
    {
        // Nobody has to wait for the end of a round that is won.
        if (!IsLastOfWonRound) yield return Wait.Seconds(PayTime);
        yield return Wait.Until(static () => TutorialManage.Instance is not { DontMoveCus: true });
        DoneLest(IndexLine);
    }
}
