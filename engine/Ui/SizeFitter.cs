namespace Talmoria.Engine;

/// <summary>Keeps its object as large as what it holds: its layout group, text or picture.</summary>
public sealed class SizeFitter : Component
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; } = true;

    /// <summary>Fits the size now; true when it has changed.</summary>
    public bool Fit()
    {
        if ((Get<LayoutGroup>() ?? Get<Label>() ?? Get<IFitted>()) is not { } fitted) return false;
        var size = GameObject.Size;
        var preferred = fitted.PreferredSize;
        var wanted = new Vector2(FitsWidth ? preferred.X : size.X, FitsHeight ? preferred.Y : size.Y);
        if (Vector2.DistanceSquared(wanted, size) < 0.0001f) return false;
        GameObject.Size = wanted;
        return true;
    }

    protected override void OnStart() => FitAlone();

    protected override void OnLateFrame() => FitAlone();

    // A layout group on the same object fits it in its own step.
    private void FitAlone()
    {
        if (Get<LayoutGroup>() == null && Fit()) GameObject.Parent?.Get<LayoutGroup>()?.Update();
    }
}
