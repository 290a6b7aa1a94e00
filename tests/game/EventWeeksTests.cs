using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Plays through the weeks as somebody does who comes now and then, by taps, against a real server whose answers get lost.</summary>
public sealed class EventWeeksTests : IDisposable
{
    private const int LastLevel = 60;
    private const double LongestVisit = 1500;
    private const double TimeBetweenTaps = 0.5;

    private static readonly DayOfWeek[] Visits = [DayOfWeek.Monday, DayOfWeek.Wednesday, DayOfWeek.Friday, DayOfWeek.Saturday];

    private readonly ServerFixture house = new(hasPeople: true);
    private readonly Random chance = new(3);
    private readonly List<string> diary = [];
    private readonly Dictionary<int, int> points = [];
    private readonly Dictionary<int, int> giftsReached = [];
    private readonly List<(string Source, string Kind, int Amount)> paid = [];

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    public void Dispose() => house.Dispose();

    [Fact]
    public void Every_point_counts_once_and_every_reward_is_given_once()
    {
        var weeks = Environment.GetEnvironmentVariable("TALMORIA_LONG") == null ? 2 : 12;
        house.Time.Move(TimeSpan.FromDays(((int)DayOfWeek.Monday - (int)house.Time.GetUtcNow().DayOfWeek + 7) % 7));
        for (var week = 0; week < weeks; week++)
        {
            for (var day = 0; day < 7; day++, house.Time.Move(TimeSpan.FromDays(1)))
            {
                if (week % 5 != 3 && Visits.Contains(house.Time.GetUtcNow().DayOfWeek)) Visit(losesNetwork: house.Time.GetUtcNow().DayOfWeek < DayOfWeek.Friday && chance.Next(3) == 0);
            }
        }
        Visit(levels: 0);

        foreach (var (tournament, earned) in points) Expect(earned, house.Read($"SELECT score FROM score JOIN player ON id = player WHERE simulated = 0 AND event = {tournament}"), $"points of tournament {tournament}");
        var (claimed, prizes) = (house.Read("SELECT count(*) FROM score WHERE claimed = 1"), paid.Where(static reward => reward is { Source: "REWARD_EVENT_FOOD_TOUR", Kind: "GemChange" }).ToArray());
        Expect(claimed, prizes.Length, "prizes");
        Assert.True(claimed >= weeks / 2, Tell("hardly any prize was won"));
        var gifts = new[] { ("CoinChange", 500), ("CoinChange", 1000), ("GemChange", 25) };
        for (var i = 0; i < gifts.Length; i++) Expect(giftsReached.Values.Count(reached => reached > i), paid.Count(reward => reward == ("REWARD_EVENT_FF", gifts[i].Item1, gifts[i].Item2)), $"gifts {i + 1} of the food fest");
        Assert.True(giftsReached.Values.Count(static reached => reached > 0) >= weeks / 2, Tell("hardly any gift was reached"));
    }

    private void Visit(bool losesNetwork = false, int levels = 3)
    {
        var day = house.Time.GetUtcNow().DayOfWeek;
        var game = house.Play("cook");
        house.IsCut = false;
        // The server has done its part when its answer gets lost.
        house.OnTheWay = (request, reply) => request.Address.Contains("event_ft_", StringComparison.Ordinal) && request.Address[^5..] is "multi" or "eward" && chance.Next(3) == 0 ? WebReply.Failure("lost") : reply;
        Prepare();
        game.Load(0);
        var (wins, bot, nextTap, hasCounted) = (0, (LevelBot?)null, 0.0, false);
        var isOver = game.RunUntil(() =>
        {
            if (GameManage.Instance == null) bot = null;
            else if (GameWin.Instance == null && TutorialManage.Instance is not { isTutorial: true })
            {
                hasCounted = false;
                (bot ??= new LevelBot(Skill.Expert)).Step();
            }
            if (GameWin.Instance != null && !hasCounted)
            {
                (hasCounted, bot) = (true, null);
                wins++;
                if (losesNetwork && !house.IsCut)
                {
                    house.IsCut = true;
                    ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Offline);
                }
                if (Tournament.IsInvited && GameSetting.CheckTimeEvent()) points[GameSetting.EventInfo.id] = points.GetValueOrDefault(GameSetting.EventInfo.id) + GameSetting.ScorePlus;
            }
            var reached = ConnectDB.FoodFestData.Points.Count(static point => point > 0 && FoodFestController.ScoreEventFoodFest >= point);
            if (FoodFestController.IsOn) giftsReached[GameSetting.OpenFoodFest] = Math.Max(reached, giftsReached.GetValueOrDefault(GameSetting.OpenFoodFest));
            if (Clock.UnscaledTime < nextTap) return false;
            nextTap = Clock.UnscaledTime + TimeBetweenTaps;
            return GoOn(wins >= levels);
        }, LongestVisit);
        diary.Add($"{day}{(house.IsCut ? ", in the end offline" : "")}: {wins} wins, tournament {GameSetting.EventInfo.id} with {Wallet.ScoreEvent} points waiting, fest {GameSetting.OpenFoodFest} with {FoodFestController.ScoreEventFoodFest}");
        Assert.True(isOver, Tell($"the visit doesn't end: {string.Join(", ", GameLoop.All<PopupBase>().Where(static popup => popup.GameObject.ActiveInHierarchy).Select(static popup => popup.GetType().Name))} in {Scenes.Current.Name}"));
        Assert.False(Tournament.HasReward, Tell("a prize was left behind"));
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("picture", StringComparison.Ordinal));
        foreach (var (name, parameters) in ((RecordedAnalytics)Services.Analytics).Events)
        {
            if (parameters is [("change_type", string source), _, _, ("value_change_new", int amount), ..]) paid.Add((source, name, amount));
        }
    }

    // Somebody who has come to the last level of a restaurant, knows all lessons and has many stars left to win.
    private static void Prepare()
    {
        ConnectDB.LoadDataGame();
        GameSetting.IDWorldMap = 1;
        GameConstan.SetHeart(5);
        var data = DataManager.GetInstance();
        var save = data.GetDataWorld(1);
        if (save.UnlockState == LastLevel) return;
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (LastLevel, LastLevel + 1, 0);
        for (var level = 1; level <= LastLevel; level++) data.SetLevelStage(1, level, 1);
        foreach (var restaurant in new[] { 2, 3 }) data.GetDataRes(restaurant).UnlockRes = "ok";
        for (var restaurant = 1; restaurant <= 3; restaurant++)
        {
            foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) data.SetItemUpgradeData(restaurant, item, 3);
        }
        foreach (var key in typeof(PlayerPrefKey).GetFields().Select(static field => (string)field.GetValue(null)!).Where(static key => key.StartsWith("TUT", StringComparison.OrdinalIgnoreCase))) data.SetTutorial(key, 1);
        data.SetTutorial("Tutorial11", 1);
    }

    // Answers what is open, collects what is waiting, and plays on until it is enough; true when nothing is left to do.
    private bool GoOn(bool isEnough)
    {
        if (LessonPlayer.Tap()) return false;
        if (GameWin.Instance is { } won) return Press(won.btnTaptpContinue.GameObject);
        if (BoxReward2020.Instance is { } chest) return Press(chest.GameObject.Find("Tap"));
        if (UIController.Instance is not { } popups || popups._parent.Children.LastOrDefault(static popup => popup.ActiveInHierarchy && popup.Get<MiniTopbar>() == null) is not { } top)
        {
            if (UIMapHandle.Instance == null || ButtonMap.Instance is not { } map) return false;
            if (Tournament.HasReward && GameConstan.HasInternet()) return Press(map.Find("tournament"));
            if (FoodFestController.HasGift) return Press(map.Find("food_fest"));
            if (isEnough) return true;
            ManageLevel.Instance!.OpenLevelScreen(Enumerable.Range(1, LastLevel).MinBy(static level => DataManager.GetInstance().GetLevelStage(1, level)));
            return false;
        }
        if (top.GetAll<EffectGift>().FirstOrDefault(static gift => gift.Enabled && Taps.CanPress(gift.GameObject)) is { } gift) return Press(gift.GameObject);
        if (top.Get<LevelScreen>() is { } screen && !isEnough) return Press(screen.btnPlay.GameObject);
        return Press(top.GetAll<Button>().Where(static button => Taps.CanPress(button.GameObject)).OrderByDescending(static button => button.Name == Kit.CloseName).FirstOrDefault()?.GameObject);
    }

    private static bool Press(GameObject? target)
    {
        if (target != null && Taps.CanPress(target)) Taps.Press(target);
        return false;
    }

    private void Expect(int expected, int found, string what) => Assert.True(expected == found, Tell($"{found} {what} instead of {expected}"));

    private string Tell(string fault) => $"{fault}\n{string.Join('\n', diary)}";
}
