namespace Talmoria;

/// <summary>A button as it stands on the map, with its note and its mark for news.</summary>
internal sealed class MapButtonView
{
    private const float NoteHeight = 26;
    private const float BubbleHeight = 40;

    private readonly MapButton button;
    private readonly Label? note;
    private readonly Label? gems;
    private readonly Image? news;

    public MapButtonView(GameObject parent, MapButton button, float size)
    {
        this.button = button;
        Button = parent.RoundButton("ui/button/" + button.Name, 0, 0, size, Press);
        Button.GameObject.Add<UIButtonClickHandle>();
        Button.GameObject.SetActive(false);
        if (button.Note != null)
        {
            var plate = Button.GameObject.Fill("ui/pill", 0, -size / 2 - 4, size + 16, NoteHeight, 0.5f).GameObject;
            note = plate.Text("", 0, 1, size + 6, NoteHeight, 17, "Plum");
        }
        if (button.Gems != null)
        {
            gems = Button.GameObject.Counter("ui/reward/gem", -size * 0.06f, size * 0.36f, size, height: NoteHeight).Text;
            (gems.Size, gems.GameObject.Size) = (17, new Vector2(size * 0.68f, NoteHeight));
        }
        if (button.HasNews == null) return;
        news = button.NewsTerm.Length > 0 ? Bubble(size)
            : button.CountEvent != EventName.NONE ? Count(size)
            : Button.GameObject.Picture("ui/button/notice", size * 0.36f, gems == null ? size * 0.36f : 0, size * 0.38f);
    }

    public Button Button { get; }

    public bool HasNews => button.HasNews?.Invoke() == true;

    /// <summary>Shows what holds now.</summary>
    public void Refresh()
    {
        var isOn = GameData.OnGetLevel(1) >= button.Level && button.IsOn() && ButtonMap.Instance?.Welcomes(button, Button.GameObject) != false;
        Button.GameObject.SetActive(isOn);
        if (!isOn) return;
        Write(note, button.Note);
        Write(gems, button.Gems);
        if (news == null) return;
        news.GameObject.SetActive(button.HasNews!());
        if (button.NewsTerm.Length == 0) news.Bounce(1.1f);
    }

    private static void Write(Label? label, Func<string>? tell)
    {
        if (label != null && tell!() is var text && label.Text != text) label.Text = text;
    }

    private Image Bubble(float size)
    {
        var bubble = Button.GameObject.Fill("ui/bubble", 0, size * 0.66f, size, BubbleHeight, 0.4f);
        // Letters with many strokes need a plain look at this size.
        bubble.GameObject.Term(button.NewsTerm, 0, 2, size - 12, BubbleHeight - 8, 22).GameObject.Area("Look", 0, 0, 0, 0).Add<changeFont>(static look => look.font = ["Green", "Ink"]);
        AnimbubbleFree.AddTo(bubble.GameObject);
        return bubble;
    }

    private Image Count(float size)
    {
        var mark = Button.GameObject.Picture("ui/button/notice_count", size * 0.38f, size * 0.24f, size * 0.46f);
        var count = mark.GameObject.Text("", 0, 1, size * 0.4f, size * 0.34f, size * 0.26f, "Red");
        Button.GameObject.Add<EventDataBinder>(binder => (binder.eventName, binder.component, binder.field) = ($"{button.CountEvent}", count, nameof(Label.Text)));
        return mark;
    }

    private void Press()
    {
        AudioManage.instance.PlayButtonNormalClick();
        button.Click();
    }
}
