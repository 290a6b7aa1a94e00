/*
 * Fills one row of the ranking and lets the player take the reward of the own place. Show has to
 * come first, since IsMine, CanClaim and the gift button read the row and the rank that it keeps.
 * It passes the data to ShowCook for name and face, and has ShowGift set the chest. A tap on the
 * chest either claims through Tournament.Claim or shows the prize of the place.
 */
namespace Talmoria;

/// <summary>A cook in the ranking, with the reward of the place.</summary>
public sealed class ItemLeaderboard : Component
{
    public const string Path = "ItemLeaderboard";
    public const float Height = 88;

    private const int Medals = 3;

    private Image back = null!;
    private Image imgStar = null!;
    private Label txtRank = null!;
    private AvatarController avatar = null!;
    private Label txtName = null!;
    private Label Score = null!;
    private Image imgGift = null!;
    private EffectGift shaking = null!;
    private GameObject iconClaimed = null!;
    private DataItemLeaderBoard row = null!;

    /// <summary>The place in the ranking, from 1 on.</summary>
    public int rank { get; private set; }

    public bool IsMine => row.user_id == DataLoginUtils.SyncUserId;

    /// <summary>Shows a row of the ranking; without a profile the cook has a number for a name.</summary>
    public void Show(DataItemLeaderBoard row, int rank, CookProfile? cook)
    {
        (this.row, this.rank) = (row, rank);
        back.PictureName = IsMine ? "ui/panel/row_own" : "ui/panel/row";
        imgStar.GameObject.SetActive(rank <= Medals);
        // From place 4 on the picture is left as it was, since the line above has hidden it. The
        // rank is then written without a medal behind it.
        if (rank <= Medals) imgStar.PictureName = $"feature/tournament/rank_{rank}";
        txtRank.Text = $"{rank}";
        txtRank.Style = rank <= Medals ? "Brown" : "Ink";
        Score.Text = $"{row.score}";
        ShowCook(row, cook, avatar, txtName);
        ShowGift();
    }

    /// <summary>Shows who has reached a place.</summary>
    internal static void ShowCook(DataItemLeaderBoard row, CookProfile? cook, AvatarController face, Label name)
    {
        name.Text = CookName.Of(row.user_id, cook?.name ?? "");
        // The own face comes from ShowOwn and needs no profile. For others a missing profile
        // becomes zeros and an empty address.
        if (row.user_id == DataLoginUtils.SyncUserId) face.ShowOwn();
        else face.SetUI(row.user_id, cook?.avatar_id ?? 0, cook?.avatar_frame ?? 0, cook?.avatar_url ?? "");
    }

    /// <summary>Takes the own reward once it is settled; else shows what the place brings.</summary>
    public void ButtonGift()
    {
        AudioManage.instance.PlayButtonNormalClick();
        // CanClaim is worked out anew at the tap, so it counts what holds now and not what held
        // when the row was drawn.
        if (CanClaim) SendUserDataClaim();
        else Tournament.ShowPrize(rank, imgGift.GameObject);
    }

    protected override void OnDisable() => StopAllRoutines();

    [Template(Path)]
    private static GameObject Build()
    {
        var root = new GameObject(Path) { Size = new Vector2(616, Height) };
        return root.Add<ItemLeaderboard>(item =>
        {
            item.back = root.Fill("ui/panel/row", 0, 0, 616, Height);
            item.imgStar = root.Picture("feature/tournament/rank_1", -260, 1, 62);
            item.txtRank = root.Text("", -260, 5, 60, 40, 29);
            var face = root.Area("Face", -182, 3, 76, 76);
            item.avatar = face.Add<AvatarController>(view => view.parent = face);
            item.txtName = root.Text("", -36, 3, 190, 44, 27, align: HorizontalAlign.Left);
            // A name is shown as it was written, even where it looks like a tag for styling text.
            item.txtName.ReadsTags = false;
            root.Icon(EventSign.Tournament.Picture, 92, 4, 42, 42);
            item.Score = root.Text("", 162, 3, 92, 44, 28, align: HorizontalAlign.Left);
            item.imgGift = root.Icon("ui/chest/gold_closed", 258, 3, 74, 70);
            item.imgGift.MakeButton(item.ButtonGift);
            item.shaking = item.imgGift.GameObject.Add<EffectGift>(effect => effect.Enabled = false);
            item.iconClaimed = root.Picture("ui/check", 284, -18, 38).GameObject;
        }).GameObject;
    }

    private static bool IsTaken => Tournament.IsClaimed;

    /// <summary>The own reward waits here.</summary>
    public bool CanClaim => IsMine && rank <= Tournament.LastRewardedPlace && Tournament.CanClaim && !IsTaken;

    private void ShowGift()
    {
        imgGift.GameObject.SetActive(rank <= Tournament.LastRewardedPlace);
        // The cases are tried from the left, so <= 7 means places 4 to 7 here. Later places fall
        // to the last case, and beyond LastRewardedPlace the chest is hidden by the line above.
        imgGift.PictureName = rank switch { 1 => "ui/chest/gold_closed", 2 => "ui/chest/silver_closed", 3 => "ui/chest/wood_closed", <= 7 => "ui/chest/gift_purple_closed", _ => "ui/chest/gift_blue_closed" };
        shaking.Enabled = CanClaim;
        iconClaimed.SetActive(IsMine && IsTaken && rank <= Tournament.LastRewardedPlace);
    }

    // While a chest is open nothing is asked for, since its reward could not be shown.
    private void SendUserDataClaim()
    {
        if (BoxReward2020.Instance is { HoldsUp: true }) return;
        if (!UIController.RequireInternet()) return;
        // The opened chest has its own figure for places 2 and 3. Place 1 and places from 4 on
        // share one.
        var figure = rank switch { 2 => "ui/chest/chest_silver", 3 => "ui/chest/chest_wood", _ => "ui/chest/chest" };
        // The handler gets what was given, so the chest is presented from the answer to the claim
        // and not from a guess by rank. The ranking is closed after that, if it is there.
        Tournament.Claim(row, rank, given =>
        {
            BoxReward2020.Present<FoodTournamentReward>(figure, given);
            EventLeaderboard.Instance?.Hide();
        });
    }
}
