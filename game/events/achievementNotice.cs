namespace Talmoria;

/// <summary>Congratulates on the map to a tier that was just reached, beside whatever happens there. It leaves by itself; a tap opens the list.</summary>
public sealed class achievementNotice : PopupBase
{
    private const float Height = 214;

    private const float CardWidth = 236;
    private const float CardHeight = 200;

    /// <summary>Beside the level it stands above the card of the season pass.</summary>
    private const float HeightBesideLevel = 258;

    private const float LargestBesideLevel = 0.86f;

    /// <summary>Half of the room that the window before a level takes, with its ribbon.</summary>
    private const float LevelRoom = 350;

    private const float Above = 480;
    private const float ArriveTime = 0.5f;
    private const float LeaveTime = 0.35f;
    private const float ReadingTime = 1.6f;
    private const float ShownTime = 3;

    private GameObject plate = null!;
    private (GameObject Whole, Image Medal, Label Name) banner;
    private (GameObject Whole, Image Medal, Label Name) card;
    private bool isLeaving;

    /// <summary>Whether one is shown.</summary>
    public static bool Showing { get; private set; }

    /// <summary>Whether one is shown that nobody had the time to read yet.</summary>
    public static bool IsUnread { get; private set; }

    private static bool IsLevelOpen => UIController.Instance?._objLevelScreen is { GameObject.ActiveInHierarchy: true };

    public override NamePopups GetNamePopup() => NamePopups.AchievementNotice;

    public override bool IsAside => true;

    public override int GetPriority() => 2;

    /// <summary>Opens the list of achievements.</summary>
    public void ClickButton()
    {
        if (isLeaving) return;
        AudioManage.instance.PlayButtonNormalClick();
        UIController.Instance?.InitPopupUIAchievements();
        base.Hide();
    }

    /// <summary>Lets the notice leave upwards.</summary>
    public void ClickHide()
    {
        if (isLeaving) return;
        isLeaving = true;
        plate.TweenAnchoredY(Above, LeaveTime).RealTime().Ease(Ease.InBack).OnDone(base.Hide);
    }

    protected override void OnEnable()
    {
        Showing = true;
        var (id, name) = TutorialManage.Instance is { isTutorial: true } ? default : AchievementControl.TakeNews();
        if (id == 0)
        {
            base.Hide();
            return;
        }
        foreach (var look in new[] { banner, card }) (look.Medal.PictureName, look.Name.Text) = ($"feature/achievement/achievement_{id}", name);
        IsUnread = true;
        plate.AnchoredPosition = new Vector2(0, Above);
        StartRoutine(ComeAndGo());
    }

    // A lesson wants all attention. What the player opens meanwhile has its title in the same place and lies above it at once; where the card hangs the map has its counters.
    protected override void OnFrame()
    {
        if (banner.Whole.ActiveSelf && IsLevelOpen) GameObject.Index = 0;
        if (TutorialManage.Instance is { isTutorial: true } || banner.Whole.ActiveSelf && IsLevelOpen || card.Whole.ActiveSelf && !IsLevelOpen) ClickHide();
        var popups = GameObject.Parent!.Children;
        for (var i = 0; i < popups.Count; i++)
        {
            if (popups[i] != GameObject && popups[i].ActiveSelf && popups[i].Get<PopupBase>() is not (null or MiniTopbar or LevelScreen)) ClickHide();
        }
    }

    protected override void OnDisable() => Showing = IsUnread = false;

    [Template("Prefabs/achievement")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("achievement");
        root.Stretch();
        return root.Add<achievementNotice>(notice =>
        {
            notice.plate = root.Area("Plate", 0, Height, 600, 150);
            notice.banner = notice.BuildBanner(notice.plate.Area("Banner", 0, 0, 600, 150));
            notice.card = notice.BuildCard(notice.plate.Area("Card", 0, 0, CardWidth, CardHeight));
            foreach (var look in new[] { notice.banner, notice.card }) look.Whole.SetActive(false);
        }).GameObject;
    }

    private (GameObject Whole, Image Medal, Label Name) BuildBanner(GameObject whole)
    {
        AddRays(whole, -206, 0, 330);
        var button = whole.Picture("feature/achievement/notice", 0, 0, 600).MakeButton(ClickButton).GameObject;
        var medal = button.Picture("feature/achievement/achievement_1", -206, 4, 132);
        button.Term("Achievement/New", 52, 24, 350, 34, 22, "Gold");
        return (whole, medal, button.Text("", 52, -12, 350, 44, 33, "Purple"));
    }

    private (GameObject Whole, Image Medal, Label Name) BuildCard(GameObject whole)
    {
        AddRays(whole, 0, 38, 300);
        var button = whole.Fill("ui/panel/card_purple", 0, 0, CardWidth, CardHeight).MakeButton(ClickButton).GameObject;
        var medal = button.Picture("feature/achievement/achievement_1", 0, 38, 110);
        button.Term("Achievement/New", 0, -28, CardWidth - 72, 30, 21, "Gold");
        return (whole, medal, button.Text("", 0, -62, CardWidth - 72, 40, 29, "Purple"));
    }

    private static void AddRays(GameObject whole, float x, float y, float size)
    {
        var rays = whole.Picture("ui/panel/light_burst", x, y, size);
        rays.Alpha = 0.9f;
        rays.GameObject.Add<Turning>();
    }

    private void Sway() =>
        plate.TweenRotation(2, 0.12f).RealTime().OnDone(() => plate.TweenRotation(-1.5f, 0.2f).RealTime().OnDone(() => plate.TweenRotation(0, 0.15f).RealTime()));

    // To the left of the window before a level, in narrow windows smaller.
    private void MakeRoomForLevel()
    {
        var (edge, room) = (Screen.Size.X / 2, Screen.Size.X / 2 - LevelRoom);
        plate.AnchoredPosition = new Vector2(-(edge + LevelRoom) / 2, Above);
        plate.LocalScale = new Vector2(Math.Min(LargestBesideLevel, room / CardWidth));
    }

    private IEnumerator<Wait> ComeAndGo()
    {
        yield return Wait.Until(static () => !Pictures.IsLoading);
        if (isLeaving) yield break;
        AudioManage.instance.PlayCongrat();
        var isBesideLevel = IsLevelOpen;
        (isBesideLevel ? card : banner).Whole.SetActive(true);
        if (isBesideLevel) MakeRoomForLevel();
        plate.TweenAnchoredY(isBesideLevel ? HeightBesideLevel : Height, ArriveTime).RealTime().Ease(Ease.OutBack).OnDone(Sway);
        yield return Wait.Real(ReadingTime);
        IsUnread = false;
        yield return Wait.Real(ShownTime - ReadingTime);
        ClickHide();
    }

    [OnGameStart]
    private static void Reset() => Showing = IsUnread = false;
}
