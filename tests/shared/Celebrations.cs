using Talmoria.Engine;

namespace Talmoria.Tests;

public static class Celebrations
{
    private static GameObject? Shown => (RewardIAP2020.Instance as Component ?? BoxReward2020.Instance)?.GameObject;

    /// <summary>Waits for the rewards that are shown, if there are any, and taps them away.</summary>
    public static void Celebrate(this HeadlessGame game)
    {
        if (Shown == null) return;
        Assert.True(game.RunUntil(static () => Shown!.Find("Tap") is { } tap && Taps.CanPress(tap), 10));
        Taps.Press(Shown!.Find("Tap")!);
        Assert.True(game.RunUntil(static () => Shown == null, 10));
        game.Run(0.5);
    }
}
