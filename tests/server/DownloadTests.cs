using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A game whose content folder lacks the second world and the second garden, and a server that has them.</summary>
public sealed class DownloadTests : IDisposable
{
    private static readonly string[] LeftOut = ["map2", "res5", "res6", "res7", "res8", "deco2"];

    private readonly ServerFixture house = new();

    public void Dispose() => house.Dispose();

    [Fact]
    public void The_way_to_a_world_that_is_missing_fetches_it()
    {
        Begin(1);
        house.Game.Load(1);
        house.IsCut = true;
        UIMapHandle.Instance!.LoadingMap(2);
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<UINoInternetHandle>() != null, 5));
        GameLoop.Find<UINoInternetHandle>()!.Close();
        house.Game.Run(1);
        Assert.Equal(("SceneMap1", null), (Scenes.Current.Name, LoadingController.Instance));

        UIMapHandle.Instance!.LoadingMap(2);
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<UINoInternetHandle>() != null, 5));
        house.IsCut = false;
        GameLoop.Find<UINoInternetHandle>()!.OnClickCloseButton();
        Assert.True(house.Game.WaitFor(static () => Scenes.Current.Name == "SceneMap2", 20));
        Assert.NotNull(Pictures.Find(AtlasFile.Open(ContentFolder.File("map2.atlas")).Pictures[0].Name));
        Assert.Equal((true, false), (ContentPack.OfRestaurant(5).IsThere, ContentPack.OfRestaurant(6).IsThere));
    }

    [Fact]
    public void A_player_of_a_world_that_is_missing_gets_it_at_the_start_or_goes_on_in_the_first_one()
    {
        Begin(2);
        house.IsCut = true;
        house.Game.Load(0);
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<UINoInternetHandle>() != null, 10));
        GameLoop.Find<UINoInternetHandle>()!.Close();
        Assert.True(house.Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1", 10));

        house.IsCut = false;
        Begin(2);
        house.Game.Load(0);
        Assert.True(house.Game.WaitFor(static () => Scenes.Current.Name == "SceneMap2", 20));
    }

    /// <summary>Whether the player goes there from the map, or the game begins anew, as for another player; and the world in which the save goes on.</summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    [InlineData(true, 2)]
    public void Nobody_has_to_wait_for_a_world_from_a_slow_server(bool isOnMap, int world)
    {
        Begin(1);
        house.Held = "map2.zip";
        house.Game.Load(1);
        house.Game.Run(1);
        GameSetting.GoTo(world);
        StoredSettings.SetInt("WorldMap", world);
        if (isOnMap) UIController.Instance!.LoadingMap(2);
        else LoadingNew.LoadingData(0);
        Assert.True(house.Game.RunUntil(static () => GameLoop.Find<DownloadHandle>()?.GameObject.GetInChildren<BackButton>() is { } close && Taps.CanPress(close.GameObject), 10));
        house.Game.Strike(Key.Escape);
        house.LetGo();
        Assert.True(house.Game.RunUntil(static () => (Scenes.Current.Name, GameSetting.IDWorldMap, GameLoop.Find<LoadingCover>()) == ("SceneMap1", 1, null), 10));
        house.Game.Run(5);
        // Nor does the next start wait for it.
        Assert.Equal(("SceneMap1", 1), (Scenes.Current.Name, StoredSettings.GetInt("WorldMap")));
    }

    [Fact]
    public void Nobody_has_to_wait_for_a_garden_from_a_slow_server()
    {
        Begin(1);
        house.Held = "decorate2.zip";
        house.Game.Load(1);
        UIController.Instance!.InitChooseDecorate();
        house.Game.Run(1);
        GameLoop.Find<ChooseDecorate>()!.lstClone[1].StartDownloadDeco();
        house.Game.Strike(Key.Escape);
        Assert.Null(GameLoop.Find<ChooseDecorate>());
        house.LetGo();
        Assert.True(house.Game.WaitFor(static () => ContentPack.OfSecondArea().IsThere, 10));
        house.Game.Run(2);
        Assert.Equal("SceneMap1", Scenes.Current.Name);
    }

    [Fact]
    public void A_world_that_is_fetched_anew_shows_its_new_pictures_at_once()
    {
        Begin(2);
        Directory.CreateDirectory(ContentFolder.Downloaded);
        foreach (var bundle in (string[])["map2", "res5"]) File.Copy(ContentFolder.File("start.atlas"), Path.Combine(ContentFolder.Downloaded, bundle + ".atlas"));
        house.Game.Load(0);
        Assert.True(house.Game.WaitFor(static () => Scenes.Current.Name == "SceneMap2", 20));
        Assert.NotNull(Pictures.Find(AtlasFile.Open(ContentFolder.File("map2.atlas")).Pictures[0].Name));
    }

    [Fact]
    public void A_missing_kitchen_comes_with_the_first_tap_on_it_and_a_newer_one_again()
    {
        Begin(1);
        house.Game.Load(1);
        // What another device has ordered for it may arrive here.
        UIController.Instance!.ShowUpgradeDone(2, 6);
        house.Game.Run(1);
        ItemUpgradeDone.instance!.Hide();
        Assert.DoesNotContain(house.Game.LogLines, static line => line.Contains("res6", StringComparison.Ordinal));

        UIMapHandle.Instance!.OnShowUpgradeRes(6);
        Assert.Null(UpgradeController.Instance);
        var popup = DownloadBundleRestaurant.Instance!;
        Assert.True(house.Game.WaitFor(() => !Alive(popup), 10));
        Assert.True(UIController.HasKitchen(6));

        // The save of another player doesn't take content away, a new version does.
        DataSyncUtils.DeleteAllKeyWithIgnore();
        Assert.True(ContentPack.OfRestaurant(6).IsThere);
        ResMap.dicRestaurant[6].versionDown++;
        Assert.False(ContentPack.OfRestaurant(6).IsThere);
    }

    [Fact]
    public void Other_tables_of_the_server_count_from_the_next_start_on()
    {
        house.Play("first");
        Assert.True(house.Game.WaitFor(static () => GameSetting.OpenLoginFb == 1, 10));
        house.Game.Run(1);
        Assert.False(StoredSettings.Has("NextVersionDB"));

        house.Play("first");
        LeaveOut([], "tables");
        Directory.CreateDirectory(ContentFolder.File("tables"));
        File.WriteAllText(ContentFolder.File("tables/Version.json"), """{"Version":"0.1"}""");
        File.WriteAllText(ContentFolder.File("tables/Shop.json"), """{"999":{"ID":999}}""");
        File.WriteAllText(ContentFolder.File("tables/Dropped.json"), "{}");
        Assert.True(house.Game.WaitFor(static () => StoredSettings.Has("NextVersionDB"), 10));
        ConnectDB.LoadInfoVersion();
        Assert.Equal("0.1", GameSetting.strVersion);

        house.Play("first");
        VersionFile.AdoptTables();
        // The server's lacked a row of the game's own.
        Assert.Equal((true, false), (File.Exists(DataFolder.File("Database/Map.json")), File.Exists(DataFolder.File("Database/Shop.json"))));
        File.WriteAllText(DataFolder.File("Database/Version.json"), """{"Version":"7.0"}""");
        ConnectDB.LoadInfoVersion();
        Assert.Equal("7.0", GameSetting.strVersion);
    }

    // Starts the device's game anew, with a player who has passed the first level and was in a world.
    private void Begin(int world)
    {
        house.Play("first");
        LeaveOut(LeftOut);
        GameSetting.SetTutorial("Tutorial11", 1);
        StoredSettings.SetInt("WorldMap", world);
        ConnectDB.LoadDataGame();
    }

    // The content folder of such a game: everything else, by links.
    private static void LeaveOut(string[] bundles, string folderLeftOut = "")
    {
        var folder = Directory.CreateDirectory(DataFolder.File("shipped")).FullName;
        foreach (var entry in Directory.GetFileSystemEntries(ContentFolder.Path))
        {
            var (name, link) = (Path.GetFileName(entry), Path.Combine(folder, Path.GetFileName(entry)));
            if (!bundles.Contains(name.Split('.')[0]) && name != folderLeftOut && !Path.Exists(link)) File.CreateSymbolicLink(link, entry);
        }
        ContentFolder.Path = folder;
    }
}
