using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DailyTaskTests : MapViewFixture
{
    private static DailyTaskController Popup => DailyTaskController.intance!;

    private static List<DailyTaskObj> Today => GameSetting.LstDailyObj;

    [Fact]
    public void Eight_tasks_open_three_chests_and_midnight_brings_new_ones_even_while_the_player_looks()
    {
        Game.Time.UtcNow = new DateTime(2026, 12, 30, 22, 0, 0, DateTimeKind.Utc);
        Start();
        Assert.Equal((8, false), (Today.Count, DailyTaskController.HasNews));
        foreach (var task in Today.ToList()) GameSetting.AddScoreDailyTask(task.idTask, task.Goal);
        Assert.True(DailyTaskController.HasNews);
        Show();
        for (var claimed = 1; claimed <= 8; claimed++)
        {
            var (task, owned) = (Today[0], MyFirebaseTracking.Owned);
            Press(Popup.GameObject.GetAll<DailyTaskItem>().SelectMany(static row => row.GameObject.GetAll<Button>()).First(static button => button.GameObject.ActiveInHierarchy && button.LabelOf().GameObject.Get<Localize>()?.Term == "Clam"));
            Assert.Equal(-1, Today.Find(each => each.idTask == task.idTask)!.perDone);
            Assert.NotEqual(owned, MyFirebaseTracking.Owned);
            Assert.Null(BoxReward2020.Instance);
            Game.Run(1.5);
            foreach (var (chest, needed) in new[] { (0, 2), (1, 4), (2, 8) })
            {
                var before = StoredSettings.Has($"CLAIM_GIFT_DAILYTASK{chest}");
                Popup.ClickGift(chest);
                Game.Step(2);
                Assert.Equal(before || claimed >= needed, StoredSettings.Has($"CLAIM_GIFT_DAILYTASK{chest}"));
                Assert.Equal(!before && claimed >= needed ? $"feature/task/opening_{chest + 1}" : null, BoxReward2020.Instance?.GameObject.GetInChildren<Rig>()!.DataName);
                Game.Celebrate();
            }
        }
        Assert.False(DailyTaskController.HasNews);

        Game.Time.UtcNow += TimeSpan.FromHours(2.5);
        // Something is counted before the window notices.
        GameSetting.AddScoreDailyTask(Today[0].idTask, 1);
        Game.Run(1.5);
        Assert.Equal((8, 8), (Today.Count(static task => task is { scoreCurrent: 0, perDone: 0 }), Popup.GameObject.GetAll<DailyTaskItem>().Count(static row => row.btnGo.GameObject.ActiveInHierarchy)));
        Popup.ClickGift(2);
        Game.Step(2);
        Assert.Null(BoxReward2020.Instance);
    }

    [Fact]
    public void Another_task_costs_a_video_then_gems_and_begins_at_nothing()
    {
        Start(gems: 3);
        Show();
        var group = Today[0].group;
        var seen = new List<int> { Today[0].idTask };
        GameSetting.AddScoreDailyTask(seen[0], 1);
        for (var i = 1; i <= 5; i++)
        {
            var row = Popup.GameObject.GetAll<DailyTaskItem>().First();
            Press(row.GameObject.GetAll<Button>().First(static button => button.Name == "replay"));
            var task = Today.Find(each => each.group == group)!;
            Assert.Equal((i <= 4, 0), (task.idTask != seen[^1], task.scoreCurrent));
            Assert.Equal((i < 4 ? 3 : 1, i >= 4), (GameConstan.GetGem(), MiniTopbar.Instance is { show: true }));
            seen.Add(task.idTask);
        }
        Assert.NotNull(GameLoop.Find<ShopAI>());
    }

    [Fact]
    public void Go_leads_from_every_task_to_a_place_where_it_can_be_done()
    {
        foreach (var (group, tasks) in ConnectDB._tableDailyTask)
        {
            for (var place = 1; place <= tasks.Count; place++)
            {
                Game.Restart(true);
                Start();
                StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, place);
                GameSetting.OnSetdataDailyTask();
                Show();
                var (map, row) = (Scenes.Current, Popup.GameObject.GetAll<DailyTaskItem>().ElementAt(Today.FindIndex(task => task.group == group)));
                row.btnGo.Click!();
                Assert.True(Game.RunUntil(() => DailyTaskController.intance == null && (Scenes.Current != map || IsAnythingOpen()), 5), $"{tasks[place - 1].Content} leads nowhere");
            }
        }
    }

    /// <summary>A task, the world of the player, whether its later garden or its first kitchen is open, and the window that "Go" brings.</summary>
    [Theory]
    [InlineData(DailyTaskId.Decorations, 1, true, "ChooseDecorate")]
    [InlineData(DailyTaskId.Upgrades, 2, true, "UpgradeController")]
    [InlineData(DailyTaskId.Upgrades, 2, false, "")]
    public void Go_leads_only_where_the_player_can_already_go(int task, int world, bool isOpen, string window)
    {
        Open(world: world, level: world == 1 ? 40 : 1, gate: 41, change: () =>
        {
            GameData.OnSetLevelUnlock(1, 90);
            GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DAILYTASK, 1);
            GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_TASK, 1);
            if (isOpen) DataManager.GetInstance().GetDataRes(5).UnlockRes = "ok";
        });
        var (group, tasks) = ConnectDB._tableDailyTask.First(group => group.Value.Exists(row => row.IdTask == task));
        StoredSettings.SetInt(PlayerPrefKey.SHOW_DAILY_TASK + group, tasks.FindIndex(row => row.IdTask == task) + 1);
        GameSetting.OnSetdataDailyTask();
        Show();
        Popup.GameObject.GetAll<DailyTaskItem>().ElementAt(Today.FindIndex(shown => shown.idTask == task)).btnGo.Click!();
        Game.Run(0.5);
        var opened = UIController.Instance!._parent.Children.Where(static shown => shown.ActiveSelf).SelectMany(static shown => shown.GetAll<PopupBase>()).Select(static shown => shown.GetType().Name);
        if (window.Length > 0) Assert.Contains(window, opened);
        else Assert.DoesNotContain("UpgradeController", opened);
    }

    private static bool IsAnythingOpen() =>
        UIController.Instance!._parent.Children.Any(static shown => shown.ActiveSelf && shown.Get<PopupBase>() is not (null or MiniTopbar));

    private void Start(int gems = 0)
    {
        Open(level: 25, gate: 31, change: () =>
        {
            DataManager.GetInstance().m_DataCurrency.Gems = gems;
            foreach (var lesson in new[] { PlayerPrefKey.TUTORIAL_DAILYTASK, PlayerPrefKey.TUTORIAL_DAILY_TASK }) GameSetting.SetTutorial(lesson, 1);
        });
    }

    private void Show()
    {
        UIController.Instance!.InitDailyTask();
        Game.Run(2);
    }

    private void Press(Button button)
    {
        Taps.Press(button.GameObject);
        Game.Step(4);
    }
}
