/*
 * Maps a part of the time to a part of the way, without any state. At picks the formula, and Back
 * and Bounce hold the longer ones. Many Out curves are In curves run backwards, and InOut curves
 * join two halves at 0.5. Punch is the one curve that ends at 0 instead of 1.
 */
namespace Talmoria.Engine;

/// <summary>The curves of <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after a part of the time, both from 0 to 1; some curves leave that range in between.</summary>
    public static float At(this Ease ease, float part)
    {
        // The time that remains; it mirrors a curve. OutQuad at 0.25 gives 1 - 0.75 * 0.75 =
        // 0.4375.
        var left = 1 - part;
        switch (ease)
        {
            case Ease.Linear: return part;
            case Ease.InQuad: return part * part;
            case Ease.InOutQuad: return part < 0.5f ? 2 * part * part : 1 - 2 * left * left;
            case Ease.InSine: return 1 - MathF.Cos(part * MathF.PI / 2);
            case Ease.InCubic: return part * part * part;
            case Ease.OutCubic: return 1 - left * left * left;
            case Ease.OutQuart: return 1 - left * left * left * left;
            case Ease.InOutQuart: return part < 0.5f ? 8 * part * part * part * part : 1 - 8 * left * left * left * left;
            // Max keeps the root from becoming NaN when part lies slightly outside 0 to 1.
            case Ease.InCirc: return 1 - MathF.Sqrt(Math.Max(0, 1 - part * part));
            case Ease.OutCirc: return MathF.Sqrt(Math.Max(0, 1 - left * left));
            // The power still leaves about 0.001 at the end, so 1 is returned outright.
            case Ease.OutExpo: return part >= 1 ? 1 : 1 - MathF.Pow(2, -10 * part);
            case Ease.InBack: return Back(part, Overshoot);
            case Ease.OutBack: return 1 - Back(left, Overshoot);
            case Ease.InOutBack: return part < 0.5f ? Back(2 * part, Overshoot * 1.525f) / 2 : 1 - Back(2 * left, Overshoot * 1.525f) / 2;
            // The shift of 0.075 is a quarter of the period 0.3, so the sine starts at -1 and the
            // curve at 0.
            case Ease.OutElastic: return part is <= 0 or >= 1 ? part : 1 + MathF.Pow(2, -10 * part) * MathF.Sin((part - 0.075f) * MathF.Tau / 0.3f);
            case Ease.OutBounce: return Bounce(part);
            // Five half swings that fade out; 1.64 lifts the first peak to about 1, near part
            // 0.08.
            case Ease.Punch: return part is <= 0 or >= 1 ? 0 : 1.64f * MathF.Pow(2, -8 * part) * MathF.Sin(5 * MathF.PI * part);
            default: return 1 - left * left;
        }
    }

    /// <summary>
    /// Negative until part reaches overshoot / (overshoot + 1), about 0.63 for 1.70158, which is
    /// the swing backwards; 1 at part 1.
    /// </summary>
    private static float Back(float part, float overshoot) => part * part * ((overshoot + 1) * part - overshoot);

    private static float Bounce(float part)
    {
        const float Height = 7.5625f;
        const float Width = 2.75f;
        // Four parabolas, each with its lowest point at middle and floor. Neighbours meet at
        // height 1: at 1 / 2.75 the first gives 1 and the second 0.25 + 0.75.
        var (middle, floor) = part switch
        {
            < 1 / Width => (0f, 0f),
            < 2 / Width => (1.5f / Width, 0.75f),
            < 2.5f / Width => (2.25f / Width, 0.9375f),
            _ => (2.625f / Width, 0.984375f),
        };
        return Height * (part - middle) * (part - middle) + floor;
    }
}
