using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class TournamentEndTests : IDisposable
{
    private static readonly TimeSpan PlayTime = TimeSpan.FromDays(5);

    private readonly ServerFixture house = new(hasPeople: true);

    public void Dispose() => house.Dispose();

    [Fact]
    public void Whoever_waits_while_points_are_counted_sees_the_results_and_takes_the_prize_once()
    {
        PlayBest();
        house.Time.Move(PlayTime + Tournament.CountingTime - TimeSpan.FromSeconds(30));
        var game = Come();
        DataManager.GetInstance().m_DataCurrency.idEventFTPlay = GameSetting.EventInfo.id;
        var gems = GameConstan.GetGem();
        ButtonMap.ClickButtonEvent();
        Assert.NotNull(GameLoop.Find<PopupWaitUpgradeLeaderBoard>());
        Assert.True(game.RunUntil(static () => EventLeaderboard.Instance != null, 40));
        Assert.Null(GameLoop.Find<PopupWaitUpgradeLeaderBoard>());
        house.Time.Move(TimeSpan.FromMinutes(1));
        Assert.True(game.RunUntil(static () => GameLoop.Find<ItemLeaderboard>() != null, 10));
        Taps.Press(ButtonOf("Clam")!);
        game.Run(2);
        BoxReward2020.Instance!.Hide();
        Assert.True(game.RunUntil(static () => EventLeaderboard.Instance == null && BoxReward2020.Instance == null, 5));
        Assert.Equal(gems + 25, GameConstan.GetGem());
        ButtonMap.ClickButtonEvent();
        Assert.True(game.RunUntil(static () => GameLoop.Find<ItemLeaderboard>() != null, 10));
        Assert.Null(ButtonOf("Clam"));
        Taps.Press(ButtonOf("Play")!);
        Assert.True(game.RunUntil(static () => EventLeaderboard.Instance == null && GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true }, 5));
    }

    [Fact]
    public void A_prize_that_nobody_has_taken_in_time_comes_by_mail_once()
    {
        PlayBest();
        house.Time.Move(TimeSpan.FromDays(8));
        var game = Come();
        for (var visit = 0; visit < 2; visit++)
        {
            GameSetting.datas = [];
            game.Load("SceneMap1");
            Assert.True(game.RunUntil(static () => GameSetting.datas.Count > 0, 10));
            Assert.Contains("number 1!", Assert.Single(GameSetting.datas, static mail => mail.title == "Your tournament prize").content);
        }
        var gems = GameConstan.GetGem();
        MailClaims.Claim(GameSetting.datas[0].id, GameSetting.datas[0].ParseRewards());
        Assert.True(game.RunUntil(() => GameConstan.GetGem() == gems + 25, 5));

        // The server's clock was a few days ahead.
        house.Time.Move(TimeSpan.FromDays(-2));
        game = Come();
        DataManager.GetInstance().m_DataCurrency.idEventFTPlay = GameSetting.EventInfo.id;
        ButtonMap.ClickButtonEvent();
        Assert.True(game.RunUntil(static () => GameLoop.Find<ItemLeaderboard>() != null, 60));
        Assert.Null(ButtonOf("Clam"));
    }

    [Fact]
    public void A_map_that_stays_open_over_the_end_of_the_week_has_the_next_fest_and_tournament()
    {
        PlayBest();
        house.Time.Move(TimeSpan.FromDays(7) - TimeSpan.FromMinutes(1));
        var game = Come();
        var (tournament, fest) = (GameSetting.EventInfo.id, GameSetting.OpenFoodFest);
        DataManager.GetInstance().m_DataCurrency.idEventFTPlay = tournament;
        ButtonMap.ClickButtonEvent();
        Assert.True(game.RunUntil(static () => EventLeaderboard.Instance != null && ButtonOf("Clam") != null, 10));
        house.Time.Move(TimeSpan.FromMinutes(2));
        game.Run(90);
        // The prize is in the mailbox by now.
        Assert.Null(EventLeaderboard.Instance);
        Assert.Equal((tournament + 1, fest + 1), (GameSetting.EventInfo.id, GameSetting.OpenFoodFest));
        Assert.True(Tournament.IsPlayed && FoodFestController.IsOn);
    }

    [Fact]
    public void A_map_that_stays_open_over_the_end_of_a_season_has_the_next_one()
    {
        var game = Come();
        Assert.True(game.RunUntil(static () => SeasonPassControl.Left > TimeSpan.Zero, 10));
        house.Time.Move(SeasonPassControl.Left - TimeSpan.FromMinutes(1));
        game = Come();
        Scenes.Current.Add("ManagerHeart").Add<ManagerHeart>();
        // The reward that gives room for more hearts is reached, and not taken.
        var season = DataManager.GetInstance().GetCurrentSeasonPass();
        (season.SSP_PURCHASE, season.SSP_POINT) = ("OK", 100);
        house.Time.Move(TimeSpan.FromMinutes(2));
        Assert.True(game.RunUntil(static () => SeasonPassControl.Left > TimeSpan.FromDays(1), 120));
        // The last one has given it, and its room ended with it.
        Assert.True(season.IsTaken(6, true));
        Assert.Equal((GameConstan.UsualHearts, $"{GameConstan.UsualHearts}"), (DataManager.GetInstance().m_DataCurrency.PlayerMaxHeart, ManagerHeart.Instance!.strNumHeart));
    }

    [Fact]
    public void A_clock_that_was_ahead_costs_nobody_a_gift()
    {
        PlayBest();
        house.Time.Move(TimeSpan.FromDays(40));
        Assert.True(Come().RunUntil(static () => GameSetting.datas is [{ title: "Your tournament prize" }], 10));
        house.Time.Move(TimeSpan.FromDays(-40));
        var game = Come();
        Assert.True(game.RunUntil(static () => GameSetting.datas.Count == 2, 10));
        var gems = GameConstan.GetGem();
        foreach (var mail in GameSetting.datas) MailClaims.Claim(mail.id, mail.ParseRewards());
        Assert.True(game.RunUntil(() => GameConstan.GetGem() == gems + 25 + 5, 5));
    }

    [Fact]
    public void The_result_comes_by_itself_once()
    {
        PlayBest();
        house.Time.Move(PlayTime + Tournament.CountingTime + TimeSpan.FromMinutes(1));
        var game = Come();
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.idEventFTPlay, wallet.TimeLoginGame) = (GameSetting.EventInfo.id, GameSetting.ConvertTimeToString(TimeUtils.StableServerTime));
        foreach (var isShown in new[] { true, false })
        {
            UIMapHandle.isPlayGame = true;
            UIMapHandle.CountWin();
            game.Load("SceneMap1");
            Assert.Equal(isShown, game.RunUntil(static () => EventLeaderboard.Instance != null, 5));
            EventLeaderboard.Instance?.Hide();
            Assert.True(game.RunUntil(static () => GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true }, 5));
        }
    }

    [Fact]
    public void The_chests_of_the_invitation_tell_what_they_hold()
    {
        var game = Come();
        UIController.Instance!.InitPopupTournament();
        game.Run(1.5);
        var chests = GameLoop.Find<FoodTournament>()!.GameObject.GetAll<Button>().Where(static button => button.Name.EndsWith("_closed", StringComparison.Ordinal)).ToList();
        Assert.Equal([4, 4, 4, 3, 2], chests.Select(chest =>
        {
            Taps.Press(chest.GameObject);
            game.Run(0.5);
            return ReviewRewardMSB.Instance!.GameObject.Find("Cells")!.Children.Count;
        }));
    }

    [Fact]
    public void The_ranking_is_there_though_nobody_tells_who_the_cooks_are()
    {
        PlayBest();
        house.OnTheWay = static (request, reply) => request.Address.EndsWith("user_info_get_list", StringComparison.Ordinal) ? WebReply.Failure("lost") : reply;
        Come();
        ButtonMap.ClickButtonEvent();
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<ItemLeaderboard>() != null, 60));
    }

    private static Button? ButtonOf(string term) =>
        EventLeaderboard.Instance!.GameObject.GetAll<Button>()
            .SingleOrDefault(button => button.GameObject.ActiveInHierarchy && button.LabelOf()?.Text == Localization.Translate(term));

    // The tournament begins on Monday.
    private void PlayBest()
    {
        var monday = ((int)DayOfWeek.Monday - (int)house.Time.GetUtcNow().DayOfWeek + 7) % 7;
        house.Time.Move(TimeSpan.FromDays(monday) - house.Time.GetUtcNow().TimeOfDay);
        Come();
        house.Write($"INSERT INTO tournament VALUES ({GameSetting.EventInfo.id}, 300, ''); INSERT INTO score (event, player, score) VALUES ({GameSetting.EventInfo.id}, {DataLoginUtils.SyncUserId}, 5000)");
    }

    private HeadlessGame Come()
    {
        var game = house.Play("cook");
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameData.OnSetLevelUnlock(1, 60);
        LessonPlayer.KnowAll();
        house.LogIn();
        game.Load("SceneMap1");
        Assert.True(game.RunUntil(static () => GameSetting.EventInfo.id != 0, 10));
        return game;
    }
}
