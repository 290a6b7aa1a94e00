namespace Talmoria;

/// <summary>Congratulates on the map to a tier that was just reached, beside whatever happens there. It leaves by itself; a tap opens the list.</summary>
public sealed class achievementNotice : PopupBase
{
    private const float Height = 214;

    /// <summary>Before a level it covers no more than the title.</summary>
    private const float HeightOverLevel = 296;

    private const float ScaleOverLevel = 0.78f;
    private const float Above = 480;
    private const float ArriveTime = 0.5f;
    private const float LeaveTime = 0.35f;
    private const float ShownTime = 3;

    /// <summary>Long enough to read it.</summary>
    private const float TimeOverLevel = 1.8f;

    private GameObject plate = null!;
    private Image medal = null!;
    private Label txtConten = null!;
    private bool isLeaving;

    /// <summary>Whether one is shown.</summary>
    public static bool Showing { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.AchievementNotice;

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
        var (id, name) = AchievementControl.TakeNews();
        if (id == 0 || TutorialManage.Instance is { isTutorial: true })
        {
            base.Hide();
            return;
        }
        medal.PictureName = $"feature/achievement/achievement_{id}";
        txtConten.Text = name;
        plate.AnchoredPosition = new Vector2(0, Above);
        StartRoutine(ComeAndGo());
    }

    // What the player opens meanwhile has its title in the same place.
    protected override void OnFrame()
    {
        var popups = GameObject.Parent!.Children;
        for (var i = 0; i < popups.Count; i++)
        {
            if (popups[i] != GameObject && popups[i].ActiveSelf && popups[i].Get<PopupBase>() is not (null or MiniTopbar or LevelScreen)) ClickHide();
        }
    }

    protected override void OnDisable() => Showing = false;

    [Template("Prefabs/achievement")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("achievement");
        root.Stretch();
        return root.Add<achievementNotice>(notice =>
        {
            notice.plate = root.Area("Plate", 0, Height, 600, 150);
            var rays = notice.plate.Picture("ui/panel/light_burst", -206, 0, 330);
            rays.Alpha = 0.9f;
            rays.GameObject.Add<Turning>();
            var button = notice.plate.Picture("feature/achievement/notice", 0, 0, 600).MakeButton(notice.ClickButton).GameObject;
            notice.medal = button.Picture("feature/achievement/achievement_1", -206, 4, 132);
            button.Term("Achievement/New", 52, 24, 350, 34, 22, "Gold");
            notice.txtConten = button.Text("", 52, -12, 350, 44, 33, "Purple");
        }).GameObject;
    }

    private void Sway() => plate.TweenRotation(2, 0.12f).RealTime().OnDone(() => plate.TweenRotation(-1.5f, 0.2f).RealTime().OnDone(() => plate.TweenRotation(0, 0.15f).RealTime()));

    private IEnumerator<Wait> ComeAndGo()
    {
        yield return Wait.Until(static () => !Pictures.IsLoading);
        if (isLeaving) yield break;
        AudioManage.instance.PlayCongrat();
        var isOverLevel = UIController.Instance?._objLevelScreen is { GameObject.ActiveInHierarchy: true };
        plate.LocalScale = new Vector2(isOverLevel ? ScaleOverLevel : 1);
        plate.TweenAnchoredY(isOverLevel ? HeightOverLevel : Height, ArriveTime).RealTime().Ease(Ease.OutBack).OnDone(Sway);
        yield return Wait.Real(isOverLevel ? TimeOverLevel : ShownTime);
        ClickHide();
    }

    [OnGameStart]
    private static void Reset() => Showing = false;
}
