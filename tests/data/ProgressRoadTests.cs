using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Players who go their own ways through a world, without screens.</summary>
public sealed class ProgressRoadTests : IDisposable
{
    private const int Orders = 60;

    private readonly HeadlessGame game = new();

    public ProgressRoadTests() => Load();

    private static DataManager Data => DataManager.GetInstance();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 0f, 0f)]
    [InlineData(1, 0.08f, 0.5f)]
    [InlineData(2, 0f, 0.5f)]
    [InlineData(2, 0.08f, 0f)]
    public void Every_order_of_winning_leads_to_the_end_of_the_world(int world, float giftKeys, float patience)
    {
        for (var order = 0; order < Orders; order++)
        {
            Begin(world);
            while (Stage(KeyLock.LastLevel) == 0) Go(new Random(order * 1000 + KeyLock.Keys + Stars(world)), giftKeys, patience);
            Assert.Equal((KeyLock.LastLevel, KeyLock.Kind.None), (KeyLock.Level, KeyLock.Present));
            Assert.All(MapData.RestaurantsOf(world), static restaurant => Assert.True(KeyLock.IsOpen(restaurant.id)));
        }
    }

    [Fact]
    public void Ending_the_game_anywhere_changes_nothing()
    {
        Begin(1);
        var chance = new Random(7);
        for (var step = 0; Stage(KeyLock.LastLevel) == 0; step++)
        {
            Go(chance, 0, 0.3f);
            if (step % 9 > 0) continue;
            var before = State();
            game.Restart();
            Load();
            GameSetting.GoTo(1);
            Assert.Equal(before, State());
        }
    }

    [Fact]
    public void A_win_brings_its_key_card_and_star_once_and_opens_the_next_level()
    {
        Begin(1);
        var (cards, stars) = (Data.m_DataCurrency.TotalCard, Data.m_DataCurrency.TotalStars);
        foreach (var (level, stage, keys, open) in new[] { (9, 1, 0, 10), (9, 2, 1, 10), (1, 1, 2, 10), (90, 1, 3, 90) })
        {
            Win(level, stage);
            Assert.Equal((keys, open, stage), (KeyLock.Keys, GameData.OnGetLevel(1), Stage(level)));
        }
        GameSetting.isPlayLevelExtra = true;
        Win(2, 3);
        Assert.Equal((3, stars + 4), (KeyLock.Keys, Data.m_DataCurrency.TotalStars));
        Assert.InRange(Data.m_DataCurrency.TotalCard, cards + 1, cards + 4);
        Assert.Equal("90-1", StoredSettings.GetText("MAX_LEVEL"));
    }

    [Fact]
    public void A_later_world_with_the_lock_of_the_first_can_still_be_opened()
    {
        GameSetting.GoTo(1);
        Assert.Equal(11, Data.GetDataWorld(2).KeyUnlock);
        Data.GetDataWorld(2).KeyUnlock = 3;
        GameSetting.GoTo(2);
        KeyLock.Enter(2);
        Assert.Equal((11, 1), (KeyLock.Level, GameData.OnGetLevel(2)));
    }

    [Fact]
    public void Extra_jobs_visit_every_level_before_any_comes_back()
    {
        GameSetting.GoTo(1);
        var jobs = new ResExtraLevel(ResMap.dicRestaurant[2]);
        for (var round = 0; round < 2; round++) Assert.Equal(Enumerable.Range(11, 20), Enumerable.Range(0, 20).Select(_ => jobs.GetLevelExtra()).Order());
        Assert.Equal(0, jobs.GetLevelExtraType2());
        foreach (var level in (int[])[12, 25]) Data.SetLevelStage(1, level, 3);
        Assert.Equal([12, 25, 12], Enumerable.Range(0, 3).Select(_ => jobs.GetLevelExtraType2()));
    }

    // All restaurants are released here.
    private static void Load()
    {
        ConnectDB.LoadDataGame();
        foreach (var restaurant in ResMap.dicRestaurant.Values) restaurant.Status = 1;
    }

    private static int Stage(int level) => Data.GetLevelStage(GameSetting.IDWorldMap, level);

    private static int Stars(int world) => Enumerable.Range(1, MapData.map[world].maxLevelMap).Sum(Stage);

    private static (int, int, int, int, int) State() => (GameData.OnGetLevel(1), KeyLock.Level, KeyLock.Keys, Stars(1), GameConstan.GetCoin());

    private static void Begin(int world)
    {
        GameSetting.GoTo(world);
        var save = Data.GetDataWorld(world);
        save.DeleteAll();
        save.dataLevelStage.DeleteAll();
        foreach (var restaurant in MapData.RestaurantsOf(world)) Data.GetDataRes(restaurant.id).DeleteAll();
        KeyLock.Enter(world);
    }

    private static void Win(int level, int stage)
    {
        GameSetting.Num_Levels = level;
        DragSelectLevel.SetIDRestaurant(level);
        SetKeyPrefsGameWin.SetKeyPrefs(stage);
    }

    // Opens what can be opened, or wins any level that can be played. Some players leave a gate for later.
    private static void Go(Random chance, float giftKeys, float patience)
    {
        if (chance.NextSingle() < giftKeys) Data.AddWorldmapKeys(GameSetting.IDWorldMap, chance.Next(1, 4));
        var playable = KeyLock.IsClosed(GameSetting.IDWorldMap)
            ? []
            : Enumerable.Range(1, GameData.OnGetLevel(0)).Where(static level => (level < KeyLock.Level || KeyLock.Present == KeyLock.Kind.None) && Stage(level) < 3).ToArray();
        var closed = MapData.RestaurantsOf(GameSetting.IDWorldMap).FirstOrDefault(KeyLock.CanOpen);
        var canOpen = closed != null || KeyLock.HasKeys && KeyLock.Present is (KeyLock.Kind.GiftBox or KeyLock.Kind.Landmark);
        Assert.True(canOpen || playable.Length > 0, $"stuck at {KeyLock.Level} with {KeyLock.Keys} keys");
        if (!canOpen || playable.Length > 0 && chance.NextSingle() < patience)
        {
            var level = playable[chance.Next(playable.Length)];
            Win(level, Stage(level) + 1);
        }
        else if (closed != null) KeyLock.OpenRestaurant(closed);
        else if (KeyLock.Present == KeyLock.Kind.GiftBox) KeyLock.OpenBox(KeyLock.BoxAt(KeyLock.Level)!);
        else KeyLock.OpenLandmark();
    }
}
