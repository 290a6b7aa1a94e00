using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

// Somebody who only wants to get on, and does one thing after the other for it.
internal sealed partial class RandomVisit
{
    private const double TimeBetweenTaps = 0.5;

    private LevelBot? bot;
    private double nextTap;
    private int taps;

    // A lesson that is about to speak doesn't keep anybody from playing, and what the player opens over it comes first.
    private static bool IsTaught => TutorialManage.Instance is { isTutorial: true } lesson && UIBoostInfo.Instance == null && !GameSetting.isPauseGame
        && (lesson.IsSpeaking || lesson.Pointed != null || lesson.HoldsTaps || SelectOptionController.Instance is { } looks && !MapCourse.IsCovered(looks.GameObject));

    private static bool IsCooking => GameManage.Instance != null && GameSetting.isStartGame && !GameSetting.isOnPause && !IsTaught && CanPress(TopBar.instance?.ButtonPause);

    private static bool IsMapFree => LoadingNew.Instance == null && !IsTaught && GameLoop.Find<MapCourse>() is { State: MapState.AtRest } && ButtonMap.Instance is { } map
        && (CanPress(GameLoop.Find<LevelScreen>()?.btnPlay) || MapCourse.IsFree && CanPress(ButtonOf(map, "Play")));

    private bool IsGettingOn() => IsMapFree || IsCooking || beginning == Beginning.Garden && DecorateController.Instance != null && LoadingNew.Instance == null && MapCourse.HasTurn;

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
            MoveServer();
            CheckPurse();
            if (isReached()) return true;
            if (!IsCooking) GoOn();
        }
        return false;
    }

    // Does what the lesson shows, closes what is open, and now and then tries Escape, if at all.
    private void GoOn()
    {
        // A free map leads on by itself.
        if (LoadingNew.Instance != null || GameLoop.Find<MapCourse>() != null && MapCourse.IsFree && !IsTaught) return;
        if (++taps % 5 == 0 && knowsEscape)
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
        return buttons.FindLast(static button => button.Name is Kit.CloseName or "Tap" or "back_map" or "Accept" && CanPress(button))
            ?? buttons.FindLast(static button => button.GameObject.Get<BackButton>() != null && CanPress(button));
    }
}
