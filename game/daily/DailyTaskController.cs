namespace Talmoria;

/// <summary>The tasks of the day and their chests.</summary>
public sealed partial class DailyTaskController : PopupOnMap
{
    private const float FillTime = 0.5f;
    private const float BubbleTime = 3;
    private const float CountersStay = 1.4f;
    private const string ChestPicture = "feature/task/chest_";
    private const string ChestFigure = "feature/task/opening_";

    private static Instance<DailyTaskController> instance;

    private readonly List<DailyTaskItem> LstIem = [];
    private readonly List<(Button Button, Image Light, GameObject Check, GameObject Count)> chests = [];
    private ScrollView scrollDaily = null!;
    private ProgressBar process = null!;
    private Label txtNumberDone = null!;
    private GameObject Bubble = null!;
    private int shownChest = -1;

    public static DailyTaskController? intance => instance.Value;

    /// <summary>The chest that the first two tasks open.</summary>
    public GameObject FirstChest => chests[0].Button.GameObject;

    /// <summary>The button that leads to the first task.</summary>
    public GameObject? FirstWay => LstIem.FirstOrDefault()?.btnGo.GameObject;

    public override NamePopups GetNamePopup() => NamePopups.DailyTask;

    /// <summary>Opens a chest that is reached, and shows what is in any other one.</summary>
    public void ClickGift(int chest)
    {
        if (CanClaimGift(chest)) ClaimGift(chest);
        else ShowRewardGift(chest);
    }

    public void ClaimGift(int chest)
    {
        if (BoxReward2020.Instance is { HoldsUp: true } || !CanClaimGift(chest)) return;
        AudioManage.instance.PlayButtonNormalClick();
        StoredSettings.SetText(ClaimOf(chest), "Ok");
        var given = Give("DAILY_TASK_PROGRESS_CLAIM", LoadDataGift(chest));
        BoxReward2020.Present<BoxReward2020>($"{ChestFigure}{chest + 1}", given, () =>
        {
            if (Alive(this)) CheckGift();
        });
        CheckGift();
    }

    /// <summary>Gives the reward of a task. It flies from its row to its counter, which is there for as long as that takes.</summary>
    public void Give(REWARD_TYPE type, int quantity, GameObject shown)
    {
        ShowCounters(type == REWARD_TYPE.Coins, type == REWARD_TYPE.Gems, type is REWARD_TYPE.Heart or REWARD_TYPE.HeartIntiny);
        Give("DAILY_TASK_CLAIM", [(type, quantity)]);
        SingleFlight.Fly(shown, type, GameObject);
    }

    /// <summary>Shows counters for a moment, while something reaches them or is paid.</summary>
    public void ShowCounters(bool coins, bool gems, bool hearts)
    {
        HideCounters();
        if (coins || gems || hearts) UIController.Instance?.ShowStrip(coins, gems, hearts, this);
        Delay(HideCounters, CountersStay);
    }

    /// <summary>Counts a reward that was taken, and lets its row go to the end of the list.</summary>
    public void AnimProcess(DailyTaskItem claimed)
    {
        // Midnight may have brought other rows meanwhile.
        if (!LstIem.Remove(claimed)) return;
        txtNumberDone.Text = $"{Claimed}/{Tasks}";
        process.MoveTo((float)Claimed / Tasks, FillTime);
        Delay(CheckGift, FillTime);
        LstIem.Add(claimed);
        claimed.SinkTo(LstIem.Count - 1);
        for (var i = 0; i < LstIem.Count - 1; i++) LstIem[i].MoveTo(i);
    }

    /// <summary>Shows all rows and their prices again.</summary>
    public void Refresh()
    {
        foreach (var row in LstIem) row.CheckData();
    }

    public override void Hide()
    {
        if (BoxReward2020.Instance is { HoldsUp: true }) return;
        HideCounters();
        AchievementControl.CheckShowAchievement();
        base.Hide();
    }

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowDay();
    }

    protected override void OnDestroy() => instance.Clear(this);

    private List<(REWARD_TYPE Type, int Quantity)> Give(string source, IEnumerable<(REWARD_TYPE, int)> rewards)
    {
        HideBubble();
        var given = new RewardGrant(source, "earned", source).Give(rewards).Given;
        ButtonMap.Instance?.CheckShowNoticeDailyTask();
        return given;
    }

    private void HideCounters()
    {
        Cancel(HideCounters);
        MiniTopbar.Instance?.Release(this);
    }

    // Also when midnight passes while the popup is open.
    private void ShowDay()
    {
        CheckDay();
        foreach (var row in LstIem) row.GameObject.Destroy();
        LstIem.Clear();
        scrollDaily.Content.Size = new Vector2(scrollDaily.Content.Size.X, GameSetting.LstDailyObj.Count * DailyTaskItem.Step);
        foreach (var task in GameSetting.LstDailyObj) LstIem.Add(DailyTaskItem.Create(scrollDaily.Content, task.group, LstIem.Count));
        scrollDaily.ScrollToTop();
        (process.Value, txtNumberDone.Text) = ((float)Claimed / Tasks, $"{Claimed}/{Tasks}");
        CheckGift();
    }

    private void CheckGift()
    {
        for (var i = 0; i < chests.Count; i++)
        {
            var (button, light, check, count) = chests[i];
            var isTaken = StoredSettings.Has(ClaimOf(i));
            button.Image!.PictureName = $"{ChestPicture}{i + 1}{(isTaken ? "_open" : "")}";
            button.Image.Alpha = isTaken ? 0.75f : 1;
            light.GameObject.SetActive(CanClaimGift(i));
            if (button.GameObject.Get<EffectGift>() is { } shaking) shaking.Enabled = CanClaimGift(i);
            var isReached = Claimed >= Thresholds[i];
            // What is reached while the player looks is ticked before their eyes.
            if (isReached && !check.ActiveSelf) check.GetOrAdd<CircleEffect>();
            check.SetActive(isReached);
            count.SetActive(!isReached);
        }
        if (CanClaimGift(0)) MoreTutorialBase.Begin(TypeMoreTutorial.TutorialDailyTask);
    }

    private void ShowRewardGift(int chest)
    {
        AudioManage.instance.PlayButtonNormalClick();
        var isOpen = shownChest == chest;
        HideBubble();
        if (isOpen) return;
        shownChest = chest;
        var rewards = LoadDataGift(chest);
        Bubble = BubbleOver(chests[chest].Button.GameObject, rewards);
        Delay(HideBubble, BubbleTime);
    }

    private void HideBubble()
    {
        Cancel(HideBubble);
        shownChest = -1;
        if (Alive(Bubble)) Bubble.Destroy();
    }
}
