using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class AchievementTests : MapViewFixture
{
    private const int Combos = 4;
    private const int Orders = 3;

    private static DataAchievement Saved => DataManager.GetInstance().GetDataAchievement();

    [Fact]
    public void What_was_reached_in_a_level_is_told_once_on_the_map_and_paid_once_in_the_list()
    {
        Open(change: static () =>
        {
            DataManager.GetInstance().SetTutorial("Tutorial11", 1);
            Saved.AddScoreAchiment(Combos, 90);
        });
        ManageLevel.ContinueByItself();
        Assert.True(Game.RunUntil(static () => achievementNotice.Showing, 10));
        Assert.True(IsLevelScreenOpen);
        var notice = GameLoop.Find<achievementNotice>()!;
        Assert.Contains(notice.GameObject.GetAll<Label>(), static label => label.Text == "Combo Beginner II");
        Game.Run(1);
        Taps.Press(notice.GameObject.GetAll<Button>().Single(static button => button.GameObject.ActiveInHierarchy));
        Game.Run(1);

        var gems = GameConstan.GetGem();
        Claim();
        Claim();
        Game.Run(2);
        Assert.Equal((gems + 6, 2, null), (GameConstan.GetGem(), Saved.GetLevelDoneAchiment(Combos), BoxReward2020.Instance));
        Claim();
        Assert.Equal(gems + 6, GameConstan.GetGem());

        // Only many gems come in a chest.
        Saved.SetData(new ModelAchievement { id = Combos, score = 1000, levelDone = 4 });
        AchievementControl.intance!.Refesh();
        Claim();
        CloseChest();
        Assert.Equal((gems + 36, 5), (GameConstan.GetGem(), Saved.GetLevelDoneAchiment(Combos)));

        // One such show is enough while the list is open.
        Saved.SetData(new ModelAchievement { id = Combos, score = 1000, levelDone = 4 });
        AchievementControl.intance!.Refesh();
        Claim();
        Game.Run(1);
        Assert.Equal((gems + 66, null), (GameConstan.GetGem(), BoxReward2020.Instance));

        AchievementControl.intance!.Hide();
        ManageLevel.ContinueByItself();
        UIMapHandle.Instance!.InitAutoShowPopup();
        Game.Run(1);
        Assert.True(IsLevelScreenOpen);
        Assert.DoesNotContain(
            GameLoop.All<achievementNotice>().SelectMany(static notice => notice.GameObject.GetAll<Label>()),
            static label => label.Text.StartsWith("Combo", StringComparison.Ordinal));
        Assert.DoesNotContain(Game.LogLines, static line => line.Contains("picture", StringComparison.Ordinal));
    }

    [Fact]
    public void Only_rows_that_were_claimed_go_when_another_is_claimed_while_the_chest_of_the_first_fades()
    {
        Open(change: static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1));
        foreach (var id in new[] { 1, 2, 3, 5 }) Saved.SetData(new ModelAchievement { id = id, score = 50000, levelDone = 4 });
        UIController.Instance!.InitPopupUIAchievements();
        Game.Run(1.5);
        var rows = GameLoop.All<AchievementItem>().Take(2).ToArray();
        rows[0].ClickBtnClaim();
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance!.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        BoxReward2020.Instance!.Hide();
        rows[1].ClickBtnClaim();
        Game.Run(0.4);
        Assert.NotNull(BoxReward2020.Instance);
        Assert.False(Game.RunUntil(static () => GameLoop.All<AchievementItem>().Any(static row => row.GameObject.AnchoredPosition.X != 0), 3));
        Assert.Equal(2, ConnectDB.ListAchivementObj.Count(static achievement => Saved.GetLevelDoneAchiment(achievement.archivnetType) == 5));
    }

    [Fact]
    public void The_notice_holds_nothing_up_and_leaves_by_itself()
    {
        Open(change: static () => Saved.AddScoreAchiment(Orders, 100));
        ManageLevel.ContinueByItself();
        UIMapHandle.Instance!.InitAutoShowPopup();
        Game.Run(1);
        var play = UIController.Instance!._objLevelScreen!.GameObject.GetAll<LevelScreen>().Single().btnPlay;
        Assert.Equal((true, true), (achievementNotice.Showing, Taps.CanPress(play.GameObject)));
        Game.Run(4);
        Assert.Equal((false, 0, true), (achievementNotice.Showing, UIController.Instance._parent.GetAll<achievementNotice>().Count(), IsLevelScreenOpen));
    }

    [Fact]
    public void Kitchens_and_worlds_that_are_not_open_stay_out_of_the_list()
    {
        Open();
        ConnectDB.OnSetdataAchie();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 17, 18, 19, 20, 21, 22, 23, 24], Listed());
        DataManager.GetInstance().GetDataRes(5).UnlockRes = "ok";
        ConnectDB.OnSetdataAchie();
        Assert.Equal([28, 29, 30, 43], Listed().Where(static id => id > 24));
    }

    [Fact]
    public void What_can_be_claimed_stands_first_and_what_is_complete_last()
    {
        Open();
        foreach (var (id, score, claimed) in new[] { (Orders, 50, 0), (Combos, 60, 1), (1, 100, 5), (2, 200, 1) })
        {
            Saved.SetData(new ModelAchievement { id = id, score = score, levelDone = claimed });
        }
        ConnectDB.OnSetdataAchie();
        var order = ConnectDB.ListAchivementObj.Select(static achievement => achievement.archivnetType).ToArray();
        Assert.Equal(2, order[0]);
        Assert.True(Array.IndexOf(order, Combos) < Array.IndexOf(order, Orders));
        Assert.Equal(1, order[^1]);
        Assert.True(AchievementControl.CanClaim);
    }

    private static int[] Listed() => [.. ConnectDB.ListAchivementObj.Select(static achievement => achievement.archivnetType).Order()];

    private void Claim()
    {
        if (GameLoop.All<AchievementItem>().FirstOrDefault(static row => row.archivnetType == Combos && row.GameObject.ActiveInHierarchy) is { } row) row.ClickBtnClaim();
        Game.Step(3);
    }

    private void CloseChest()
    {
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance!.GameObject.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(BoxReward2020.Instance!.GameObject.Find("Tap")!);
        Game.Run(3);
        Assert.Null(BoxReward2020.Instance);
    }
}
