namespace Talmoria;

/// <summary>The way on from a win keeps the middle; what else the player may do stands smaller beside it, each in a place of its own with a title and what it brings.</summary>
internal static class SideWay
{
    public const float X = 208;
    public const float Y = -125;
    public const float Width = 172;
    public const float Height = 84;
    public const float TitleY = 15;
    public const float TitleWidth = 128;
    public const float BroughtY = -15;
    public const float BroughtSize = 38;
}
