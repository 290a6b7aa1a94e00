namespace Talmoria;

/// <summary>What the player may do after a win beside going on. It stands smaller at the sides of the way on, with a title and what it brings.</summary>
internal static class SideWay
{
    public const float Y = -125;
    public const float Width = 172;
    public const float Height = 84;
    public const float TitleY = 15;
    public const float TitleWidth = 128;
    public const float BroughtY = -15;
    public const float BroughtSize = 38;
}
