/*
 * Sends changes of the wallet and properties of the player to Services.Analytics. The coin and gem
 * methods read the balance of the moment and pass it to SendChange, which builds the same event
 * for both, so they have to be called once the new balance is in place.
 */
namespace Talmoria;

// How coins and gems come and go, and who the player is.
public static partial class MyFirebaseTracking
{
    public static void SetUserProperties(string key, string value) => Services.Analytics.SetProperty(key, value);

    /// <summary>1 for a tester, 0 for everybody else.</summary>
    public static void SetUserType(int type) => SetUserProperties("UserType", $"{type}");

    /// <summary>Notes that a lesson is done.</summary>
    public static void CompleteTutorial(string _key) => Services.Analytics.Send("CompleteTutorial", ("key", _key));

    public static void TrackCoinChange(string changeType, string desc, string detail, int value_change) => SendChange("CoinChange", changeType, desc, detail, value_change, GameConstan.GetCoin());

    public static void TrackGemChange(string changeType, string desc, string detail, int value_change) => SendChange("GemChange", changeType, desc, detail, value_change, GameConstan.GetGem());

    /// <summary>
    /// The earlier balance is worked out, not stored: with 120 after a gain of 20 value_before is
    /// 100, and with 120 after a change of -20 it is 140. In an extra level "LevelExtra" replaces
    /// the caller's detail.
    /// </summary>
    private static void SendChange(string name, string changeType, string desc, string detail, int change, int after) => Services.Analytics.Send(name,
        ("change_type", changeType),
        ("desc", desc),
        ("detail", GameSetting.isPlayLevelExtra ? "LevelExtra" : detail),
        ("value_change_new", change),
        ("value_after", after),
        ("value_before", after - change),
        ("location", GameSetting.STATUSGAME switch { STATUSGAME.SceneMap => "MAP", STATUSGAME.SceneGamePlay => "GAMEPLAY", _ => "" }));
}
