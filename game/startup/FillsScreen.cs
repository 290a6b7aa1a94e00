namespace Talmoria;

/// <summary>Keeps a picture as large as the screen without changing its proportions.</summary>
public sealed class FillsScreen : Component
{
    private const float SoftEdge = 2;

    protected override void OnEnable() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var size = GameObject.Size;
        // The outermost pixels of a picture are half transparent.
        GameObject.LocalScale = new Vector2(Math.Max((Screen.Size.X + 2 * SoftEdge) / size.X, (Screen.Size.Y + 2 * SoftEdge) / size.Y));
    }
}
