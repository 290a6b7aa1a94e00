namespace Talmoria.Engine;

/// <summary>Shows a part from 0 to 1 as the length of an image, at once or gliding there.</summary>
public sealed class ProgressBar : Component
{
    private float value;
    private float from;
    private float target;
    private float seconds;
    private float passed;

    /// <summary>The image that is filled: the one on the same object unless another one is set.</summary>
    public Image? Bar { get; set; }

    /// <summary>The part that is shown now; setting it ends a glide.</summary>
    public float Value
    {
        get => value;
        set
        {
            target = Math.Clamp(value, 0, 1);
            seconds = 0;
            Show(target);
        }
    }

    /// <summary>Glides to a value in unscaled time.</summary>
    public void MoveTo(float newValue, float inSeconds)
    {
        if (inSeconds <= 0)
        {
            Value = newValue;
            return;
        }
        from = value;
        target = Math.Clamp(newValue, 0, 1);
        seconds = inSeconds;
        passed = 0;
    }

    protected override void OnWake() => Show(value);

    protected override void OnFrame()
    {
        if (seconds <= 0) return;
        passed = Math.Min(seconds, passed + Clock.UnscaledDelta);
        var left = 1 - passed / seconds;
        Show(target + (from - target) * left * left);
        if (passed >= seconds) seconds = 0;
    }

    private void Show(float newValue)
    {
        value = newValue;
        if ((Bar ?? GameObject?.Get<Image>()) is not { } bar) return;
        if (bar.Fill == FillKind.None) bar.Fill = FillKind.Horizontal;
        bar.FillAmount = value;
    }
}
