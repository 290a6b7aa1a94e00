using System.Globalization;
using System.Text.Json.Nodes;

namespace Talmoria;

/// <summary>The way to the main analytics service, and the values that the game's makers can change from afar.</summary>
public static class MyFirebase
{
    private const string SessionCount = "SESSION_COUNT";

    /// <summary>Counts this run and takes the remote values over. It comes after the tables, since it replaces some of their values.</summary>
    public static void Start()
    {
        var run = StoredSettings.GetInt(SessionCount, 1);
        StoredSettings.SetInt(SessionCount, run + 1);
        SetUserProperty(SessionCount, $"{run}");
        Services.RemoteValues.Fetch(static isFetched =>
        {
            if (isFetched) OnFetchDataComplete();
        });
    }

    /// <summary>Notes an event. Whole and broken numbers stay numbers, all else becomes text; an event of which a value is missing isn't noted.</summary>
    public static void TrackEvent(string name, params IReadOnlyList<(string Name, object? Value)> parameters)
    {
        if (parameters.All(static parameter => parameter.Value != null))
        {
            Services.Analytics.Send(name, [.. parameters.Select(static parameter => (parameter.Name, Plain(parameter.Value!)))]);
        }
    }

    public static void SetUserProperty(string name, string value) => Services.Analytics.SetProperty(name, value);

    private static object Plain(object value) => value is int or double ? value : Convert.ToString(value, CultureInfo.InvariantCulture)!;

    private static void OnFetchDataComplete()
    {
        GameSetting.DB_URL = Text("DB_URL");
        GameSetting.AB_Test = Text("AB_Test");
        if (ReadPrediction() is [var type, var rate, var ads, var adsOn, var packs, var packsOn])
        {
            (GameSetting.Predic_User_FREE, GameSetting.Predic_User_Mid, GameSetting.Predic_User_IAP) = (IsTrue("Predic_FREE"), IsTrue("Predic_MID"), IsTrue("Predic_IAP"));
            GameSetting.TypeOfPredict = type is 1 or 2 ? (PredictionRemote)type : PredictionRemote.DEFAULT;
            StoredSettings.SetInt("TypeUser", (int)GameSetting.TypeOfPredict);
            SetUserProperty("User_Prediction", $"{GameSetting.TypeOfPredict}");
            (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On, GameSetting.SP_Num, GameSetting.SP_On) = (rate, ads, adsOn, packs, packsOn);
        }
        else
        {
            (GameSetting.Rate_Num, GameSetting.Ads_Num, GameSetting.Ads_On, GameSetting.SP_Num, GameSetting.SP_On) = (5, 3, 1, 4, 1);
        }
        StoredSettings.SetInt("USER_PREDICTION_TYPE", (int)GameSetting.TypeOfPredict);
    }

    // All of them or none.
    private static int[] ReadPrediction()
    {
        string[] names = ["type_user", "Rate_Num", "Ads_Num", "Ads_On", "SP_Num", "SP_On"];
        if (!Json.TryRead<JsonObject>(Text("User_Prediction"), "User_Prediction", out var told)) return [];
        var numbers = names.Select(name => int.TryParse(told[name]?.ToString(), CultureInfo.InvariantCulture, out var number) ? number : (int?)null).ToArray();
        return numbers.Contains(null) ? [] : [.. numbers.Select(static number => number!.Value)];
    }

    private static string Text(string name) => Services.RemoteValues.Get(name) ?? "";

    private static bool IsTrue(string name) => bool.TryParse(Text(name), out var value) && value;
}
