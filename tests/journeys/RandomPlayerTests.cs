using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;
using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>
/// Somebody taps, drags, turns the wheel, presses Escape and pulls at the window, mostly when something has just changed on the screen. After each burst of such deeds a
/// patient player gets on within a minute. Each visit has its own seed: TALMORIA_LONG=SEED begins with that one, and processes with seeds far apart search side by side.
/// </summary>
public sealed class RandomPlayerTests(ITestOutputHelper output)
{
    private const int Bursts = 4;
    private const int MostFaults = 10;
    private const double LongestWay = 60;
    private const double LongestLevel = 400;
    private const double TimeBetweenTaps = 0.5;

    private static int Visits => LongRun.IsOn ? 5000 : 8;

    [Fact]
    public void Whatever_is_done_on_the_map_it_goes_on() => Visit(isInLevel: false);

    [Fact]
    public void Whatever_is_done_in_a_level_it_goes_on_and_leads_back_to_the_map() => Visit(isInLevel: true);

    private void Visit(bool isInLevel)
    {
        var (faults, bursts) = (new List<string>(), 0);
        for (var seed = LongRun.Seed; seed < LongRun.Seed + Visits && faults.Count < MostFaults; seed++)
        {
            using var visit = new RandomVisit(seed);
            try
            {
                visit.Play(isInLevel);
            }
            catch (Exception fault)
            {
                faults.Add($"seed {seed}: {fault.Message}\n{visit.Story}");
                if (LongRun.IsOn) Console.WriteLine(faults[^1]);
            }
            bursts += visit.Count;
            if (LongRun.IsOn && seed % 100 == 0) Console.WriteLine($"{bursts} bursts up to seed {seed}");
        }
        output.WriteLine($"{bursts} bursts from seed {LongRun.Seed} on");
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
    }

    private sealed class RandomVisit(int seed) : IDisposable
    {
        private readonly Random chance = new(seed);
        private readonly HeadlessGame game = new(seed);
        private readonly List<string> diary = [];
        private LevelBot? bot;
        private double nextTap;
        private int taps;

        public int Count { get; private set; }

        /// <summary>What was done, and what lies open now.</summary>
        public string Story => $"{diary.FirstOrDefault()}\n{string.Join('\n', diary.Skip(1).TakeLast(20))}\n{Now}";

        private static string Now
        {
            get
            {
                var lesson = TutorialManage.Instance is { isTutorial: true } overlay ? $", a lesson about {overlay.Pointed?.Name ?? "nothing"}{(overlay.HoldsTaps ? " that holds taps" : "")}" : "";
                return $"{Clock.UnscaledTime:0.00} {Scenes.Current.Name} {GameLoop.Find<MapCourse>()?.State}: {string.Join(", ", Layers().Select(static layer => layer.Name))}{lesson}";
            }
        }

        // A lesson that is about to speak doesn't keep anybody from playing, and what the player opens over it comes first.
        private static bool IsTaught => TutorialManage.Instance is { isTutorial: true } lesson && UIBoostInfo.Instance == null && !GameSetting.isPauseGame
            && (lesson.IsSpeaking || lesson.Pointed != null || lesson.HoldsTaps || SelectOptionController.Instance != null);

        private static bool IsCooking => GameManage.Instance != null && GameSetting.isStartGame && !GameSetting.isOnPause && !IsTaught && CanPress(TopBar.instance?.ButtonPause);

        private static bool IsMapFree => LoadingNew.Instance == null && !IsTaught && GameLoop.Find<MapCourse>() is { State: MapState.AtRest } && ButtonMap.Instance is { } map
            && (CanPress(GameLoop.Find<LevelScreen>()?.btnPlay) || MapCourse.IsFree && CanPress(ButtonOf(map, "Play")));

        public void Dispose() => game.Dispose();

        public void Play(bool isInLevel)
        {
            ComeFar();
            if (isInLevel) BeginLevel();
            else game.Load($"SceneMap{GameSetting.IDWorldMap}");
            for (; Count < Bursts; Count++)
            {
                if (isInLevel) Until(static () => false, chance.NextDouble() * 12);
                var deeds = chance.Next(2, 7);
                for (var i = 0; i < deeds; i++) Do();
                Pointer.Release(Pointer.Position);
                diary.Add("gets on");
                // Some want to play at once.
                if (chance.Next(3) == 0) TapPlay();
                if (!Until(static () => IsMapFree || IsCooking, LongestWay)) Assert.Fail("the game doesn't go on");
            }
            if (isInLevel && !Until(static () => IsMapFree, LongestLevel)) Assert.Fail("the level doesn't lead back to the map");
        }

        // A player of any level, mostly of one that brings something to learn, who has won a round, lost it or just come.
        private void ComeFar()
        {
            ConnectDB.LoadDataGame();
            var (world, round) = (chance.Next(4) == 0 ? 2 : 1, chance.Next(4));
            var hasWon = round > 1;
            var level = world == 1 && chance.Next(3) > 0 ? MapWalkTests.LevelsWithLesson[chance.Next(MapWalkTests.LevelsWithLesson.Length)] : chance.Next(2, MapData.map[world].maxLevelMap);
            Progress.Reach(world, hasWon ? level - 1 : level);
            // Nobody has met all lessons that can wait.
            foreach (var lesson in MoreTutorialBase.All.Where(lesson => lesson.CanWait && chance.Next(2) == 0)) GameSetting.SetTutorial(lesson.Key, 0);
            // Some have heard long ago of the levels that were won.
            foreach (var ofWorld in (int[])[23, 43]) StoredSettings.SetInt(PlayerPrefKey.ShowAchievementNum + ofWorld, chance.Next(2) == 0 ? 0 : 5);
            GameConstan.SetHeart(chance.Next(10) == 0 ? 0 : 5);
            GameConstan.AddCoin("", "", "", chance.Next(3000), false);
            if (hasWon) MapWalkTests.Win(level - 1);
            UIMapHandle.isPlayGame = round > 0;
            diary.Add($"world {world}, level {level}, {round switch { 0 => "new", 1 => "lost", _ => "won" }}");
        }

        // A short one, which ends within the visit.
        private void BeginLevel()
        {
            GameConstan.SetHeart(5);
            LevelStart.Choose(GameData.OnGetLevel(GameSetting.IDWorldMap), GameSetting.IDWorldMap);
            GameSetting.CUS_NUM = GameSetting.HasClock ? 25 : chance.Next(2, 6);
            GameSetting.GOAL = chance.Next(1, GameSetting.Type_Level is LevelGoal.Coins or LevelGoal.Combos ? 80 : 6);
            game.Load(GameConstan.id_MainScene);
        }

        private void Do()
        {
            // Most faults wait in the first half second after something has changed.
            var (before, end) = (Look(), Clock.UnscaledTime + 5 * chance.NextDouble());
            while (Clock.UnscaledTime < end && Look() == before) game.Step();
            game.Run(chance.NextDouble() * chance.NextDouble() / 2);
            var place = new Vector2(chance.Next(-620, 620), chance.Next(-350, 350));
            var deed = chance.Next(12);
            if (deed < 5 && FindTarget() is { } target) place = target.ToCanvas(target.Rect.Center);
            var thing = $"{HitTest.At(place)?.GameObject.Name} at {place:0}";
            switch (deed)
            {
                case < 6:
                    Note($"taps {thing}");
                    game.Tap(place);
                    break;
                case < 9:
                    Note($"drags {thing}");
                    game.Drag(place, new Vector2(-2 * place.X, chance.Next(-60, 60)), chance.Next(2, 30));
                    break;
                case 9:
                    Note("turns the wheel");
                    Pointer.Scroll(chance.Next(-3, 4));
                    game.Step();
                    break;
                case 10:
                    Note("presses Escape");
                    game.Strike(Key.Escape);
                    break;
                default:
                    Note("changes the window");
                    game.Resize(chance.Next(900, 1700), 720);
                    game.Step();
                    break;
            }
        }

        private void Note(string deed) => diary.Add($"{Clock.UnscaledTime:0.00} {deed}");

        private GameObject? FindTarget()
        {
            if (TutorialManage.Instance?.GameObject.Find("Catcher") is { ActiveInHierarchy: true } shown && chance.Next(2) == 0) return shown;
            // The levels on the map are many, but more waits behind its houses and buttons, and in what is open.
            IEnumerable<Component> things = chance.Next(5) switch
            {
                0 when ButtonMap.Instance is { } map => map.GameObject.GetAll<Button>(),
                1 when ManageLevel.Instance is { } path => path.Sights,
                2 or 3 when Layers().Any() => Layers().SelectMany(static layer => layer.GetAll<Button>()),
                _ => [.. GameLoop.All<Button>(), .. GameLoop.All<PressArea>()],
            };
            var all = things.ToArray();
            for (var tries = 0; tries < 12 && all.Length > 0; tries++)
            {
                if (all[chance.Next(all.Length)].GameObject is var thing && Taps.CanPress(thing)) return thing;
            }
            return null;
        }

        // Whoever taps it again and again gets somewhere.
        private void TapPlay()
        {
            const int MostTaps = 10;
            for (var tapped = 0; GameLoop.Find<MapCourse>() != null && MapCourse.IsFree && !IsTaught && LoadingNew.Instance == null; game.Run(1))
            {
                if (tapped++ > MostTaps) Assert.Fail("the play button does nothing");
                if (ButtonOf(ButtonMap.Instance!, "Play") is var play && CanPress(play)) Taps.Press(play!);
            }
        }

        private bool Until(Func<bool> isReached, double seconds)
        {
            for (var end = Clock.UnscaledTime + seconds; Clock.UnscaledTime < end;)
            {
                if (GameManage.Instance == null) bot = null;
                else if (!IsTaught) (bot ??= new LevelBot(Skill.Expert)).Step();
                game.Step();
                if (Clock.UnscaledTime < nextTap) continue;
                nextTap = Clock.UnscaledTime + TimeBetweenTaps;
                if (isReached()) return true;
                if (!IsCooking) GoOn();
            }
            return false;
        }

        // Does what the lesson shows, closes what is open, and now and then tries Escape.
        private void GoOn()
        {
            // A free map leads on by itself.
            if (LoadingNew.Instance != null || GameLoop.Find<MapCourse>() != null && MapCourse.IsFree && !IsTaught) return;
            if (++taps % 5 == 0)
            {
                Tell("Escape");
                game.Strike(Key.Escape);
            }
            else if (IsTaught)
            {
                Tell("the lesson");
                LessonPlayer.Tap();
            }
            else if (FindWayOn() is { } way)
            {
                Tell(way.Name);
                Taps.Press(way);
            }
        }

        private void Tell(string way)
        {
            if (!diary[^1].EndsWith(way, StringComparison.Ordinal)) diary[^1] += $", {way}";
        }

        private static Button? FindWayOn()
        {
            var buttons = GameLoop.All<Button>().Where(static button => button.GameObject.ActiveInHierarchy).ToList();
            return buttons.FindLast(static button => button.Name is Kit.CloseName or "Tap" or "back_map" && CanPress(button))
                ?? buttons.FindLast(static button => button.GameObject.Get<BackButton>() != null && CanPress(button));
        }

        private static Button? ButtonOf(Component owner, string name) => owner.GameObject.GetAll<Button>().FirstOrDefault(button => button.Name == name);

        private static bool CanPress(Button? button) => button != null && Taps.CanPress(button.GameObject);

        private static IEnumerable<GameObject> Layers() =>
            new[] { UIController.Instance?._parent, UIGameplayManager.Instance?._canvasScaler }
                .SelectMany(static parent => parent?.Children ?? Enumerable.Empty<GameObject>()).Where(static layer => layer.ActiveSelf);

        // What a player would notice.
        private static int Look()
        {
            var look = new HashCode();
            look.Add(Scenes.Current);
            look.Add(GameSetting.isOnPause);
            if (TutorialManage.Instance is { } lesson) look.Add((lesson.isTutorial, lesson.IsSpeaking, lesson.Pointed, lesson.HoldsTaps));
            foreach (var layer in Layers()) look.Add(layer);
            return look.ToHashCode();
        }
    }
}
