namespace Talmoria;

/// <summary>A task of the day: how far it is, and its reward, the way to it, or another task in its place.</summary>
public sealed class DailyTaskItem : Component
{
    public const float Step = 100;

    private const float Width = 980;
    private const float Height = 94;
    private const float MoveTime = 0.5f;
    private const int GemPrice = (int)REWARD_TYPE.Gems;

    private int group;
    private bool isClaim;
    private Image back = null!;
    private Image IconReward = null!;
    private Label txtReward = null!;
    private Label txtMetal = null!;
    private Label txtName = null!;
    private ProgressView process = null!;
    private GameObject objChoose = null!;
    private Button btnRefesh = null!;
    private GameObject objWatch = null!;
    private GameObject price = null!;
    private Button btnClaim = null!;

    /// <summary>Leads to what the task asks for.</summary>
    public Button btnGo { get; private set; } = null!;

    private DailyTaskObj Task => GameSetting.LstDailyObj.Find(task => task.group == group) ?? new DailyTaskObj();

    private static int Replaced
    {
        get => StoredSettings.GetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5);
        set => StoredSettings.SetInt(PlayerPrefKey.DAILYTASK_NUM_WATCHED_F5, value);
    }

    private static bool IsFreeForVideo => Replaced < ConnectDB.DailyTaskRefresh.NumAds;

    /// <summary>Makes the row of a group's task.</summary>
    public static DailyTaskItem Create(GameObject list, int group, int place)
    {
        var back = list.Fill("ui/panel/row", 0, 0, Width, Height);
        var row = back.GameObject;
        (row.Name, row.Anchor, row.AnchoredPosition) = ("Task", new Vector2(0.5f, 1), PlaceOf(place));
        return row.Add<DailyTaskItem>(item =>
        {
            (item.group, item.back) = (group, back);
            var reward = row.Reward((int)REWARD_TYPE.Coins, "", -430, 3, 74);
            (item.IconReward, item.txtReward) = (reward.Icon, reward.Count);
            row.Picture("ui/reward/medal", -346, 8, 50);
            item.txtMetal = row.Text("", -346, -22, 60, 26, 20, "Brown");
            item.txtName = row.Text("", -66, 24, 470, 36, 25, align: HorizontalAlign.Left);
            item.process = row.Progress(-66, -20, 470, Tone.Blue);
            item.btnGo = row.WideButton("Goto", 386, 0, 168, Tone.Orange, 70, item.checkGO);
            item.btnClaim = row.WideButton("Clam", 386, 0, 168, height: 70, click: item.ClickBtnClaim);
            item.objChoose = row.Picture("ui/boost/chosen", 386, 0, 62).GameObject;
            item.btnRefesh = row.RoundButton("ui/button/replay", 246, 1, 66, item.ClickbtnRefesh);
            item.objWatch = row.Picture("ui/icon/video", 272, -22, 38).GameObject;
            item.price = row.Area("Price", 246, -34, 70, 30);
            item.price.Picture("ui/reward/gem", -14, 0, 30);
            item.price.Text($"{ConnectDB.DailyTaskRefresh.Numprice}", 14, 0, 34, 30, 24, "Brown");
            item.CheckData();
            row.LocalScale = Vector2.Zero;
            row.TweenScale(1, 0.25f).Delay(0.25f + 0.045f * place).Ease(Ease.OutBack);
        });
    }

    /// <summary>Shows the task as it stands now.</summary>
    public void CheckData()
    {
        var task = Task;
        var (isDone, isTaken) = (task.perDone >= 1, task.perDone < 0);
        back.PictureName = isDone ? "ui/panel/row_own" : isTaken ? "ui/panel/row_dim" : "ui/panel/row";
        IconReward.PictureName = RewardPictures.Of(task.rewardType);
        txtReward.Text = OfferKit.Count((REWARD_TYPE)task.rewardType, task.numReward);
        txtMetal.Text = $"x{task.Metal}";
        txtName.Text = Localization.Translate($"DailyTask/DailyName{task.idTask}").Replace("{0}", $"{task.Goal}", StringComparison.Ordinal);
        process.Bar.Value = Math.Min(1, (float)task.scoreCurrent / Math.Max(1, task.Goal));
        process.Fill.PictureName = "ui/panel/bar_m_fill_" + (isDone || isTaken ? "green" : "blue");
        process.Text.Text = $"{Math.Min(task.scoreCurrent, task.Goal)}/{task.Goal}";
        btnGo.GameObject.SetActive(!isDone && !isTaken);
        btnClaim.GameObject.SetActive(isDone);
        objChoose.SetActive(isTaken);
        var canReplace = !isDone && !isTaken && ConnectDB._tableDailyTask[group].Count > 1;
        btnRefesh.GameObject.SetActive(canReplace);
        objWatch.SetActive(canReplace && IsFreeForVideo);
        price.SetActive(canReplace && !IsFreeForVideo);
    }

    /// <summary>Moves up or down to a place of the list.</summary>
    public void MoveTo(int place) => GameObject.TweenAnchoredPosition(PlaceOf(place), MoveTime).Delay(MoveTime);

    /// <summary>Shrinks away and appears at a place of the list.</summary>
    public void SinkTo(int place) => GameObject.TweenScale(0, MoveTime).Delay(MoveTime).OnDone(() =>
    {
        GameObject.AnchoredPosition = PlaceOf(place);
        CheckData();
        GameObject.TweenScale(1, 0.2f).Ease(Ease.OutBack);
        isClaim = false;
    });

    private static Vector2 PlaceOf(int place) => new(0, -Step / 2 - place * Step);

    private void checkGO()
    {
        AudioManage.instance.PlayButtonNormalClick();
        DailyTaskWay.Go(Task.idTask);
    }

    private void ClickBtnClaim()
    {
        if (isClaim || BoxReward2020.Instance is { HoldsUp: true }) return;
        isClaim = true;
        var task = Task;
        StoredSettings.SetText(PlayerPrefKey.DONE_DAILY_TASK + task.idTask, "ok");
        GameSetting.OnSetdataDailyTask();
        AudioManage.instance.PlayIapSound();
        DailyTaskController.intance!.Give((REWARD_TYPE)task.rewardType, task.numReward, IconReward.GameObject);
        DailyTaskController.intance!.AnimProcess(this);
    }

    private void ClickbtnRefesh()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (IsFreeForVideo)
        {
            VideoOffer.Watch("DefaultRewardedVideo", "Ads_DailyTaskItem", () =>
            {
                Replaced++;
                Replace();
            });
            return;
        }
        var refresh = ConnectDB.DailyTaskRefresh;
        if (refresh.Typeprice != GemPrice) return;
        if (!UIController.HasGems(refresh.Numprice)) return;
        DailyTaskController.intance!.ShowCounters(false, true, false);
        GameConstan.AddGem("BUY_DAILY_TASK", "spent", "RefreshDailyTask", -refresh.Numprice, true);
        MyFirebaseTracking.ClickBuyItem("RefreshDailyTask", "RefreshDailyTask", false);
        Replace();
    }

    private void Replace()
    {
        DailyTaskController.Replace(group);
        if (!Alive(this)) return;
        DailyTaskController.intance?.Refresh();
        GameObject.LocalScale = new Vector2(1, 0);
        GameObject.TweenScale(1, 0.25f).Ease(Ease.OutBack);
    }
}
