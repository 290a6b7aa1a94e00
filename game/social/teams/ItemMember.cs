using System.Globalization;

namespace Talmoria;

/// <summary>A member of a team. The owner slides the row of others aside to remove them.</summary>
public sealed class ItemMember : Component
{
    public const string Path = "Prefabs/Social/ItemMember";
    public const float Height = 92;

    private const float Width = 612;
    private const float Aside = -70;
    private const float SlideTime = 0.15f;
    private const int FirstWorldName = 4;

    private MemberData _member = null!;
    private RankMedal imgRank = null!;
    private Image BG = null!;
    private Button objClickUser = null!;
    private AvatarController avatarController = null!;
    private GameObject objLeader = null!;
    private Label txtTeamName = null!;
    private Label txtLevel = null!;
    private Label txtAssists = null!;
    private Label txtStars = null!;
    private bool isClick;

    /// <summary>The row of a member for a list.</summary>
    public static GameObject? Take(RecyclingList rows, int index, MemberData member, TeamData team)
    {
        var row = rows.Take(Path);
        row?.Get<ItemMember>()!.ShowMemberTeam(index + 1, member, team.owner_id);
        return row;
    }

    public void ShowMemberTeam(int rank, MemberData memberData, int leaderid)
    {
        _member = memberData;
        imgRank.Show(rank);
        BG.PictureName = memberData.id == DataLoginUtils.SyncUserId ? "ui/panel/note_own" : "ui/panel/note";
        objLeader.SetActive(memberData.id == leaderid);
        txtLevel.Text = $"{Localization.Translate($"Map{memberData.map + FirstWorldName}")} – {memberData.Level}";
        avatarController.SetUI(memberData.id, memberData.avatar_id, memberData.avatar_frame, memberData.avatar_url);
        txtTeamName.Text = CookName.Of(memberData.id, memberData.name);
        txtAssists.Text = $"{memberData.boost_point + memberData.heart_point}";
        txtStars.Text = $"{memberData.score}";
        var canRemove = DataLoginUtils.SyncUserId == leaderid && memberData.id != leaderid;
        objClickUser.GameObject.SetActive(canRemove);
        BG.TakesTaps = canRemove;
        Slide(false, 0);
    }

    /// <summary>Slides the row aside, or back. Only one row lies aside at a time.</summary>
    public void ClickItem()
    {
        Slide(!isClick, SlideTime);
        EventDispatcher.Instance.Dispatch(EventName.ClickItemMember, _member.id);
    }

    /// <summary>Removes the member from the team, if the owner is sure.</summary>
    public void ClickTeam()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var member = _member.id;
        var question = string.Format(CultureInfo.InvariantCulture, Localization.Translate("AboutTeam/RemoveWarning"), _member.name);
        UISocialHandle.instance?.Ask(SocialQuestion.Leaving, question, "AboutTeam/Remove", Tone.Red, () => Remove(member));
    }

    private static void Remove(int member)
    {
        if (!UIController.RequireInternet()) return;
        // The removed member stands where otherwise the player does.
        (string, object)[] fields =
        [
            ("username", DataLoginUtils.SyncUserName), ("login_type", DataLoginUtils.SyncLoginType), ("team_id", DataLoginUtils.SyncTeamId), ("confirmed", 1),
            ("user_id", member),
        ];
        APIServerManager.Instance?.SendPostAPI("team_leave", fields, static _ => SocialDataManager.Instance?.LoadTeamDatas(), withPlayer: false);
    }

    protected override void OnWake() => EventDispatcher.Instance.AddListener(EventName.ClickItemMember, HearOthers);

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.ClickItemMember, HearOthers);

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject("ItemMember") { Size = new Vector2(Width, Height) };
        return root.Add<ItemMember>(item =>
        {
            item.objClickUser = root.RoundButton("ui/button/close_red", Width / 2 - 36, 0, 58, item.ClickTeam);
            item.BG = root.Fill("ui/panel/note", 0, 0, Width, Height);
            item.BG.MakeButton(item.ClickItem).PressScale = 1;
            var row = item.BG.GameObject;
            item.imgRank = new RankMedal(row, -264, 60);
            item.avatarController = row.Face(-188, 0, 82);
            item.objLeader = row.Picture("stage/crown", -188, 38, 40).GameObject;
            item.txtTeamName = row.Said("", -46, 15, 190, 40, 27, align: HorizontalAlign.Left);
            item.txtLevel = row.Text("", -46, -20, 190, 28, 19, align: HorizontalAlign.Left);
            row.Icon("ui/heart", 92, 0, 42, 42);
            item.txtAssists = row.Text("", 142, 1, 56, 36, 24);
            row.Icon("ui/star", 202, 2, 44, 44);
            item.txtStars = row.Text("", 260, 1, 72, 36, 24);
        }).GameObject;
    }

    private void HearOthers(EventName what, object? member)
    {
        if (isClick && member is int id && id != _member.id) Slide(false, SlideTime);
    }

    private void Slide(bool aside, float time)
    {
        isClick = aside;
        Tweens.KillAll(BG.GameObject);
        var place = new Vector2(aside ? Aside : 0, 0);
        if (time > 0) BG.GameObject.TweenAnchoredPosition(place, time);
        else BG.GameObject.AnchoredPosition = place;
    }
}
