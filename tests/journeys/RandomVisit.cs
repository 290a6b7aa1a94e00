using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Some bursts of random deeds in one game, with a patient player after each.</summary>
internal sealed partial class RandomVisit : IDisposable
{
    private const int Bursts = 4;
    private const double LongestWay = 60;
    private const double LongestLevel = 400;

    private readonly Beginning beginning;
    private readonly Random chance;
    private readonly ServerFixture? house;
    private readonly HeadlessGame game;
    private readonly bool knowsEscape;
    private readonly List<string> diary = [];

    public RandomVisit(int seed, Beginning beginning)
    {
        (this.beginning, chance) = (beginning, new Random(seed));
        if (beginning is Beginning.Title or Beginning.Hub or Beginning.Event)
        {
            house = new ServerFixture(hasPeople: true);
            house.Time.Move(TimeSpan.FromHours(chance.NextDouble() * HoursOfMonth));
            game = house.Play("cook", seed: seed);
        }
        else game = new HeadlessGame(seed);
        knowsEscape = beginning <= Beginning.Level || chance.Next(2) == 0;
    }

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

    public void Dispose()
    {
        if (house != null) house.Dispose();
        else game.Dispose();
    }

    public void Play()
    {
        Begin();
        for (; Count < Bursts; Count++)
        {
            Come();
            var deeds = chance.Next(2, beginning > Beginning.Level ? 12 : 7);
            for (var i = 0; i < deeds; i++)
            {
                if (beginning > Beginning.Level && chance.Next(15) == 0) LetSomethingHappen();
                MoveServer();
                CheckPurse();
                Do();
            }
            Pointer.Release(Pointer.Position);
            diary.Add("gets on");
            // Some want to play at once.
            if (chance.Next(3) == 0) TapPlay();
            if (!Until(IsGettingOn, LongestWay)) Assert.Fail("the game doesn't go on");
        }
        if (beginning != Beginning.Map && !Until(static () => IsMapFree, LongestLevel)) Assert.Fail("nothing leads back to the map");
    }

    private static IEnumerable<GameObject> Layers() =>
        new[] { UIController.Instance?._parent, UIGameplayManager.Instance?._canvasScaler }
            .SelectMany(static parent => parent?.Children ?? Enumerable.Empty<GameObject>()).Where(static layer => layer.ActiveSelf);

    private static Button? ButtonOf(Component owner, string name) => owner.GameObject.GetAll<Button>().FirstOrDefault(button => button.Name == name);

    private static bool CanPress(Button? button) => button != null && Taps.CanPress(button.GameObject);
}
