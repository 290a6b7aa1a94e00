namespace Talmoria;

// What the game's makers can change from afar.
public static partial class GameSetting
{
    public static string DB_URL { get; set; } = null!;

    /// <summary>The group of the running experiment to which the player belongs.</summary>
    public static string AB_Test { get; set; } = null!;

    public static bool Predic_User_FREE { get; set; }

    public static bool Predic_User_Mid { get; set; }

    public static bool Predic_User_IAP { get; set; }

    public static PredictionRemote TypeOfPredict { get; set; }

    /// <summary>How many levels lie between two offers, and whether there are any.</summary>
    public static int SP_Num { get; set; }

    public static int SP_On { get; set; }

    /// <summary>The id under which messages reach this player.</summary>
    public static void SaveOneSignalUserID(string user_id) => StoredSettings.SetText("onesignal_user_id", user_id);

    public static string GetOneSignalUserID() => StoredSettings.GetText("onesignal_user_id");

    [OnGameStart]
    private static void ResetRemoteValues()
    {
        DB_URL = AB_Test = "";
        Predic_User_FREE = Predic_User_Mid = Predic_User_IAP = false;
        (TypeOfPredict, SP_Num, SP_On) = (PredictionRemote.DEFAULT, 4, 1);
    }
}
