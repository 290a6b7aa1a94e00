namespace Talmoria.Engine;

public static partial class Pictures
{
    /// <summary>Stands for every picture that isn't there.</summary>
    public static Picture Missing { get; } = new()
    {
        Name = "missing",
        Page = new TexturePage(2, 2),
        Size = new Vector2(64, 64),
        Solid = new Rect(0, 0, 1, 1),
        Uv = new Rect(0, 0, 1, 1),
    };
}
