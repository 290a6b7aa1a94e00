namespace Talmoria;

/// <summary>Counts the guests to come or the seconds left. The last seconds beat, and so do the guests when the goal needs every one of them.</summary>
public sealed class LevelCounter : Component
{
    private const float ClockSize = 0.35f;
    private const int MostGuests = 29;
    private const int LastSeconds = 10;
    private const float ShakeTime = 0.08f;
    private const float LossTime = 0.7f;
    private const float PulseTime = 0.6f;
    private const float BeatTime = 1;

    private static readonly float[] Shake = [-12, 12, -10, 9, -6, 4, 0];
    private static readonly Color Alarming = new(1, 0.8f, 0.2f);

    public Image IconTypeLevel = null!;
    public Label txtCUS_NUM = null!;
    public Button btnInfoGoal1 = null!;

    /// <summary>The last seconds have been announced.</summary>
    public bool under5s;

    /// <summary>The counter shows seconds.</summary>
    public bool isTypeLevelTimes => GameSetting.CUS_NUM > MostGuests;

    private EffectClock clockAlarm = null!;
    private SoundSource ticking = null!;
    private Tween mourning;
    private int shownTime;
    private float beat;

    public static LevelCounter AddTo(GameObject board)
    {
        var root = board.Area("Counter", 0, 5, 110, 60);
        return root.Add<LevelCounter>(counter =>
        {
            root.Fill("ui/pill", 14, 0, 94, 48, 0.9f);
            counter.txtCUS_NUM = root.Text("", 25, 2, 54, 40, 28, "Plum");
            counter.IconTypeLevel = root.Icon("ui/level/limit_customers", -20, 0, 56, 56);
            counter.clockAlarm = counter.IconTypeLevel.GameObject.Add<EffectClock>(static alarm => alarm.Enabled = false);
            counter.ticking = root.Add<SoundSource>(static ticking => ticking.Clip = Sounds.Get("Sounds/snd_TimeClock"));
            counter.btnInfoGoal1 = root.InfoButton();
        });
    }

    /// <summary>Begins with what the level gives.</summary>
    public void Show()
    {
        if (GameSetting.HasClock)
        {
            IconTypeLevel.PictureName = "ui/level/bar_clock";
            IconTypeLevel.SetNativeSize();
            IconTypeLevel.GameObject.Size *= ClockSize;
        }
        else
        {
            IconTypeLevel.PictureName = "ui/level/limit_customers";
            txtCUS_NUM.GameObject.LocalPosition = new Vector2(25, 0);
        }
        btnInfoGoal1.Explain(isTypeLevelTimes ? "TargetMode2" : "TargetMode1");
        if (isTypeLevelTimes) ShowTime(GameSetting.CUS_NUM);
        else txtCUS_NUM.Text = $"{GameSetting.CUS_NUM}";
    }

    /// <summary>Shows the seconds that are left.</summary>
    public void ShowTime(int time)
    {
        if (time != shownTime) ShowSecond(time);
        if (time == LastSeconds && !under5s)
        {
            clockAlarm.Enabled = true;
            ticking.Play();
            under5s = true;
        }
        if (time > LastSeconds) under5s = false;
        if (time is 0 or > LastSeconds) ticking.Stop();
    }

    // It is heard as long as the last seconds run.
    protected override void OnFrame()
    {
        if (GameSetting.LevelState != LevelState.Playing) ticking.Stop();
        else if (GameSetting.isOnPause || TutorialManage.Instance is { isTutorial: true }) ticking.Pause();
        else ticking.Resume();
    }

    /// <summary>A guest was lost: the counter shakes its head.</summary>
    public void ShowLoss()
    {
        mourning.Kill(true);
        var (rest, steps) = (GameObject.LocalPosition.X, GameObject.TweenSequence());
        foreach (var way in Shake) steps.Then(GameObject.TweenLocalX(rest + way, ShakeTime));
        mourning = steps;
        GameObject.LocalScale = Vector2.One;
        GameObject.TweenScale(1.3f, LossTime).Ease(Ease.Punch);
    }

    /// <summary>The number of guests beats when nobody else will come and the goal needs every one of them.</summary>
    public void ShowWhoCounts()
    {
        beat -= Clock.Delta;
        if (beat > 0 || GameSetting.HasClock || GameManage.Instance is not { CusNum_Level: 0 }) return;
        beat = BeatTime;
        var waiting = GameSetting.LstCustomerCreate.Where(static guest => guest is { isServe: false, isLeave: false });
        var possible = GameSetting.Type_Level switch
        {
            LevelGoal.Dishes => waiting.Sum(static guest => guest.ProductID.Count),
            LevelGoal.Likes => waiting.Count(static guest => guest.StatusObj.TimeLest.MaxLike > 0),
            _ => 0,
        };
        if (possible > 0 && GameManage.Score + possible == GameSetting.GOAL) GameObject.TweenScale(1.25f, PulseTime).Ease(Ease.Punch);
    }

    private void ShowSecond(int time)
    {
        shownTime = time;
        txtCUS_NUM.Text = $"{time}";
        var isLast = time <= LastSeconds;
        txtCUS_NUM.Color = isLast ? Alarming : Color.White;
        GameObject.LocalScale = Vector2.One;
        if (isLast) GameObject.TweenScale(1.15f + 0.02f * (LastSeconds - time), PulseTime).Ease(Ease.Punch);
    }
}
