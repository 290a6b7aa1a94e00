namespace Talmoria;

/// <summary>A column of buttons beside the map, with arrows where more of them wait.</summary>
internal sealed class MapButtonList
{
    private readonly ScrollView view;
    private readonly float room;
    private readonly int places;
    private readonly MapButtonView[] buttons;
    private readonly Button up;
    private readonly Button down;

    /// <summary>A column that shows so many buttons at once, each with the same room, so that none is cut.</summary>
    public MapButtonList(ScrollView view, int places, float room, MapButtonView[] buttons, Button up, Button down)
    {
        (this.view, this.places, this.room, this.buttons, this.up, this.down) = (view, places, room, buttons, up, down);
        foreach (var button in buttons) button.Button.GameObject.Anchor = new Vector2(0.5f, 1);
        (up.Click, down.Click) = (() => Turn(-room), () => Turn(room));
    }

    /// <summary>Closes the gaps that buttons have left.</summary>
    public void Arrange()
    {
        var count = 0;
        foreach (var button in buttons)
        {
            button.Refresh();
            var shown = button.Button.GameObject;
            if (!shown.ActiveSelf) continue;
            shown.AnchoredPosition = new Vector2(0, -count * room - shown.Size.Y / 2 - 6);
            count++;
        }
        view.Content.SizeDelta = new Vector2(0, count * room);
        view.GameObject.Size = view.GameObject.Size with { Y = Math.Min(count, places) * room };
        up.GameObject.SetActive(view.Offset.Y > 1);
        down.GameObject.SetActive(view.Offset.Y < view.Range.Y - 1);
    }

    private void Turn(float way)
    {
        AudioManage.instance.PlayButtonNormalClick();
        view.GlideTo(view.Offset + new Vector2(0, way));
    }
}
