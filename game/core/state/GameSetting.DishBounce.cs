namespace Talmoria;

// Dishes bounce on their lower edge; only one at a time.
public static partial class GameSetting
{
    private const float BounceTime = 0.3f;

    // Width and height of each step.
    private static readonly (Vector2 Scale, float Part)[] Bounces =
    [
        (new(1.07f, 0.80189f), 0.25f), (new(0.9682f, 1.097f), 0.2f), (new(1.032f, 0.9594f), 0.2f), (new(1.008f, 0.996f), 0.2f), (new(0.989f, 1.0135f), 0.2f),
    ];

    private static GameObject? bouncing;

    /// <summary>Squashes and stretches the picture of a dish; a larger value squashes it more.</summary>
    public static void AnimFood(GameObject imgFood, float ValueAnim)
    {
        CompleteTween();
        bouncing = imgFood;
        imgFood.Pivot = new Vector2(0.5f);
        Tweens.KillAll(imgFood);
        var place = imgFood.LocalPosition;
        imgFood.Pivot = new Vector2(0.5f, 0);
        imgFood.LocalPosition = place - new Vector2(0, imgFood.Size.Y / 2);
        var bounce = imgFood.TweenSequence();
        foreach (var (scale, part) in Bounces) bounce.Then(imgFood.TweenScale(scale + new Vector2(ValueAnim, -ValueAnim), BounceTime * part));
        bounce.Then(imgFood.TweenScale(1, BounceTime * 0.2f));
        bounce.OnDone(() =>
        {
            imgFood.Pivot = new Vector2(0.5f);
            imgFood.LocalPosition = place;
        });
    }

    /// <summary>Ends the bounce that runs.</summary>
    public static void CompleteTween()
    {
        if (Alive(bouncing)) Tweens.KillAll(bouncing, true);
        bouncing = null;
    }

    [OnGameStart]
    private static void ResetBounce() => bouncing = null;
}
