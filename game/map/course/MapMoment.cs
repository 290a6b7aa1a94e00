namespace Talmoria;

/// <summary>
/// What may open by itself on the map, in the order in which it goes. After the start, after a change of worlds and after each round the map asks from top to
/// bottom, and opens the first that is due. A single thing comes before a round; the others wait for one of the next. When it is closed, the next level's window opens.
/// A feature marks what it opens with <see cref="MapPopupAttribute"/>.
/// </summary>
public enum MapMoment
{
    /// <summary>Orders that have arrived: the next round is cooked with them. Also who has chosen a level already hears of them; only a lesson for it comes instead.</summary>
    Order,

    /// <summary>Gifts that are the player's own, since a round or an opening has brought them. The same holds for them.</summary>
    Gift,

    /// <summary>A lesson that is due: the next level needs it. Whoever goes there at once meets it on the way, and a gift, too.</summary>
    Lesson,

    /// <summary>A lesson about something beside the levels; it can wait. Neither this nor what follows, but a contest's end, comes after a round whose keys open something new.</summary>
    Introduction,

    /// <summary>
    /// What the player has just come far enough for. It shows itself once. This and all that follows but a contest's end makes way for a lesson in the next level's window, too.
    /// </summary>
    Novelty,

    /// <summary>The end of a contest: the next time it may be gone.</summary>
    Result,

    /// <summary>The first greeting of a day, for who has just come or has won a round.</summary>
    Greeting,

    /// <summary>
    /// What has happened meanwhile. This and all that follows is rare: it comes after the first round that was won since the start, and then at most
    /// after every third one.
    /// </summary>
    News,

    /// <summary>After the first won round since the first or third start of a day: one of the events that run now. Which one is drawn, so that each gets its turn.</summary>
    DrawnEvent,

    /// <summary>The same with the offers of the day, since its first or second start.</summary>
    DrawnOffer,

    /// <summary>After later rounds: an event in which they have brought something. It takes turns with the offers.</summary>
    Event,

    /// <summary>After later rounds: an offer that answers them.</summary>
    Offer,

    /// <summary>A word beside the next level's window. It covers nothing, so nothing waits for it.</summary>
    Notice,
}
