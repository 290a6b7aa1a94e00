namespace Talmoria;

/// <summary>An achievement in the list: its next tier, how much of it is done, and its gems.</summary>
public sealed class AchievementItem : Component
{
    public const string Path = "ItemAchievement";

    private const float Width = 876;
    private const float Edge = 14;
    private const float TextWidth = 400;
    private const float AwayLeft = -960;
    private const float SlideTime = 0.25f;
    private const float CompleteAlpha = 0.5f;

    /// <summary>So many gems come in a chest, but only the first time; all others fly to their counter at once.</summary>
    private const int GemsForChest = 30;

    private Image back = null!;
    private Image light = null!;
    private Image iconCup = null!;
    private Image imgStar = null!;
    private Label txtName = null!;
    private Label txtContent = null!;
    private ProgressView process = null!;
    private GameObject objGem = null!;
    private Image imgGem = null!;
    private Label txtGem = null!;
    private GameObject objCompleted = null!;
    private Button btnClaim = null!;
    private bool isClaim;

    /// <summary>The achievement's number.</summary>
    public int archivnetType { get; private set; }

    private static DataAchievement Saved => DataManager.GetInstance().GetDataAchievement();

    private TableAchievement Row => ConnectDB._tableAchievement[archivnetType];

    private int levelDone => Saved.GetLevelDoneAchiment(archivnetType);

    private bool isComplete => levelDone >= Row.NumAchivement;

    /// <summary>So many tiers have been reached, claimed or not.</summary>
    private int TiersReached => Math.Max(levelDone, Row.Targets.Take(Row.NumAchivement).Count(target => Saved.GetScoreAchiment(archivnetType) >= target));

    private int GemsToClaim => Row.Rewards.Take(levelDone..TiersReached).Sum();

    /// <summary>Shows the achievement at a place of the list.</summary>
    public void InitData(int index)
    {
        Tweens.KillAll(GameObject);
        StopAllRoutines();
        (GameObject.LocalScale, GameObject.AnchoredPosition) = (Vector2.One, GameObject.AnchoredPosition with { X = 0 });
        isClaim = false;
        archivnetType = AchievementControl.At(index).archivnetType;
        CheckData();
    }

    /// <summary>Lets the medal pop up.</summary>
    public void ShowMedal(float delay)
    {
        iconCup.GameObject.LocalScale = Vector2.Zero;
        iconCup.GameObject.TweenScale(1, 0.3f).Delay(delay).RealTime().Ease(Ease.OutBack);
    }

    /// <summary>Pays the gems of all tiers that were reached, then the row goes on to the tier after them.</summary>
    public void ClickBtnClaim()
    {
        if (isClaim || BoxReward2020.Instance is { HoldsUp: true } || TiersReached == levelDone) return;
        isClaim = true;
        var gems = GemsToClaim;
        Saved.SetLevelDoneAchiment(archivnetType, TiersReached);
        var grant = new RewardGrant("ACHIEVEMENT");
        grant.Give(REWARD_TYPE.Gems, gems);
        if (gems >= GemsForChest && AchievementControl.intance?.MayCelebrate() != false)
        {
            BoxReward2020.Present(grant.Given, () =>
            {
                AchievementControl.intance?.CountGems(false);
                // Meanwhile this row may have come to show another achievement.
                if (isClaim) GoOn();
                else AchievementControl.intance?.Refesh();
            });
            return;
        }
        btnClaim.Interactable = false;
        AchievementControl.intance?.Collect(imgGem);
        GoOn();
    }

    [Template(Path)]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject(Path) { Size = new Vector2(Width, 146) };
        return root.Add<AchievementItem>(item =>
        {
            item.back = root.Fill("ui/panel/row", 0, 0, Width, 146, 1.3f);
            var inside = root.Area("Inside", 0, 3, Width - 2 * Edge, 146 - 2 * Edge);
            inside.Add<Clip>();
            item.light = inside.Picture("ui/panel/light_burst", -364, 4, 200);
            item.light.Alpha = 0.9f;
            item.light.GameObject.Add<Turning>();
            item.iconCup = root.Picture("feature/achievement/achievement_1", -364, 3, 112);
            item.imgStar = root.Picture("feature/achievement/star_1", -316, -36, 54);
            item.txtName = root.Text("", -80, 38, TextWidth, 40, 30, align: HorizontalAlign.Left);
            item.txtContent = root.Text("", -80, 5, TextWidth, 32, 22, align: HorizontalAlign.Left);
            item.txtContent.Alpha = 0.8f;
            item.process = root.Progress(-80, -36, TextWidth);
            item.objGem = root.Area("Gems", 300, 37, 100, 50);
            item.imgGem = item.objGem.Picture("ui/reward/gem", -28, 0, 48);
            item.txtGem = item.objGem.Text("", 28, 0, 60, 44, 32, "Purple", HorizontalAlign.Left);
            item.btnClaim = root.WideButton("Clam", 300, -24, 200, height: 72, click: item.ClickBtnClaim);
            item.objCompleted = root.Picture("ui/check", 300, 0, 76).GameObject;
        }).GameObject;
    }

    private void CheckData()
    {
        var (claimed, score) = (levelDone, Saved.GetScoreAchiment(archivnetType));
        var isReached = TiersReached > claimed;
        var tier = isReached ? TiersReached - 1 : Math.Min(claimed, Row.NumAchivement - 1);
        var target = Row.Targets[tier];
        back.PictureName = isReached ? "ui/panel/row_gold" : "ui/panel/row";
        light.GameObject.SetActive(isReached);
        iconCup.PictureName = $"feature/achievement/achievement_{archivnetType}";
        iconCup.Alpha = claimed == 0 && !isReached ? CompleteAlpha : 1;
        imgStar.GameObject.SetActive(claimed > 0);
        if (claimed > 0) imgStar.PictureName = $"feature/achievement/star_{claimed}";
        txtName.Text = AchievementControl.NameOf(archivnetType, tier);
        txtContent.Text = AchievementControl.Fill($"Achievement/AchieContent{AchievementControl.TermOf(archivnetType)}", $"{target}");
        process.Bar.GameObject.SetActive(!isComplete);
        process.Bar.Value = Math.Min(1, (float)score / target);
        process.Text.Text = $"{Math.Min(score, target)}/{target}";
        process.Fill.PictureName = "ui/panel/bar_m_fill_" + (isReached ? "green" : "gold");
        objGem.SetActive(!isComplete);
        txtGem.Text = $"{(isReached ? GemsToClaim : Row.Rewards[tier])}";
        objCompleted.SetActive(isComplete);
        btnClaim.GameObject.SetActive(!isComplete);
        btnClaim.Interactable = isReached;
        btnClaim.LabelOf().Style = isReached ? "Green" : "Plum";
        btnClaim.LabelOf().Alpha = isReached ? 1 : 0.7f;
    }

    // The next row that can be claimed moves up under the finger.
    private void GoOn()
    {
        if (GameObject.ActiveInHierarchy) GameObject.TweenLocalX(AwayLeft, SlideTime).Ease(Ease.InQuad).OnDone(static () => AchievementControl.intance?.Refesh());
    }
}
