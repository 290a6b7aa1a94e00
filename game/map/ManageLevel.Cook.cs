namespace Talmoria;

// The cook stands where the player has to go on. After a won round she walks there before the player's eyes.
public sealed partial class ManageLevel
{
    private const float WalkDelay = 0.1f;
    private const float WalkTime = 0.8f;
    private const float HopHeight = 22;
    private const int Hops = 3;

    private static readonly Vector2 BehindLevel = new(0, 18);

    private static (int World, int Level) cookStoodAt;

    /// <summary>Shows the way to the player's level.</summary>
    public GameObject? Cook { get; set; }

    // What bars the path leaves no room for her: she waits at the level before it.
    private static int LevelOfCook =>
        GameSetting.LevelFindKey is var level && level > 1 && KeyLock.Present != KeyLock.Kind.None && KeyLock.Level == level ? level - 1 : level;

    private void PlaceCook()
    {
        if (Cook == null || NodeOf(LevelOfCook) is not { } node) return;
        Tweens.KillAll(Cook);
        Cook.LocalPosition = node.LocalPosition + BehindLevel;
        cookStoodAt = (GameSetting.IDWorldMap, LevelOfCook);
    }

    private void LetCookGoOn()
    {
        var start = cookStoodAt;
        PlaceCook();
        if (Cook == null || cookStoodAt != (start.World, start.Level + 1) || NodeOf(start.Level) is not { } node) return;
        var goal = Cook.LocalPosition;
        Cook.LocalPosition = node.LocalPosition + BehindLevel;
        Cook.TweenLocalJump(goal, HopHeight, WalkTime, Hops).Delay(WalkDelay);
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetCook() => cookStoodAt = (1, 1);
}
