namespace Talmoria;

/// <summary>
/// Lets what stands behind the counter grow on high windows. There is more to see above the counter then, which would be all ceiling otherwise.
/// </summary>
public sealed class GrowingRoom : Component
{
    /// <summary>The edge of the counter, from the middle of the kitchen.</summary>
    public const float CounterEdge = -28;

    private const float MostGrowth = 0.3f;
    private const float HighestWindow = 960;

    private Vector2 place;

    /// <summary>The middle of the counter's edge, in the units of the parent. It stays where it is.</summary>
    public Vector2 Foot { get; set; } = new(0, CounterEdge);

    protected override void OnWake() => place = GameObject.LocalPosition;

    protected override void OnEnable()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable() => Screen.Resized -= Fit;

    private void Fit()
    {
        var height = Math.Clamp(Screen.NormalWidth / Screen.Size.X * Screen.Height, Screen.Height, HighestWindow);
        var growth = 1 + MostGrowth * (height - Screen.Height) / (HighestWindow - Screen.Height);
        GameObject.LocalScale = new Vector2(growth);
        GameObject.LocalPosition = Foot + (place - Foot) * growth;
    }
}
