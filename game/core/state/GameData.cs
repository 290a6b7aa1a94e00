namespace Talmoria;

/// <summary>How far the player has come, and other things that many features ask for.</summary>
public static partial class GameData
{
    public const int DEFAULT_BOOST_QUANTITY = 3;
    public const float TIME_HOLD_DELAY = 0.5f;

    /// <summary>The restaurants by their number.</summary>
    public static readonly IReadOnlyList<string> RestaurantName =
        ["", "Love Cake", "The Breakfast Place", "Seafood Buffet", "Burger Queen", "Roman de Paris ", "Ole' Spain", "Brotzeit German", "Pizza House", "Venice", "Rome", "NewRestaurant"];

    /// <summary>Where players can sign up for news; empty until there is such a page.</summary>
    public static string URL_SUBCRIBE => StoredSettings.GetText("URL_SUBCRIBE");

    public static string userFacebookEmail
    {
        get => StoredSettings.GetText(PlayerPrefKey.USER_FACEBOOK_EMAIL);
        set => StoredSettings.SetText(PlayerPrefKey.USER_FACEBOOK_EMAIL, value);
    }

    /// <summary>Whether the player has signed up for news; that can't be undone here.</summary>
    public static bool isSubscriber
    {
        get => StoredSettings.Has("isSubscriber");
        set => StoredSettings.SetInt("isSubscriber", 1);
    }

    /// <summary>Seconds that a guest of the running level waits.</summary>
    public static float OnGetTimeWait()
    {
        var wait = GameSetting.TIME_CUS * LossesInRow.Patience;
        const string Bonus = PlayerPrefKey.DELTA_CUSTOMER_PATIENCE_BURGER;
        return StoredSettings.GetText(PlayerPrefKey.TYPE_USE_BURGER) == Bonus ? wait + wait * StoredSettings.GetFloat(Bonus, StoredSettings.GetInt(Bonus)) / 100 : wait;
    }
}
