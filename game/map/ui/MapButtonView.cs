namespace Talmoria;

/// <summary>A button as it stands on the map, with the time that is left and its mark for news.</summary>
internal sealed class MapButtonView
{
    private const float NoteHeight = 26;
    private const float NameWidth = 118;

    /// <summary>Room for two lines, and below a number for one.</summary>
    private const float NameHeight = 38;
    private const float LineHeight = 21;

    private const float BubbleHeight = 40;

    /// <summary>Of two numbers one stands above the picture, this part of its size from the middle.</summary>
    private const float HighAmount = 0.36f;

    /// <summary>A mark stays below the name of the button above.</summary>
    private const float LowHop = 0.3f;

    private const float SwayTime = 0.13f;
    private const float SwayPause = 4;

    private readonly MapButton button;
    private double swaysFrom;
    private readonly Label? time;
    private readonly Label? amount;
    private readonly Image? news;

    public MapButtonView(GameObject parent, MapButton button, float size)
    {
        this.button = button;
        Button = parent.RoundButton("ui/button/" + button.Name, 0, 0, size, Press);
        Button.GameObject.Add<UIButtonClickHandle>();
        Button.GameObject.SetActive(false);
        var (foot, nameHeight) = button.Time == null && button.Amount == null ? (1 - size / 2, NameHeight) : (-11 - size / 2, LineHeight);
        if (button.Title.Length > 0)
        {
            var name = Button.GameObject.Term(button.Title, 0, foot - nameHeight / 2, NameWidth, nameHeight, 18);
            (name.VerticalAlign, name.IsOnePicture) = (VerticalAlign.Top, true);
        }
        if (button.Time != null) time = AddNote(size + 16);
        var hasHighAmount = button is { Time: not null, Amount: not null };
        if (button.Amount != null)
        {
            amount = Button.GameObject.Counter(button.AmountIcon, -size * 0.06f, hasHighAmount ? size * HighAmount : -size / 2 + 2, size, height: NoteHeight).Text;
            (amount.Size, amount.GameObject.Size) = (17, new Vector2(size * 0.68f, NoteHeight));
        }
        if (button.HasNews == null) return;
        var newsPlace = hasHighAmount ? new Vector2(0.6f, HighAmount) : new Vector2(0.36f, 0.3f);
        news = button.NewsTerm.Length > 0 ? Bubble(size)
            : button.CountEvent != EventName.NONE ? Count(size)
            : Button.GameObject.Picture("ui/button/notice", size * newsPlace.X, size * newsPlace.Y, size * 0.38f);
    }

    public Button Button { get; }

    /// <summary>Whether the player can use it now.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Whether the player has tapped it since the map opened.</summary>
    public bool IsUsed { get; private set; }

    public bool HasNews => button.HasNews?.Invoke() == true;

    /// <summary>Finds out whether it is there now.</summary>
    public void Refresh() => IsOn = GameData.OnGetLevel(1) >= button.Level && button.IsOn();

    /// <summary>Shows what holds now, or hides the button.</summary>
    public void Show(bool isShown)
    {
        Button.GameObject.SetActive(isShown);
        if (!isShown) return;
        if (time != null) time.Text = button.Time!();
        if (amount != null) amount.Text = button.Amount!();
        if (news == null) return;
        news.GameObject.SetActive(HasNews);
        if (button.NewsTerm.Length == 0) news.Bounce(1.1f, LowHop);
        if (button.Beckons && HasNews && Clock.Time >= swaysFrom) Sway();
    }

    private void Sway()
    {
        swaysFrom = Clock.Time + SwayPause;
        var way = Button.GameObject.TweenSequence();
        foreach (var angle in new[] { 12, -12, 8, -8, 0 }) way = way.Then(Button.GameObject.TweenRotation(angle, SwayTime));
    }

    private Label AddNote(float width)
    {
        var plate = Button.GameObject.Fill("ui/pill", 0, -Button.GameObject.Size.Y / 2 + 2, width, NoteHeight, 0.5f).GameObject;
        return plate.Text("", 0, 1, width - 10, NoteHeight, 17, "Plum");
    }

    private Image Bubble(float size)
    {
        var bubble = Button.GameObject.Fill("ui/bubble", 0, size * 0.66f, size, BubbleHeight, 0.4f);
        // Letters with many strokes need a plain look at this size.
        bubble.GameObject.Term(button.NewsTerm, 0, 2, size - 12, BubbleHeight - 8, 22).GameObject.Area("Look", 0, 0, 0, 0)
            .Add<changeFont>(static look => look.font = ["Green", "Ink"]);
        AnimbubbleFree.AddTo(bubble.GameObject);
        return bubble;
    }

    private Image Count(float size)
    {
        var mark = Button.GameObject.Picture("ui/button/notice_count", size * 0.38f, size * 0.24f, size * 0.46f);
        var count = mark.GameObject.Text("", 0, 1, size * 0.4f, size * 0.34f, size * 0.26f, "Red");
        count.Text = $"{GameSetting.NumMail}";
        Button.GameObject.Add<EventDataBinder>(binder => (binder.eventName, binder.component, binder.field) = ($"{button.CountEvent}", count, nameof(Label.Text)));
        return mark;
    }

    private void Press()
    {
        AudioManage.instance.PlayButtonNormalClick();
        IsUsed = true;
        button.Click();
    }
}
