using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The screen before a level, opened by a tap on the map.</summary>
public sealed class LevelScreenTests : MapViewFixture
{
    private static LevelScreen Shown => GameLoop.Find<LevelScreen>()!;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Theory]
    [InlineData(0, "8-1", 0f, 1, 1)]
    [InlineData(1, "8-2", 0.5f, 0, 1)]
    [InlineData(2, "8-3", 1f, 0, 0)]
    public void A_level_shows_its_next_star_and_what_still_waits_there(int stars, string title, float progress, int keys, int gemsOfSecond)
    {
        Open(change: () => DataManager.GetInstance().SetLevelStage(1, 8, stars));
        Tap(8);
        Assert.EndsWith(title, Shown.txtLevel.Text);
        Assert.Equal((progress, stars), (Shown.ProcessRank.Value, Shown.LstImgrank.Count(static star => star.PictureName == "ui/star")));
        Assert.Equal((keys, gemsOfSecond, 2), (Visible(Shown.LstObjKey), Visible(Shown.lstGemStage2), Visible(Shown.lstGemStage3)));
        Assert.Contains($"{GameSetting.GOAL}", Shown.txtGoal1.Text);
        Taps.Press(Shown.btnClose);
        Game.Step(3);
        Assert.False(IsLevelScreenOpen);
    }

    [Fact]
    public void Only_the_star_that_is_played_next_tells_the_number_of_its_goal()
    {
        Open(change: static () => DataManager.GetInstance().SetLevelStage(1, 8, 1));
        Tap(8);
        Assert.Equal(
            [$"{ConnectDB.RoundOf(1, 8, 2)!.Goal}", "New challenge"],
            Shown.objProgress.GetAll<Label>().Where(static label => label.GameObject.ActiveInHierarchy && label.Text.Length > 0).Select(static label => label.Text));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_tap_on_the_goal_explains_it(int type)
    {
        Open();
        Tap(8);
        var screen = Shown;
        screen.GameObject.SetActive(false);
        GameSetting.Type_Level = type;
        screen.GameObject.SetActive(true);
        Game.Run(0.7);
        Press(screen.goal1Parent);
        Assert.Contains($"{GameSetting.GOAL}", UIWarningHandle.Instance!.txtContent.Text);
    }

    [Fact]
    public void Playing_spends_what_was_chosen_and_nothing_that_is_free()
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            foreach (var booster in new[] { BOOST_TYPE.BOOST1, BOOST_TYPE.BOOST3, BOOST_TYPE.BOOST6 }) Wallet.SetBooster(booster, 3);
            Wallet.InfinityBoostFastDozadud = GameSetting.ConvertTimeToString(Clock.UtcNow.AddMinutes(30));
        });
        Tap(8);
        Press(Shown.LstBoost[0]);
        Press(Shown.LstBoost[2]);
        Press(Shown.LstBoost[2]);
        Press(Shown.LstBoost[1]);
        Assert.Equal((true, false, 3), (GameSetting.isNofire, GameSetting.isDoubleCoin, Wallet.Boost1));
        Taps.Press(Shown.btnPlay);
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame));
        Game.Run(1);
        Assert.Equal((true, true, false), (GameSetting.isNofire, GameSetting.isUsingFaskcook, GameSetting.isDoubleCoin));
        Assert.Equal((2, 3, 3), (Wallet.Boost1, Wallet.Boost6, Wallet.Boost3));
    }

    [Theory]
    [InlineData(0.5, "29:5")]
    [InlineData(2, "01:59:5")]
    [InlineData(25, "24:59:5")]
    public void A_free_booster_shows_how_long_it_is_free(double hours, string time)
    {
        Open(level: 30, gate: 31, change: () => Wallet.InfinityBoostNoFire = GameSetting.ConvertTimeToString(Clock.UtcNow.AddHours(hours)));
        Tap(8);
        Game.Run(1);
        Assert.Contains(Shown.LstBoost[0].GetAll<Label>(), label => label.Text.StartsWith(time, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void A_level_that_the_kitchen_cant_pay_for_leads_to_better_dishes(int foods, bool isNeeded)
    {
        const int Dough = 4;
        Open(level: 6, change: () =>
        {
            LessonPlayer.KnowAll();
            var data = DataManager.GetInstance();
            data.SetLevelStage(1, 5, 1);
            foreach (var item in (int[])[1, 2, 9]) data.SetItemUpgradeData(1, item, 2);
            foreach (var item in (int[])[3, Dough, 5, 7]) data.SetItemUpgradeData(1, item, foods);
            GameConstan.AddCoin("", "", "", 500, false);
        });
        Tap(5);
        Assert.Equal(
            isNeeded,
            Shown.objCondition.Parent!.GetAll<Label>().Any(static label => label.GameObject.ActiveInHierarchy && label.Text == Localization.Translate("Tips/Tip11")));
        Taps.Press(Shown.btnUpgrade);
        Game.Run(1);
        Assert.Equal(isNeeded, UpgradeController.Instance!.Recommended()?.id == Dough);
        Assert.Equal(isNeeded, UpgradeController.Instance.itemManager.GroupCarrot.ActiveSelf);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(8, false)]
    public void A_hand_shows_new_players_the_way_into_the_level(int level, bool isShown)
    {
        Open(level: level, change: static () =>
        {
            foreach (var lesson in (string[])["TUTORIAL_UPGRADE", "TUTORIAL_UPGRADE2"]) DataManager.GetInstance().SetTutorial(lesson, 1);
        });
        Tap(level);
        Assert.False(IsHandShown());
        Game.Run(1.2);
        Assert.Equal(isShown, IsHandShown());

        static bool IsHandShown() => Shown.btnPlay.GameObject.Find("Hint/Hand")!.ActiveInHierarchy;
    }

    [Fact]
    public void The_way_into_a_level_stays_in_its_place_when_boosters_come()
    {
        Open(level: 30, gate: 31);
        Tap(8);
        var screen = Shown;
        var (play, upgrade) = (screen.btnPlay.GameObject, screen.btnUpgrade.GameObject);
        var places = (play.Position, upgrade.Position);
        screen.Hide();
        foreach (var booster in (int[])[1, 3, 6, 11, 26]) DataManager.GetInstance().SetTutorial($"TUTORIAL_BOOST_{booster}", 0);
        (DataManager.GetInstance().GetDataWorld(1).UnlockState, GameSetting.Num_Levels) = (5, 5);
        screen.GameObject.SetActive(true);
        Game.Run(0.7);
        Assert.False(screen.LstBoost[0].ActiveInHierarchy);
        Assert.Equal(places, (play.Position, upgrade.Position));
    }

    [Fact]
    public void What_a_booster_does_is_said_when_it_is_chosen()
    {
        Open(level: 30, gate: 31, change: static () => Wallet.SetBooster(BOOST_TYPE.BOOST1, 3));
        Tap(8);
        Press(Shown.LstBoost[0]);
        Assert.Contains(Shown.GameObject.GetAll<Label>(), static label => label.GameObject.ActiveInHierarchy && label.Text == "Food can't burn.");
    }

    [Fact]
    public void Without_a_heart_there_is_no_level()
    {
        Open(change: static () => GameConstan.AddHeart(-GameConstan.GetHeart(), false));
        GameConstan.AddHeart(-GameConstan.GetHeart(), false);
        Tap(9);
        Assert.False(IsLevelScreenOpen);
        Assert.NotNull(PopupHeart.Instance);
    }

    [Fact]
    public void A_closed_booster_tells_when_it_opens_and_an_empty_one_leads_to_the_shop()
    {
        Open();
        Tap(9);
        Assert.Contains(Shown.LstBoost[4].GetAll<Label>(), static label => label.GameObject.ActiveInHierarchy && label.Text == "Level 20");
        Press(Shown.LstBoost[4]);
        Assert.Contains("20-1", UIWarningHandle.Instance!.txtContent.Text);
        Game.Run(3);
        Press(Shown.LstBoost[0]);
        Assert.Equal((false, true), (IsLevelScreenOpen, GameSetting.isBuyBosster));
    }

    [Fact]
    public void A_chosen_booster_stays_chosen_while_the_player_looks_into_the_kitchen()
    {
        Open(change: static () =>
        {
            Wallet.SetBooster(BOOST_TYPE.BOOST1, 3);
            foreach (var lesson in (string[])["TUTORIAL_UPGRADE", "TUTORIAL_UPGRADE2"]) DataManager.GetInstance().SetTutorial(lesson, 1);
        });
        Tap(9);
        Press(Shown.LstBoost[0]);
        Press(Shown.btnUpgrade.GameObject);
        Game.Run(0.5);
        DataManager.GetInstance().GetDataAchievement().ShowAchieNotice = false;
        Press(UpgradeController.Instance!.btnClose.GameObject);
        Game.Run(2);
        Assert.True(IsLevelScreenOpen);
        Assert.True(GameSetting.isNofire);
        Press(Shown.btnClose.GameObject);
        Tap(8);
        Assert.False(GameSetting.isNofire);
    }

    private static int Visible(IEnumerable<GameObject> marks) => marks.Count(static mark => mark.ActiveInHierarchy);

    private void Tap(int level)
    {
        Path.Scroll(level, 0);
        Game.Step();
        Taps.Press(Path.NodeOf(level)!);
        Game.Run(0.7);
    }

    private void Press(GameObject button)
    {
        Taps.Press(button);
        Game.Step(3);
    }
}
