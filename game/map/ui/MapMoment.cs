namespace Talmoria;

/// <summary>When the map asks whether something wants to open by itself. The moments are asked in this order, and in each one everything by its number.</summary>
public enum MapMoment
{
    /// <summary>At every visit, before all else: what the player has ordered, what a new day brings, the way to a new world, and a gift of the food fest.</summary>
    First,

    /// <summary>What has come meanwhile.</summary>
    News,

    /// <summary>After a level was played.</summary>
    OfferAfterLevel,

    /// <summary>The same for events and passes.</summary>
    EventAfterLevel,

    /// <summary>After the gift for a long absence.</summary>
    AfterAbsence,

    /// <summary>Events of which one is drawn after some starts of a day.</summary>
    DrawnEvent,

    /// <summary>Offers of which some are drawn after the first starts of a day.</summary>
    DrawnOffer,
}
