namespace Talmoria;

// The way of a new player into the game.
public static partial class ByteBrewTracking
{
    /// <summary>No level was opened since the game was started.</summary>
    public static bool isStartGame { get; set; }

    /// <summary>The steps that the player has done of the running lesson.</summary>
    public static int stepTus { get; set; }

    /// <summary>Notes how long it took to the first level.</summary>
    public static void TrackTimeOpenGameToGP()
    {
        if (!isStartGame) return;
        isStartGame = false;
        Services.Analytics.Send("TimeOpenGameToGP", ("Seconds", (int)Clock.RealTime));
    }

    /// <summary>Notes that the lesson of a level begins.</summary>
    public static void TrackTutorial(int level) => Services.Analytics.Send("Tutorial", ("Level", level));

    [OnGameStart]
    private static void ResetStart() => (isStartGame, stepTus) = (true, 0);
}
