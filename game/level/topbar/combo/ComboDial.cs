namespace Talmoria;

/// <summary>Runs while the next dish still belongs to the combo. Before a combo that brings coins runs out it turns red and beats.</summary>
public sealed class ComboDial : Component
{
    private const float Place = -67;
    private const float WarningTime = 1.5f;
    private const float Beats = 2;
    private const float BeatSize = 0.16f;
    private const float CheerFades = 0.25f;

    public Image ClockCombo = null!;
    public Image imgBGCircle = null!;

    /// <summary>The signs of easy combo.</summary>
    public Image imgCombo = null!;
    public Image imgSnow = null!;

    public static ComboDial AddTo(GameObject meter)
    {
        var place = meter.Area("Dial", Place, 0, 0, 0);
        return place.Add<ComboDial>(dial =>
        {
            dial.imgBGCircle = place.Icon("ui/level/dial", 0, 0, 48, 48);
            dial.ClockCombo = place.Icon("ui/level/dial_fill", 0, -0.5f, 48, 48);
            dial.ClockCombo.Fill = FillKind.Radial;
            dial.ClockCombo.FillOrigin = FillOrigin.Top;
            dial.ClockCombo.FillClockwise = false;
            dial.imgCombo = place.Icon("ui/boost/boost_11", 0, 0, 30, 30);
            dial.imgSnow = place.Icon("fx/snowflake", 16, -15, 18, 18);
        });
    }

    /// <summary>Begins a new round; after the last dish of a combo it runs unseen.</summary>
    public void Fill(bool isShown)
    {
        ClockCombo.FillAmount = 1;
        ClockCombo.GameObject.SetActive(isShown);
        Warn(false, 0);
    }

    public void Empty()
    {
        ClockCombo.GameObject.SetActive(false);
        Warn(false, 0);
    }

    /// <summary>Lets time pass in a round of so many seconds; false when it is over.</summary>
    public bool Run(float seconds, bool isPrecious)
    {
        ClockCombo.FillAmount -= Clock.Delta / seconds;
        var left = ClockCombo.FillAmount * seconds;
        Warn(isPrecious && left < WarningTime, left);
        return ClockCombo.FillAmount > 0;
    }

    public void Freeze(bool isFrozen)
    {
        imgCombo.GameObject.SetActive(isFrozen);
        imgSnow.GameObject.SetActive(isFrozen);
        imgBGCircle.Picture = Pictures.Get(isFrozen ? "ui/level/combo_dial_frozen" : "ui/level/dial");
    }

    /// <summary>Shows a word in its place for a while.</summary>
    public void Cheer(string text, float seconds)
    {
        var cheer = GameObject.Text(text, 0, 1, 50, 40, 26, "Orange");
        var word = cheer.GameObject;
        word.LocalScale = Vector2.Zero;
        word.TweenScale(1, 0.35f).Ease(Ease.OutBack);
        cheer.TweenAlpha(0, CheerFades).Delay(seconds).OnDone(word.Destroy);
    }

    private void Warn(bool isNear, float left)
    {
        var beat = isNear ? 1 + BeatSize * MathF.Abs(MathF.Sin(MathF.PI * Beats * (WarningTime - left))) : 1;
        ClockCombo.Picture = Pictures.Get(isNear ? "ui/level/dial_fill_red" : "ui/level/dial_fill");
        ClockCombo.GameObject.LocalScale = imgBGCircle.GameObject.LocalScale = new Vector2(beat);
    }
}
