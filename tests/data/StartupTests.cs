using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>From the title to the first scene, and from scene to scene.</summary>
public sealed class StartupTests : IDisposable
{
    private readonly HeadlessGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(ReachabilityStatus.Verified, "de", "German")]
    [InlineData(ReachabilityStatus.Offline, "pt", "English")]
    public void The_first_start_leads_into_the_first_level_and_the_next_one_to_the_map(ReachabilityStatus network, string device, string language)
    {
        Begin(network, device);
        Assert.Equal((1, 1, 5), (GameSetting.IDRestaurant, GameSetting.Num_Levels, GameConstan.GetHeart()));
        Assert.Equal("SceneGamePlay", Arrive());
        Assert.Equal(language, Localization.CurrentLanguage);

        game.Restart();
        Begin(network, "fr");
        Assert.Equal("SceneGamePlay", Arrive());
        GameSetting.SetTutorial("Tutorial11", 1);

        game.Restart();
        Begin(network, "fr");
        Assert.Equal("SceneMap1", Arrive());
        Assert.Equal(language, Localization.CurrentLanguage);
    }

    [Theory]
    [InlineData(2, "SceneMap2", 5)]
    [InlineData(9, "SceneMap1", 1)]
    public void Who_was_in_another_world_starts_there_if_it_exists(int world, string scene, int restaurant)
    {
        StoredSettings.SetInt("WorldMap", world);
        GameSetting.SetTutorial("Tutorial11", 1);
        game.Restart();
        Begin();
        Assert.Equal((scene, restaurant), (Arrive(), GameSetting.IDRestaurant));
    }

    [Fact]
    public void Who_turns_to_another_window_while_the_game_loads_finds_it_ready()
    {
        game.Load(0);
        GameLoop.Pause(true);
        Assert.True(game.RunUntil(static () => Scenes.Current.Name == "SceneGamePlay", 10));
    }

    [Fact]
    public void No_tip_comes_twice_in_a_row()
    {
        Begin();
        Arrive();
        var seen = Enumerable.Range(0, 200).Select(_ =>
        {
            var tips = Scenes.Kept.Add("Tips");
            var text = tips.Add<Label>();
            tips.Add<ControlLoading>(shown => shown.tip = text);
            game.Step();
            var tip = text.Text;
            tips.Destroy();
            return tip;
        }).ToArray();
        Assert.Equal(31, seen.Distinct().Count());
        Assert.All(seen.Zip(seen.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void The_terms_are_asked_for_once_and_keep_the_game_waiting()
    {
        GameSetting.Polycy_remote = 1;
        StoredSettings.SetText("WEB_SITE", "https://example.org/");
        game.Restart();
        game.Load(0);
        game.Run(5);
        Assert.Equal("DownloadData", Scenes.Current.Name);
        var buttons = GameLoop.Find<PolycyControl>()!.GameObject.GetAll<Button>().ToArray();
        Taps.Press(buttons.Single(static button => button.Name is not ("Accept" or "Code")));
        game.Run(0.5);
        Assert.Equal(["https://example.org/privacy/"], ((RecordedDevice)Services.Device).OpenedLinks);
        Taps.Press(buttons.Single(static button => button.Name == "Accept"));
        Assert.Equal("SceneGamePlay", Arrive());

        game.Restart();
        game.Load(0);
        Assert.Equal("SceneGamePlay", Arrive());
    }

    [Fact]
    public void Who_has_played_already_isnt_greeted_as_a_new_player()
    {
        GameSetting.SetTutorial("Tutorial11", 1);
        GameSetting.Polycy_remote = 1;
        game.Restart();
        game.Load(0);
        Assert.Equal("SceneMap1", Arrive());
    }

    [Fact]
    public void Terms_that_are_asked_for_after_signing_out_can_be_accepted()
    {
        Begin();
        Arrive();
        game.Run(1);
        GameSetting.Polycy_remote = 1;
        LoadingNew.LoadingData(0);
        Assert.True(game.RunUntil(static () => GameLoop.Find<PolycyControl>() != null, 10));
        game.Run(1);
        Taps.Press(GameLoop.Find<PolycyControl>()!.GameObject.GetAll<Button>().Single(static button => button.Name == "Accept"));
        Assert.Equal("SceneGamePlay", Arrive());
    }

    [Fact]
    public void Terms_that_are_switched_on_while_the_title_is_shown_are_asked_for_at_once()
    {
        Serve("""{"Polycy_remote":"1"}""");
        game.Load(0);
        game.Run(5);
        Assert.Equal(("DownloadData", true), (Scenes.Current.Name, GameLoop.Find<PolycyControl>() != null));
    }

    /// <summary>A remote value for this version of the game, and where its tables are fetched then.</summary>
    [Theory]
    [InlineData("https://elsewhere.org/tables.zip", "https://elsewhere.org/tables.zip")]
    [InlineData("http://kitchen.local/tables.zip", "http://kitchen.local/tables.zip")]
    [InlineData("http://elsewhere.org/tables.zip", "http://kitchen.local/rk//Talmoria/android/ver1.8.1/Database.zip?time=")]
    [InlineData("http://kitchen.local.elsewhere.org/tables.zip", "http://kitchen.local/rk//Talmoria/android/ver1.8.1/Database.zip?time=")]
    public void Tables_come_from_where_a_remote_value_says_if_that_is_safe(string told, string fetched)
    {
        DataFolder.WriteText("remote.json", $$"""{"DBUrl{{Services.Device.AppVersion}}":"{{told}}"}""");
        var web = Serve("""{"db":"7"}""");
        game.Load(0);
        Assert.True(game.WaitFor(() => web.Requests.Exists(static request => request.SaveTo != null), 10));
        Assert.Equal(fetched, web.Requests.Find(static request => request.SaveTo != null)!.Address);
    }

    [Fact]
    public void An_update_that_can_be_had_nowhere_keeps_nobody_out()
    {
        GameSetting.SetTutorial("Tutorial11", 1);
        StoredSettings.SetText(VersionFile.Installed, "1");
        DataFolder.WriteText("Database/Version.json", """{"Version":"99.0","Content":"","ForceUpdate":"YES","State":"ON"}""");
        game.Restart();
        game.Load(0);
        Assert.True(game.RunUntil(static () => GameLoop.Find<CheckNewVersion>() != null, 20));
        game.Run(1);
        Taps.Press(GameLoop.Find<CheckNewVersion>()!.GameObject.GetAll<Button>().First(static button => Taps.CanPress(button.GameObject)));
        Assert.Equal("SceneMap1", Arrive());
    }

    [Fact]
    public void A_scene_change_runs_once_and_gives_the_screen_back()
    {
        ConnectDB.LoadDataGame();
        game.Load(1);
        game.Step();
        LoadingNew.LoadingData(2);
        LoadingNew.LoadingData(1);
        Assert.True(game.RunUntil(static () => Scenes.Current.Name == "SceneMap2", 2));
        game.Run(2);
        Assert.Equal(("SceneMap2", null), (Scenes.Current.Name, LoadingNew.Instance));

        game.FailsOnErrors = false;
        LoadingNew.LoadingDataByName("SceneMap77");
        game.Run(2);
        Assert.Null(LoadingNew.Instance);
    }

    [Fact]
    public void A_world_can_be_left_again_while_the_way_to_it_still_fades()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        game.Load(1);
        game.Run(1);
        foreach (var world in (int[])[2, 1])
        {
            UIMapHandle.Instance!.LoadingMap(world);
            Assert.True(game.RunUntil(() => Scenes.Current.Name == $"SceneMap{world}", 10), $"world {world} doesn't come");
            game.Step(3);
        }
    }

    // A content server with nothing but its version file.
    private static RecordedWeb Serve(string versionFile)
    {
        StoredSettings.SetText("CONTENT_SERVER", "http://kitchen.local");
        var web = new RecordedWeb { Answer = request => request.Address.Contains("zq.json", StringComparison.Ordinal) ? WebReply.Of(versionFile) : null };
        Services.Web = web;
        return web;
    }

    private void Begin(ReachabilityStatus network = ReachabilityStatus.Verified, string language = "en")
    {
        ((FixedReachability)Services.Reachability).Change(network);
        ((RecordedDevice)Services.Device).Language = language;
        game.Load(0);
        Assert.True(game.RunUntil(static () => GameSetting.isPlayGame, 2));
    }

    private string Arrive()
    {
        Assert.True(game.RunUntil(static () => Scenes.Current.Name != "DownloadData", 3));
        return Scenes.Current.Name;
    }
}
