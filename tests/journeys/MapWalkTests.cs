using System.Numerics;
using Talmoria.Engine;
using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>Players who come to the map again and again, after rounds, days and years, and tap what they like when they like.</summary>
public sealed class MapWalkTests(ITestOutputHelper output) : IDisposable
{
    private const int LastLevel = 62;
    private const double LongestWay = 90;
    private const double TimeBetweenTaps = 0.7;

    /// <summary>So soon after a tap in a window another one may open over it.</summary>
    private const double TimeToAnswer = 4;

    /// <summary>The level at which a lesson comes, by what remembers it. Some wait for a round that nothing else follows.</summary>
    private static readonly (string Lesson, int Level, bool CanWait)[] Lessons =
    [
        (PlayerPrefKey.TUTORIAL_NEXT_LEVEL, 2, false), (PlayerPrefKey.UNLOCKGIFT, 3, false), (PlayerPrefKey.TUTORIAL_HEART, 4, false), (PlayerPrefKey.TUTORIAL_DECORATE_MAP, 6, true),
        (PlayerPrefKey.TUTORIAL_BOOST_1, 7, false), (PlayerPrefKey.TUTORIAL_BOOST_10, 10, false), (PlayerPrefKey.TUTORIAL_BOOST_5, 12, false), (PlayerPrefKey.TUTORIAL_BOOST_3, 13, false),
        (PlayerPrefKey.TUTORIAL_BOOST_6, 17, false), (PlayerPrefKey.TUTORIAL_DAILY_TASK, 18, true), (PlayerPrefKey.TUTORIAL_BOOST_26, 20, false), (PlayerPrefKey.TUTORIAL_BOOST_11, 23, false),
    ];

    /// <summary>The level from which on a window may open by itself.</summary>
    private static readonly Dictionary<Type, int> Windows = new()
    {
        [typeof(DailyOfferController)] = 8,
        [typeof(IAPStaterPack)] = 9,
        [typeof(PiggyBankManage)] = 12,
        [typeof(DailyBonusController)] = 14,
        [typeof(SeasonPassControl)] = 15,
        [typeof(FoodFestController)] = 15,
        [typeof(BonusPassController)] = 16,
        [typeof(IAPWelcomePack)] = 17,
        [typeof(FlashSaleManager)] = 21,
        [typeof(IAPSpinPackController)] = 36,
    };

    private readonly Random chance = new(7);
    private readonly List<string> diary = [];
    private readonly Dictionary<string, Type?> answers = [];
    private readonly Dictionary<string, int> met = [];
    private HeadlessGame game = new();
    private double lastTap;
    private int openBefore;
    private int framesOfMisplacedLesson;

    internal static int[] LevelsWithLesson { get; } = [.. Lessons.Select(static lesson => lesson.Level)];

    private static int Visits => LongRun.IsOn ? 2000 : 120;

    private static DataManager Data => DataManager.GetInstance();

    private static int Level => GameData.OnGetLevel(1);

    private static MapCourse Course => GameLoop.Find<MapCourse>()!;

    private static LevelScreen? OpenLevel => GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true } level ? level : null;

    private static List<PopupBase> Open =>
        [.. UIController.Instance!._parent.Children.Select(static popup => popup.Get<PopupBase>()).OfType<PopupBase>().Where(IsOpen)];

    private static bool IsOpen(PopupBase popup) => popup.GameObject.ActiveSelf && !popup.IsAside && popup is not LevelScreen;

    // A lesson that is about to speak doesn't keep anybody from tapping.
    private static bool IsTaught => TutorialManage.Instance is { isTutorial: true } lesson && (lesson.IsSpeaking || lesson.Pointed != null || lesson.HoldsTaps);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_visit_leads_on_with_one_window_at_a_time_and_each_thing_comes_at_its_level()
    {
        Begin();
        for (var visit = 0; visit < Visits; visit++)
        {
            if (Level >= LastLevel)
            {
                game.Dispose();
                game = new HeadlessGame(seed: visit);
                Begin();
            }
            Come();
            Tap();
            // Some leave whatever is open just now, and come back.
            if (chance.Next(12) == 0)
            {
                Restart(isKilled: chance.Next(2) == 0);
                EnterMap();
                Tap();
            }
            FollowToLevel();
            CheckLessons();
            Play();
        }
        output.WriteLine(string.Join('\n', met.OrderByDescending(static thing => thing.Value).Select(static thing => $"{thing.Value} {thing.Key}")));
    }

    // Who has won the first level. The weeks have their events.
    private void Begin()
    {
        diary.Clear();
        Prepare();
        Win(1);
    }

    private static void Prepare()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1);
        GameConstan.SetHeart(5);
        Data.SetTutorial("Tutorial11", 1);
        Events.BeginBonusPass();
        if (!Data.GetCurrentSeasonPass().IsRunning) Events.BeginSeason();
        FoodFestController.Begin(new EventFoodFest { id = GameSetting.OpenFoodFest + 1, status = 1, time_to = Events.In(7) });
    }

    private void Come()
    {
        if (chance.Next(6) == 0)
        {
            // Now and then the clock is wrong.
            var away = chance.Next(8) == 0 ? TimeSpan.FromDays(chance.Next(-3, 400)) : TimeSpan.FromHours(chance.NextDouble() * (chance.Next(4) == 0 ? 400 : 30));
            Restart(away: away);
            diary.Add($"comes back after {away.TotalHours:0} hours");
        }
        EnterMap();
    }

    private void Restart(bool isKilled = false, TimeSpan away = default)
    {
        if (isKilled) diary.Add("ends the game");
        game.Restart(killed: isKilled);
        game.Time.UtcNow += away;
        Prepare();
        UIMapHandle.NumOpenGameInDay = chance.Next(1, 4);
    }

    private void EnterMap()
    {
        game.Load("SceneMap1");
        (openBefore, lastTap) = (0, double.NegativeInfinity);
        diary.Add($"level {Level}{(UIMapHandle.isPlayGame ? "" : ", new")}:");
    }

    // At any moment anything on the map may be tapped, held or passed by a mouse on its way.
    private void Tap()
    {
        for (var taps = chance.Next(4); taps > 0 && OpenLevel == null; taps--)
        {
            Run(chance.NextDouble() * 2.5);
            if (IsTaught || Open.Count > 0 || OpenLevel != null) continue;
            switch (chance.Next(5))
            {
                case 0:
                    for (var x = 0; x < 90; x++)
                    {
                        Pointer.Move(new Vector2(3 * x, 100));
                        Frame();
                        if (Open.Count > 0 || OpenLevel != null) break;
                    }
                    break;
                case 1:
                    var place = new Vector2(chance.Next(-200, 200), chance.Next(-100, 100));
                    if (HitTest.At(place)?.GameObject.Get<Button>() != null) break;
                    Pointer.Press(place);
                    Run(1.5);
                    Pointer.Release(place);
                    Frame();
                    break;
                case 2:
                    diary.Add("Escape");
                    game.Strike(Key.Escape);
                    lastTap = Clock.UnscaledTime;
                    Run(0.3);
                    break;
                default:
                    TapSomething();
                    break;
            }
        }
    }

    private void TapSomething()
    {
        GameObject[] things = [ButtonMap.Instance!.GameObject, TopBarMap.Instance!.GameObject, CameraMapManager.Instance.GameObject];
        var buttons = things.SelectMany(static thing => thing.GetAll<Button>())
            .Where(static button => button.Click != null && !button.Name.StartsWith("arrow", StringComparison.Ordinal) && Taps.CanPress(button.GameObject))
            .ToList();
        if (buttons.Count == 0) return;
        var button = buttons[chance.Next(buttons.Count)];
        var node = button.Get<DragSelectLevel>();
        var (name, level) = (
            button.Name == "plus" ? string.Join(' ', button.GameObject.Parent!.GetAll<Image>().Select(static image => image.PictureName)) : button.Name,
            node?.idLevel);
        diary.Add($"taps {name}");
        Taps.Press(button);
        lastTap = Clock.UnscaledTime;
        Run(0.1);
        if (ComesBack()) return;
        // What lies on the land changes with the player's progress.
        if (button.GameObject.IsBelow(CameraMapManager.Instance.GameObject) || button.Name == "Play")
        {
            if (level != null && OpenLevel != null && GameSetting.Num_Levels != level) Fail($"a tap on level {level} opens level {GameSetting.Num_Levels}");
            return;
        }
        var opened = Open.LastOrDefault()?.GetType();
        if (!answers.TryAdd(name, opened) && answers[name] != opened) Fail($"a tap on {name} opens {opened?.Name ?? "nothing"}, not {answers[name]?.Name ?? "nothing"}");
    }

    // Answers what opens, until the next level's window is there. Whoever has tapped nothing is led there by the map.
    private void FollowToLevel()
    {
        var (start, nextTap, restedSince) = (Clock.UnscaledTime, 0.0, double.NaN);
        while (OpenLevel == null || TutorialManage.Instance is { isTutorial: true })
        {
            if (Clock.UnscaledTime - start > LongestWay) Fail($"the map stands still, {Course.State}, with {string.Join(", ", Open.Select(static popup => popup.GetType().Name))}");
            Frame();
            if (ComesBack()) continue;
            var rests = Course.State == MapState.AtRest && !MapCourse.IsBusy && OpenLevel == null;
            if (!rests) restedSince = double.NaN;
            else if (double.IsNaN(restedSince)) restedSince = Clock.UnscaledTime;
            if (Clock.UnscaledTime < nextTap) continue;
            nextTap = Clock.UnscaledTime + TimeBetweenTaps;
            if (IsTaught && LessonPlayer.Tap()) lastTap = Clock.UnscaledTime;
            else if (Open.Count > 0) Close();
            else if (Clock.UnscaledTime > restedSince + 1.5) GoOn();
        }
        Run(0.5);
    }

    // Who has gone to the garden.
    private bool ComesBack()
    {
        if (Scenes.Current.Name == "SceneMap1" && LoadingNew.Instance == null) return false;
        Assert.True(game.RunUntil(static () => Scenes.Current.Name != "SceneMap1" && LoadingNew.Instance == null, 10));
        game.Load("SceneMap1");
        return true;
    }

    private void Close()
    {
        if (PopupHands.FindWayOut() is { } close) Taps.Press(close);
        else game.Strike(Key.Escape);
        lastTap = Clock.UnscaledTime;
        // Some know already what they want next.
        if (chance.Next(3) > 0) return;
        Run(chance.NextDouble());
        if (Scenes.Current.Name == "SceneMap1" && LoadingNew.Instance == null && !IsTaught && Open.Count == 0 && OpenLevel == null) TapSomething();
    }

    // A landmark waits for the player's tap, and whoever looked around for the play button.
    private void GoOn()
    {
        if (ManageLevel.Instance!.Sights.OfType<Landmark>().FirstOrDefault(static landmark => landmark.IsReady) is { } landmark && Taps.CanPress(landmark.GameObject)) Taps.Press(landmark.GameObject);
        else
        {
            if (lastTap < 0 && ManageLevel.Instance.isAutoShowLevel) Fail("the map doesn't lead on by itself");
            var play = ButtonMap.Instance!.GameObject.GetAll<Button>().First(static button => button.Name == "Play").GameObject;
            if (!Taps.CanPress(play)) Fail("there is no way on");
            Taps.Press(play);
        }
        lastTap = Clock.UnscaledTime;
    }

    private void CheckLessons()
    {
        foreach (var (lesson, level, canWait) in Lessons)
        {
            var isLearned = GameSetting.HasTutorial(lesson);
            if (isLearned && Level < level) Fail($"{lesson} comes at level {Level}");
            // Whoever plays an older level meets it afterwards.
            if (!isLearned && !canWait && GameSetting.Num_Levels == Level && Level >= level) Fail($"{lesson} didn't come");
        }
    }

    // The level whose window is open; not every round is won.
    private void Play()
    {
        var level = GameSetting.Num_Levels;
        if (chance.Next(5) == 0)
        {
            UIMapHandle.isPlayGame = true;
            UIMapHandle.CountGameLose++;
        }
        else Win(level);
    }

    /// <summary>Wins a level of the world in which the player is, as if it had been played.</summary>
    internal static void Win(int level)
    {
        LevelStart.Choose(level, GameSetting.IDWorldMap);
        GameSetting.Num_LevelsTmp = level;
        var star = Data.NextStar(GameSetting.IDWorldMap, level);
        AddScoreFoodFest.AddScore();
        SetKeyPrefsGameWin.SetKeyPrefs(star);
        PiggyBankManage.AddPiggyBankPoint(star);
        PointSeasonPass.PlusPoint(1);
        GameConstan.AddCoin("walk", "", "", 60, true);
        (UIMapHandle.isPlayGame, FlashSaleManager.isPlayGame, FlashSaleManager.isGameWin) = (true, true, true);
        UIMapHandle.CountWin();
        GameSetting.SetlevelKey();
    }

    private void Run(double seconds)
    {
        for (var end = Clock.UnscaledTime + seconds; Clock.UnscaledTime < end;) Frame();
    }

    private void Frame()
    {
        var (wasHeld, before) = (Pointer.IsHeld, openBefore);
        game.Step();
        if (UIController.Instance == null || UIMapHandle.Instance == null) return;
        var open = Open;
        openBefore = open.Count;
        // One frame passes until a lesson has noticed what has opened.
        framesOfMisplacedLesson = open.Count > 0 && TutorialManage.Instance?.Pointed is { } thing && !thing.IsBelow(open[^1].GameObject) ? framesOfMisplacedLesson + 1 : 0;
        if (framesOfMisplacedLesson > 1) Fail($"a lesson about {TutorialManage.Instance!.Pointed!.Name} speaks over {open[^1].GetType().Name}");
        if (open.Count <= before) return;
        var window = open[^1].GetType();
        var isAsked = Clock.UnscaledTime < lastTap + TimeToAnswer;
        diary.Add($"{(isAsked ? "" : "by itself ")}{window.Name}");
        if (open.Count > 1 && !isAsked) Fail($"{window.Name} opens over {open[^2].GetType().Name}");
        if (isAsked) return;
        met[window.Name] = met.GetValueOrDefault(window.Name) + 1;
        if (wasHeld && Pointer.IsHeld) Fail($"{window.Name} opens under a finger");
        if (Level < Windows.GetValueOrDefault(window)) Fail($"{window.Name} opens at level {Level}");
    }

    private void Fail(string fault) => Assert.Fail($"{fault}\n{string.Join('\n', diary.TakeLast(60))}");
}
