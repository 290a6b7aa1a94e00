using System.Globalization;

namespace Talmoria;

/// <summary>The ranking of the tournament, and the podium on which its best three stand.</summary>
public sealed class EventLeaderboard : PopupOnMap
{
    private const float RowGap = 6;
    private const float RowStep = ItemLeaderboard.Height + RowGap;
    private const float ListTop = 282;
    private const float ListHeight = 474;
    private const float WholeListHeight = 568;
    private const float ListPadding = 4;
    private const float MeEvery = 0.1f;

    private const float TimeToPodium = 1.3f;
    private const float FaceOfFirst = 150;
    private const float FaceOfOthers = 124;

    /// <summary>Where the best three stand, the first of them highest.</summary>
    private static readonly Vector2[] Steps = [new(0, 55), new(-130, 18), new(130, -12)];

    private static Instance<EventLeaderboard> instance;

    private readonly List<(AvatarController Face, Label Name)> winners = [];
    private GameObject board = null!;
    private GameObject podium = null!;
    private Label result = null!;
    private GameObject BGLoadding = null!;
    private RecyclingList content = null!;
    private GameObject ParentMeClone = null!;
    private ItemLeaderboard MeClone = null!;
    private Button btnPlay = null!;
    private Button btnClaim = null!;
    private Dictionary<int, CookProfile> memberData = [];
    private bool click;

    public static EventLeaderboard? Instance => instance.Value;

    private static List<DataItemLeaderBoard> Rows => GameSetting.ItemsLeaderB;

    public override NamePopups GetNamePopup() => NamePopups.EventLeaderboard;

    /// <summary>Goes on to the next level.</summary>
    public void Play()
    {
        if (click) return;
        click = true;
        AudioManage.instance.PlayButtonNormalClick();
        Leave();
        Tournament.PlayOn();
    }

    /// <summary>Explains the tournament.</summary>
    public void ShowTut()
    {
        AudioManage.instance.PlayButtonClick();
        UIController.Instance?.InitPopupTutEvent();
    }

    /// <summary>Shows the ranking; cooks of whom nothing is known go by their numbers.</summary>
    public void Show(Dictionary<int, CookProfile> cooks)
    {
        if (!Alive(this)) return;
        memberData = cooks;
        BGLoadding.SetActive(false);
        content.Begin(Math.Min(Rows.Count, GameSetting.EventInfo.max_user + 1), RowAt);
        ShowMe();
        ShowWinners();
        if (btnClaim.GameObject.ActiveSelf) Delay(Celebrate, TimeToPodium);
        Repeat(SetMask, 0, MeEvery);
    }

    public override void Hide() => Leave();

    protected override void OnWake() => instance.Set(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        Tournament.SeeRanking();
        btnPlay.GameObject.SetActive(!Tournament.HasReward && !btnClaim.GameObject.ActiveSelf);
        Arrive();
        LoadCooks();
    }

    protected override void OnDestroy() => instance.Clear(this);

    [Template("Prefab/EventLeaderBoard")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        Pictures.Load("social");
        var root = new GameObject("EventLeaderBoard");
        root.Stretch();
        return root.Add<EventLeaderboard>(popup =>
        {
            var back = root.Fill("feature/tournament/backdrop", 0, 0, 0, 0);
            back.GameObject.Stretch(-2);
            back.TakesTaps = true;
            back.HidesAllBelow = true;
            var main = root.Area("Main", 0, 0, 1, 1);
            main.Add<NarrowFit>(fit => fit.Width = Screen.NormalWidth);
            popup.BuildStage(main);
            popup.BuildBoard(main);
            main.CloseButton(604, 300, popup.Hide);
        }).GameObject;
    }

    private void BuildStage(GameObject main)
    {
        main.Fill("ui/panel/ribbon_red", -352, 262, 500, 96, 1.2f).GameObject.Term("FoodTournament/Title", 0, 9, 330, 56, 40, "Red");
        var time = main.Counter("ui/clock", -352, 192, 190, "", height: 46);
        time.Root.Add<Countdown>(left => (left.Text, left.Left, left.Format, left.Ended) = (time.Text, static () => Tournament.Left, WriteTime, End));
        result = main.Text("", -352, 140, 500, 40, 27, "Blue");
        var rays = main.Picture("ui/panel/light_burst", -352, -30, 620);
        rays.Alpha = 0.5f;
        rays.GameObject.Add<Turning>();
        podium = main.Area("Podium", -352, -160, 1, 1);
        foreach (var (place, step) in Steps.Index())
        {
            var size = place == 0 ? FaceOfFirst : FaceOfOthers;
            var winner = podium.Area("Winner", step.X, step.Y, 1, 1);
            winner.SetActive(false);
            var face = winner.Face(0, 22 + size / 2, size);
            face.IsLively = true;
            winners.Add((face, winner.Fill("ui/pill", 0, 16, 114, 32, 0.5f).GameObject.Said("", 0, 1, 102, 28, 19, "Plum")));
        }
        podium.Picture("feature/tournament/podium", 0, 0, 420);
        podium.Picture("feature/tournament/cup", -222, -54, 88);
        podium.Picture("feature/tournament/cup", 222, -54, 88);
        btnPlay = main.WideButton("Play", -330, -312, 230, height: 84, click: Play);
        btnClaim = main.WideButton("Clam", -330, -312, 230, height: 84, click: () => MeClone.ButtonGift());
        btnClaim.GameObject.Add<AnimationsMapButon>();
        btnClaim.GameObject.SetActive(false);
        main.RoundButton("ui/button/help", -490, -312, 62, ShowTut);
    }

    private void BuildBoard(GameObject main)
    {
        board = main.Area("Board", 272, -10, 700, 640);
        board.Fill("ui/panel/popup", 0, 0, 700, 640, 1.1f);
        board.Fill("ui/panel/inner", 0, -4, 640, 584, 1.2f);
        content = board.List(0, ListTop, 626, WholeListHeight, ItemLeaderboard.Height, RowGap);
        content.GameObject.Pivot = new Vector2(0.5f, 1);
        content.Padding = ListPadding;
        ParentMeClone = board.Area("Me", 0, -244, 1, 1);
        ParentMeClone.Fill("ui/panel/divider", 0, 44, 600, 14);
        MeClone = Templates.Create(ItemLeaderboard.Path, ParentMeClone)!.Get<ItemLeaderboard>()!;
        MeClone.GameObject.SetActive(true);
        ParentMeClone.SetActive(false);
        BGLoadding = board.Waiting(0, 0).GameObject;
    }

    // The board comes from the right, the podium from below.
    private void Arrive()
    {
        (board.AnchoredPosition, podium.AnchoredPosition) = (new Vector2(1000, -10), new Vector2(-352, -560));
        board.TweenAnchoredPosition(new Vector2(272, -10), 0.4f).RealTime().Ease(Ease.OutBack);
        podium.TweenAnchoredPosition(new Vector2(-352, -160), 0.35f).Delay(0.1f).RealTime();
    }

    // The best three jump onto the podium, the third one first.
    private void ShowWinners()
    {
        for (var place = 0; place < Math.Min(winners.Count, Rows.Count); place++)
        {
            var (face, name) = winners[place];
            ItemLeaderboard.ShowCook(Rows[place], memberData.GetValueOrDefault(Rows[place].user_id), face, name);
            var winner = face.GameObject.Parent!;
            winner.SetActive(true);
            winner.LocalPosition = Steps[place] - new Vector2(0, 420);
            winner.TweenLocalJump(Steps[place], 130, 0.5f).Delay(0.45f + (winners.Count - 1 - place) * 0.18f).RealTime();
        }
    }

    private void Celebrate()
    {
        AudioManage.instance.PlayFireNew();
        Effects.Play("fireworks", podium.Position + new Vector2(0, FaceOfFirst), GameObject);
    }

    private void LoadCooks()
    {
        var ids = string.Join(',', Rows.Select(static row => row.user_id));
        APIServerManager.Instance?.SendPostAPI("user_info_get_list", [("user_ids", $"[{ids}]")], reply => Show(reply.ReadMap<int, CookProfile>()), _ => Show([]));
    }

    private GameObject? RowAt(int index)
    {
        var row = content.Take(ItemLeaderboard.Path);
        row?.Get<ItemLeaderboard>()!.Show(Rows[index], index + 1, memberData.GetValueOrDefault(Rows[index].user_id));
        return row;
    }

    private void ShowMe()
    {
        var place = Tournament.MyPlace;
        if (place > 0) MeClone.Show(Rows[place - 1], place, memberData.GetValueOrDefault(DataLoginUtils.SyncUserId));
        if (place > 0 && Tournament.CanClaim)
        {
            result.Text = string.Format(
                CultureInfo.InvariantCulture, Localization.Translate(place <= Tournament.LastRewardedPlace ? "FoodTournament/Won" : "FoodTournament/NoPrize"),
                place);
        }
        var canClaim = place > 0 && MeClone.CanClaim;
        btnClaim.GameObject.SetActive(canClaim);
        btnPlay.GameObject.SetActive(!canClaim);
    }

    // The own row stands below the list as long as it is out of view there.
    private void SetMask()
    {
        var (mine, offset) = (Tournament.MyPlace - 1, content.View.Offset.Y);
        var top = ListPadding + mine * RowStep;
        var isPinned = mine >= content.Count || mine >= 0 && (top < offset - RowGap || top + ItemLeaderboard.Height > offset + ListHeight);
        ParentMeClone.SetActive(isPinned);
        content.GameObject.Size = new Vector2(626, isPinned ? ListHeight : WholeListHeight);
    }

    private static string WriteTime(TimeSpan left) => left > TimeSpan.Zero ? TimeLeft.InDays(left) : Localization.Translate("FoodTournament/Finish");

    // The last points are being counted now; the ranking is there again when they are.
    private void End()
    {
        if (GameSetting.CheckTimeUpdateRank()) Hide();
    }

    private void Leave()
    {
        ReviewRewardMSB.Instance?.Hide();
        base.Hide();
    }
}
