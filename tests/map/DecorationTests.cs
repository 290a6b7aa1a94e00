using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DecorationTests : DecorationFixture
{
    [Fact]
    public void Who_asks_for_a_newer_version_is_thanked_without_a_store_and_led_there_with_one()
    {
        Open();
        foreach (var store in new[] { "", "https://store.example/talmoria" })
        {
            StoredSettings.SetText("URL_UPDATE", store);
            UIController.Instance!.InitMissionNew();
            Game.Run(0.5);
            MissionController.Instance!.ClickBtnUpdate();
            Game.Step(2);
            var thanked = UIController.Instance._parent.GetAll<Label>().Any(static label => label.Text == Localization.Translate("Setting/Thanks"));
            Assert.Equal((store.Length == 0, store.Length == 0), (thanked, MissionController.Instance == null));
            Assert.Equal(store.Length == 0 ? [] : [store], ((RecordedDevice)Services.Device).OpenedLinks);
        }
    }

    [Fact]
    public void A_mission_is_built_for_its_cards_in_the_look_that_was_chosen()
    {
        Open(cards: 3);
        Begin();
        Assert.Equal((3, 0), (Wallet.TotalCard, Built));
        TryLook(3);
        Decide();
        Assert.Equal((2, 1, 1, 1), (Wallet.TotalCard, Built, Area.lstProcessMSB[0].process, GameSetting.GetScoreDailyTask(DailyTaskId.Decorations)));
        Enter(1);
        Assert.Equal((1, 3, true), (Built, Area.ObjectOf(1).option, Area.ObjectOf(1).GameObject.ActiveSelf));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shop_stays_closed_from_a_cards_way_to_its_mission_until_the_looks_are_in_view(bool hasArrived)
    {
        Open();
        UIController.Instance!.InitMissionNew();
        Game.Run(0.5);
        Tap(MissionController.Instance!.lstItemmissionClone[0].btnDoit.GameObject);
        if (hasArrived) Assert.True(Game.RunUntil(static () => SelectOptionController.Instance != null, 3));
        Taps.Press(TopBarMap.Instance!.GameObject.GetAll<Button>().First(static button => Taps.CanPress(button.GameObject)));
        Game.Run(2);
        Assert.Equal((true, true), (SelectOptionController.Instance != null, ShopController.Instance == null));
    }

    // Only the content of the area itself is loaded here.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Everything_that_stands_in_an_area_can_be_shown(int area)
    {
        Open(area);
        foreach (var look in new[] { 0, 1, 2, 3 })
        {
            foreach (var mission in MissionController.processMissions) (mission.Builted, Area.ObjectOf(mission.ID).option) = (look > 0, look);
            foreach (var item in Area.lstClone)
            {
                item.GameObject.SetActive(true);
                item.UpdateUI();
            }
            Area.RefreshScenery();
            Game.Run(6);
        }
        Assert.DoesNotContain(Game.LogLines, static line => line.Contains("there is no", StringComparison.Ordinal));
        Assert.Equal(MissionController.processMissions.Select(static mission => mission.ID).Order(), Area.lstClone.Select(static item => item.ID));
        var phases = MissionController.processMissions.GroupBy(static mission => mission.Phase);
        Assert.Equal(
            phases.Select(static phase => string.Join(" ", phase.Select(static mission => mission.ID).Order())),
            DecorateLand.Of(area).phases.Select(static phase => string.Join(" ", phase.missions.Order())));
    }

    [Theory]
    [InlineData(1, 1280), InlineData(1, 960), InlineData(1, 1560)]
    [InlineData(2, 1280), InlineData(2, 960), InlineData(2, 1560)]
    public void What_is_being_chosen_is_seen_whole(int area, int width)
    {
        Game.Resize(width, 720);
        Open(area);
        var (hidden, places) = (new List<string>(), new HashSet<float>());
        foreach (var item in Area.lstClone)
        {
            SelectOptionController.Open(item.ID);
            Game.Run(0.7);
            var looks = SelectOptionController.Instance!;
            var panel = AreaOf(looks.GameObject.Find("Panel")!, new Rect(0, 0, 1, 1));
            foreach (var look in new[] { 1, 2, 3 })
            {
                looks.SetOption(look);
                var picture = item.GameObject.GetAll<Image>().First(static image => image.TapsPictureOnly);
                var seen = AreaOf(picture.GameObject, Pictures.Get(picture.PictureName).Solid);
                var whole = seen.Width * seen.Height;
                var outside = whole - Common(seen, new Rect(-width / 2f, -360, width, 720));
                if ((outside + Common(seen, panel)) / whole is > 0.02f and var part)
                {
                    hidden.Add($"{item.ID} look {look}: {part:P0} of {seen.Width:0}x{seen.Height:0} at {seen.Y:0}");
                }
            }
            places.Add(panel.Y);
            looks.Hide();
            Game.Run(0.7);
        }
        Assert.True(hidden.Count == 0, string.Join("\n", hidden));
        Assert.Single(places);

        static float Common(Rect one, Rect other) => one.Intersect(other) is var both ? both.Width * both.Height : 0;

        static Rect AreaOf(GameObject thing, Rect part)
        {
            var (low, high) = (thing.ToCanvas(thing.Rect.At(new Vector2(part.X, part.Y))), thing.ToCanvas(thing.Rect.At(new Vector2(part.X + part.Width, part.Y + part.Height))));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    [Fact]
    public void Another_look_costs_an_ad_or_gems_and_is_owned_from_then_on()
    {
        Open(gems: 5);
        Begin();
        Decide();
        StoredSettings.SetInt("ADS_SELECTOPTION_DECO", ConnectDB.FreeAds(14) - 1);

        // The last free ad, then gems for good.
        ChangeLook(3);
        Assert.Equal((5, 3, ConnectDB.FreeAds(14)), (Wallet.Gems, Area.ObjectOf(1).option, StoredSettings.GetInt("ADS_SELECTOPTION_DECO")));
        ChangeLook(1);
        Assert.Equal((2, 1), (Wallet.Gems, Area.ObjectOf(1).option));
        ChangeLook(3);
        ChangeLook(2);
        Assert.Equal((2, 2), (Wallet.Gems, Area.ObjectOf(1).option));
    }

    [Fact]
    public void A_look_that_is_only_tried_or_too_dear_disappears_again()
    {
        Open(gems: 2);
        Begin();
        Decide();
        StoredSettings.SetInt("ADS_SELECTOPTION_DECO", 100);
        TapObject(1);
        Game.Run(1);
        TryLook(3);
        Assert.Equal(3, Area.ObjectOf(1).option);
        Tap(SelectOptionController.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName).GameObject);
        Assert.Equal(2, Area.ObjectOf(1).option);
        Game.Run(1);
        ChangeLook(3);
        Assert.Equal((2, 2), (Wallet.Gems, Area.ObjectOf(1).option));
        Assert.NotEmpty(UIController.Instance!._parent.Children);
    }

    [Fact]
    public void Without_cards_gems_build_but_dont_count_for_the_big_gift()
    {
        Open(cards: 1, gems: 3);
        Begin();
        Wallet.TotalCard = 0;
        Decide();
        Assert.Equal((1, 0, 0), (Built, Wallet.Gems, Area.lstProcessMSB[0].process));
    }

    [Fact]
    public void Only_short_taps_on_what_is_seen_of_a_built_object_open_its_looks()
    {
        Open();
        Begin();
        Decide();
        TapObject(1, frames: 30);
        Assert.Null(SelectOptionController.Instance);
        // The corner of the picture is empty.
        var picture = Area.ObjectOf(1).GameObject.GetAll<Image>().First(static image => image.TapsPictureOnly).GameObject;
        var corner = picture.ToCanvas(picture.Rect.At(new Vector2(0.02f, 0.98f)));
        Pointer.Press(corner);
        Pointer.Release(corner);
        Game.Step(3);
        Assert.Null(SelectOptionController.Instance);
        TapObject(1, frames: 4);
        Assert.NotNull(SelectOptionController.Instance);
    }

    [Fact]
    public void Builds_flow_into_the_next_gift_while_a_full_one_waits()
    {
        Open(cards: 100);
        for (var i = 0; i < 5; i++)
        {
            Begin();
            Decide();
        }
        Assert.Equal([3, 2, 0, 0], Area.lstProcessMSB.Select(static step => step.process));
        var (coins, gems) = (GameConstan.GetCoin(), Wallet.Gems);
        UIController.Instance!.InitMissionNew();
        Game.Run(1.5);
        var gift = MissionController.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "gift").GameObject;
        Tap(gift);
        var rewards = GameSetting._MissionBigData[0];
        Assert.Equal((coins + rewards.NumberReward1, gems + rewards.NumberReward2), (GameConstan.GetCoin(), Wallet.Gems));
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance != null && MissionController.Instance == null));
        Enter(1);
        UIController.Instance!.InitMissionNew();
        Game.Run(1.5);
        Tap(MissionController.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "gift").GameObject);
        Assert.Equal(
            (coins + rewards.NumberReward1, 3),
            (GameConstan.GetCoin(), ReviewRewardMSB.Instance!.GameObject.GetAll<Image>().Count(static image => image.Name == "Reward")));
    }

    [Fact]
    public void A_gift_that_builds_have_earned_waits_in_the_garden_and_one_tap_opens_it()
    {
        Open();
        for (var i = 0; i < 3; i++)
        {
            Assert.False(Gift.ActiveInHierarchy);
            Begin();
            Decide();
        }
        Assert.Null(MissionController.Instance);
        Tap(Gift);
        Assert.False(Gift.ActiveInHierarchy);
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance is { } box && box.GameObject.GetAll<Button>().Any(static button => Taps.CanPress(button.GameObject)), 10));
        Tap(BoxReward2020.Instance!.GameObject.GetAll<Button>().First(static button => Taps.CanPress(button.GameObject)).GameObject);
        Assert.True(Game.RunUntil(static () => BoxReward2020.Instance == null, 5));
        Game.Run(2);
        Assert.Null(MissionController.Instance);
        Assert.False(MissionController.HasGift);
    }

    private static GameObject Gift => GameLoop.Find<ReadyGift>()!.GameObject.GetAll<Button>().Single().GameObject;

    [Fact]
    public void The_list_of_missions_stays_closed_while_a_look_is_chosen()
    {
        Open();
        Begin();
        Decide();
        TapObject(1);
        // Its button is still on its way out.
        Tap(ButtonMap.Instance!.Find("missions")!);
        Assert.Equal((true, null), (SelectOptionController.Instance != null, MissionController.Instance));
    }

    [Fact]
    public void A_tap_on_an_overgrown_plot_shows_what_can_be_built()
    {
        Open();
        var plot = Area.GameObject.GetAll<OvergrownPlot>().First(static plot => HitTest.At(plot.GameObject.ToCanvas(plot.GameObject.Rect.Center))?.GameObject == plot.GameObject);
        Taps.Press(plot.GameObject);
        Game.Step(3);
        Assert.NotNull(MissionController.Instance);
    }

    [Fact]
    public void A_list_that_is_closed_takes_back_its_plans_and_the_card_that_flew()
    {
        Open(cards: 9);
        UIController.Instance!.InitMissionNew();
        Game.Run(0.5);
        Assert.Contains(Area.lstClone, static item => item.GameObject.ActiveSelf);
        Tap(MissionController.Instance!.lstItemmissionClone[0].btnDoit.GameObject);
        Game.Run(0.3);
        Tap(PopupHands.CloseOf(MissionController.Instance!).GameObject);
        Game.Run(3);
        Assert.Equal("9", TopBarMap.Instance!.imgCard.GameObject.Parent!.GetAll<Label>().First().Text);
        Assert.DoesNotContain(Area.lstClone, static item => item.GameObject.ActiveSelf);
    }

    [Fact]
    public void Too_few_cards_lead_to_more_of_them()
    {
        Open(cards: 0);
        UIController.Instance!.InitMissionNew();
        Game.Run(0.5);
        Tap(MissionController.Instance!.lstItemmissionClone[0].btnDoit.GameObject);
        Game.Run(0.5);
        Assert.Null(MissionController.Instance);
        Assert.Single(UIController.Instance._parent.Children);
    }

    // What was built stays, whatever of the save is missing or damaged, and new missions join it.
    [Theory]
    [InlineData("MissionDecorateProcess", "[{")]
    [InlineData("MissionDecorateProcess", "[]")]
    [InlineData("MissionDecorateProcess", """[{"ID":2,"Builted":"x"},{"ID":1,"Builted":true,"Phase":9,"BuyOtion3":true}]""")]
    [InlineData("DecorateData", "?")]
    [InlineData("DecorateData", "")]
    [InlineData("DecorateData", """[{"decorate_id":2,"option":3,"active":true}]""")]
    public void Nothing_built_is_lost_with_a_part_of_the_save(string key, string text)
    {
        Open();
        for (var i = 0; i < 2; i++)
        {
            Begin();
            TryLook(3);
            Decide();
        }
        Saved.SetString(key, text);
        Game.FailsOnErrors = false;
        Enter(1);
        Assert.Equal([(1, 3), (2, 3)], Area.lstClone.Where(static item => item.GameObject.ActiveSelf).Select(static item => (item.ID, item.option)));
        Assert.Equal((2, 20), (Built, MissionController.processMissions.Count));
        Begin();
        Decide();
        Assert.Equal(3, Built);
    }

    [Fact]
    public void Cards_and_gems_keep_to_their_corners_in_every_window()
    {
        Open();
        foreach (var width in (int[])[1920, 960, 1280])
        {
            Game.Resize(width, 720);
            Game.Step(2);
            Assert.InRange(PlaceOf(TopBarMap.Instance!.imgCard), -Screen.Size.X / 2, -Screen.Size.X / 2 + 100);
            Assert.InRange(PlaceOf(TopBarMap.Instance.imgGems), Screen.Size.X / 2 - 200, Screen.Size.X / 2 - 100);
        }

        static float PlaceOf(Image icon) => icon.GameObject.ToCanvas(Vector2.Zero).X;
    }

    [Fact]
    public void The_way_back_leads_to_the_map_and_lets_go_of_the_pictures()
    {
        Open();
        Tap(ButtonMap.Instance!.Find("back_map")!);
        Assert.True(Game.RunUntil(static () => ManageLevel.Instance != null));
        Game.Run(1);
        Assert.Equal((false, false, null), (Bundles.IsLoaded("deco1"), Bundles.IsLoaded("deco"), DecorateController.Instance));
        Enter(1);
        Assert.NotNull(Pictures.Find(DecorateLand.PictureOf(1, 1, 1)));
    }

    [Fact]
    public void The_lucky_wheel_waits_and_turns_beside_the_way_back()
    {
        Open();
        var button = ButtonMap.Instance!.Find("spin_wheel")!;
        Assert.True(HasMark());
        Tap(button);
        Game.Run(1);
        SpinWheel.Instance!.ClickSpin();
        Assert.True(Game.RunUntil(static () => GameLoop.Find<SpinPrize>() != null, 10));
        Game.Run(1);
        GameLoop.Find<SpinPrize>()!.Clam();
        Game.Run(3);
        SpinWheel.Instance.Close();
        Game.Run(1.5);
        Assert.Equal((false, true), (HasMark(), Taps.CanPress(ButtonMap.Instance.Find("back_map")!)));

        bool HasMark() => button.GetAll<Image>().Any(static image => image.PictureName == "ui/button/notice" && image.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_drag_moves_the_view_within_the_area_and_the_wheel_zooms()
    {
        Open(2);
        var camera = PichZoom.Instance!;
        var before = camera.GameObject.LocalPosition;
        Drag(new Vector2(200, 0), new Vector2(-100, 0));
        Assert.Equal(before.X - 300, camera.GameObject.LocalPosition.X, 0);
        for (var i = 0; i < 20; i++) Drag(new Vector2(-500, 0), new Vector2(500, 0));
        var edge = camera.GameObject.ToCanvas(new Vector2(-139.5f * 36, 0)).X;
        Assert.Equal(-Screen.Size.X / 2, edge, 0);
        Pointer.Scroll(1);
        Game.Step(2);
        Assert.Equal(15.2f, camera.Size, 2);
        Pointer.Scroll(10);
        Game.Step(2);
        Assert.Equal(13, camera.Size, 2);
    }

    private void ChangeLook(int look)
    {
        TapObject(1);
        Game.Run(1);
        TryLook(look);
        Decide();
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        Pointer.Press(from);
        Game.Step();
        for (var i = 1; i <= 5; i++)
        {
            Pointer.Move(Vector2.Lerp(from, to, i / 5f));
            Game.Step();
        }
        Pointer.Release(to);
        Game.Step(2);
    }
}
