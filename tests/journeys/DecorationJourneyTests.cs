using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Builds both areas to their end by real taps, with cards that a bot wins in levels. Every now and then the game ends or is killed, and the player comes back.</summary>
public sealed class DecorationJourneyTests : IDisposable
{
    private const int FirstCards = 6;
    private const double TimeBetweenTaps = 0.4;
    private const double LongestWait = 60;

    /// <summary>Levels that are really played when the long form isn't asked for; the cards of all others are given.</summary>
    private const int LevelsOfShortForm = 4;

    private static readonly Vector2 Edge = new(0, -265);

    private readonly HeadlessGame game = new();
    private readonly Random chance = new(7);
    private readonly List<string> diary = [];
    private readonly HashSet<(int, int, int)> history = [];
    private double nextTap;
    private double nextEnd = 20;
    private double lastChange;
    private int played;
    private int kills;

    private static IEnumerable<(int World, int Level)> Levels =>
        from world in new[] { 1, 2 } from level in Enumerable.Range(1, MapData.map[world].maxLevelMap) select (world, level);

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_cards_of_all_levels_build_both_areas_whatever_ends_in_between()
    {
        ConnectDB.LoadDataGame();
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE, 1);
        Build(1);
        Build(2);
        CheckCards();
        Assert.True(kills > 5, "the game was hardly ever killed");
    }

    private void Build(int area)
    {
        // Whoever comes to an area has the one before it in the save.
        StoredSettings.Flush();
        Enter(area);
        while (MissionController.processMissions.Exists(static mission => !mission.Builted))
        {
            if (Clock.UnscaledTime > nextEnd) ComeBack(area);
            if (Clock.UnscaledTime - lastChange > LongestWait) Fail("nothing is built any more");
            game.Step();
            if (history.Add(Now)) lastChange = Clock.UnscaledTime;
            if (Clock.UnscaledTime < nextTap) continue;
            nextTap = Clock.UnscaledTime + TimeBetweenTaps;
            if (!Follow()) EarnCard(area);
        }
        if (!game.RunUntil(static () => GameLoop.Find<CongratDecorate>() != null, 10)) Fail("nobody congratulates");
    }

    // What a player does in the decoration; false when there are too few cards for anything.
    private bool Follow()
    {
        if (BoxReward2020.Instance != null) Tap(Edge);
        else if (SelectOptionController.Instance is { } looks) Press(chance.Next(3) == 0 ? ButtonOf(looks, "round_green") : looks.GameObject.GetAll<Button>().ElementAt(chance.Next(3)).GameObject);
        else if (MissionController.Instance is not { } list) Press(ButtonMap.Instance?.Find("missions"));
        else if (list.FlyingCard) return true;
        else if (MissionController.HasGift) Press(ButtonOf(list, "gift"));
        else if (!MissionController.CanBuild) return false;
        else Press(list.lstItemmissionClone[chance.Next(list.lstItemmissionClone.Count)].btnDoit.GameObject);
        return true;
    }

    private void EarnCard(int area)
    {
        var (world, level) = Levels.First(static level => !HasCard(level));
        if (LongRun.IsOn || played < LevelsOfShortForm)
        {
            Play(world, level);
            StoredSettings.Flush();
            Enter(area);
            return;
        }
        DataManager.GetInstance().SetLevelStage(world, level, ConnectDB.GetCardLevel(level, world));
        Wallet.TotalCard++;
    }

    // Each level gives one card, with one of its stars.
    private static bool HasCard((int World, int Level) level) =>
        DataManager.GetInstance().GetLevelStage(level.World, level.Level) >= ConnectDB.GetCardLevel(level.Level, level.World);

    private void Play(int world, int level)
    {
        played++;
        while (!HasCard((world, level)))
        {
            GameSetting.GoTo(world);
            DragSelectLevel.SetIDRestaurant(level);
            Job.Read(GameSetting.IDRestaurant, level, DataManager.GetInstance().GetLevelStage(world, level) + 1).Choose();
            game.Load(GameConstan.id_MainScene);
            var bot = new LevelBot(Skill.Expert);
            game.RunUntil(() =>
            {
                bot.Step();
                return GameWin.Instance != null || GameLoop.Find<LevelOffer>() != null;
            }, 600);
        }
    }

    private void Enter(int area)
    {
        game.Load(DecorateScene.Of(area));
        game.Run(0.2);
        (nextTap, lastChange) = (0, Clock.UnscaledTime);
    }

    private void ComeBack(int area)
    {
        var (before, isKilled) = (Now, chance.Next(3) > 0);
        history.Add(before);
        if (isKilled) kills++;
        diary.Add($"{(isKilled ? "killed" : "ended")} in {before}");
        game.Restart(isKilled);
        ConnectDB.LoadDataGame();
        Enter(area);
        nextEnd = chance.Next(3, 60);
        if (!history.Contains(Now) || !isKilled && Now != before) Fail($"came back with {Now}");
        CheckCards();
    }

    // Every card that was won or given lies in the wallet or was built with.
    private void CheckCards()
    {
        var cards = FirstCards + Levels.Count(HasCard);
        foreach (var (suffix, missions, gifts) in new[] { ("", "MissionDecorateProcess", "Processmsb"), ("2", "MissionDecorate2Process", "Processmsb2") })
        {
            var (prices, rewards) = (ConnectDB.Read<Dictionary<int, MisionData>>("Mission" + suffix), ConnectDB.Read<Dictionary<int, MissionBigData>>("MissionBig" + suffix));
            cards -= Saved<ProcessMission>(missions).Where(static mission => mission.Builted).Sum(mission => prices[mission.ID].Card);
            cards += Saved<ProcessMissionBig>(gifts)
                .Where(static step => step.Rewarded)
                .SelectMany(step => rewards[step.Level - 1].Rewards)
                .Where(static reward => reward.Type == REWARD_TYPE.Card)
                .Sum(static reward => reward.Quantity);
        }
        if (Wallet.TotalCard != cards) Fail($"there are {Wallet.TotalCard} cards instead of {cards}");
    }

    private static List<T> Saved<T>(string key) => DataManager.GetInstance().m_DataDecorate.GetString(key, "") is { Length: > 0 } text ? Json.Read<List<T>>(text, key) : [];

    private static (int Area, int Built, int Cards) Now =>
        (DecorateController.Instance!.IDDecorate, MissionController.processMissions.Count(static mission => mission.Builted), Wallet.TotalCard);

    private void Fail(string reason) => Assert.Fail($"{reason}{Environment.NewLine}{string.Join(Environment.NewLine, diary)}");

    private static GameObject ButtonOf(Component popup, string name) => popup.GameObject.GetAll<Button>().First(button => button.Name == name).GameObject;

    private static void Press(GameObject? target)
    {
        if (target != null && Taps.CanPress(target)) Taps.Press(target);
    }

    private static void Tap(Vector2 place)
    {
        Pointer.Press(place);
        Pointer.Release(place);
    }
}
