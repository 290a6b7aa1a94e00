namespace Talmoria;

/// <summary>Keeps a picture as large as the screen without changing its proportions.</summary>
public sealed class FillsScreen : Component
{
    protected override void OnEnable() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        // The outermost pixels of a scaled picture are half transparent.
        var size = GameObject.Size - new Vector2(4);
        GameObject.LocalScale = new Vector2(Math.Max(Screen.Size.X / size.X, Screen.Size.Y / size.Y));
    }
}
