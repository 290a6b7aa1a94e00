using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What bars the path opens by taps on the map.</summary>
public sealed class ProgressMapTests : MapViewFixture
{
    private static DataWorldmap Save => DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap);

    [Fact]
    public void Twenty_keys_open_the_first_landmark()
    {
        Open(level: 21, gate: 21, keys: 19, change: static () => OpenRestaurants(2));
        var landmark = Path.Sights.OfType<Landmark>().First(static landmark => landmark.Level == 21);
        Taps.Press(landmark.GameObject);
        Game.Run(1);
        Assert.Equal((19f / 20, 21), (NewLandmark.Instance!.GameObject.GetInChildren<ProgressBar>()!.Value, Save.KeyUnlock));
        NewLandmark.Instance.Hide();
        Save.TotalKeys = 20;
        Path.ReUpdateUI();
        Game.Run(1);
        for (var i = 0; i < 2; i++) Taps.Press(landmark.GameObject);
        Game.Step(2);
        Assert.Equal((31, 1), (Save.KeyUnlock, GameSetting.GetScoreDailyTask(DailyTaskId.Unlocks)));
        Assert.True(Game.RunUntil(static () => MysteryGift.Instance != null, 5));
        Path.isAutoShowLevel = false;
        Game.Run(1);
        MysteryGift.Instance!.Hide();
        Assert.True(Game.RunUntil(static () => MysteryGift.Instance == null, 10));
        AssertGoesOn(22);
    }

    [Fact]
    public void The_gift_of_a_landmark_waits_for_who_ends_the_game_before_it()
    {
        Open(level: 21, gate: 21, keys: 20, change: static () => OpenRestaurants(2));
        Taps.Press(Path.Gate.GameObject);
        Game.Step(2);
        for (var visit = 0; visit < 3; visit++)
        {
            Game.Restart();
            Open(level: 21, gate: 31, keys: 20, change: static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1));
            Assert.Equal(visit < 2, Game.RunUntil(static () => MysteryGift.Instance != null, 3));
            Game.Run(1);
            if (visit == 1) Taps.Press(MysteryGift.Instance!.Gifts[2].GameObject.GetInChildren<Button>()!);
            Game.Step(3);
        }
    }

    [Fact]
    public void The_way_to_a_missing_key_is_found_however_early_its_level_is()
    {
        Open(level: 21, gate: 21, keys: 19, change: static () => OpenRestaurants(2));
        for (var level = 1; level < 21; level++) DataManager.GetInstance().SetLevelStage(1, level, level == 4 ? 0 : 3);
        UIController.Instance!.InitPopupFindKey();
        Game.Run(1);
        FindKey.Instance!.ClickFindKey();
        Game.Run(1);
        Assert.Equal((null, 4), (FindKey.Instance, GameSetting.Num_Levels));
    }

    [Theory]
    [InlineData(1, 4, 15, 1280)]
    [InlineData(2, 1, 1, 2200)]
    public void The_lesson_about_missing_keys_stays_in_view(int world, int first, int second, int width)
    {
        Game.Resize(width, 720);
        Open(world, 21, 21, 18, () =>
        {
            OpenRestaurants(5);
            for (var level = 1; level < 21; level++) DataManager.GetInstance().SetLevelStage(world, level, level == first || level == second ? 0 : 3);
            foreach (var known in new[] { "Tutorial11", PlayerPrefKey.TUTORIAL_NEW_COIN }) DataManager.GetInstance().SetTutorial(known, 1);
            UIMapHandle.isPlayGame = true;
        });
        var place = TutorialManage.Instance!.GameObject.Find("Catcher")!;
        Assert.True(Game.RunUntil(() => place.ActiveInHierarchy, 10));
        Game.Run(1);
        Game.Resize(900, 720);
        Game.Run(1);
        Taps.Press(place);
        Game.Step(3);
        Assert.Equal(second, GameSetting.NumLevelClick);
    }

    [Theory]
    [InlineData(6, false)]
    [InlineData(9, false)]
    [InlineData(6, true)]
    public void A_gift_box_gives_its_rewards_once_and_opens_the_next_levels(int keys, bool isKilled)
    {
        Open(level: 7, gate: 7, keys: keys, change: static () => DataManager.GetInstance().SetTutorial("TUTORIAL_BOOST_1", 1));
        var coins = GameConstan.GetCoin();
        Path.ClickLevel(7);
        Path.ClickLevel(7);
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 5));
        Assert.Equal((11, coins + 80), (Save.KeyUnlock, GameConstan.GetCoin()));
        if (isKilled)
        {
            Game.Restart();
            ConnectDB.LoadDataGame();
            GameSetting.GoTo(1);
            Game.Load("SceneMap1");
            Game.Run(3);
            Assert.Equal((11, coins + 80), (Save.KeyUnlock, GameConstan.GetCoin()));
            return;
        }
        Game.Run(4);
        BoxReward2020.Instance!.Hide();
        AssertGoesOn(8);
    }

    [Theory]
    [InlineData(1, 11, 2, 21, 100)]
    [InlineData(2, 1, 5, 11, 300)]
    [InlineData(2, 31, 6, 41, 300)]
    public void A_restaurant_opens_behind_its_ribbon(int world, int level, int restaurant, int gate, int coins)
    {
        Open(world, level, Math.Max(level, 11), level - 1);
        var before = GameConstan.GetCoin();
        ResMap.dicRestaurant[restaurant].Status = 0;
        Path.ClickLevel(level);
        Game.Run(3);
        GameLoop.Find<ComingSoon>()!.Hide();
        Assert.Equal("", DataManager.GetInstance().GetDataRes(restaurant).UnlockRes);
        ResMap.dicRestaurant[restaurant].Status = 1;
        Path.ClickLevel(level);
        Game.Run(0.5);
        UIController.Instance!.InitPopupShop(TAB_IAP.GEM);
        Game.Run(6);
        Assert.Null(NewRestaurant.Instance);
        ShopController.Instance!.Hide();
        Assert.True(Game.RunUntil(static () => NewRestaurant.Instance != null, 8));
        Path.isAutoShowLevel = false;
        Assert.Equal(("ok", gate, before + coins), (DataManager.GetInstance().GetDataRes(restaurant).UnlockRes, Save.KeyUnlock, GameConstan.GetCoin()));
        Game.Run(2);
        Assert.Single(GameLoop.All<NewRestaurant>());
        Taps.Press(NewRestaurant.Instance!.GameObject.Find("Tap")!);
        Assert.True(Game.RunUntil(static () => NewRestaurant.Instance == null, 5));
        Assert.Equal(before + coins, GameConstan.GetCoin());
        AssertGoesOn(level);
    }

    // Until the garden has come, the ribbon is cut and its window would open.
    [Theory]
    [InlineData(0.5)]
    [InlineData(1.6)]
    [InlineData(2.1)]
    public void Whoever_leaves_a_ribbon_for_the_garden_hears_music_there_and_finds_the_ribbon_again(double seconds)
    {
        Open(level: 11, gate: 11, keys: 10, change: static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1));
        Path.ClickLevel(11);
        Game.Run(seconds);
        Assert.NotNull(GameLoop.Find<Khaitruong>());
        LoadingNew.LoadingDataByName("SceneDecorate1");
        Assert.True(Game.RunUntil(static () =>
        {
            if (DecorateController.Instance != null) return true;
            Assert.Equal((false, false, null), (MapCourse.IsQuiet, MapCourse.IsFree, NewRestaurant.Instance));
            return false;
        }, 5));
        Assert.False(KeyLock.IsOpen(2));
        // Paused music never comes to its end.
        AudioManage.instance.Music.Loop = false;
        Assert.True(Game.RunUntil(static () => !AudioManage.instance.Music.IsPlaying, 200));
        Game.Load("SceneMap1");
        Assert.True(Game.RunUntil(static () => NewRestaurant.Instance != null, 15));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_complete_world_gives_its_reward_once_and_leads_to_the_next(bool isClosedAtOnce)
    {
        Open(level: 90, gate: 90, keys: 89);
        var (coins, gems) = (GameConstan.GetCoin(), GameConstan.GetGem());
        ObjectMap.Instance!.ClickBtnNextWorld();
        UnlockNewWorld.Instance!.ClickUnlock();
        UnlockNewWorld.Instance.Close();
        Assert.Equal((0, gems), (Save.RewardWorld, GameConstan.GetGem()));
        Save.TotalKeys = 90;
        Game.Run(1);
        Path.AutoShowLevelKey();
        for (var i = 0; i < 2; i++) UnlockNewWorld.Instance!.ClickUnlock();
        Assert.Equal((1, coins + 500, gems + 30), (Save.RewardWorld, GameConstan.GetCoin(), GameConstan.GetGem()));
        if (isClosedAtOnce) UnlockNewWorld.Instance!.Close();
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null, 5));
        Game.Run(3);
        BoxReward2020.Instance!.Hide();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap2", 10));
    }

    [Fact]
    public void Whoever_left_after_the_last_star_of_a_restaurant_gets_the_reward_on_the_next_visit()
    {
        Open(level: 11, gate: 11, change: static () =>
        {
            for (var level = 1; level <= 10; level++) DataManager.GetInstance().SetLevelStage(1, level, 3);
            DataManager.GetInstance().SetTutorial("Tutorial11", 1);
        });
        Assert.True(Game.RunUntil(static () => FullStar.Instance != null, 10));
        Game.Step(2);
        Assert.Equal((GameSetting.GemFullStar, 0), (GameConstan.GetGem(), GameController.IDResFullStar));
    }

    [Fact]
    public void The_list_of_worlds_leads_to_each_restaurant()
    {
        Open(level: 18, gate: 21, keys: 16, change: static () =>
        {
            foreach (var restaurant in ResMap.dicRestaurant.Values) restaurant.Status = restaurant.id < 9 ? 1 : 0;
            OpenRestaurants(2);
            DataManager.GetInstance().GetDataWorld(2).KeyUnlock = 41;
            DataManager.GetInstance().GetDataWorld(2).UnlockState = 33;
        });
        Path.isAutoShowLevel = false;
        UIMapHandle.Instance!.OnShowPopupWorldMap();
        Game.Run(1);
        var list = WorldMap.Instance!;
        StatusRes[] expected =
        [
            StatusRes.Complete, StatusRes.Unlock, StatusRes.Lock, StatusRes.Lock, StatusRes.Complete, StatusRes.Unlock, StatusRes.Lock, StatusRes.Lock,
            StatusRes.Commingsoon,
        ];
        Assert.Equal(expected, list.ItemsWorldMap.Select(static item => item.status));
        Assert.Equal([10, 6, 0], list.ItemsWorldMap.Take(3).Select(static item => item.totalKeyRes));
        list.ItemsWorldMap[2].ClickItem();
        Assert.True(list.GameObject.Find("Notice")!.ActiveInHierarchy);
        list.ItemsWorldMap[5].ClickItem();
        Assert.True(Game.RunUntil(static () => Scenes.Current.Name == "SceneMap2", 10));
        Game.Run(0.5);
        Assert.Equal(0, Path.NodeOf(31)!.Position.X, 200f);
    }

    [Fact]
    public void The_list_of_worlds_shows_the_next_gift_inside_the_window_until_the_list_turns_or_a_notice_opens()
    {
        Open(level: 5, gate: 7);
        Path.isAutoShowLevel = false;
        UIMapHandle.Instance!.OnShowPopupWorldMap();
        Assert.True(Game.RunUntil(static () => ReviewRewardMSB.Instance != null, 3));
        Game.Run(0.5);
        var bubble = ReviewRewardMSB.Instance!.GameObject;
        Assert.True(bubble.Position.X - bubble.Size.X / 2 >= -Screen.Size.X / 2);
        Pointer.Scroll(-1);
        Game.Step(2);
        Assert.Null(ReviewRewardMSB.Instance);
        WorldMap.Instance!.Hide();
        Game.Run(1);
        UIMapHandle.Instance.OnShowPopupWorldMap();
        Game.Step(5);
        WorldMap.Instance!.ItemsWorldMap[1].ClickItem();
        Game.Run(1);
        Assert.Equal((true, null), (WorldMap.Instance.IsNoticeOpen, ReviewRewardMSB.Instance));
    }

    [Fact]
    public void In_the_list_of_worlds_a_gift_whose_keys_are_all_there_leads_to_it()
    {
        Open(level: 11, gate: 11);
        Path.isAutoShowLevel = false;
        UIMapHandle.Instance!.OnShowPopupWorldMap();
        Game.Run(1);
        WorldMap.Instance!.ItemsWorldMap[0].ClickButtonGift();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<Khaitruong>() != null, 5));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Something_stands_at_every_barred_level(int world)
    {
        Open(world);
        var landmarks = MapLand.Of(world).landmarks.Select(static landmark => landmark.level).ToHashSet();
        for (Save.KeyUnlock = world == 1 ? 3 : 11; KeyLock.Present != KeyLock.Kind.None;)
        {
            switch (KeyLock.Present)
            {
                case KeyLock.Kind.Landmark:
                    Assert.Contains(KeyLock.Level, landmarks);
                    KeyLock.OpenLandmark();
                    break;
                default:
                    Assert.DoesNotContain(KeyLock.Level, landmarks);
                    GameSetting.SetKeyUnlock(KeyLock.BoxAt(KeyLock.Level)!.LevelUnlock);
                    break;
            }
        }
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 8)]
    public void The_map_of_a_world_has_all_pictures_of_its_popups(int world, int restaurants)
    {
        Open(world, 18, 21, 16);
        Path.isAutoShowLevel = false;
        var popups = UIController.Instance!;
        foreach (var open in typeof(UIController).GetMethods().Where(static method => method.Name.StartsWith("Init", StringComparison.Ordinal) && method.GetParameters().Length == 0 && method.Name != nameof(UIController.InitLevelScreen)))
        {
            Show(() => open.Invoke(popups, null));
        }
        for (var restaurant = restaurants - 3; restaurant <= restaurants; restaurant++)
        {
            Show(() => popups.InitPopupInfoRes(ResMap.dicRestaurant[restaurant].LevelStart));
            Show(() => popups.InitNewRestaurant(restaurant));
            Show(() =>
            {
                popups.InitPopupFullStar();
                EventDispatcher.Instance.Dispatch(EventName.InitFullStar, restaurant);
            });
        }
        foreach (var landmark in MapLand.Of(world).landmarks) Show(() => popups.InitNewLandMark(landmark.level - 1, landmark.rig));
        for (Save.KeyUnlock = 11; KeyLock.Present != KeyLock.Kind.None; GameSetting.SetKeyUnlock(Save.KeyUnlock + 10)) Show(popups.InitPopupTutKey);
        Assert.Equal([], Game.LogLines.Where(static line => line.Contains("no picture", StringComparison.Ordinal) && !line.Contains("\"deco/", StringComparison.Ordinal)));

        void Show(Action open)
        {
            open();
            Game.Run(0.2);
            popups._parent.Children.Where(static popup => popup.Get<LevelScreen>() == null).ToList().ForEach(static popup => popup.Destroy());
            Game.Step();
        }
    }

    [Fact]
    public void The_key_counter_tells_how_many_keys_are_missing_and_leads_to_one()
    {
        Open(2, 21, 21, 18, static () =>
        {
            OpenRestaurants(5);
            for (var level = 1; level < 21; level++) DataManager.GetInstance().SetLevelStage(2, level, level is 14 or 17 ? 0 : 3);
            DataManager.GetInstance().SetTutorial("Tutorial11", 1);
            KeyRack.See();
        });
        Path.isAutoShowLevel = false;
        TopBarMap.Instance!.ShowTutKey();
        Game.Run(2);
        var window = GameLoop.Find<Tutkey>()!.GameObject;
        Assert.Contains(Tutkey.MissingText(2), window.GetAll<Label>().Select(static label => label.Text));
        Taps.Press(window.GetAll<Button>().Last().GameObject);
        Game.Run(1);
        Assert.Equal((true, 14), (IsLevelScreenOpen, GameSetting.Num_Levels));
        Assert.Contains(
            UIController.Instance!._objLevelScreen!.GameObject.GetAll<Label>(),
            static label => label.GameObject.ActiveInHierarchy && label.Text == Tutkey.MissingText(2));
    }

    private static void OpenRestaurants(params ReadOnlySpan<int> restaurants)
    {
        foreach (var restaurant in restaurants) DataManager.GetInstance().GetDataRes(restaurant).UnlockRes = "ok";
    }

    // After an opening the map shows the new levels and can be touched again.
    private void AssertGoesOn(int level)
    {
        Game.Run(6);
        Assert.False(GameSetting.isTapingLandmark);
        Assert.True(Path.NodeOf(level)!.Get<DragSelectLevel>()!.txtLevel.GameObject.ActiveSelf);
    }
}
