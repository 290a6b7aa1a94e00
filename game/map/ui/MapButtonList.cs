namespace Talmoria;

/// <summary>A column of buttons beside the map, with arrows where more of them wait.</summary>
internal sealed class MapButtonList
{
    private const float Step = 120;

    private readonly ScrollView view;
    private readonly float mostHeight;
    private readonly MapButtonView[] buttons;
    private readonly Button up;
    private readonly Button down;

    public MapButtonList(ScrollView view, float mostHeight, MapButtonView[] buttons, Button up, Button down)
    {
        (this.view, this.mostHeight, this.buttons, this.up, this.down) = (view, mostHeight, buttons, up, down);
        foreach (var button in buttons) button.Button.GameObject.Anchor = new Vector2(0.5f, 1);
        (up.Click, down.Click) = (() => Turn(-Step), () => Turn(Step));
    }

    /// <summary>Closes the gaps that buttons have left.</summary>
    public void Arrange()
    {
        var height = 0f;
        foreach (var button in buttons)
        {
            button.Refresh();
            var shown = button.Button.GameObject;
            if (!shown.ActiveSelf) continue;
            shown.AnchoredPosition = new Vector2(0, -height - shown.Size.Y / 2 - 6);
            height += button.Height;
        }
        view.Content.SizeDelta = new Vector2(0, height);
        view.GameObject.Size = view.GameObject.Size with { Y = Math.Min(height, mostHeight) };
        up.GameObject.SetActive(view.Offset.Y > 1);
        down.GameObject.SetActive(view.Offset.Y < view.Range.Y - 1);
    }

    private void Turn(float way)
    {
        AudioManage.instance.PlayButtonNormalClick();
        view.GlideTo(view.Offset + new Vector2(0, way));
    }
}
