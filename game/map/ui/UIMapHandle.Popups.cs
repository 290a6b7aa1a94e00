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

    /// <summary>Up to this level of world 1 hardly anything comes between two rounds.</summary>
    private const int LastLevelOfNewcomers = 20;

    /// <summary>Something has already opened by itself before this visit.</summary>
    private bool isQuiet;

    /// <summary>Something has opened by itself since the last round.</summary>
    public static bool HasInterrupted { get; set; }

    /// <summary>The offer or event that is open was opened by the player; closing it shows nothing further.</summary>
    public static bool isClickPopUp { get; set; }

    /// <summary>There was a gift for a long absence, and what follows it isn't over yet.</summary>
    public static bool isShowFullPack { get; set; }

    /// <summary>What follows the start of the game is over.</summary>
    public static bool dontCall { get; private set; }

    /// <summary>How many offers and events were drawn since the start of the game.</summary>
    public static int indexShow { get; private set; }

    public static int indexShowEvent { get; private set; }

    /// <summary>How often the game was started today.</summary>
    public static int NumOpenGameInDay
    {
        get => StoredSettings.GetInt("NumOpenGameInDay");
        set => StoredSettings.SetInt("NumOpenGameInDay", value);
    }

    /// <summary>To be called by a popup that closes: one that has opened by itself leads to the next one, one that the player opened doesn't.</summary>
    public static void GoOnAfterPopup()
    {
        var isOpenedByPlayer = isClickPopUp;
        isClickPopUp = false;
        if (!isOpenedByPlayer) Instance?.InitAutoShowPopup();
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

    private void BeginVisit() => (isQuiet, HasInterrupted) = (HasInterrupted, false);

    // Between two rounds there is one offer at most; newcomers see one thing of any kind, and nothing after the next round. What is due waits, but for what the player has ordered.
    private bool OpenNextPopup()
    {
        if (isPlayGame && (isQuiet || HasInterrupted) && GameData.OnGetLevel(1) <= LastLevelOfNewcomers) return CheckCompleteUpgrade();
        var mayOffer = !isPlayGame || !HasInterrupted;
        var hasOpened = Open(MapMoment.First) || isPlayGame && (mayOffer && Open(MapMoment.OfferAfterLevel) || Open(MapMoment.EventAfterLevel)) || mayOffer && OpenOnceInGame() || Open(MapMoment.Last);
        HasInterrupted |= hasOpened;
        return hasOpened;
    }

    private static bool OpenOnceInGame() => isShowFullPack && OpenAfterAbsence() || !isShowFullPack && OpenAfterStart();

    private static bool OpenAfterAbsence()
    {
        if (!dontCall && (CheckPackIapCanShow(2) || Open(MapMoment.AfterAbsence))) return true;
        (dontCall, isShowFullPack, NumOpenGameInDay) = (true, false, 0);
        SetShow();
        return false;
    }

    private static bool OpenAfterStart()
    {
        if (!dontCall && (CheckPackIapCanShow(1) || CheckShowEvent() || Open(MapMoment.AfterStart))) return true;
        dontCall = true;
        SetShow();
        return false;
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
        isClickPopUp = isShowFullPack = dontCall = HasInterrupted = false;
        indexShow = indexShowEvent = 0;
    }
}
