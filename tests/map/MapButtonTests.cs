using System.Globalization;
using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The buttons, counters and balloons over the map.</summary>
public sealed class MapButtonTests : MapViewFixture
{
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
    public void The_plus_signs_lead_to_what_they_stand_beside()
    {
        Open(level: 30, gate: 31);
        Taps.Press(TopBarMap.Instance!.imgGems.GameObject.Parent!.GetAll<Button>().Single().GameObject);
        Game.Run(1);
        Assert.Equal((true, false), (IsShown<ItemShopGem>(), IsShown<ItemShopBundle>()));
        UIController.Instance!._parent.DestroyChildren();
        Game.Run(1);
        Taps.Press(TopBarMap.Instance!.imgCoins.GameObject.Parent!.GetAll<Button>().Single().GameObject);
        Game.Run(1);
        Assert.Equal((false, true), (IsShown<ItemShopGem>(), IsShown<ItemShopBundle>()));

        static bool IsShown<T>()
            where T : Component => ShopController.Instance!.GameObject.GetAll<T>().Any(static pack => pack.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void What_the_player_owns_is_never_shown_twice()
    {
        Open(level: 14, gate: 21);
        UIController.Instance!.InitPopupStarter_Kits();
        Watch(2);
        PopupHands.CloseOf(GameLoop.Find<IAPStarterKit>()!).Click!();
        Watch(2);
        Assert.True(IsSeen(TopBarMap.Instance!.imgGems.GameObject));

        void Watch(double seconds)
        {
            for (var end = Clock.RealTime + seconds; Clock.RealTime < end;)
            {
                Game.Step();
                Assert.False(IsSeen(TopBarMap.Instance!.imgGems.GameObject) && IsSeen(MiniTopbar.Instance?.imgGem.GameObject));
            }
        }

        static bool IsSeen(GameObject? counter) =>
            counter is { ActiveInHierarchy: true } && counter.Position.Y - counter.Size.Y / 2 < Screen.Height / 2 && counter.GetInParents<CanvasGroup>() is not { Alpha: 0 };
    }

    [Fact]
    public void Levels_below_the_ground_of_the_buttons_take_no_taps()
    {
        Open(level: 30, gate: 31);
        var hidden = 0;
        foreach (var node in Path.Nodes.Values.Skip(10).Take(15))
        {
            Camera.Show(node.LocalPosition + new Vector2(Screen.Size.X / 2 - ButtonMap.ColumnWidth / 2, 0));
            Game.Step();
            if (node.Position.Y < -100) continue;
            hidden++;
            Assert.False(Taps.CanPress(node));
        }
        Assert.True(hidden > 3);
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

    [Fact]
    public void Mails_that_are_known_are_counted_while_the_server_is_away()
    {
        GameSetting.datas = [new EmailData { id = 1 }, new EmailData { id = 2 }];
        Open();
        Game.Run(2);
        Assert.Equal("2", ButtonMap.Instance!.Find("mail")!.GetAll<Label>().Last(static label => label.GameObject.ActiveInHierarchy).Text);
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
        string[] seen = [.. new Component[] { GameLoop.Find<AdsCustomer>()!, CustomerAds.Instance! }.Select(static place => place.GameObject.GetInChildren<Rig>()!.DataName)];
        Assert.Equal(seen[0], seen[1]);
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
        foreach (var arrow in Arrows()) Taps.Press(arrow.GameObject);
        Game.Run(0.5);
        var unfolded = InView();
        LetButtonsComeBack();
        Assert.Equal(unfolded, InView());
        Assert.All(atRest, button => Assert.Equal(button.Value, unfolded.GetValueOrDefault(button.Key, button.Value)));

        Dictionary<GameObject, Vector2> InView() => all.Where(Taps.CanPress).ToDictionary(static button => button, static button => button.Position);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    [InlineData(12)]
    [InlineData(20)]
    [InlineData(60)]
    public void Unfolded_buttons_fill_their_columns_also_after_some_have_gone(int level)
    {
        Open(level: level, gate: 61);
        Game.Run(1);
        var map = ButtonMap.Instance!;
        foreach (var arrow in Arrows()) Taps.Press(arrow.GameObject);
        AssertFull();
        DataManager.GetInstance().m_DataCurrency.BUY_WELCOMEPACK = 1;
        StoredSettings.SetInt("BUY_PIGGY", 1);
        Game.Run(1.5);
        LetButtonsComeBack();
        AssertFull();

        void AssertFull()
        {
            foreach (var list in map.GameObject.GetAll<Button>().Where(button => map.Find(button.Name) == button.GameObject && MathF.Abs(button.GameObject.Position.Y) < 280).GroupBy(static button => button.GameObject.Parent))
            {
                var columns = list.Where(static button => button.GameObject.ActiveInHierarchy).GroupBy(static button => button.GameObject.AnchoredPosition.X)
                    .Select(static column => column.Select(static button => button.GameObject.AnchoredPosition.Y).Order().ToArray()).ToArray();
                Assert.InRange(columns.Length, 1, 2);
                Assert.InRange(columns.Max(static column => column.Length) - columns.Min(static column => column.Length), 0, 1);
                Assert.All(columns, static column => Assert.Single(column.Zip(column.Skip(1), static (lower, upper) => upper - lower).Append(102).Distinct()));
            }
        }
    }

    [Fact]
    public void A_button_that_comes_when_its_column_is_full_waits_behind_an_arrow()
    {
        Open(level: 60, gate: 61);
        StoredSettings.SetInt("BUY_PIGGY", 1);
        Game.Run(1.5);
        LetButtonsComeBack();
        var arrows = Arrows().Count;
        Events.BeginBonusPass();
        Game.Run(1.5);
        Assert.Equal(arrows + 1, Arrows().Count);
        Taps.Press(ButtonMap.Instance!.InView("bonus_pass")!);
        Game.Run(0.5);
        Assert.True(Taps.CanPress(ButtonMap.Instance.Find("bonus_pass")!));
    }

    [Fact]
    public void Buttons_that_a_lesson_unfolds_fold_again_after_it()
    {
        Open(level: 60, gate: 61);
        Game.Run(1);
        var map = ButtonMap.Instance!;
        var folded = map.Find("friends")!;
        Assert.NotEqual(folded, map.InView("friends"));
        Assert.Equal(folded, map.BringForward("friends"));
        Assert.True(folded.ActiveInHierarchy);
        Game.Run(1.5);
        Assert.False(folded.ActiveInHierarchy);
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
    public void What_is_done_after_midnight_counts_for_the_new_day_though_the_map_stayed_open()
    {
        Open(level: 25);
        GameSetting.AddScoreDailyTask(DailyTaskId.Wins, 2);
        Game.Time.Advance(TimeSpan.FromDays(1).TotalSeconds);
        Game.Run(0.5);
        GameSetting.AddScoreDailyTask(DailyTaskId.Wins, 1);
        // A heart that was used before midnight comes back.
        GameSetting.AddScoreDailyTask(DailyTaskId.HeartsUsed, -1);
        DailyTaskController.CheckDay();
        Assert.Equal((1, 0), (GameSetting.GetScoreDailyTask(DailyTaskId.Wins), GameSetting.GetScoreDailyTask(DailyTaskId.HeartsUsed)));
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
    public void Whoever_comes_to_the_shop_for_a_booster_isnt_taught_about_its_gifts()
    {
        Open(level: 30, gate: 31, change: static () =>
        {
            LessonPlayer.KnowAll();
            DataManager.GetInstance().SetTutorial(PlayerPrefKey.TUTORIAL_DAILY_GIFT, 0);
        });
        Path.ClickLevel(30);
        Game.Run(2);
        Taps.Press(GameLoop.Find<LevelScreen>()!.LstBoost[0]);
        Game.Run(2);
        Assert.NotNull(ShopController.Instance);
        Assert.False(MoreTutorialBase.IsUnderWay);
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

    [Fact]
    public void Balloons_that_the_buttons_hide_stay_hidden_when_they_turn()
    {
        Open(level: 30, gate: 31);
        Camera.Show(Path.NodeOf(3)!.LocalPosition);
        Game.Run(1);
        Assert.NotEmpty(GameLoop.All<AdsButton>());
        for (var frame = 0; frame < 20 * 60; frame++)
        {
            Game.Step();
            Assert.All(GameLoop.All<AdsButton>(), static balloon => Assert.Equal(0, balloon.GameObject.LocalScale.X));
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

    // They leave for a popup.
    private void LetButtonsComeBack()
    {
        UIController.Instance!.InitSetting();
        Game.Run(1);
        UIController.Instance._parent.DestroyChildren();
        Game.Run(1);
    }

    private static List<Button> Arrows() =>
        [.. ButtonMap.Instance!.GameObject.GetAll<Button>().Where(static button => button.Name == "arrow_down" && button.GameObject.ActiveInHierarchy)];
}
