namespace Talmoria;

/// <summary>Two lines in which the cook tells what helps the next time.</summary>
internal static class CookTip
{
    private const float Height = 60;

    public static Label Create(GameObject parent, float y, float width)
    {
        var back = parent.Fill("ui/panel/inner", 0, y, width, Height, 0.6f).GameObject;
        back.Name = "Tip";
        back.Icon("ui/icon/cook", 33 - width / 2, 1, 44, 44);
        return back.Text("", 24, 1, width - 74, 54, 21);
    }
}
