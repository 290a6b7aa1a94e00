using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Whatever the map shows or opens just now: a tap does what the player sees under it, and the map doesn't lead on over what it has opened.</summary>
public sealed class MapTapTests : MapChainFixture
{
    private const double Longest = 5;

    private static double Step => LongRun.IsOn ? 0.02 : 0.25;

    private static PopupBase? Window =>
        UIController.Instance!._parent.Children.LastOrDefault(static popup => popup.ActiveSelf && popup.Get<PopupBase>() is { IsAside: false })?.Get<PopupBase>();

    private static bool IsTaught => TutorialManage.Instance!.HoldsTaps;

    [Theory]
    [InlineData(30, 31, 29)]
    [InlineData(4, 7, 3)]
    [InlineData(7, 7, 6)]
    [InlineData(11, 11, 10)]
    [InlineData(21, 21, 20)]
    public void A_tap_opens_what_the_player_sees_at_any_moment(int level, int gate, int keys)
    {
        var taps = 0;
        for (var moment = 0.0; moment < Longest; moment += Step)
        {
            Come(level, gate, keys);
            Game.Step(3);
            Game.Run(moment);
            // What is open now, or what a lesson shows, is what the player sees.
            if (Window is { } open && open is not RewardPopup { IsClosing: true } || IsTaught) continue;
            var (thing, opens) = Things()[taps % 3];
            if (Math.Abs(thing.Position.Y) > Screen.Height / 2) continue;
            taps++;
            Taps.Press(thing);
            Game.Run(0.4);
            Assert.True(Window?.GetType() == opens, $"{moment:0.00} s after the beginning a tap on {thing.Name} opens {Window?.GetType().Name ?? "nothing"}");
            Game.Run(5);
            Assert.True(
                Window?.GetType() == opens,
                $"{moment:0.00} s after the beginning {Window?.GetType().Name ?? "nothing"} takes the place of what a tap on {thing.Name} has opened");
        }
        Assert.True(taps > 2, "the map is hardly ever free");
    }

    private static (GameObject Thing, Type Opens)[] Things()
    {
        var played = Path.NodeOf(Math.Max(1, GameSetting.LevelFindKey - 2))!;
        return [(ButtonMap.Instance!.InView("shop")!, typeof(ShopController)), (ButtonMap.Instance.InView("settings")!, typeof(SettingControler)), (played, typeof(LevelScreen))];
    }

    // The player comes back from a won round, and takes the first thing that comes.
    private void Come(int level, int gate, int keys)
    {
        Open(level: level, gate: gate, keys: keys, change: () =>
        {
            LessonPlayer.KnowAll();
            Data.SetTutorial(PlayerPrefKey.TUTORIAL_HEART, level == 4 ? 0 : 1);
            if (level > 11) Data.GetDataRes(2).UnlockRes = "ok";
            for (var won = 1; won < level; won++) Data.SetLevelStage(1, won, 1);
            Data.m_DataCurrency.BUY_STARERPACK = Data.m_DataCurrency.BUY_WELCOMEPACK = 1;
            (GameSetting.isShowKey, GameSetting.isShowCard) = (true, true);
            WinRounds(1);
        });
        if (level == 30) return;
        if (Path.Sights.OfType<Landmark>().FirstOrDefault(static landmark => landmark.IsReady) is { } landmark)
        {
            Taps.Press(landmark.GameObject);
            return;
        }
        Assert.True(Game.RunUntil(static () => TutorialManage.Instance!.Pointed != null || GameLoop.All<Button>().Any(static button => button.Name == "Tap" && Taps.CanPress(button.GameObject)), 10));
        if (!LessonPlayer.Tap()) Taps.Press(GameLoop.All<Button>().First(static button => button.Name == "Tap"));
    }
}
