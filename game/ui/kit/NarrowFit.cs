namespace Talmoria;

/// <summary>Makes its object smaller on screens that are narrower than it needs.</summary>
public sealed class NarrowFit : Component
{
    public float Width { get; set; }

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable() => Screen.Resized -= Fit;

    private void Fit() => GameObject.LocalScale = new Vector2(Math.Min(1, Screen.Size.X / Width));
}
