namespace Talmoria;

/// <summary>Knows the player's team as the server does: it looks anew whenever something may have changed there, also after a lost connection.</summary>
public sealed class SocialDataManager : Component
{
    private const float AskAgain = 1;
    private const string LostTeam = "LostTeam";

    private static Instance<SocialDataManager> instance;

    private readonly TeamRequest leaving = new();
    private TeamData? team;
    private int asked;
    private int answered;

    public static SocialDataManager? Instance => instance.Value;

    /// <summary>The teams of others that were looked up, by id.</summary>
    public static Dictionary<int, TeamData> dictTeamDatas { get; private set; } = null!;

    /// <summary>The team that the player belongs to or has asked; null until the server has told.</summary>
    public static TeamData? GetMyTeamData => Instance?.teamData;

    /// <summary>Whether the player belongs to a team. Until the server has told, what was true the last time counts.</summary>
    public static bool IsJoinTeam => GetMyTeamData is { } known ? known.join_status == Membership.Member : DataLoginUtils.SyncTeamId != 0;

    /// <summary>Whether the player has founded the team.</summary>
    public static bool IsOwner => IsJoinTeam && GetMyTeamData?.owner_id == DataLoginUtils.SyncUserId;

    /// <summary>The team whose owner has yet to answer whether the player may join; 0 for none. Members of one team may wait for another.</summary>
    public int AskedTeam { get; private set; }

    /// <summary>The members of the team, the best one first.</summary>
    public List<MemberData> memberDatas { get; private set; } = [];

    /// <summary>The team before the last change.</summary>
    public TeamData? prevTeamData { get; private set; }

    public TeamData? teamData
    {
        get => team;
        set
        {
            (prevTeamData, team) = (team, value);
            if (value is not { join_status: Membership.Member }) return;
            MyFirebase.SetUserProperty("TEAM_ID", $"{value.id}");
            OneSignalManager.SendTag("TEAM_ID", $"{value.id}");
        }
    }

    /// <summary>Asks the server for the player's team. The callback runs once the answer counts.</summary>
    public void LoadTeamDatas(Action? callback = null)
    {
        var request = ++asked;
        APIServerManager.Instance?.SendPostAPI("team_me", reply =>
        {
            // An answer that can't be read says nothing, and who has to log in again learns about the team after that.
            if (reply.status.Length == 0 || reply.Number("need_relogin") == 1)
            {
                if (reply.status.Length == 0) LoadSoon();
                else APIServerManager.Instance?.DoLogin();
                return;
            }
            // Of two answers the one to the later question is true, whichever comes first.
            if (request > answered)
            {
                (answered, AskedTeam) = (request, reply.Number("asked_team"));
                var own = reply.IsSucessRequest() ? reply.Read<TeamData>("team_info") : null;
                if (own is not { join_status: Membership.Member } && IsJoinTeam && !leaving.IsOpen)
                {
                    StoredSettings.SetText(LostTeam, DataManager.GetInstance().m_DataSocial.teamName);
                }
                Take(own, reply.Read<List<MemberData>>("mem"));
            }
            callback?.Invoke();
        }, _ => LoadSoon());
    }

    /// <summary>Takes over what the player is to a team; without one there is none.</summary>
    public void Take(TeamData? own, List<MemberData>? members)
    {
        var wasMember = IsJoinTeam;
        (teamData, memberDatas) = (own ?? new TeamData(), own == null ? [] : members ?? []);
        if (IsJoinTeam)
        {
            var social = DataManager.GetInstance().m_DataSocial;
            (DataLoginUtils.SyncTeamId, social.avatarTeamId, social.teamName) = (own!.id, own.avatar_id, own.name);
        }
        else
        {
            ForgetTeam();
        }
        // Only members find the hearts of teammates in the hub.
        if (IsJoinTeam != wasMember) UserDataLogin.CheckEmail();
        Tell();
    }

    public void LeaveTeam() => leaving.Send("team_leave", [("team_id", DataLoginUtils.SyncTeamId), ("confirmed", 1)], reply =>
    {
        if (reply.IsSucessRequest()) ResetData();
        else LoadTeamDatas();
    });

    /// <summary>The name of a team that the player has been removed from, once.</summary>
    public static string TakeLostTeam()
    {
        var lost = StoredSettings.GetText(LostTeam);
        if (lost.Length > 0) StoredSettings.Delete(LostTeam);
        return lost;
    }

    /// <summary>The player has left the team.</summary>
    public void ResetData()
    {
        answered = asked;
        Take(null, null);
    }

    /// <summary>Hands over the record of another team if it was looked up.</summary>
    public static void GetTeamData(int idteam, Action<TeamData> callback)
    {
        if (dictTeamDatas.TryGetValue(idteam, out var known)) callback(known);
    }

    /// <summary>Looks up the teams of others that aren't known yet, and tells when all are.</summary>
    public static void GetTeamDataList(List<int> teamIDs)
    {
        teamIDs.RemoveAll(static id => id == 0 || dictTeamDatas.ContainsKey(id));
        if (teamIDs.Count == 0)
        {
            TellOfTeams();
            return;
        }
        APIServerManager.Instance?.SendPostAPI("team_info_get_list", [("team_ids", Json.Write(teamIDs))], reply =>
        {
            foreach (var (id, found) in reply.ReadMap<int, TeamData>()) dictTeamDatas[id] = found;
            TellOfTeams();
        });
    }

    protected override void OnWake()
    {
        instance.Set(this);
        EventManager.onSocketOpenEvent += Reload;
        EventManager.onSocketOpenEvent += MailClaims.Finish;
        EventManager.onSocketOpenEvent += UserDataLogin.CheckEmail;
        EventManager.onAfterChooseDataEvent += Reload;
        EventManager.onAcceptOrRejectEvent += Reload;
        EventManager.onTeamEditEvent += Reload;
        EventManager.onNewMsgRecieveEvent += HearNotice;
        EventManager.onTeamHasRemoveEvent += Reload;
        EventManager.onLogoutEvent += Forget;
    }

    protected override void OnDestroy()
    {
        EventManager.onSocketOpenEvent -= Reload;
        EventManager.onSocketOpenEvent -= MailClaims.Finish;
        EventManager.onSocketOpenEvent -= UserDataLogin.CheckEmail;
        EventManager.onAfterChooseDataEvent -= Reload;
        EventManager.onAcceptOrRejectEvent -= Reload;
        EventManager.onTeamEditEvent -= Reload;
        EventManager.onNewMsgRecieveEvent -= HearNotice;
        EventManager.onTeamHasRemoveEvent -= Reload;
        EventManager.onLogoutEvent -= Forget;
        instance.Clear(this);
    }

    private static void TellOfTeams() => NotificationCenter2.DefaultInstance.PostNotification(NotificationCenterEvent.TEAM_DATA_LOAD);

    // Who is no member has no team to tell of.
    private void Tell() => EventManager.RaiseTeamDataEvent(IsJoinTeam ? prevTeamData : null, IsJoinTeam ? team : null);

    private static void ForgetTeam()
    {
        var social = DataManager.GetInstance().m_DataSocial;
        (DataLoginUtils.SyncTeamId, social.avatarTeamId, social.teamName) = (0, 0, "");
    }

    // Without a connection the team is looked up when it comes back.
    private void LoadSoon()
    {
        if (GameSocketManager.Instance is { IsOpen: true } && !IsPending(Reload)) Delay(Reload, AskAgain);
    }

    // Of who plays now only the stored team is known, until the server tells.
    private void Forget()
    {
        (team, prevTeamData, memberDatas, AskedTeam, answered) = (null, null, [], 0, asked);
        RemotePictures.Clear();
    }

    private void Reload() => LoadTeamDatas();

    private void Reload(bool isAccepted) => LoadTeamDatas();

    // Who has asked to join doesn't any more, or the player's own requests went with the membership.
    private void Reload(List<int> requests) => LoadTeamDatas();

    // Somebody has come, has gone, wants to come, or has helped.
    private void HearNotice(MessageData news)
    {
        if (news.IsNotice || news is { request_type: MessageData.AskToJoin } or { IsRequest: true, accepted_number: > 0 }) LoadTeamDatas();
        if (news is { IsOwn: true, IsRequest: true, accepted_number: > 0 }) UserDataLogin.CheckEmail();
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => dictTeamDatas = [];
}
