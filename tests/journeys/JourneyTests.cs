using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>
/// Plays as a new player does, from the title to all stars of the first restaurant, its extra job and the second restaurant. Every now and then the game
/// ends or is killed, and the player comes back.
/// </summary>
public sealed class JourneyTests : IDisposable
{
    private const int AllStars = 30;
    private const double LongestJourney = 4;
    private const double TimeBetweenTaps = 0.5;

    private readonly HeadlessGame game = new();
    private readonly DateTime start;
    private readonly Random chance = new(11);
    private readonly RoadPlayer player = new();
    private readonly List<Progress> history = [];
    private readonly List<string> diary = [];
    private LevelBot? bot;
    private double nextTap;
    private double nextEnd;
    private bool isSecondRestaurantReleased;

    public JourneyTests() => start = game.Time.UtcNow;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_wins_all_stars_of_the_first_restaurant_and_opens_the_second()
    {
        Load();
        PlayUntil(static () => Progress.Now.Stars == AllStars && DataManager.GetInstance().GetDataRes(1).RewardFullStar == "ok");
        PlayUntil(static () => GameSetting.isPlayLevelExtra && GameWin.Instance != null);
        isSecondRestaurantReleased = true;
        PlayUntil(static () => KeyLock.IsOpen(2) && NewRestaurant.Instance == null);
        Assert.Equal((11, 21, 10), (Progress.Now.Open, Progress.Now.Gate, Progress.Now.Keys));
        Assert.True(diary.Count(static line => line.StartsWith("killed", StringComparison.Ordinal)) > 10, "the game was hardly ever killed");
    }

    private void PlayUntil(Func<bool> isDone)
    {
        while (!isDone())
        {
            // A win that isn't shown yet would still be paid by the end of the game.
            var isWinDue = GameWin.Instance == null && (GameSetting.isGamewin || GameManage.Instance is { CanFinish: true });
            if (Clock.UnscaledTime > nextEnd && !isWinDue) ComeBack(chance.Next(3) > 0);
            if ((game.Time.UtcNow - start).TotalHours > LongestJourney) Fail("the journey doesn't end");
            Frame();
            if (GameManage.Instance != null && GameWin.Instance == null && TutorialManage.Instance is not { isTutorial: true } && GameLoop.Find<RateScript>() == null) (bot ??= new LevelBot(Skill.Expert)).Step();
            else if (Clock.UnscaledTime > nextTap)
            {
                nextTap = Clock.UnscaledTime + TimeBetweenTaps;
                player.Tap(isSecondRestaurantReleased ? KeyLock.Level : GameSetting.LevelFindKey);
            }
        }
    }

    private void Load()
    {
        game.Load(0);
        (bot, nextTap) = (null, 0);
        nextEnd = Clock.UnscaledTime + chance.Next(5, 200);
    }

    // At most the last moment is lost, and what is left is a state that there once was.
    private void ComeBack(bool killed)
    {
        diary.Add($"{(killed ? "killed" : "ended")} in {Scenes.Current.Name} with {Progress.Now}");
        game.Restart(killed);
        Load();
        var now = Progress.Now;
        if (!history.Contains(now) || !killed && history[^1] != now) Fail($"came back with {now} after {history[^1]}");
        history.Add(now);
    }

    private void Frame()
    {
        if (ResMap.dicRestaurant.TryGetValue(2, out var second)) second.Status = isSecondRestaurantReleased ? 1 : 0;
        game.Step();
        StoredSettings.Flush();
        var now = Progress.Now;
        if (history.Count == 0) history.Add(now);
        if (now == history[^1]) return;
        Check(history[^1], now);
        history.Add(now);
    }

    // Stars, keys and gates belong together, and every coin and gem has its reason.
    private void Check(Progress before, Progress now)
    {
        var (coins, gems) = (now.Coins - before.Coins, now.Gems - before.Gems);
        var isWin = GameWin.Instance != null && (now.Stars > before.Stars || GameSetting.isPlayLevelExtra);
        if (isWin) (coins, gems) = (coins - GameSetting.Current_Coins, gems - GameSetting.Bonus3Star - GameSetting.RewardHardLevel);
        if (now.Gate > before.Gate && KeyLock.BoxAt(before.Gate) is { } box)
        {
            foreach (var (type, quantity) in box.Rewards) (coins, gems) = (coins - (type == REWARD_TYPE.Coins ? quantity : 0), gems - (type == REWARD_TYPE.Gems ? quantity : 0));
        }
        if (FullStar.Instance != null) gems -= GameSetting.GemFullStar;
        if (UpgradeController.Instance != null || ItemUpgradeDone.instance != null) (coins, gems) = (Math.Max(0, coins), Math.Max(0, gems));
        if ((coins, gems) != (0, 0)) Fail($"{coins} coins and {gems} gems came from nowhere between {before} and {now}");
        if ((now.Open, now.Keys) != (Math.Max(1, Progress.LevelsWon + 1), Progress.KeysWon) || now.Open > now.Gate || now.Gate < before.Gate) Fail($"{now} doesn't fit together");
    }

    private void Fail(string reason) =>
        Assert.Fail($"{reason} in {Scenes.Current.Name} at level {GameSetting.LevelFindKey}{Environment.NewLine}{string.Join(Environment.NewLine, diary)}");
}
