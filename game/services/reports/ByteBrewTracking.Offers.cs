namespace Talmoria;

// How offers are met. Those that open by themselves are "AUTO_POP", those that the player opens "CLICK_OPEN".
public static partial class ByteBrewTracking
{
    /// <summary>How the offer that was shown last has opened.</summary>
    public static string _typeShow { get; private set; } = null!;

    public static void TrackIAPPopupShow(string _popupName, string _type, string _detail)
    {
        _typeShow = _type;
        Send("IAP_POPUP_SHOW", null, Offer(_popupName, _type, _detail));
    }

    public static void TrackIAPPopupClose(string _popupName, string _type, string _detail) => Send("IAP_POPUP_CLOSE", null, Offer(_popupName, _type, _detail));

    /// <summary>The player wants a pack.</summary>
    public static void TrackIAPClickBuy(string _popupName, string _type, string _detail) => Send("IAP_CLICK_BUY", null, [.. Offer(_popupName, _type, _detail), .. Place]);

    /// <summary>The player has got a pack.</summary>
    public static void TrackIAPClickBuySuccess(string _popupName, string _type, string _detail) =>
        Send("IAP_BUY_RESULT_SUCCESS", null, [.. Offer(_popupName, _type, _detail), .. Place]);

    private static (string, string)[] Offer(string name, string type, string detail) => [("PopupName", name), ("Type", type), ("Definition", detail)];

    [OnGameStart]
    private static void ResetOffers() => _typeShow = "";
}
