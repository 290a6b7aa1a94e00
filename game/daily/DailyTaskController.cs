namespace Talmoria;

/// <summary>The tasks of the day and their chests.</summary>
public sealed partial class DailyTaskController : PopupOnMap
{
    private const float FillTime = 0.5f;
    private const float BubbleTime = 3;
    private const string ChestPicture = "feature/task/chest_";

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
        if (BoxReward2020.Instance != null || !CanClaimGift(chest)) return;
        AudioManage.instance.PlayButtonNormalClick();
        StoredSettings.SetText(ClaimOf(chest), "Ok");
        Give("DAILY_TASK_PROGRESS_CLAIM", LoadDataGift(chest), CheckGift);
        CheckGift();
    }

    /// <summary>Gives rewards and shows them below the counters that they belong to.</summary>
    public void Give(string source, IEnumerable<(REWARD_TYPE, int)> rewards, Action closed)
    {
        HideBubble();
        UIController.Instance?.ShowStrip(true, true, true, this);
        var given = new RewardGrant(source, "earned", source).Give(rewards).Given;
        ButtonMap.Instance?.CheckShowNoticeDailyTask();
        BoxReward2020.Present(given, () =>
        {
            MiniTopbar.Instance?.Release(this);
            if (Alive(this)) closed();
        });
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
        if (BoxReward2020.Instance != null) return;
        AudioManage.instance.PlayButtonClose();
        MiniTopbar.Instance?.Release(this);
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
            check.SetActive(Claimed >= Thresholds[i]);
            count.SetActive(Claimed < Thresholds[i]);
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
