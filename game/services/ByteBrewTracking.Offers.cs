namespace Talmoria;

// How offers are met. Those that open by themselves are "AUTO_POP", those that the player opens "CLICK_OPEN".
public static partial class ByteBrewTracking
{
    /// <summary>How the offer that was shown last has opened.</summary>
    public static string _typeShow { get; private set; } = null!;

    public static void TrackIAPPopupShow(string _popupName, string _type, string _detail)
    {
        _typeShow = _type;
        Services.Analytics.Send("IAP_POPUP_SHOW", ("PopupName", _popupName), ("Type", _type), ("Definition", _detail));
    }

    public static void TrackIAPPopupClose(string _popupName, string _type, string _detail) =>
        Services.Analytics.Send("IAP_POPUP_CLOSE", ("PopupName", _popupName), ("Type", _type), ("Definition", _detail));

    /// <summary>The player wants a pack.</summary>
    public static void TrackIAPClickBuy(string _popupName, string _type, string _detail) => SendOffer("IAP_CLICK_BUY", _popupName, _type, _detail);

    /// <summary>The player has got a pack.</summary>
    public static void TrackIAPClickBuySuccess(string _popupName, string _type, string _detail) => SendOffer("IAP_BUY_RESULT_SUCCESS", _popupName, _type, _detail);

    private static void SendOffer(string name, string popup, string type, string detail) => Services.Analytics.Send(name,
        ("PopupName", popup),
        ("Type", type),
        ("Definition", detail),
        ("Level", GameSetting.Num_Levels),
        ("Restaurant", GameSetting.IDRestaurant),
        ("WorldMap", GameSetting.IDWorldMap));

    [OnGameStart]
    private static void ResetOffers() => _typeShow = "";
}
