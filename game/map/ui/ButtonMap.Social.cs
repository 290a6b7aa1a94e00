/*
 * Describes the buttons for friends, mail and login, and checks on a tap whether the social hub
 * can open. Only when clickBtnSocial finds nothing in the way does it dispatch the event for the
 * hub; otherwise a popup or a tip answers.
 */
namespace Talmoria;

// Other players.
public sealed partial class ButtonMap
{
    public static MapButton Friends() => new(MapEdge.Right, 70, "friends", clickBtnSocial)
    {
        Title = "UISocial/TabFriends",
        Level = GameSetting.LEVEL_UNLOCK_SOCIAL,
        HasNews = static () => GameSetting.TeamNews + GameSetting.FriendNews > 0,
    };

    public static MapButton Mail() => new(MapEdge.Corner, 20, "mail", static () =>
    {
        if (UIController.RequireInternet()) EventDispatcher.Instance.Dispatch(EventName.ClickBtnMail, null);
    })
    {
        HasNews = static () => GameSetting.NumMail > 0,
        CountEvent = EventName.ChangeTextNumMail,
    };

    /// <summary>
    /// Goes once a player is signed in. btnConnectFB looks the button up by this name, so both must
    /// change together.
    /// </summary>
    public static MapButton Login() => new(MapEdge.Corner, 30, "login", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnLogin, null))
    {
        IsOn = static () => GameSetting.OpenLoginFb != 0 && Services.SocialNetwork.Player == null,
    };

    /// <summary>Opens the social hub once the server hears the player; else tells why not.</summary>
    public static void clickBtnSocial()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // Runs on every tap, even on one that is turned away below.
        APIServerManager.Instance?.AskCountryAgain();
        // The first unmet condition answers: level, then internet, then a synced user id with an
        // open socket. A missing socket manager counts as a closed one.
        if (!GameData.CheckUnlockLevel(GameSetting.LEVEL_UNLOCK_SOCIAL)) UIController.Instance?.InitPopupUnlockSocial();
        else if (!GameConstan.HasInternet()) UIController.Instance?.InitNoInternet();
        else if (DataLoginUtils.SyncUserId == 0 || GameSocketManager.Instance is not { IsOpen: true })
        {
            TipText.CreateSocialError(Instance?.Find("friends"), TipDirection.Up, "Social/UNEXPECTED_ERROR_MSG", marginPosY: 110);
        }
        else
        {
            EventDispatcher.Instance.Dispatch(EventName.clickBtnSocial, null);
        }
    }
}
