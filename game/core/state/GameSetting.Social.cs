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

    /// <summary>How many mails the player is told of; what teammates send is told in the chat.</summary>
    public static int NumMail => datas.Count(static mail => !mail.IsOfTeam);

    /// <summary>How many hearts of teammates wait in the chat.</summary>
    public static int NumHearts => datas.Count(static mail => mail.IsHeart);

    /// <summary>What waits for the player in the team: hearts, and for the owner those who want to join.</summary>
    public static int TeamNews => SocialDataManager.IsJoinTeam ? NumHearts + (SocialDataManager.GetMyTeamData?.request ?? 0) : 0;

    /// <summary>The hearts that friends have sent or ask for.</summary>
    public static int FriendNews => LstInfoAsk.Count + LstInfoSend.Count;

    /// <summary>Friends of the social network who play too, by their id there.</summary>
    public static Dictionary<string, InfoFriends> _lstInfoFriends { get; set; } = null!;

    /// <summary>The friends whom the player is about to ask for hearts, by their id in the network.</summary>
    public static List<string> LstIDFriends { get; set; } = null!;

    /// <summary>The requests that the player is about to answer with a heart.</summary>
    public static List<string> LstIDRequestSendHeart { get; set; } = null!;

    /// <summary>Received requests for hearts, and received hearts.</summary>
    public static Dictionary<string, RequetsInfo> LstInfoAsk { get; set; } = null!;

    public static Dictionary<string, RequetsInfo> LstInfoSend { get; set; } = null!;

    /// <summary>A sign-in is on its way; more taps count for nothing.</summary>
    public static bool isClickConnectFB { get; set; }

    public static bool isClickShowPopupFB { get; set; }

    /// <summary>Lets others see the player in a new way. It shows at once; when the server doesn't take it, all is as before.</summary>
    public static void SendProfile(ChangeProfileParam newProfile)
    {
        var social = DataManager.GetInstance().m_DataSocial;
        var (player, former) = (DataLoginUtils.SyncUserId, (DataLoginUtils.SyncFullName, social.avatarId, social.FrameId));
        Wear((newProfile.fullname, newProfile.avatar_id, newProfile.avatar_frame));
        APIServerManager.Instance?.SendPostAPI(
            "user_change_profile", [("new_profile", ConvertNewProfileTojson(newProfile))], reply => End(reply.IsSucessRequest(), reply.status == "2"),
            _ => End(false, false));

        void End(bool isTaken, bool isNameRefused)
        {
            // Somebody else plays by now.
            if (player != DataLoginUtils.SyncUserId) return;
            if (isTaken)
            {
                social.changeProfile = 1;
                return;
            }
            Wear(former);
            TipText.CreateSocialError(null, TipDirection.Up, isNameRefused ? "Social/TipText_name_team_invalid" : "Social/UNEXPECTED_ERROR_MSG");
        }

        void Wear((string Name, int Avatar, int Frame) look)
        {
            (DataLoginUtils.SyncFullName, social.avatarId, social.FrameId) = look;
            EventManager.RaiseOnUserChangeProfileEvent();
        }
    }

    public static string ConvertNewProfileTojson(ChangeProfileParam profileParam) => Json.Write(profileParam);

    /// <summary>Notes an event of the game.</summary>
    public static void OnLogEvent(string eventName, string data) => Services.Analytics.Send(eventName, (eventName, data));

    /// <summary>Forgets everything about the player's mails and friends, as after leaving the account.</summary>
    [OnGameStart(OfPlayer = true)]
    private static void ResetSocial()
    {
        isClickConnectFB = isClickShowPopupFB = false;
        (datas, _lstInfoFriends, LstIDFriends, LstIDRequestSendHeart) = ([], [], [], []);
        (LstInfoAsk, LstInfoSend) = ([], []);
    }
}
