using System.Text.Json.Nodes;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What is noted about the game: names, kinds and orders on which earlier figures rest.</summary>
public sealed class AnalyticsTests : PopupFixture
{
    private static RecordedAnalytics Notes => (RecordedAnalytics)Services.Analytics;

    public AnalyticsTests()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1, 2);
        GameSetting.Num_Levels = 12;
        DataManager.GetInstance().SetLevelStage(1, 12, 1);
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Current_Coins) = (1, 300, 320);
    }

    public static TheoryData<string, Action, string> Catalogue => new()
    {
        { "LevelStart_2_2_12", MyFirebaseTracking.LevelStart, "level=12 res_id=2 res_level_id='0' sceneName=''" },
        { "Gamewin_2_2_12", MyFirebaseTracking.TrackingGamewin, "level=12 res_id=2 Dishes='0' Likes='0' Coins='320' Type_Level='1' GOAL='300'" },
        { "Gamelose_Extra_2_12", static () => MyFirebaseTracking.TrackingGameloseExtra(4), "level=12 res_id=2 Dishes='0' Likes='0' Coins='320' Type_Level='1' GOAL='300' Gamelost=4" },
        { "LevelWin", static () => MyFirebaseTracking.TrackLevelGamewin(300, 15, 5), "current_lvl='2_2_12' point=320 target_type='0_1_0' target_value='300' coin_by_food=300 coin_by_combo=15 coin_by_tip=5 bstNofire=0 bstTimer=0 bstPrice=0 bstFastcook=0 res_id=2 sceneName=''" },
        { "CompleteTutorial_first_tutorial", static () => MyFirebaseTracking.CompleteTutorial("first tutorial"), "level=12 res_id=2 res_level_id='0' sceneName='' tutorialName='first_tutorial'" },
        { "Change_Mission_Gem", static () => MyFirebaseTracking.TrackChangeMission("Gem", true), "is_tester='True'" },
        { "Watch_ads_btnAds_Rest3_Lv31_to_Lv41", static () => MyFirebaseTracking.TrackAdsMap(3, 31, 41, false), "res_id=3 LevelFirst=31 LevelEnd=41 is_tester='False'" },
        { "TreoDownload", static () => MyFirebaseTracking.TrackFreezeDownload("res2", "0%"), "location='res2' detail='0%' level=12 res_id=2" },
        { "ClickAdsReward", static () => ByteBrewTracking.TrackClickAdsReward(null, "Ads_Map"), "Level='12' Restaurant='2' WorldMap='1' Location='Ads_Map'" },
        { "IAP_CLICK_BUY", static () => ByteBrewTracking.TrackIAPClickBuy("SHOP", "CLICK_OPEN", "Scene_Map"), "PopupName='SHOP' Type='CLICK_OPEN' Definition='Scene_Map' Level='12' Restaurant='2' WorldMap='1'" },
    };

    [Theory]
    [MemberData(nameof(Catalogue))]
    public void An_event_has_its_name_and_its_values_in_their_order(string name, Action note, string values)
    {
        note();
        var (_, parameters) = Notes.Events.Single(noted => noted.Name == name);
        Assert.Equal(values, string.Join(" ", parameters.Select(static value => value.Value is string text ? $"{value.Name}='{text}'" : $"{value.Name}={value.Value}")));
    }

    [Fact]
    public void A_change_of_the_wallet_tells_what_was_there_before()
    {
        GameConstan.AddGem("Spent", "spent", "test", 130 - GameConstan.GetGem(), true);
        Notes.Events.Clear();
        GameConstan.AddGem("Spent", "spent", "test", -30, true);
        var noted = Notes.Events.Where(static noted => noted.Name == "GemChange")
            .Select(static noted => noted.Parameters.ToDictionary(static value => value.Name, static value => value.Value))
            .ToList();
        Assert.Contains(
            noted,
            static values => (values.GetValueOrDefault("value_before"), values.GetValueOrDefault("value_change_new"), values.GetValueOrDefault("value_after")) is (130, -30, 100));
        Assert.Contains(
            noted,
            static values => (values.GetValueOrDefault("ValueBefor"), values.GetValueOrDefault("ValueChange"), values.GetValueOrDefault("ValueAfter")) is ("130", "-30", "100"));
    }

    [Fact]
    public void Play_time_is_noted_until_a_restaurant_is_complete()
    {
        MyFirebaseTracking.TrackingTimePlay();
        Assert.Empty(Notes.Events);
        Game.Time.UtcNow = Game.Time.UtcNow.AddMinutes(10);
        MyFirebaseTracking.TrackCompleteRes(1, false);
        MyFirebaseTracking.TrackingTimePlay();
        MyFirebaseTracking.TrackingTimePlay();
        Assert.Equal(["Complete_Res1", "TimePlayingRes1>=10Min", "TimePlayingRes2>=10Min", "TimePlayingRes3>=10Min", "TimePlayingRes4>=10Min", "TimePlayingRes2<10Min", "TimePlayingRes3<10Min", "TimePlayingRes4<10Min"], Notes.Events.Select(static noted => noted.Name));
    }

    /// <summary>The file with remote values, and what then holds: the distance of two ratings, interstitials, and what the player is taken for.</summary>
    [Theory]
    [InlineData(null, 7, 1, PredictionRemote.DEFAULT)]
    [InlineData("{}", 5, 1, PredictionRemote.DEFAULT)]
    [InlineData("""{"type_user":2,"Rate_Num":4,"Ads_Num":2,"Ads_On":0,"SP_Num":1,"SP_On":0}""", 4, 0, PredictionRemote.MORE_IAP)]
    [InlineData("""{"type_user":2,"Rate_Num":4,"Ads_Num":2}""", 5, 1, PredictionRemote.DEFAULT)]
    public void Remote_values_are_taken_whole_or_not_at_all(string? prediction, int rate, int ads, PredictionRemote type)
    {
        (GameSetting.Rate_Num, GameSetting.Ads_On) = (7, 1);
        if (prediction != null) DataFolder.WriteText("remote.json", new JsonObject { ["User_Prediction"] = prediction }.ToJsonString());
        MyFirebase.Start();
        MyFirebase.Start();
        Assert.Equal((rate, ads, type, "2"), (GameSetting.Rate_Num, GameSetting.Ads_On, GameSetting.TypeOfPredict, Notes.Properties["SESSION_COUNT"]));
    }

    [Fact]
    public void Whoever_wants_to_see_the_notes_gets_a_file_that_never_grows_large()
    {
        var file = DataFolder.File("notes.jsonl");
        var notes = new FileAnalytics(file);
        notes.Send("Some", ("level", 3), ("place", "map"));
        Assert.Equal(3, (int)JsonNode.Parse(File.ReadAllText(file))!["values"]!["level"]!);
        for (var i = 0; i < 30; i++) notes.SetProperty("long", new string('x', 50_000));
        Assert.InRange(new FileInfo(file).Length, 1, 1_200_000);
    }
}
