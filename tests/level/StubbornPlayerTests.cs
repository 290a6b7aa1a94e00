using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>
/// Plays from the first start through all lessons of the first levels. At each step it does something else before it does what it is told, and at any
/// other moment it may press Escape, leave the window or end the game.
/// </summary>
public sealed class StubbornPlayerTests : IDisposable
{
    private const double LongestStep = 20;
    private const double LongestLevel = 1800;

    private static readonly Vector2[] Beside = [new(-600, 340), new(600, 340), new(-600, -340), new(600, -340), new(-250, 0), new(250, 60), new(0, -150)];

    private readonly HeadlessGame game = new();
    private readonly RoadPlayer player = new();
    private readonly List<string> diary = [];
    private LevelBot? bot;
    private string step = "";
    private double stepBegan;
    private double nextDeed;
    private int taps;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, LongRun.IsOn ? 20 : 3)];

    // The game's own clocks begin anew with it.
    private double Now => (game.Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true } && GameLoop.Find<PauseGameControll>() == null;

    private static bool IsInterrupted => GameLoop.Find<PauseGameControll>() != null || GameLoop.Find<LevelOffer>() != null || GameLoop.Find<LevelFailed>() != null;

    private static bool IsCooking => GameManage.Instance != null && !IsLesson && !IsInterrupted && GameWin.Instance == null && GameLoop.Find<RateScript>() == null;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whoever_does_something_else_at_each_step_of_a_lesson_gets_through_the_first_levels(int seed)
    {
        var chance = new Random(seed);
        var last = LongRun.IsOn ? 20 : 12;
        game.Load(0);
        for (var level = 1; level <= last; level++)
        {
            var nextTap = 0.0;
            for (var began = Now; GameData.OnGetLevel(1) <= level;)
            {
                game.Step();
                if (Now - began > LongestLevel) Fail($"level {level} isn't won");
                if (GameManage.Instance == null) bot = null;
                if (!IsLesson) step = "";
                if (!IsLesson && Now >= nextDeed)
                {
                    nextDeed = Now + chance.Next(2, 60);
                    Disobey(chance);
                }
                if (IsCooking) (bot ??= new LevelBot(Skill.Expert)).Step();
                else if (Now >= nextTap)
                {
                    nextTap = Now + 0.5;
                    GoOn(chance);
                }
            }
        }
    }

    private void GoOn(Random chance)
    {
        if (GameConstan.GetHeart() == 0) GameConstan.AddHeart(5, false);
        if (IsLesson && Step() is var now && now != step)
        {
            (step, stepBegan) = (now, Now);
            Disobey(chance);
        }
        if (IsLesson && Now - stepBegan > LongestStep) Fail("a lesson stands still");
        if (!IsLesson && (IsInterrupted || ++taps % 12 == 0)) Escape();
        else player.Tap(KeyLock.HasKeys ? KeyLock.Level : GameSetting.LevelFindKey);
    }

    private static string Step()
    {
        if (!IsLesson) return $"{GameData.OnGetLevel(1)}: {Scenes.Current.Name}";
        var overlay = TutorialManage.Instance!.GameObject;
        return $"{GameData.OnGetLevel(1)}: {(overlay.Find("Conversation") is { ActiveInHierarchy: true } bubble ? bubble.GetInChildren<Label>()!.Text : "")} {overlay.Find("Catcher")!.AnchoredPosition}";
    }

    private void Disobey(Random chance)
    {
        var deed = chance.Next(6);
        diary.Add($"{Step()} - {deed}");
        switch (deed)
        {
            case 0: Escape(); break;
            case 1:
                foreach (var place in Beside) Tap(place);
                break;
            case 2:
                Escape();
                foreach (var place in Beside) Tap(place);
                Escape();
                break;
            case 3:
                GameLoop.Pause(true);
                game.Run(0.2);
                GameLoop.Pause(false);
                break;
            case 4:
                game.Resize(chance.Next(800, 2000), 720);
                break;
            default:
                game.Restart(killed: chance.Next(2) == 0);
                game.Load(0);
                break;
        }
    }

    private void Tap(Vector2 place)
    {
        Pointer.Press(place);
        Pointer.Release(place);
        game.Run(0.1);
    }

    private void Escape()
    {
        Keys.Press(Key.Escape);
        game.Step();
        Keys.Release(Key.Escape);
        game.Run(0.5);
    }

    private void Fail(string reason) =>
        Assert.Fail($"{reason} in {Scenes.Current.Name} with {string.Join(", ", GameLoop.All<PopupBase>().Select(static popup => popup.Name))}, {GameConstan.GetHeart()} hearts{Environment.NewLine}{string.Join(Environment.NewLine, diary)}");
}
