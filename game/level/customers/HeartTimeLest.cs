namespace Talmoria;

/// <summary>The patience of a guest: a bar that empties while the guest waits, and the mood that goes with it.</summary>
public sealed partial class HeartTimeLest : Component
{
    private const string Green = "ui/patience_green";
    private const string Yellow = "ui/patience_gold";
    private const string Red = "ui/patience_red";

    /// <summary>With less of their patience guests are sad.</summary>
    private const float CalmPart = 0.5f;

    /// <summary>How much of its length the bar rises or falls in a second when time was given or taken at once.</summary>
    private const float GlideSpeed = 1.5f;

    private const float GladTime = 0.8f;

    /// <summary>A like that a dish brings back stays at least so many seconds.</summary>
    private const float LeastReprieve = 3;

    /// <summary>Shortly before it is lost, a like trembles.</summary>
    private const float LikeInDanger = 0.6f;
    private const float Tremor = 12;
    private const float TremorSpeed = 26;

    /// <summary>A dish is cooked and served in so many seconds: later it is too late to begin.</summary>
    private const float DishTime = 6;

    private const float PulseTime = 1;
    private const float PulseSize = 0.05f;
    private const float LeastRim = 0.55f;

    private static readonly Color Hurry = new(1, 184 / 255f, 28 / 255f);
    private static readonly Color LastChance = new(1, 59 / 255f, 59 / 255f);

    private static readonly Color Refreshed = new(107 / 255f, 234 / 255f, 109 / 255f);

    /// <summary>The bar.</summary>
    public Image TimeBar = null!;

    /// <summary>The like that the guest will give.</summary>
    public Image imgLike = null!;

    /// <summary>What stays of a like that was lost, so that everybody sees whose it was.</summary>
    public Image lostLike = null!;

    /// <summary>The patience below which the like is lost.</summary>
    public Image likeMark = null!;

    /// <summary>Seconds that the guest waits at most, and seconds that are left.</summary>
    public float times;

    public float timeTemp;
    public CustomerObject _CusScript = null!;

    /// <summary>A dish has just come: the guest is glad for a moment, whatever is still missing.</summary>
    public bool isAddTime;

    /// <summary>The likes that the guest will give: 1, or 0 after waiting too long.</summary>
    public int MaxLike = 1;

    /// <summary>The border of the order, yellow and red together with the bar. The order beats when only one dish can still be cooked.</summary>
    public Image boderRedBubble = null!;

    /// <summary>Takes the bar away once everything has come.</summary>
    internal AnimFoodBarWait1 leaving = null!;

    private Mood mood;
    private Routine? _timeWait;

    /// <summary>The part of the patience that is left.</summary>
    public float _fillAmount => times > 0 ? timeTemp / times : 1;

    private static bool IsLikesLevel => GameSetting.Type_Level == LevelGoal.Likes;

    private bool IsResting =>
        GameSetting.isOnPause || _CusScript.DoneSever || _CusScript.ProductID.Count == 0 || isCupcakeAnimationRunning
        || NewDishes.IsTeaching || TutorialManage.Instance is { isTutorial: true, CusCanGoToBar: false };

    /// <summary>Gives the whole patience.</summary>
    public void ResetTime()
    {
        times = timeTemp = GameData.OnGetTimeWait();
        TimeBar.FillAmount = 1;
    }

    /// <summary>Begins anew for the next guest.</summary>
    public void ResetData()
    {
        isCupcakeAnimationRunning = isAddTime = false;
        creamImg.GameObject.SetActive(false);
        patinceImg.GameObject.SetActive(false);
        _CusScript.isPlusHeart = false;
        ResetFullLike();
    }

    public void ResetFullLike()
    {
        if (!IsLikesLevel) return;
        MaxLike = 1;
        ShowLike();
    }

    /// <summary>Everything has come: the bar isn't needed any more.</summary>
    public void TakeAway()
    {
        foreach (var sign in new[] { imgLike, lostLike, likeMark }) sign.GameObject.SetActive(false);
        Get<AnimFoodBarWait>()!.Stop();
        leaving.Enabled = true;
    }

    /// <summary>A dish has come and others are still missing.</summary>
    public void AddTimes(float _time)
    {
        if (_fillAmount <= 0) return;
        isAddTime = true;
        timeTemp = Math.Min(timeTemp + _time, times);
        var (before, now) = (mood, MoodOf(_fillAmount));
        Feel(now);
        if (now == before) return;
        if (now == Mood.Calm)
        {
            if (IsLikesLevel) timeTemp = Math.Max(timeTemp, times * CalmPart + LeastReprieve);
            ResetFullLike();
            TimeBar.Color = Refreshed;
        }
        if (now == Mood.Sad) _CusScript.isPlusHeart = true;
    }

    /// <summary>Calms the guest with a booster; a lost like comes back.</summary>
    public void AddTimesBoost(float _time)
    {
        timeTemp = Math.Min(timeTemp + _time, times);
        TimeBar.PictureName = Green;
        TimeBar.FillAmount = _fillAmount;
        _CusScript.Feeling = Mood.Calm;
        ReturnLike();
        if (mood == Mood.Calm || MoodOf(_fillAmount) != Mood.Calm) return;
        // Seen at once, also while a lesson lets the guests' time rest.
        Feel(Mood.Calm);
        TimeBar.Color = Color.White;
        MaxLike = 1;
    }

    protected override void OnEnable()
    {
        boderRedBubble.GameObject.SetActive(false);
        MaxLike = 1;
        mood = Mood.Calm;
        if (_CusScript.MoveTarget == Target.GOTOBAR)
        {
            _CusScript.Feeling = Mood.Calm;
            TimeBar.PictureName = Green;
            TimeBar.Color = Color.White;
            timeTemp = times;
            TimeBar.FillAmount = 1;
        }
        imgLike.GameObject.SetActive(!_CusScript.isPlusHeart && IsLikesLevel);
        lostLike.GameObject.SetActive(false);
        likeMark.GameObject.SetActive(IsLikesLevel);
    }

    protected override void OnDisable()
    {
        _timeWait?.Stop();
        leaving.Enabled = false;
    }

    protected override void OnFrame()
    {
        Warn();
        if (IsResting) return;
        timeTemp -= Clock.Delta;
        var glide = GlideSpeed * Clock.Delta;
        TimeBar.FillAmount = Math.Clamp(_fillAmount, TimeBar.FillAmount - glide, TimeBar.FillAmount + glide);
        imgLike.GameObject.LocalRotation = _fillAmount < LikeInDanger ? Tremor * MathF.Sin(TremorSpeed * timeTemp) : 0;
        var now = MoodOf(_fillAmount);
        if (now != mood)
        {
            Feel(now);
            TimeBar.Color = Color.White;
            if (now == Mood.Calm)
            {
                MaxLike = 1;
                ResetFullLike();
                return;
            }
            LoseLike();
            if (now == Mood.Sad) _CusScript.isPlusHeart = true;
            BaseTutorial.HelpImpatient();
        }
        else if (timeTemp <= 0)
        {
            GiveUp();
        }
    }

    private static Mood MoodOf(float left) => left >= CalmPart ? Mood.Calm : left >= 0.25f ? Mood.Sad : Mood.Angry;

    private void GiveUp()
    {
        _CusScript.LeaveHungry();
    }

    private void Feel(Mood next)
    {
        mood = next;
        TimeBar.PictureName = next switch { Mood.Calm => Green, Mood.Sad => Yellow, _ => Red };
        _CusScript.Feeling = next;
        _timeWait?.Stop();
        _timeWait = StartRoutine(CheckStateAnim(next));
    }

    private void LoseLike()
    {
        MaxLike = 0;
        var like = imgLike.GameObject;
        if (!like.ActiveSelf) return;
        like.SetActive(false);
        AudioManage.instance.PlayShowError();
        lostLike.GameObject.SetActive(true);
        lostLike.GameObject.TweenScale(1.4f, 0.5f).Ease(Ease.Punch);
        _CusScript.ShowLostLike();
        TopBar.instance?.Advice.TellLostLike();
    }

    private void ReturnLike()
    {
        if (!_CusScript.isPlusHeart) return;
        _CusScript.isPlusHeart = false;
        if (IsLikesLevel) ShowLike();
        else imgLike.GameObject.SetActive(false);
    }

    // A like that was lost and comes back is seen as clearly as its loss.
    private void ShowLike()
    {
        var like = imgLike.GameObject;
        if (like.ActiveSelf) return;
        lostLike.GameObject.SetActive(false);
        like.SetActive(true);
        like.LocalScale = new Vector2(2.4f);
        like.TweenScale(1, 0.6f).Ease(Ease.OutBack);
    }

    private IEnumerator<Wait> CheckStateAnim(Mood shown)
    {
        _CusScript.Beam(isAddTime);
        yield return Wait.Seconds(isAddTime ? GladTime : 0);
        _CusScript.Beam(false);
        if (shown != Mood.Calm) _CusScript.StopIdleCorotine();
        if (!_CusScript.isServe) _CusScript.Stand(shown);
        isAddTime = false;
    }

    private void Warn()
    {
        var isWarning = TimeBar.PictureName != Green && _CusScript.ProductID.Count > 0;
        var isLate = isWarning && (mood == Mood.Angry || timeTemp < DishTime);
        var beat = isLate ? (1 - MathF.Cos(timeTemp / PulseTime * MathF.Tau)) / 2 : 0;
        boderRedBubble.GameObject.SetActive(isWarning);
        boderRedBubble.Color = (TimeBar.PictureName == Red ? LastChance : Hurry) with { A = isLate ? LeastRim + (1 - LeastRim) * beat : 1 };
        _CusScript.StatusObj.BubbleOrder.LocalScale = new Vector2(1 + PulseSize * beat);
    }
}
