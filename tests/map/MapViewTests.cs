using System.Globalization;
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class MapViewTests : MapViewFixture
{
    [Theory]
    [InlineData(1, 1280, 720)]
    [InlineData(1, 960, 720)]
    [InlineData(2, 1440, 720)]
    [InlineData(2, 2520, 1080)]
    [InlineData(1, 700, 900)]
    public void Drags_flings_and_the_wheel_never_show_anything_beyond_the_land(int world, int width, int height)
    {
        Open(world);
        Game.Resize(width, height);
        Fling(new Vector2(400, 30), new Vector2(-420, -40), 30);
        Fling(new Vector2(-400, 0), new Vector2(420, 200), 60);
        foreach (var (notches, point) in new[] { (9f, new Vector2(-300, 200)), (-2, new Vector2(400, -300)), (-9, new Vector2(-400, 300)), (3, Vector2.Zero) })
        {
            Pointer.Move(point);
            Pointer.Scroll(notches);
            Watch(40);
            Fling(new Vector2(0, 200), new Vector2(300, -250), 2);
            Assert.InRange(Camera.Size, CameraMapManager.Closest, CameraMapManager.Widest);
        }
        Game.Resize(1280, 720);
        Watch(300);
        Assert.True(Camera.IsResting);
    }

    [Theory]
    [InlineData(1, 1, 3, 2)]
    [InlineData(1, 19, 21, 21)]
    [InlineData(1, 31, 31, 32)]
    [InlineData(1, 88, 90, 90)]
    [InlineData(2, 10, 11, 12)]
    [InlineData(2, 128, 130, 130)]
    public void The_next_levels_and_their_gate_stand_free_of_the_buttons(int world, int level, int gate, int last)
    {
        Open(world, level, gate);
        foreach (var (width, height) in new[] { (1280, 720), (960, 720), (1366, 768) })
        {
            Game.Resize(width, height);
            Game.Step();
            var free = Screen.Size.X / 2 - ButtonMap.ColumnWidth;
            foreach (var seen in Enumerable.Range(level, last - level + 1)) Assert.InRange(Path.NodeOf(seen)!.Position.X, 50 - free, free - 50);
        }
    }

    [Theory]
    [InlineData(20, 21, 19, "Level 20")]
    [InlineData(21, 21, 20, "Unlock")]
    [InlineData(21, 21, 18, "Level 14")]
    public void The_way_on_is_called_what_it_opens(int level, int gate, int keys, string name)
    {
        Open(level: level, gate: gate, keys: keys, change: static () =>
        {
            DataManager.GetInstance().GetDataRes(2).UnlockRes = "ok";
            for (var won = 1; won < 19; won++) DataManager.GetInstance().SetLevelStage(1, won, 1);
        });
        Assert.Equal(name, NameOfWayOn);
        if (name != "Unlock") return;
        KeyLock.OpenLandmark();
        Game.Run(1.1);
        Assert.Equal("Level 21", NameOfWayOn);
    }

    [Fact]
    public void A_tap_on_the_coins_leads_beginners_to_the_shop_too()
    {
        Open(level: 2, gate: 3);
        Game.Run(2);
        Taps.Press(TopBarMap.Instance!.imgCoins.GameObject.Parent!);
        Game.Run(0.5);
        Assert.NotNull(GameLoop.Find<ShopController>());
    }

    [Fact]
    public void The_cook_walks_on_to_the_next_level_before_anything_opens()
    {
        Open(level: 2, change: static () =>
        {
            LessonPlayer.KnowAll();
            DataManager.GetInstance().SetTutorial("Tutorial11", 1);
            UIMapHandle.isPlayGame = true;
        });
        float Left() => Path.NodeOf(2)!.LocalPosition.X - Path.Cook!.LocalPosition.X;
        var way = Left();
        Assert.NotEqual(0, way);
        Game.Run(0.15);
        Assert.InRange(Left() / way, 0.1f, 0.9f);
        Assert.False(IsLevelScreenOpen);
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 3));
        Assert.Equal(0, Left(), 0.5f);
    }

    [Fact]
    public void Only_a_key_that_flies_is_missing_above()
    {
        Open(level: 4, gate: 7);
        var keys = TopBarMap.Instance!.imgKey.GameObject.Parent!.GetAll<Label>().First(static label => label.Text.Contains('/'));
        foreach (var (flies, text) in new[] { (true, "2/90"), (false, "3/90") })
        {
            (GameSetting.isShowKey, GameSetting.isEffectKeyCard) = (true, flies);
            TopBarMap.Instance.UpdateKey();
            Assert.Equal(text, keys.Text);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_map_never_waits_for_a_key_or_card_that_starts_too_late_to_fly(bool isKey)
    {
        Open(level: 4, gate: 7);
        GameSetting.isShowKey = GameSetting.isShowCard = true;
        KeyEffect.Create(Path.GameObject, default, isKey).GameObject.SetActive(true);
        Assert.Equal((!isKey, isKey), (GameSetting.isShowKey, GameSetting.isShowCard));
    }

    [Fact]
    public void The_last_star_arrives_at_its_level_before_the_next_one_opens()
    {
        Open(level: 28, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            DataManager.GetInstance().SetTutorial("Tutorial11", 1);
            DataManager.GetInstance().SetLevelStage(1, 26, 3);
            GameSetting.Num_Levels = GameSetting.Num_LevelsTmp = 26;
            GameSetting.isEffect3star = UIMapHandle.isPlayGame = true;
        });
        Assert.True(Game.RunUntil(static () => Path.NodeOf(26)!.GetInChildren<Rig>() is { DataName: "map/level_ring" }, 1));
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen || !GameSetting.isEffect3star, 5));
        Assert.Equal((false, "map/node_won3"), (IsLevelScreenOpen, Path.NodeOf(26)!.Get<DragSelectLevel>()!.imgIcon.PictureName));
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 5));
    }

    [Fact]
    public void The_notice_of_an_update_closes_when_there_is_no_page_to_get_it_from()
    {
        Open(level: 30, gate: 31);
        UIController.Instance!.InitUpdateAvailable();
        Game.Run(1);
        Taps.Press(UpdateAvailable.Instance!.GameObject.GetAll<Button>().Single(static button => button.Name != Kit.CloseName));
        Game.Run(2);
        Assert.Null(UpdateAvailable.Instance);
    }

    [Fact]
    public void The_land_follows_the_pointer_glides_on_and_stops_under_a_finger()
    {
        Open(level: 40, gate: 41);
        var start = Camera.Place;
        Pointer.Press(new Vector2(200, -230));
        Game.Step(2);
        for (var x = 190; x >= 0; x -= 10)
        {
            Pointer.Move(new Vector2(x, -230));
            Game.Step();
        }
        Assert.Equal(start.X + 200, Camera.Place.X, 0.5f);
        Pointer.Release(new Vector2(0, -230));
        Game.Run(0.3);
        var gliding = Camera.Place.X;
        Assert.True(gliding > start.X + 250);
        Pointer.Press(new Vector2(0, -230));
        Game.Step(2);
        var held = Camera.Place.X;
        Game.Run(0.5);
        Assert.Equal(held, Camera.Place.X, 0.5f);
    }

    [Fact]
    public void The_wheel_keeps_the_point_under_the_pointer()
    {
        Open(level: 40, gate: 41);
        var point = new Vector2(250, 60);
        var land = Camera.GameObject.ToLocal(point);
        Pointer.Move(point);
        Pointer.Scroll(3);
        Game.Run(1.5);
        Assert.True(Camera.Zoom > 1.3f);
        Assert.Equal(0, Vector2.Distance(land, Camera.GameObject.ToLocal(point)), 2f);
    }

    [Theory]
    [InlineData(5, 3, "map/node_won3", true, false)]
    [InlineData(6, 2, "map/node_won2", true, false)]
    [InlineData(7, 1, "map/node_won1", true, false)]
    [InlineData(8, 0, "map/node_yellow", true, true)]
    [InlineData(10, 0, "map/node_lock_small", true, false)]
    [InlineData(11, 0, "map/node_locked", false, false)]
    [InlineData(12, 0, "map/node_locked", false, false)]
    public void A_level_shows_how_far_the_player_has_come(int level, int stars, string picture, bool showsNumber, bool hasKey)
    {
        Open(change: () => DataManager.GetInstance().SetLevelStage(1, level, stars));
        var node = Path.NodeOf(level)!.Get<DragSelectLevel>()!;
        Assert.Equal((picture, showsNumber, hasKey), (node.imgIcon.PictureName, node.txtLevel.GameObject.ActiveSelf, node.objKey.ActiveSelf));
    }

    [Theory]
    [InlineData(-300)]
    [InlineData(470)]
    public void The_name_of_a_friend_opens_where_no_button_covers_it(float x)
    {
        Open(level: 30, gate: 31);
        var node = Path.NodeOf(20)!;
        node.Get<DragSelectLevel>()!.ShowFriendLevel(new InfoFriends { id = 1, name = "Pim Pofferjes" });
        Camera.Show(node.LocalPosition - new Vector2(x, 0));
        Game.Step();
        var friend = node.GetInChildren<LoadAvata>()!;
        friend.ShowName();
        Game.Run(0.5);
        var name = friend.GameObject.GetAll<Label>().Single(static label => label.Text == "Pim Pofferjes").GameObject;
        Assert.InRange(Math.Abs(name.Position.X) + name.Size.X / 2, 0, Screen.Size.X / 2 - ButtonMap.ColumnWidth);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nobody_stands_where_the_cook_waits(int world)
    {
        var land = MapLand.Of(world);
        var standing = land.props.Where(static thing => thing.rig.StartsWith("characters/", StringComparison.Ordinal) || thing.rig is "map/sheep.json" or "map/dog.json" or "map/donkey.json");
        var crowded = standing.SelectMany(thing => land.levels.Select(level => (thing.rig, level.level, Way: land.At(thing) - land.At(level))))
            .Where(static pair => Math.Abs(pair.Way.X) < 60 && pair.Way.Y is > 0 and < 145);
        Assert.Empty(crowded);
    }

    [Theory]
    [InlineData(9, 8, 10, "Level 9 comes first!")]
    [InlineData(11, 8, 12, "Keys needed for new levels: 2")]
    public void A_locked_level_shakes_its_head_and_tells_why(int open, int keys, int level, string reason)
    {
        Open(level: open, keys: keys);
        var node = Path.NodeOf(level)!;
        Taps.Press(node);
        Game.Run(0.1);
        Assert.NotEqual(0, node.Get<DragSelectLevel>()!.imgIcon.GameObject.LocalRotation);
        Assert.Equal(reason, UIWarningHandle.Instance!.txtContent.Text);
        Game.Run(1);
        Assert.Equal(0, node.Get<DragSelectLevel>()!.imgIcon.GameObject.LocalRotation);
        Assert.False(IsLevelScreenOpen);
    }

    [Fact]
    public void What_a_locked_level_tells_hides_no_button_beside_the_map()
    {
        Open(level: 24, gate: 31);
        var buttons = ButtonMap.Instance!.GameObject;
        foreach (var arrow in buttons.GetAll<Button>().Where(static button => button.Name == "arrow_down" && Taps.CanPress(button.GameObject)).ToArray())
        {
            Taps.Press(arrow);
            Game.Step(3);
        }
        var free = Buttons();
        Assert.Contains(free, static button => button.Name == "backpack");
        foreach (var level in Enumerable.Range(25, 6).Select(level => Path.NodeOf(level)!).Where(Taps.CanPress))
        {
            Taps.Press(level);
            Game.Run(0.5);
            Assert.NotNull(UIController.Instance!.Explained);
            Assert.Equal(free, Buttons());
        }

        List<Button> Buttons() => [.. buttons.GetAll<Button>().Where(static button => Taps.CanPress(button.GameObject))];
    }

    [Fact]
    public void A_gift_that_waits_on_a_locked_level_tells_why_like_the_level()
    {
        Open(level: 9, keys: 8);
        Taps.Press(Path.NodeOf(10)!.GetAll<Image>().Single(static image => image.PictureName == RewardPictures.Of((int)REWARD_TYPE.Cupcake)).GameObject);
        Game.Run(0.1);
        Assert.Equal("Level 9 comes first!", UIWarningHandle.Instance!.txtContent.Text);
    }

    [Fact]
    public void A_tap_opens_the_level_and_a_drag_does_not()
    {
        Open(level: 9);
        var node = Path.NodeOf(9)!;
        var place = node.Position;
        Pointer.Press(place);
        Game.Step(2);
        Pointer.Move(place + new Vector2(-60, 0));
        Game.Step(2);
        Pointer.Move(place);
        Game.Step(2);
        Pointer.Release(place);
        Game.Run(1);
        Assert.False(IsLevelScreenOpen);
        Taps.Press(node);
        Game.Step(3);
        Assert.True(IsLevelScreenOpen);
        Assert.Equal((9, 1, 0), (GameSetting.Num_Levels, GameSetting.IDRestaurant, GameSetting.Tier_Level));
    }

    [Fact]
    public void The_map_speaks_another_language_at_once()
    {
        Open();
        Scenes.Current.Add("ManagerHeart").Add<ManagerHeart>();
        UIController.Instance!.InitLanguage();
        Game.Run(1);
        SettingLanguage.Instance!.ChooseLanguage(Localization.Languages.ToList().IndexOf("French"));
        Assert.Equal(Localization.Translate("Full"), ManagerHeart.Instance!.strTimeHeart);
        Assert.Equal(string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), 9), NameOfWayOn);
    }

    [Fact]
    public void Buildings_grow_with_the_player()
    {
        Open(level: 21, gate: 21, change: static () => DataManager.GetInstance().GetDataRes(2).UnlockRes = "ok");
        Assert.Equal(["map/res1", "map/res2", "map/res3_build", "map/res4_build"], Path.Sights.OfType<ResMap>().Select(static sight => sight.Figure.DataName));
        Assert.Equal([21], Path.Sights.OfType<Landmark>().Where(static sight => sight.IsReady).Select(static sight => sight.Level));
        DataManager.GetInstance().GetDataWorld(1).KeyUnlock = 31;
        Path.ReUpdateUI();
        Assert.Equal(31, Path.Sights.OfType<GateSight>().Single().Level);
        Assert.Equal("map/lm_windmill", Path.Sights.OfType<Landmark>().First(static sight => sight.Level == 21).Figure.DataName);
    }

    [Fact]
    public void Who_goes_back_to_the_first_world_finds_it_as_it_was_left()
    {
        Open(level: 90, gate: 90, change: static () => DataManager.GetInstance().GetDataWorld(1).RewardWorld = 1);
        Camera.Show(Path.NodeOf(30)!.LocalPosition);
        var left = Camera.Place;
        ObjectMap.Instance!.ClickBtnNextWorld();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap2"));
        Game.Run(0.5);
        Assert.Equal((2, MapData.map[2].maxLevelMap), (GameSetting.IDWorldMap, GameSetting.maxLevelWorld));
        Assert.NotEmpty(DataManager.GetInstance().GetDataWorld(2).FIRSTPLAYMAP);
        UIController.Instance!.InitLevelScreen();
        Assert.Contains(GameLoop.Find<LevelScreen>()!.LstBoost, static slot => slot.GetAll<Image>().Any(static image => image.PictureName == "ui/boost/boost_3_world2"));
        UIController.Instance._objLevelScreen!.Hide();
        ObjectMap.Instance!.ClickBtnPreviousWorld();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1"));
        Game.Run(0.5);
        Assert.Equal(left, Camera.Place);
    }

    [Theory]
    [InlineData(null, 60f)]
    [InlineData(0f, 2000f)]
    public void What_moves_on_the_map_still_does_after_days(float? from, float to)
    {
        var bird = Scenes.Current.Add("bird");
        var roaming = bird.Add<Roaming>(roaming => (roaming.Reach, roaming.Stretch) = (to, from is { } start ? (start, to) : null));
        var light = Scenes.Current.Add("light").Add<Turning>();
        Game.Step();
        (roaming.Speed, light.DegreesPerSecond) = (1e8f, 1e8f);
        Game.Step(60);
        (roaming.Speed, light.DegreesPerSecond) = (10, 10);
        for (var i = 0; i < 60; i++)
        {
            var (place, angle) = (bird.LocalPosition.X, light.GameObject.LocalRotation);
            Game.Step();
            Assert.Equal(10 / 60f, Math.Abs(bird.LocalPosition.X - place), 0.01f);
            Assert.Equal(10 / 60f, light.GameObject.LocalRotation - angle, 0.01f);
        }
    }

    private static string NameOfWayOn => ButtonMap.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "Play").LabelOf().Text;

    private void Fling(Vector2 from, Vector2 to, int times)
    {
        for (var i = 0; i < times; i++)
        {
            Pointer.Press(from);
            Watch(2);
            for (var part = 1; part <= 4; part++)
            {
                Pointer.Move(Vector2.Lerp(from, to, part / 4f));
                Watch(1);
            }
            Pointer.Release(to);
            Watch(i % 10 == 9 ? 60 : 3);
        }
        Watch(60);
    }

    private void Watch(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Game.Step();
            var (view, land) = (Camera.View, Camera.Land);
            var isInside = view.X > land.X - 0.1f && view.Right < land.Right + 0.1f && view.Y > land.Y - 0.1f && view.Top < land.Top + 0.1f;
            Assert.True(isInside, $"{view} shows more than {land}");
        }
    }
}
