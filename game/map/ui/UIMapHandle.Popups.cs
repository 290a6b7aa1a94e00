using System.Reflection;

namespace Talmoria;

// What opens by itself on the map. Each feature marks its own conditions.
public sealed partial class UIMapHandle
{
    private static readonly ILookup<MapMoment, Func<bool>> Popups = (
        from method in typeof(UIMapHandle).GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        from mark in method.GetCustomAttributes<MapPopupAttribute>()
        orderby mark.Order
        select (mark.Moment, Open: method.CreateDelegate<Func<bool>>())).ToLookup(static popup => popup.Moment, static popup => popup.Open);

    /// <summary>After a round that something has followed, so many lead straight on to the next one.</summary>
    private const int RoundsInPeace = 2;

    /// <summary>More never opens before the next round. Who has just come wants to cook, and meets a single one.</summary>
    private const int MostWindows = 3;

    /// <summary>What has followed a round last was an offer.</summary>
    private static bool wasOffer;

    /// <summary>How much has opened by itself at this visit.</summary>
    private int opened;

    /// <summary>The rounds that were won since something has opened by itself.</summary>
    public static int WinsInPeace { get; set; }

    /// <summary>Whether something may come between two rounds. Until then all waits that is due.</summary>
    public static bool MayInterrupt => IsGreeting || WinsInPeace > RoundsInPeace;

    /// <summary>What opens now was asked for by the player; closing it shows nothing further.</summary>
    public static bool isClickPopUp { get; private set; }

    /// <summary>There was a gift for a long absence, and what follows it isn't over yet.</summary>
    public static bool isShowFullPack { get; set; }

    /// <summary>What follows the first won round is over.</summary>
    public static bool dontCall { get; set; }

    /// <summary>How many offers and events were drawn since the start of the game.</summary>
    public static int indexShow { get; private set; }

    public static int indexShowEvent { get; private set; }

    // Something has followed the last round already; one is enough between two rounds.
    private static bool HasNewsFollowed => isPlayGame && WinsInPeace == 0;

    // Beginners are left in peace.
    private static bool MayOffer => GameData.OnGetLevel(1) >= LevelOfOffers;

    // The first round since the start of the game is won; what waited for that may come.
    private static bool IsGreeting => !dontCall && WinsInPeace > 0;

    /// <summary>How often the game was started today.</summary>
    public static int NumOpenGameInDay
    {
        get => StoredSettings.GetInt("NumOpenGameInDay");
        set => StoredSettings.SetInt("NumOpenGameInDay", value);
    }

    /// <summary>Opens one of the offers that are due, at the first two starts of a day.</summary>
    public static bool CheckPackIapCanShow(int num)
    {
        if (indexShow >= num || NumOpenGameInDay is not (1 or 2) || !OpenDrawn(MapMoment.DrawnOffer)) return false;
        indexShow++;
        return true;
    }

    /// <summary>Opens one of the events that are due, at the first and third start of a day.</summary>
    public static bool CheckShowEvent()
    {
        if (indexShowEvent > 0 || NumOpenGameInDay is not (1 or 3) || !OpenDrawn(MapMoment.DrawnEvent)) return false;
        indexShowEvent++;
        return true;
    }

    // Offers that were due at the start aren't made once more after the first level.
    static partial void SetShow();

    // What is new in the game goes before all that may wait, and of that one window is enough.
    private bool OpenNextPopup()
    {
        isClickPopUp = false;
        var hasOpened = opened < (isPlayGame ? MostWindows : 1) && Open(MapMoment.First) || opened == 0 && MayInterrupt && !IsWayFull && OpenWaiting();
        isClickPopUp = true;
        if (hasOpened) opened++;
        else if (opened == 0) EndGreeting();
        return hasOpened;
    }

    private static bool OpenWaiting()
    {
        if (!Open(MapMoment.News) && !(IsGreeting && Greet()) && !(WinsInPeace > RoundsInPeace && OpenAfterLevel())) return false;
        BeginPeace();
        return true;
    }

    private static void BeginPeace()
    {
        EndGreeting();
        WinsInPeace = 0;
    }

    // An event and an offer by turns, so that neither waits for ever.
    private static bool OpenAfterLevel()
    {
        foreach (var isOffer in new[] { !wasOffer, wasOffer })
        {
            if (isOffer && !MayOffer || !Open(isOffer ? MapMoment.OfferAfterLevel : MapMoment.EventAfterLevel)) continue;
            wasOffer = isOffer;
            return true;
        }
        return false;
    }

    // Once after the first won round; after a long absence there is more to choose from.
    private static bool Greet() => isShowFullPack ? CheckPackIapCanShow(2) || Open(MapMoment.AfterAbsence) : RateScript.Ask() || CheckShowEvent() || MayOffer && CheckPackIapCanShow(1);

    private static void EndGreeting()
    {
        if (!IsGreeting) return;
        if (isShowFullPack) NumOpenGameInDay = 0;
        (dontCall, isShowFullPack) = (true, false);
        SetShow();
    }

    private static bool Open(MapMoment moment)
    {
        foreach (var open in Popups[moment])
        {
            if (open()) return true;
        }
        return false;
    }

    private static bool OpenDrawn(MapMoment moment)
    {
        var drawn = Popups[moment].ToList();
        Chance.Shuffle(drawn);
        return drawn.Exists(static open => open());
    }

    [OnGameStart]
    private static void ResetPopups()
    {
        isClickPopUp = wasOffer = true;
        isShowFullPack = dontCall = false;
        indexShow = indexShowEvent = WinsInPeace = 0;
    }
}
