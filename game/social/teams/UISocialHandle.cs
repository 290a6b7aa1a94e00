using System.Globalization;

namespace Talmoria;

/// <summary>The place where players meet: teams with their chat, rankings and friends. Its layout follows what the player is to a team.</summary>
public sealed partial class UISocialHandle : PopupOnMap
{
    private const float LongestWait = 5;
    private const float LookAgain = 1;

    private static Instance<UISocialHandle> current;

    private readonly Stack<GameObject> panels = [];
    private LoadSocial? obLoading;

    public static UISocialHandle? instance => current.Value;

    /// <summary>The tabs and their pages; other panels take their place for a while.</summary>
    public GameObject uiMain { get; private set; } = null!;

    public TabBar btnMenu { get; private set; } = null!;

    /// <summary>Looks up teams to tell about, one at a time.</summary>
    internal TeamRequest TeamLookup { get; } = new();

    /// <summary>Whether the hub is laid out for a member of a team.</summary>
    public bool teamJoined { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.UISocial;

    /// <summary>Brings a page to the front.</summary>
    public void UpdateUI(SocialTab tab)
    {
        btnMenu.Select((int)tab);
        header.SetActive(tab != SocialTab.Friends);
    }

    /// <summary>Opens a panel in place of what is shown; closing it leads back there.</summary>
    public void Open(GameObject panel)
    {
        (panels.TryPeek(out var covered) ? covered : uiMain).SetActive(false);
        panels.Push(panel);
        panel.SetActive(true);
    }

    /// <summary>Closes the panel in front.</summary>
    public void Back()
    {
        if (!panels.TryPop(out var closed)) return;
        closed.Destroy();
        (panels.TryPeek(out var next) ? next : uiMain).SetActive(true);
    }

    /// <summary>Asks before something that can't be taken back.</summary>
    public void Ask(string picture, string question, string yes, Tone tone, Action done) => Open(SocialQuestion.Create(GameObject, picture, question, yes, tone, done));

    /// <summary>Shows that something is on its way, unless a sign of it is there already.</summary>
    public void InitLoading(GameObject parent)
    {
        if (!Alive(obLoading)) obLoading = parent.Waiting(0, 0, LongestWait);
    }

    public void EndLoading()
    {
        if (Alive(obLoading)) obLoading.GameObject.Destroy();
    }

    protected override void OnWake()
    {
        Pictures.Load("feature");
        ConnectDB.LoadDataCreateTeam();
        EventManager.onTeamDataEvent += Follow;
    }

    protected override void OnEnable()
    {
        current.Set(this);
        base.OnEnable();
        StateUI();
        this.InvokeRepeatingSafe(ShowNews, 0, LookAgain);
        SocialDataManager.Instance?.LoadTeamDatas();
        if (Services.SocialNetwork.Player != null) AppRequests.Load(static _ => { });
    }

    protected override void OnDisable() => current.Clear(this);

    protected override void OnDestroy() => EventManager.onTeamDataEvent -= Follow;

    // Whoever reads stays where they are as long as they belong to the same team, or to none.
    private void Follow(TeamData? before, TeamData? now)
    {
        ShowTeam();
        if (teamJoined == SocialDataManager.IsJoinTeam && (before == null || before.id == now?.id)) return;
        while (panels.Count > 0) Back();
        StateUI();
    }

    private void StateUI()
    {
        teamJoined = SocialDataManager.IsJoinTeam;
        btnMenu.Offer((int)SocialTab.Create, !teamJoined);
        btnMenu.Offer((int)SocialTab.Join, !teamJoined);
        btnMenu.Offer((int)SocialTab.Chat, teamJoined);
        btnMenu.Offer((int)SocialTab.MyTeam, teamJoined);
        btnMenu.Offer((int)SocialTab.Friends, HasFriends);
        if (!teamJoined) createTeam.ResetUI();
        UpdateUI(teamJoined ? SocialTab.Chat : SocialTab.Create);
        ShowTeam();
        if (SocialDataManager.TakeLostTeam() is { Length: > 0 } lost && !teamJoined)
        {
            Open(SocialQuestion.Tell(GameObject, string.Format(CultureInfo.InvariantCulture, Localization.Translate("UISocial/Removed"), lost)));
        }
    }
}
