namespace Talmoria;

/// <summary>A red mark that tells how much waits; it goes when nothing does.</summary>
internal sealed class CountMark
{
    private readonly GameObject mark;
    private readonly Label count;

    public CountMark(GameObject parent, float x, float y)
    {
        mark = parent.Picture("ui/button/notice_count", x, y, 40).GameObject;
        count = mark.Text("", 0, 1, 34, 30, 20, "Red");
        Show(0);
    }

    public void Show(int waiting)
    {
        mark.SetActive(waiting > 0);
        count.Text = $"{waiting}";
    }
}
