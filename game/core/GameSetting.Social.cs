namespace Talmoria;

// Mails, friends and profiles. Nothing of it is saved.
public static partial class GameSetting
{
    /// <summary>The colours of team badges.</summary>
    public static readonly IReadOnlyList<Color> badgeColor =
    [
        .. new[]
        {
            "#FE2D7E", "#FFB437", "#B9FF13", "#5FD0F2", "#DC52FF", "#FF342D", "#FED138", "#90F501", "#608BF1", "#FF52F9",
            "#FF6452", "#FDFE0A", "#3CDF62", "#7252FF", "#FF52AB", "#FF8F53", "#D9FF20", "#3CDECF", "#A853FF", "#FF5270",
        }.Select(static code => Color.Parse(code)),
    ];

    /// <summary>The player's mails.</summary>
    public static List<EmailData> datas { get; set; } = null!;

    /// <summary>Profiles by user id; null before the server has sent any.</summary>
    public static Dictionary<int, ChangeProfileParam>? DicProfile { get; set; }

    /// <summary>Friends of the social network, by their id there and by their user id.</summary>
    public static Dictionary<string, InfoFriends> _lstInfoFriends { get; set; } = null!;

    public static Dictionary<string, InfoFriends> infoHeightscore { get; set; } = null!;

    public static List<string> LstIDFriends { get; set; } = null!;

    public static List<string> LstNameFriends { get; set; } = null!;

    /// <summary>Friends to whom hearts were sent, and who have asked for some.</summary>
    public static List<string> LstIDSendHeart { get; set; } = null!;

    public static List<string> LstIDRequestSendHeart { get; set; } = null!;

    public static List<string> lstfbidRequest { get; set; } = null!;

    /// <summary>Received requests for hearts, and received hearts.</summary>
    public static Dictionary<string, RequetsInfo> LstInfoAsk { get; set; } = null!;

    public static Dictionary<string, RequetsInfo> LstInfoSend { get; set; } = null!;

    public static List<GameObject> lstObjSend { get; set; } = null!;

    public static List<GameObject> lstObjAsk { get; set; } = null!;

    /// <summary>A sign-in is on its way; more taps count for nothing.</summary>
    public static bool isClickConnectFB { get; set; }

    public static bool isClickShowPopupFB { get; set; }

    /// <summary>Gives the player the first avatar again, and tells the server.</summary>
    public static void SendNewProfile()
    {
        if (DicProfile == null) return;
        var known = DicProfile.GetValueOrDefault(DataLoginUtils.SyncUserId);
        var social = DataManager.GetInstance().m_DataSocial;
        social.avatarId = social.FrameId = 1;
        SendProfile(new ChangeProfileParam { avatar_id = 1, fullname = DataLoginUtils.SyncFullName, avatar_url = known?.avatar_url ?? "", avatar_frame = known?.avatar_frame ?? 1 });
    }

    /// <summary>Tells the server how the player appears to others.</summary>
    public static void SendProfile(ChangeProfileParam newProfile) => APIServerManager.Instance?.SendPostAPI("user_change_profile", [("new_profile", ConvertNewProfileTojson(newProfile))], static reply =>
    {
        if (reply.IsSucessRequest()) DataManager.GetInstance().m_DataSocial.changeProfile = 1;
    });

    public static string ConvertNewProfileTojson(ChangeProfileParam profileParam) => Json.Write(profileParam);

    /// <summary>Notes an event of the game.</summary>
    public static void OnLogEvent(string eventName, string data) => Services.Analytics.Send(eventName, (eventName, data));

    [OnGameStart]
    private static void ResetSocial()
    {
        isClickConnectFB = isClickShowPopupFB = false;
        (datas, DicProfile, _lstInfoFriends, infoHeightscore) = ([], null, [], []);
        (LstIDFriends, LstNameFriends, LstIDSendHeart, LstIDRequestSendHeart, lstfbidRequest) = ([], [], [], [], []);
        (LstInfoAsk, LstInfoSend, lstObjSend, lstObjAsk) = ([], [], [], []);
    }
}
