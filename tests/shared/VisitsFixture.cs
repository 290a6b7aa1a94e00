using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Somebody who comes now and then through weeks or months, and plays by taps against a real server whose answers get lost.</summary>
public abstract class VisitsFixture : IDisposable
{
    private const int LastLevel = 60;
    private const double LongestVisit = 1500;
    private const double TimeBetweenTaps = 0.5;

    private readonly List<string> diary = [];

    protected static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    protected ServerFixture House { get; } = new(hasPeople: true);

    protected Random Chance { get; } = new(3);

    /// <summary>What the wallet was given, as reports tell it.</summary>
    protected List<(string Source, string Kind, int Amount)> Paid { get; } = [];

    public void Dispose()
    {
        House.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Plays some levels; the network may be there, go after the first win, or be missing all the time.</summary>
    protected void Visit(string device = "cook", int levels = 3, bool losesNetwork = false, bool isOffline = false, Action? begin = null, Action? end = null)
    {
        var game = House.Play(device);
        House.IsCut = false;
        Prepare();
        if (isOffline) Cut();
        begin?.Invoke();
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
                if (losesNetwork && !House.IsCut) Cut();
                CountWin();
            }
            Watch();
            if (Clock.UnscaledTime < nextTap) return false;
            nextTap = Clock.UnscaledTime + TimeBetweenTaps;
            return GoOn(wins >= levels);
        }, LongestVisit);
        diary.Add($"{House.Time.GetUtcNow():MMM d}, {device}{(House.IsCut ? ", in the end offline" : "")}: {wins} wins, {Summary}");
        var open = GameLoop.All<PopupBase>().Where(static popup => popup.GameObject.ActiveInHierarchy).Select(static popup => popup.GetType().Name);
        Assert.True(isOver, Tell($"the visit doesn't end: {string.Join(", ", open)} in {Scenes.Current.Name}"));
        end?.Invoke();
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("picture", StringComparison.Ordinal));
        foreach (var (name, parameters) in ((RecordedAnalytics)Services.Analytics).Events)
        {
            if (parameters is [("change_type", string source), _, _, ("value_change_new", int amount), ..]) Paid.Add((source, name, amount));
        }
    }

    /// <summary>How things stand at the end of a visit, for the diary.</summary>
    protected abstract string Summary { get; }

    /// <summary>A level was won.</summary>
    protected virtual void CountWin() { }

    /// <summary>Runs at each step.</summary>
    protected virtual void Watch() { }

    /// <summary>Goes for what waits on the map; false when nothing does.</summary>
    protected abstract bool Collect(ButtonMap map);

    /// <summary>Takes what can be taken in an open popup; false when that is nothing.</summary>
    protected virtual bool Take(GameObject popup) => false;

    protected static void Press(GameObject? target)
    {
        if (target != null && Taps.CanPress(target)) Taps.Press(target);
    }

    protected void Expect(int expected, int found, string what) => Assert.True(expected == found, Tell($"{found} {what} instead of {expected}"));

    protected string Tell(string fault) => $"{fault}\n{string.Join('\n', diary)}";

    private void Cut()
    {
        House.IsCut = true;
        ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Offline);
    }

    // Somebody who has come to the last level of a restaurant, knows all lessons and has many stars left to win.
    private static void Prepare()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameConstan.SetHeart(5);
        var data = DataManager.GetInstance();
        var save = data.GetDataWorld(1);
        if (save.UnlockState >= LastLevel) return;
        (save.UnlockState, save.KeyUnlock, save.TotalKeys) = (LastLevel, LastLevel + 1, 0);
        for (var level = 1; level <= LastLevel; level++) data.SetLevelStage(1, level, 1);
        foreach (var restaurant in new[] { 2, 3 }) data.GetDataRes(restaurant).UnlockRes = "ok";
        for (var restaurant = 1; restaurant <= 3; restaurant++)
        {
            foreach (var item in ConnectDB.GetUpgradeRes(restaurant).Keys) data.SetItemUpgradeData(restaurant, item, 3);
        }
        LessonPlayer.KnowAll();
    }

    // Answers what is open, collects what is waiting, and plays on until it is enough; true when nothing is left to do.
    private bool GoOn(bool isEnough)
    {
        if (LessonPlayer.Tap()) return false;
        if (GameLoop.Find<RateScript>() is { } rating) Press(PopupHands.CloseOf(rating).GameObject);
        else if (GameWin.Instance is { } won) Press(won.btnTaptpContinue.GameObject);
        else if (BoxReward2020.Instance is { } chest) Press(chest.GameObject.Find("Tap"));
        else if (UIController.Instance is not { } popups || popups._parent.Children.LastOrDefault(static popup => popup.ActiveInHierarchy && popup.Get<MiniTopbar>() == null) is not { } top)
        {
            // Until the map rests, something else may open.
            if (GameLoop.Find<MapCourse>() is not { State: MapState.AtRest } || MapCourse.IsBusy || ButtonMap.Instance is not { } map || Collect(map)) return false;
            if (isEnough) return true;
            ManageLevel.Instance!.OpenLevelScreen(Enumerable.Range(1, LastLevel).MinBy(static level => DataManager.GetInstance().GetLevelStage(1, level)));
        }
        else if (Take(top)) return false;
        else if (top.Get<LevelScreen>() is { } screen && !isEnough) Press(screen.btnPlay.GameObject);
        else Press(top.GetAll<Button>().Where(static button => Taps.CanPress(button.GameObject)).OrderByDescending(static button => button.Name == Kit.CloseName).FirstOrDefault()?.GameObject);
        return false;
    }
}
