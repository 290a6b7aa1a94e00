namespace Talmoria;

/// <summary>How often something may open by itself on the map: one thing before a round, and most of it only now and then.</summary>
public static class MapPace
{
    /// <summary>After a round that something rare has followed, so many lead straight on to the next one.</summary>
    private const int RoundsInPeace = 2;

    private static int wins;
    private static int winsInPeace;
    private static bool isOffersTurn;
    private static bool hasTaught;
    private static bool isOnWay;
    private static DateTime day;

    /// <summary>Something has come since the last won round; one thing is enough before the next one.</summary>
    public static bool HasCome { get; private set; }

    /// <summary>Whether there is time for a lesson that can wait: who has just come wants to cook.</summary>
    public static bool MayTeach => UIMapHandle.isPlayGame && !HasCome;

    /// <summary>A single round was won since the start of the game.</summary>
    public static bool IsFirstRound => wins == 1;

    private static bool IsLessonDue => ManageLevel.Wanted == 0 && MoreTutorialBase.Due(LessonMoment.Map) is { CanWait: false };

    private static bool IsRareDue => winsInPeace > RoundsInPeace;

    /// <summary>The moments for which it is time now, in their order.</summary>
    public static IEnumerable<MapMoment> Due()
    {
        var due = Enum.GetValues<MapMoment>().Where(Allows);
        return isOffersTurn ? due.OrderBy(static moment => moment == MapMoment.Event) : due;
    }

    /// <summary>Remembers that something has come before the next round.</summary>
    public static void Note(MapMoment moment)
    {
        // Whoever has just come is greeted all the same.
        HasCome |= moment > MapMoment.Gift || UIMapHandle.isPlayGame;
        hasTaught |= moment == MapMoment.Lesson;
        // What belongs to the player, a day or a level doesn't hold up the rest.
        if (moment is not (MapMoment.Order or MapMoment.Gift or MapMoment.Greeting or MapMoment.Novelty)) winsInPeace = 0;
        if (moment is MapMoment.Event or MapMoment.Offer) isOffersTurn = moment == MapMoment.Event;
    }

    /// <summary>The player comes to the map. A lesson that wasn't finished the last time comes again.</summary>
    public static void BeginVisit()
    {
        hasTaught = isOnWay = false;
        // A new day greets also who has left the game open.
        var today = TimeUtils.StableServerTime.Date;
        HasCome &= today == day;
        day = today;
    }

    /// <summary>The player has gone for the next level; what can wait does.</summary>
    public static void Hasten() => isOnWay = true;

    /// <summary>A round was won.</summary>
    public static void CountWin()
    {
        wins++;
        winsInPeace++;
        HasCome = hasTaught = false;
    }

    /// <summary>Whether it is time for a moment now. A lesson for the next level can't wait, so the rest does: what was ordered is in the kitchen all the same.</summary>
    public static bool Allows(MapMoment moment) => moment switch
    {
        MapMoment.Order or MapMoment.Gift when hasTaught || IsLessonDue => false,
        MapMoment.Order => true,
        MapMoment.Gift => !HasCome,
        // Also after new levels have opened: it belongs to the first of them.
        MapMoment.Lesson => !hasTaught && ManageLevel.Wanted == 0,
        _ when HasCome || isOnWay || ManageLevel.Wanted > 0 => false,
        MapMoment.Result => true,
        _ when UIMapHandle.isPlayGame && ManageLevel.OpensWay => false,
        MapMoment.Introduction => true,
        _ when UIMapHandle.isPlayGame && MoreTutorialBase.Due(LessonMoment.LevelScreen) != null => false,
        MapMoment.Novelty or MapMoment.Greeting => true,
        MapMoment.News => IsFirstRound || IsRareDue,
        MapMoment.DrawnEvent => IsFirstRound && UIMapHandle.NumOpenGameInDay is 1 or 3,
        MapMoment.DrawnOffer => IsFirstRound && UIMapHandle.NumOpenGameInDay is 1 or 2,
        MapMoment.Event or MapMoment.Offer => IsRareDue,
        _ => false,
    };

    [OnGameStart(OfPlayer = true)]
    private static void Reset()
    {
        (wins, winsInPeace, day) = (0, 0, default);
        HasCome = hasTaught = isOnWay = isOffersTurn = false;
    }
}
