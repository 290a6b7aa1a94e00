namespace Talmoria;

/// <summary>What the player may do after a win beside going on: a smaller button with a title, and what it brings below that.</summary>
internal static class SideWay
{
    public const float BroughtY = -15;
    public const float BroughtSize = 38;

    public static Button AddSideWay(this GameObject row, Tone tone, Action click) => row.WideButton("", 0, 0, 172, tone, 84, click);

    public static Label AddTitle(this Button way, Tone tone) => way.GameObject.Text("", 0, 15, 128, 26, 19, Theme.TextOn(tone));
}
