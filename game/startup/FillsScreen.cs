namespace Talmoria;

/// <summary>Keeps a picture as large as the screen without changing its proportions.</summary>
public sealed class FillsScreen : Component
{
    protected override void OnEnable() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var size = GameObject.Size;
        GameObject.LocalScale = new Vector2(Math.Max(Screen.Size.X / size.X, Screen.Size.Y / size.Y));
    }
}
