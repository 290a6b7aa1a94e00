namespace Talmoria;

/// <summary>Shows what the level asks for; then its icons fly to the top bar and the level begins.</summary>
public sealed partial class GoalController : PopupBase
{
    private const float CloseRows = -50;
    private const float Slide = 185;

    /// <summary>What the icons and the kitchen need after the panel.</summary>
    private const float TimeToOpen = 0.8f;

    /// <summary>From the door to the counter.</summary>
    private const float WayOfFirstGuest = 2.1f;

    /// <summary>The rows: the goal, its limit, and what must not happen.</summary>
    public CanvasGroup GroupType = null!;

    public CanvasGroup GroupMode = null!;
    public CanvasGroup GroupCondition = null!;
    public Image imgTypeLevel = null!;
    public Image imgModeLevel = null!;
    public Image ConditionLevel = null!;
    public Label txtKeyTypeLevel = null!;
    public Label txtKeyModeLevel = null!;
    public Label txtKeyCondition = null!;

    /// <summary>The lines between the rows.</summary>
    public GameObject imgLineMode = null!;

    public GameObject imgLineCondition = null!;

    /// <summary>What bounces when the panel has come.</summary>
    public GameObject groupScale = null!;

    public GameObject imgBlack = null!;
    public CanvasGroup imgBG = null!;

    /// <summary>The cook beside the panel.</summary>
    public CanvasGroup imgMC = null!;

    public VerticalGroup VerticalLayoutGroup = null!;

    /// <summary>Seconds until the panel has closed.</summary>
    public static float ShownTime => IsKnown ? 0.7f : 2.2f;

    /// <summary>The player has just read all this on the card of the level: it has come along, and only lays itself down here.</summary>
    private static bool IsKnown => GameSetting.NumLastLevelShow == GameSetting.Num_Levels;

    /// <summary>The panel's picture, as high as its rows.</summary>
    private Image back = null!;

    private Label title = null!;

    protected override void OnWake()
    {
        ShowGoal();
        FitPanel();
        if (IsKnown) imgBG.Alpha = GroupType.Alpha = GroupMode.Alpha = GroupCondition.Alpha = 1;
        else ComeIn();
        StartRoutine(IEShowBG());
        var opening = ShownTime + TimeToOpen;
        Delay(() => GameManage.Instance?.WelcomeFirstGuest(Math.Min(opening, WayOfFirstGuest)), Math.Max(0, opening - WayOfFirstGuest));
    }

    private void ShowGoal()
    {
        if (GoalLine.Goal is { } goal) (imgTypeLevel.PictureName, txtKeyTypeLevel.Text) = goal;
        (imgModeLevel.PictureName, txtKeyModeLevel.Text) = GoalLine.Limit;
        if (GoalLine.Rule is { } rule)
        {
            (ConditionLevel.PictureName, txtKeyCondition.Text) = rule;
        }
        else
        {
            GroupCondition.GameObject.SetActive(false);
            VerticalLayoutGroup.Spacing = new Vector2(0, CloseRows);
        }
    }

    private void FitPanel()
    {
        var step = RowHeight + VerticalLayoutGroup.Spacing.Y;
        var rows = GroupCondition.GameObject.ActiveSelf ? 3 : 2;
        back.GameObject.Size = new Vector2(Width, rows * step + Padding);
        title.Text = LostLevel.Title;
        title.GameObject.Parent!.LocalPosition = new Vector2(0, back.GameObject.Size.Y / 2 - 5);
        groupScale.Size = new Vector2(Width, RowHeight + (rows - 1) * step);
        foreach (var line in new[] { imgLineMode, imgLineCondition }) line.LocalPosition = new Vector2(0, step / 2);
    }

    private void ComeIn()
    {
        var (panel, cook, icon) = (imgBG.GameObject, imgMC.GameObject, imgTypeLevel.GameObject);
        imgBG.TweenAlpha(1, 0.3f);
        imgMC.TweenAlpha(1, 0.3f);
        panel.TweenScaleY(1.015f, 0.1f);
        cook.TweenLocalX(cook.LocalPosition.X + Slide, 0.3f).OnDone(() =>
        {
            cook.TweenLocalX(cook.LocalPosition.X - 10, 0.05f);
            icon.TweenRotation(15, 0.1f).Delay(0.02f).OnDone(() =>
            {
                groupScale.TweenScaleX(1.1f, 0.2f).OnDone(() => groupScale.TweenScaleX(1, 0.1f));
                icon.TweenRotation(0, 0.1f);
            });
            GroupType.TweenAlpha(1, 0.05f);
            GroupMode.TweenAlpha(1, 0.1f).Delay(0.08f);
            GroupCondition.TweenAlpha(1, 0.1f).Delay(0.15f);
        });
    }

    private IEnumerator<Wait> IEShowBG()
    {
        var (panel, cook) = (imgBG.GameObject, imgMC.GameObject);
        yield return Wait.Seconds(0.2f);
        AudioManage.instance.PlayGoalSoundOpen();
        panel.TweenScaleY(1, 0.05f);
        yield return Wait.Seconds(ShownTime - 0.4f);
        cook.TweenLocalX(cook.LocalPosition.X - 10, 0.05f);
        imgMC.TweenAlpha(0, 0.3f);
        panel.TweenScaleY(1.015f, 0.05f).OnDone(() =>
        {
            imgLineMode.SetActive(false);
            imgLineCondition.SetActive(false);
            panel.TweenScaleY(0, 0.15f);
            imgBG.TweenAlpha(0, 0.2f);
        });
        imgBlack.Add<CanvasGroup>().TweenAlpha(0, 0.2f).OnDone(() => imgBlack.SetActive(false));
        foreach (var text in new[] { txtKeyTypeLevel, txtKeyModeLevel, txtKeyCondition }) text.GameObject.SetActive(false);
        foreach (var flying in new[] { imgTypeLevel, imgModeLevel, ConditionLevel }) flying.GameObject.TweenScale(1.2f, 0.2f);
        yield return Wait.Seconds(0.2f);
        StartRoutine(FlyItem());
    }

    // Without a top bar the icons have nowhere to fly to; the level begins all the same. The icon with which the panel closes comes last.
    private IEnumerator<Wait> FlyItem()
    {
        ManageRestarant.Instance?.ClearPlaces();
        yield return Wait.Seconds(0.1f);
        var bar = TopBar.instance;
        Fly(imgModeLevel, bar?.IconTypeLevel, EventName.ScaleIconModeTopbar, null);
        Fly(ConditionLevel, bar?.iconFinish, EventName.ScaleIconConditionTopbar, null);
        Fly(imgTypeLevel, bar?.iconCoins, EventName.ScaleIcontyleTopbar, () =>
        {
            AudioManage.instance.PlayGoalSoundFinish();
            GameManage.Instance?.LoadGame();
            GameSetting.EnterLevelState(LevelState.Playing);
            bar?.Advice.TellGoal();
            Hide();
        });
    }

    private static void Fly(Image icon, Image? target, EventName arrival, Action? then)
    {
        var flying = icon.GameObject;
        flying.TweenScale(0.7f, 0.35f);
        EffectController.Instance.MoveFood(flying, flying.Position, target?.GameObject.Position ?? flying.Position, 0, 0.35f, () =>
        {
            flying.SetActive(false);
            EventDispatcher.Instance.Dispatch(arrival, null);
            then?.Invoke();
        }, false);
    }
}
