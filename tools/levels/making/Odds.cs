namespace Talmoria.Levels;

/// <summary>Who has to get on.</summary>
internal static class Odds
{
    /// <summary>Up to this restaurant slow hands have to get on, too.</summary>
    public const int LastForSlowHands = 2;

    /// <summary>The levels in which beginners can't lose.</summary>
    public const int SafeLevels = 4;
}
