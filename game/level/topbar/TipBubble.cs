namespace Talmoria;

/// <summary>A sentence beside the board, where it covers nobody. The level goes on, and a tap takes the sentence away.</summary>
public sealed class TipBubble : Component
{
    private const float ShownTime = 4;
    private const float Margin = 12;
    private const float MostWidth = 330;
    private const float LeastWidth = 230;
    private const float LeastWidthBesideCombo = 150;
    private const float Height = 88;
    private const float IconSize = 50;
    private const float BadNewsY = -150;
    private const float BadNewsSize = 1.35f;

    /// <summary>Hears that a sentence has come.</summary>
    public Action Shown = static () => { };

    private (float From, float To) roomOnRight;
    private (float From, float To) roomBesideCombo;
    private Image back = null!;
    private Image icon = null!;
    private Label text = null!;
    private Routine? telling;

    /// <summary>The sentence that is told now.</summary>
    public string? Text => back.GameObject.ActiveSelf ? text.Text : null;

    /// <summary>It takes the room on the right of the board, or that below it.</summary>
    public bool IsOnRight => Text != null && back.GameObject.AnchoredPosition.X >= 0;

    private static bool IsLesson => TutorialManage.Instance is { isTutorial: true };

    public static TipBubble AddTo(GameObject place)
    {
        place.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 3));
        return place.Add<TipBubble>(tip =>
        {
            tip.back = place.Fill("ui/panel/tooltip", 0, 0, MostWidth, Height, 0.7f);
            tip.back.GameObject.Add<PressArea>(area => area.Down = tip.Hide);
            tip.icon = tip.back.GameObject.Icon("ui/star", 0, 0, IconSize, IconSize);
            tip.text = tip.back.GameObject.Text("", 0, 0, MostWidth, Height, 21, "Plain", HorizontalAlign.Left);
            tip.Hide();
        });
    }

    /// <summary>Tells something as soon as no lesson speaks; on request after the lesson that is still to come.</summary>
    public void Tell(string picture, string sentence, bool isAfterLesson = false, bool isAboutCombo = false)
    {
        telling?.Stop();
        telling = StartRoutine(TellInQuiet(picture, sentence, isAfterLesson, isAboutCombo));
    }

    /// <summary>Tells bad news, while the level stands still, so that this may lie above the guests.</summary>
    public void TellLoudly(string picture, string sentence, float seconds)
    {
        telling?.Stop();
        (icon.PictureName, text.Text) = (picture, sentence);
        Lay(new Vector2(0, BadNewsY), MostWidth);
        Pop(BadNewsSize);
        telling = StartRoutine(HideAfter(seconds));
    }

    /// <summary>Learns where there is room: on the right of the board, and between the combo and the board.</summary>
    public void Place((float From, float To) onRight, (float From, float To) besideCombo)
    {
        (roomOnRight, roomBesideCombo) = (onRight, besideCombo);
        PlaceOnRight();
    }

    // Between the board and the pause button; on narrow windows there is room for it above the guests.
    private void PlaceOnRight()
    {
        var (from, to) = roomOnRight;
        var room = to - from - 2 * Margin;
        if (room < LeastWidth) Lay(new Vector2(0, -160), MostWidth);
        else Lay(new Vector2(from + Margin + Math.Min(MostWidth, room) / 2, -Height / 2 - 6), Math.Min(MostWidth, room));
    }

    private IEnumerator<Wait> TellInQuiet(string picture, string sentence, bool isAfterLesson, bool isAboutCombo)
    {
        Hide();
        if (isAfterLesson) yield return Wait.Until(static () => IsLesson);
        yield return Wait.Until(static () => !IsLesson);
        (icon.PictureName, text.Text) = (picture, sentence);
        if (!isAboutCombo || !PlaceBesideCombo()) PlaceOnRight();
        Pop(1);
        Shown();
        var end = Clock.Time + ShownTime;
        yield return Wait.Until(() => IsLesson || Clock.Time > end);
        Hide();
    }

    private IEnumerator<Wait> HideAfter(float seconds)
    {
        yield return Wait.Real(seconds);
        Hide();
    }

    private void Hide() => back.GameObject.SetActive(false);

    private void Pop(float size)
    {
        back.GameObject.SetActive(true);
        back.GameObject.LocalScale = Vector2.Zero;
        back.GameObject.TweenScale(size, 0.3f).Ease(Ease.OutBack);
    }

    private bool PlaceBesideCombo()
    {
        var (from, to) = roomBesideCombo;
        var room = to - from - Margin;
        if (room < LeastWidthBesideCombo) return false;
        var width = Math.Min(MostWidth, room);
        Lay(new Vector2(from + (Margin + width) / 2, -Height / 2 - 4), width, false);
        return true;
    }

    private void Lay(Vector2 place, float width, bool hasIcon = true)
    {
        back.GameObject.Size = new Vector2(width, Height);
        back.GameObject.AnchoredPosition = place;
        icon.GameObject.SetActive(hasIcon);
        icon.GameObject.AnchoredPosition = new Vector2(IconSize / 2 + Margin - width / 2, 0);
        text.Align = hasIcon ? HorizontalAlign.Left : HorizontalAlign.Center;
        text.GameObject.AnchoredPosition = new Vector2(hasIcon ? IconSize / 2 + 2 : 0, 0);
        text.GameObject.Size = hasIcon ? new Vector2(width - IconSize - 3 * Margin, Height - 2.5f * Margin) : new Vector2(width, Height) - new Vector2(2 * Margin);
    }
}
