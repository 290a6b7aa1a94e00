using Talmoria.Engine;

namespace Talmoria.Tests;

public static class Celebrations
{
    private static GameObject? Shown => (RewardIAP2020.Instance as Component ?? BoxReward2020.Instance)?.GameObject;

    /// <summary>Waits for the rewards that are shown, if there are any, and taps them away.</summary>
    public static void Celebrate(this HeadlessGame game)
    {
        if (Shown == null) return;
        // A few coins fly on by themselves.
        Assert.True(game.RunUntil(static () => Shown == null || Shown.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        if (Shown?.Find("Tap") is { } waiting) Taps.Press(waiting);
        Assert.True(game.RunUntil(static () => Shown == null, 10));
        game.Run(0.5);
    }
}
