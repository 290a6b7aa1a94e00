namespace Talmoria;

/// <summary>The buttons around the map. A button is there once the player has come far enough and what it opens exists.</summary>
public sealed partial class ButtonMap : Component
{
    private const float SideButton = 64;
    private const float CornerButton = 70;
    private const float BottomButton = 68;
    private const float BottomDistance = 94;
    private const float DockMargin = 14;
    private const float HideTime = 0.5f;
    private const float ShowTime = 0.35f;

    private static Instance<ButtonMap> instance;

    private readonly List<(GameObject Group, Vector2 Place, Vector2 Away)> groups = [];
    private readonly Dictionary<string, MapButtonView> buttons = [];
    private readonly List<MapButtonList> lists = [];
    private readonly List<(MapButtonView[] Buttons, Vector2 First, float Step)> rows = [];
    private Button? btnPlay;
    private GameObject? dock;
    private EventAnswers answers = null!;

    public static ButtonMap? Instance => instance.Value;

    /// <summary>1 when the button for ads is shown.</summary>
    public static int Open_Button_AdsMap { get; set; }

    /// <summary>Where things go that have no counter of their own; null while the buttons are out of view.</summary>
    public static Vector2? PlaceOfMenu => Instance is { Showing: true, btnPlay: { } play } ? play.GameObject.Position : null;

    /// <summary>Leads to the social network.</summary>
    public GameObject? btnConnectFB => Find("login");

    /// <summary>Where the gems of the piggy bank go: to its button, or to the arrow behind which that waits.</summary>
    public GameObject? btnPiggyBank => InView("piggy_bank");

    /// <summary>Whether the buttons are in view.</summary>
    public bool Showing { get; private set; } = true;

    /// <summary>The button of this name while it is there.</summary>
    public GameObject? Find(string name) => buttons.GetValueOrDefault(name) is { IsOn: true } found ? found.Button.GameObject : null;

    /// <summary>The same, or the arrow behind which it waits.</summary>
    public GameObject? InView(string name) => Find(name) is { } found ? lists.Aggregate(found, static (shown, list) => list.InView(shown)) : null;

    /// <summary>The button of this name, unfolded if it was folded away.</summary>
    public GameObject? BringForward(string name)
    {
        if (Find(name) is not { } found) return null;
        foreach (var list in lists) list.BringForward(found);
        return found;
    }

    /// <summary>From where to where on the canvas the buttons at both sides leave room at some height.</summary>
    public static (float Left, float Right) RoomBetween(float low, float high)
    {
        var (left, right) = (-Screen.Size.X / 2, Screen.Size.X / 2);
        if (Instance is not { Showing: true } map) return (left, right);
        foreach (var area in map.lists.Select(static list => list.Area).Where(area => area.Y < high && area.Top > low))
        {
            if (area.Center.X < 0) left = Math.Max(left, area.Right);
            else right = Math.Min(right, area.X);
        }
        return (left, right);
    }

    /// <summary>Marks the button of the daily tasks when something there is done.</summary>
    public void CheckShowNoticeDailyTask() => Invoke1Dong();

    /// <summary>Shows which buttons are there now, how much time is left, and where something new waits.</summary>
    public void Invoke1Dong()
    {
        PushScoreEvent.PushWaiting();
        foreach (var (row, first, step) in rows)
        {
            var place = first;
            foreach (var button in row)
            {
                button.Refresh();
                button.Show(button.IsOn);
                if (!button.IsOn) continue;
                button.Button.GameObject.AnchoredPosition = place;
                place.X += step;
            }
        }
        foreach (var list in lists) list.Refresh();
        FitDock();
        NameWayOn();
    }

    /// <summary>Opens what stands before the next level.</summary>
    public void ClickPlayButton()
    {
        AudioManage.instance.PlayLvBtnClick();
        ManageLevel.Instance?.CheckSomeStepOrAutoSelectLevel();
    }

    /// <summary>Finds the level to which the play button leads, and names it there.</summary>
    public void FindNextLevel()
    {
        GameSetting.SetlevelKey();
        NameWayOn();
    }

    /// <summary>Slides the buttons out of view while a popup is open.</summary>
    public void HideNavi()
    {
        Showing = false;
        foreach (var (group, place, away) in groups) Slide(group, place + away, HideTime).Ease(Ease.OutBack);
    }

    public void ShowNavi()
    {
        if (!Showing)
        {
            foreach (var list in lists) list.ComeBack();
        }
        Showing = true;
        foreach (var (group, place, _) in groups) Slide(group, place, ShowTime);
    }

    protected override void OnWake()
    {
        answers = new EventAnswers(
            (EventName.ShowNavi, ShowNavi), (EventName.HideNavi, HideNavi), (EventName.ChangeLanguage, NameWayOn), (EventName.UpdateTextGembtnPiggy, GreetGem));
        answers.Listen();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        FindNextLevel();
        Repeat(Invoke1Dong, 0, 1);
    }

    protected override void OnDisable()
    {
        Cancel(Invoke1Dong);
        instance.Clear(this);
    }

    protected override void OnDestroy() => answers.Stop();

    // A popup that closes at once brings the buttons back while they are still on their way out.
    private static Tween Slide(GameObject group, Vector2 place, float seconds)
    {
        Tweens.KillAll(group);
        return group.TweenAnchoredPosition(place, seconds);
    }

    // The calm ground under the lower buttons reaches past the corner of the screen.
    private void FitDock()
    {
        if (dock == null) return;
        var shown = dock.Parent!.Children.Where(child => child != dock && child.ActiveSelf);
        var left = shown.Min(static child => child.AnchoredPosition.X - child.Size.X / 2) - DockMargin;
        dock.Size = new Vector2(DockRight - left, DockHeight);
        dock.AnchoredPosition = new Vector2((DockRight + left) / 2, DockTop - DockHeight / 2);
    }

    private void NameWayOn()
    {
        if (btnPlay != null) btnPlay.LabelOf().Text = ManageLevel.NameOfWayOn;
    }

    [OnGameStart]
    private static void Reset() => Open_Button_AdsMap = 0;
}
