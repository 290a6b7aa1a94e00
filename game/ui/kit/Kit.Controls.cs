namespace Talmoria;

public static partial class Kit
{
    /// <summary>A list that scrolls, with a recycled row for each entry.</summary>
    public static RecyclingList List(this GameObject parent, float x, float y, float width, float height, float rowHeight, float spacing = 8)
    {
        var area = parent.Area("List", x, y, width, height);
        area.Add<Clip>();
        return area.Add<RecyclingList>(list =>
        {
            list.RowHeight = rowHeight;
            list.Spacing = spacing;
        });
    }

    /// <summary>An area that scrolls what is put into its content.</summary>
    public static ScrollView Scroll(this GameObject parent, float x, float y, float width, float height, bool horizontal = false)
    {
        var area = parent.Area("Scroll", x, y, width, height);
        area.Add<Clip>();
        return area.Add<ScrollView>(view =>
        {
            view.Horizontal = horizontal;
            view.Vertical = !horizontal;
        });
    }

    /// <summary>A switch that slides between on and off.</summary>
    public static Toggle Switch(this GameObject parent, float x, float y, float width = 100, Action<bool>? changed = null)
    {
        var area = parent.Area("Switch", x, y, width, width / 2);
        var on = area.Picture("ui/button/toggle_on", 0, 0, width);
        var off = area.Picture("ui/button/toggle_off", 0, 0, width);
        on.TakesTaps = off.TakesTaps = true;
        return area.Add<Toggle>(toggle =>
        {
            toggle.Mark = on.GameObject;
            toggle.OffMark = off.GameObject;
            toggle.Changed = changed;
        });
    }

    /// <summary>A line in which the player writes.</summary>
    public static InputField Input(this GameObject parent, string hintTerm, float x, float y, float width, float height = 50, int maxLength = 0)
    {
        var well = parent.Fill("ui/panel/inner", x, y, width, height, 0.7f);
        var label = well.GameObject.Text("", 0, 0, width - 30, height, height * 0.46f, align: HorizontalAlign.Left);
        label.BestFit = false;
        var hint = well.GameObject.Term(hintTerm, 0, 0, width - 30, height, height * 0.46f, align: HorizontalAlign.Left);
        hint.Alpha = 0.5f;
        return well.GameObject.Add<InputField>(field =>
        {
            field.Label = label;
            field.Placeholder = hint.GameObject;
            field.MaxLength = maxLength;
        });
    }

    /// <summary>A thin line with a heart between two parts of a panel.</summary>
    public static Image Divider(this GameObject parent, float y, float width = 400) => parent.Picture("ui/panel/divider_heart", 0, y, width);
}
