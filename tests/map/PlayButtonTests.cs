using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>The map always leads on.</summary>
public sealed class PlayButtonTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    private static Button Play => ButtonMap.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "Play");

    [Fact]
    public void The_play_button_works_after_the_popup_of_a_gate_was_closed()
    {
        Open(level: 21, gate: 21, keys: 20, change: () => Prepare(1, 20, 1, 2));
        UIMapHandle.OnShowPopupUnlock();
        Game.Run(1);
        Taps.Press(UnlockLevel.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "Close"));
        Game.Run(1);
        Taps.Press(Play);
        Game.Run(1);
        Assert.True(IsLevelScreenOpen || Data.GetDataWorld(1).KeyUnlock > 21);
    }

    [Fact]
    public void The_play_button_leads_to_missing_stars_of_a_complete_world()
    {
        Open(level: 90, gate: 90, keys: 90, change: () => Prepare(1, 90, 1, 2, 3, 4));
        Taps.Press(Play);
        Game.Run(1);
        UnlockNewWorld.Instance!.Close();
        Assert.True(Game.RunUntil(static () => IsLevelScreenOpen, 3), $"{Popups} opens again");
        Assert.Equal($"Level {GameSetting.Num_Levels}", Play.LabelOf().Text);
    }

    [Fact]
    public void Find_leads_to_a_level_in_a_new_world()
    {
        Open(2, 1, 11, 0, () => Prepare(2, 0, 0, 5));
        Path.ClickLevel(11);
        Game.Run(1);
        Taps.Press(FindKey.Instance!.GameObject.GetAll<Button>().First(static button => button.LabelOf()?.Text == Localization.Translate("Find")));
        Game.Run(1);
        Assert.True(IsLevelScreenOpen, "no level opens");
    }

    [Fact]
    public void A_booster_that_nobody_chose_is_not_spent()
    {
        var wallet = Data.m_DataCurrency;
        Open(level: 30, gate: 31, change: () => Prepare(1, 29, 1, 2));
        wallet = Data.m_DataCurrency;
        wallet.SetBooster(BOOST_TYPE.BOOST1, 2);
        wallet.InfinityBoostNoFire = GameSetting.ConvertTimeToString(Clock.UtcNow.AddSeconds(3));
        Path.ClickLevel(8);
        Game.Run(0.5);
        GameLoop.Find<LevelScreen>()!.ClickButton();
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame));
        Game.Run(1);
        Assert.Equal(2, wallet.Boost1);
    }

    /// <summary>A new dish is shown once, then any that is open.</summary>
    [Theory]
    [InlineData(1, 3, 12, "dish/crab", "dish/lobster", "feature/map/imageInfoRes3")]
    [InlineData(2, 8, 12, "dish/pizza", "dish/cannoli", "feature/map/imageInfoRes8")]
    [InlineData(1, 2, 12, "dish/pancakes", "dish/eggs")]
    [InlineData(1, 2, 24, "dish/sundae", "dish/eggs", "dish/pancakes")]
    [InlineData(1, 4, 82, "dish/fries", "dish/burger", "dish/hotdog")]
    public void The_way_to_a_restaurant_shows_what_it_cooks(int world, int restaurant, int level, string first, params string[] others)
    {
        Open(world, level, 90, change: () => Prepare(1, 0, 0, 2, 5));
        GameSetting.GoTo(GameSetting.IDWorldMap, restaurant);
        Assert.Equal(first, Shown());
        var later = Enumerable.Range(0, 40).Select(_ => Shown()).ToHashSet();
        Assert.Equal([.. others.Prepend(first).Order()], later.Order());

        string Shown()
        {
            var picture = Scenes.Current.Add("Dish").Add<Image>();
            picture.GameObject.Add<RandomFoodLoading>(food => food.icon = picture);
            Game.Step();
            return picture.PictureName;
        }
    }

    [Fact]
    public void After_the_kitchen_the_last_level_opens()
    {
        Open(level: 90, gate: 90, keys: 89, change: () => Prepare(1, 89, 3, 2, 3, 4));
        GameSetting.GoTo(1, 4);
        Path.AutoSelectRes(GameSetting.IDRestaurant);
        Game.Run(1);
        Assert.Equal((true, 90), (IsLevelScreenOpen, GameSetting.Num_Levels));
    }

    [Fact]
    public void The_level_screen_waits_for_the_reward_of_all_stars()
    {
        Open(level: 90, gate: 90, keys: 90, change: () =>
        {
            Prepare(1, 90, 3, 2, 3, 4);
            Data.GetDataWorld(1).RewardWorld = 1;
            Data.SetTutorial("Tutorial11", 1);
        });
        Assert.True(Game.RunUntil(static () => GameLoop.Find<FullStar>() != null, 10));
        Game.Run(1);
        GameLoop.Find<FullStar>()!.Hide();
        Game.Run(3);
        var tap = BoxReward2020.Instance!.GameObject.Find("Tap")!;
        Assert.False(IsLevelScreenOpen, $"both are open; the chest can be tapped: {Taps.CanPress(tap)}; the counters are in view: {TopBarMap.Instance!.Showing}");
    }

    private static string Popups =>
        string.Join(", ", GameLoop.All<PopupBase>().Where(static popup => popup.GameObject.ActiveInHierarchy).Select(static popup => popup.GetType().Name));

    private static void Prepare(int world, int won, int stage, params ReadOnlySpan<int> restaurants)
    {
        foreach (var restaurant in restaurants) Data.GetDataRes(restaurant).UnlockRes = "ok";
        for (var level = 1; level <= won; level++) Data.SetLevelStage(world, level, stage);
    }
}
