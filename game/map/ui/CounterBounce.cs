namespace Talmoria;

/// <summary>How the icon of a counter answers when something lands on it.</summary>
public static class CounterBounce
{
    private const float StepTime = 0.1f;

    private static readonly float[] Heights = [12, -3, 9, 0, 5, 1, 0];

    /// <summary>Lets the icon hop and wobble; it ends where it rested. The height is a part of the usual one.</summary>
    public static void Bounce(this Image icon, float strength, float height = 1)
    {
        var target = icon.GameObject;
        if (!Alive(target)) return;
        Tweens.KillAll(target, true);
        var rest = target.AnchoredPosition.Y;
        float[] scales = [strength, 0.9f, 1 + (strength - 1) / 2, 0.95f, 1.02f, 0.99f, 1];
        for (var i = 0; i < scales.Length; i++)
        {
            var isEnd = i is 1 or 6;
            target.TweenScaleY(scales[i], StepTime).Delay(i * StepTime).Ease(isEnd ? Ease.OutQuad : Ease.Linear);
            target.TweenAnchoredY(rest + Heights[i] * height, StepTime).Delay(i * StepTime).Ease(i == 6 ? Ease.OutQuad : Ease.Linear);
        }
        target.TweenRotation(-3.08f, StepTime).Ease(Ease.Linear);
        target.TweenRotation(0, StepTime).Delay(StepTime);
    }
}
