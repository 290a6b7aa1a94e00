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
        Game.Run(0.3);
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

    [Fact]
    public void The_buttons_stay_away_while_one_popup_leads_to_another()
    {
        Open();
        var returned = 0;
        EventDispatcher.Instance.AddListener(EventName.ShowNavi, (_, _) => returned++);
        UIController.Instance!.InitSetting();
        Game.Run(1);
        Assert.False(ButtonMap.Instance!.Showing);
        SettingControler.Instance!.OnSelectLanguage();
        Game.Run(1);
        Assert.Equal((0, false), (returned, ButtonMap.Instance!.Showing));
        UIController.Instance._parent.DestroyChildren();
        Game.Run(1);
        Assert.Equal((1, true), (returned, ButtonMap.Instance!.Showing));
    }

    [Fact]
    public void Counters_that_come_back_know_what_was_given_meanwhile()
    {
        Open();
        var gems = TopBarMap.Instance!.imgGems.GameObject.Parent!.GetAll<Label>().First(static label => int.TryParse(label.Text, out _));
        EventDispatcher.Instance.Dispatch(EventName.HideNavi, null);
        new RewardGrant("test").Give(REWARD_TYPE.Gems, 5);
        EventDispatcher.Instance.Dispatch(EventName.ShowNavi, null);
        Game.Run(2);
        Assert.Equal($"{GameConstan.GetGem()}", gems.Text);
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
    [InlineData(960)]
    [InlineData(1440)]
    public void The_counters_leave_room_for_the_buttons_in_the_corner(int width)
    {
        Game.Resize(width, 720);
        Open();
        Game.Run(2);
        var cards = TopBarMap.Instance!.imgCard.GameObject.Parent!;
        var mail = ButtonMap.Instance!.Find("mail")!;
        Assert.True(cards.ToCanvas(new Vector2(cards.Rect.Right, 0)).X < mail.ToCanvas(new Vector2(mail.Rect.X, 0)).X);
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

    [Fact]
    public void A_locked_level_shakes_its_head_and_opens_nothing()
    {
        Open();
        var node = Path.NodeOf(10)!;
        Taps.Press(node);
        Game.Run(0.1);
        Assert.NotEqual(0, node.Get<DragSelectLevel>()!.imgIcon.GameObject.LocalRotation);
        Game.Run(1);
        Assert.Equal(0, node.Get<DragSelectLevel>()!.imgIcon.GameObject.LocalRotation);
        Assert.False(IsLevelScreenOpen);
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
        Assert.Equal(string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), 9), ButtonMap.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "Play").LabelOf().Text);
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
        ObjectMap.Instance!.ClickBtnPreviousWorld();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap1"));
        Game.Run(0.5);
        Assert.Equal(left, Camera.Place);
    }

    [Fact]
    public void A_customer_offers_hearts_once_a_day_to_whoever_has_lost_some()
    {
        static GameObject? Waiting() => GameLoop.Find<AdsCustomer>()!.GameObject.Find("Figure/Tap") is { ActiveInHierarchy: true } customer ? customer : null;
        Open(level: 12, gate: 21);
        Game.Run(3);
        Assert.Null(Waiting());
        GameConstan.AddHeart(-2, false);
        Game.Run(3);
        Taps.Press(Waiting()!);
        Game.Run(1.5);
        Taps.Press(CustomerAds.Instance!.GameObject.GetAll<Button>().Single(static button => button.Name != Kit.CloseName).GameObject);
        Game.Step(3);
        Game.Celebrate();
        Game.Run(3);
        Assert.Equal((30, null), (StoredSettings.GetInt("TIME_INFINITY_HEART"), Waiting()));
    }

    // All that a player without a network and without a running event has around the map.
    [Theory]
    [InlineData(1, "balloons spin_wheel backpack shop world_map mail settings")]
    [InlineData(5, "starter_kit")]
    [InlineData(6, "achievements video free_coins decoration")]
    [InlineData(8, "daily_offer")]
    [InlineData(9, "starter_pack")]
    [InlineData(12, "piggy_bank")]
    [InlineData(14, "daily_bonus")]
    [InlineData(17, "welcome_pack")]
    [InlineData(18, "tasks")]
    [InlineData(22, "friends")]
    public void Each_button_is_there_from_its_level_on(int level, string names)
    {
        foreach (var reached in new[] { level - 1, level }.Where(static reached => reached > 0))
        {
            Open(level: reached, gate: 31);
            Game.Run(0.5);
            Assert.All(names.Split(' '), name => Assert.Equal((name, reached == level), (name, ButtonMap.Instance!.Find(name) != null)));
        }
    }

    [Fact]
    public void Buttons_beside_the_map_keep_their_places_and_an_arrow_brings_the_folded_ones()
    {
        Open(level: 60, gate: 61);
        Game.Run(1);
        var map = ButtonMap.Instance!;
        var all = map.GameObject.GetAll<Button>().Where(button => map.Find(button.Name) == button.GameObject).Select(static button => button.GameObject).ToList();
        var atRest = InView();
        Assert.Contains(map.Find("balloons"), atRest.Keys);
        Assert.True(atRest.Count < all.Count);
        StoredSettings.SetInt("BUY_PIGGY", 1);
        Game.Run(1.5);
        Assert.All(InView(), button => Assert.Equal(atRest[button.Key], button.Value));
        foreach (var arrow in map.GameObject.GetAll<Button>().Where(static button => button.Name == "arrow_down" && button.GameObject.ActiveInHierarchy).ToList()) Taps.Press(arrow.GameObject);
        Game.Run(0.5);
        var unfolded = InView();
        UIController.Instance!.InitSetting();
        Game.Run(1);
        UIController.Instance._parent.DestroyChildren();
        Game.Run(1);
        Assert.Equal(unfolded, InView());
        Assert.All(atRest, button => Assert.Equal(button.Value, unfolded.GetValueOrDefault(button.Key, button.Value)));

        Dictionary<GameObject, Vector2> InView() => all.Where(Taps.CanPress).ToDictionary(static button => button, static button => button.Position);
    }

    [Fact]
    public void A_new_day_brings_new_tasks_and_videos()
    {
        Open();
        GameSetting.WatchAds = GameSetting.MaxWatchAds;
        StoredSettings.SetInt(PlayerPrefKey.SCORE_TASK + GameSetting.LstDailyObj[0].idTask, 3);
        StoredSettings.SetInt("CLAIM_GIFT_DAILYTASK1", 1);
        DailyTaskController.CheckDay();
        Assert.True(StoredSettings.Has("CLAIM_GIFT_DAILYTASK1"));
        Game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Game.Load("SceneMap1");
        Game.Run(0.5);
        Assert.False(StoredSettings.Has("CLAIM_GIFT_DAILYTASK1"));
        Assert.Equal(0, GameSetting.WatchAds);
        Assert.All(GameSetting.LstDailyObj, static task => Assert.Equal(0, task.scoreCurrent));
    }

    [Fact]
    public void A_long_absence_is_rewarded_once_and_a_short_one_is_not()
    {
        Open();
        Assert.False(UIMapHandle.SetTimeWelcomeback());
        Game.Time.Advance(TimeSpan.FromHours(71).TotalSeconds);
        Assert.False(UIMapHandle.SetTimeWelcomeback());
        Game.Time.Advance(TimeSpan.FromHours(72).TotalSeconds);
        var gems = GameConstan.GetGem();
        Assert.True(UIMapHandle.SetTimeWelcomeback());
        Assert.Equal(gems + 5, GameConstan.GetGem());
        Assert.NotNull(BoxReward2020.Instance);
        Assert.False(UIMapHandle.SetTimeWelcomeback());
    }

    [Fact]
    public void The_lesson_about_the_shops_gifts_opens_the_one_that_it_points_at()
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT, 0);
        });
        UIController.Instance!.InitPopupShop(TAB_IAP.BOOST);
        Game.Run(2);
        LessonPlayer.Follow(Game);
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 10), "the gift stays closed");
    }

    [Fact]
    public void The_pause_between_two_free_coins_ends_with_the_day()
    {
        Open(level: 30, gate: 31, change: () =>
        {
            Game.Time.UtcNow = new DateTime(2027, 3, 1, 23, 59, 0, DateTimeKind.Utc);
            FreeCoins.Free.Use();
        });
        Assert.False(FreeCoins.Free.IsOpen);
        Game.Time.Advance(60);
        Game.Run(11);
        Assert.True(FreeCoins.Free.IsOpen);
    }

    [Fact]
    public void Without_a_network_the_mail_button_says_so()
    {
        Open(level: 30, gate: 31);
        ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Offline);
        Game.Run(1);
        Taps.Press(ButtonMap.Instance!.Find("mail")!);
        Game.Run(7);
        Assert.NotNull(GameLoop.Find<UINoInternetHandle>());
    }

    [Fact]
    public void A_closed_gift_box_tells_what_is_in_it()
    {
        Open(level: 5, gate: 7);
        Camera.Show(Path.Gate.GameObject.LocalPosition);
        Game.Run(0.5);
        Taps.Press(Path.Gate.GameObject);
        Game.Run(1);
        Assert.NotNull(GameLoop.Find<UIRestaurantInfo>());
    }

    [Fact]
    public void The_button_of_the_piggy_bank_tells_how_much_is_in_it_and_how_long_it_stays()
    {
        Open(level: 30, gate: 31, change: static () => PiggyBankManage.CheckPiggyData());
        StoredSettings.SetText(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddHours(5)));
        Game.Run(2);
        var texts = ButtonMap.Instance!.Find("piggy_bank")!.GetAll<Label>().Select(static label => label.Text).ToArray();
        Assert.Contains("0", texts);
        Assert.Contains(texts, static text => text.StartsWith("04:59:", StringComparison.Ordinal));
    }

    [Fact]
    public void The_button_of_the_balloons_counts_their_videos_and_then_the_time_until_new_ones()
    {
        Open(level: 30, gate: 31, change: () =>
        {
            Game.Time.UtcNow = new DateTime(2027, 3, 1, 22, 59, 50, DateTimeKind.Utc);
            GameSetting.WatchAds = GameSetting.MaxWatchAds - 1;
        });
        Assert.Equal("1", Sign());
        ButtonMap.Instance!.Find("balloons")!.Get<Button>()!.Click!();
        Game.Run(1);
        WatchAd.intance!.WatchVideo();
        Game.Step(3);
        Game.Celebrate();
        Game.Run(1);
        Assert.Matches("^(01:00|59):[0-9][0-9]$", Sign());
        Assert.Empty(GameLoop.All<AdsButton>());
        Game.Time.Advance(TimeSpan.FromHours(1.1).TotalSeconds);
        Game.Run(2);
        Assert.Equal(($"{GameSetting.MaxWatchAds}", 2), (Sign(), GameLoop.All<AdsButton>().Count()));

        static string Sign() => ButtonMap.Instance!.BringForward("balloons")!.GetAll<Label>().Last(static label => label.Text.Any(char.IsDigit)).Text;
    }

    [Fact]
    public void Balloons_keep_away_from_the_buttons_at_the_edges()
    {
        for (var visit = 0; visit < 8; visit++)
        {
            Open(world: 2, level: 4, gate: 11);
            foreach (var balloon in GameLoop.All<AdsButton>().ToList())
            {
                var x = Math.Abs(balloon.GameObject.ToCanvas(default).X);
                Assert.True(x is < 480 or > 690, $"a balloon begins at {x}");
            }
        }
    }

    [Fact]
    public void Balloons_never_rise_behind_the_counters()
    {
        Open(level: 30, gate: 31);
        for (var second = 0; second < 40; second++)
        {
            Game.Run(1);
            Assert.All(GameLoop.All<AdsButton>(), static balloon => Assert.InRange(balloon.GameObject.LocalPosition.Y, 0, 200));
        }
    }

    // The balloons with offers find a place only along this stretch.
    [Theory]
    [InlineData(1, -17139, 2500)]
    [InlineData(2, -23399, 1850)]
    public void All_levels_stand_where_balloons_can_fly(int world, float from, float to)
    {
        var land = MapLand.Of(world);
        Assert.Equal(Enumerable.Range(1, MapData.map[world].maxLevelMap), land.levels.Select(static level => level.level));
        Assert.All(land.levels, level => Assert.InRange(land.At(level).X, from, to));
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
