/*
 * Waits five seconds, takes a bubble through up to six poses of a tenth of a second each, and
 * repeats this while the object is enabled. AddTo fills the arrays of places and scales,
 * AnimBubble builds one endless sequence from them, and OnDisable kills it.
 */
namespace Talmoria;

/// <summary>Lets a bubble hop through six places now and then.</summary>
public sealed class AnimbubbleFree : Component
{
    private const int Places = 6;
    private const float StepTime = 0.1f;
    private const float Pause = 5;

    private static readonly float[] HopHeights = [-2, 12, 16, -1, 5, 0];
    private static readonly Vector2[] HopScales = [new(1.1f, 0.88f), new(0.94f, 1.12f), Vector2.One, new(1.08f, 0.9f), new(0.98f, 1.04f), Vector2.One];

    public Vector2[] lstPointEffect = [];
    public Vector2[] lstScaleEffect = [];
    public Image? imgcoin;

    private Sequence hopping;

    /// <summary>Lets a bubble hop where it stands.</summary>
    public static void AddTo(GameObject bubble) => bubble.Add<AnimbubbleFree>(hop =>
    {
        // The places are fixed from where the bubble stands now: a Y of 100 gives 98, 112, 116,
        // 99, 105 and 100.
        hop.lstPointEffect = [.. HopHeights.Select(height => bubble.LocalPosition + new Vector2(0, height))];
        hop.lstScaleEffect = HopScales;
    });

    public void AnimBubble()
    {
        // Ends an earlier sequence, so that two don't pull at the same bubble.
        hopping.Kill();
        hopping = GameObject.TweenSequence().Wait(Pause);
        // The shortest count wins, so arrays of unequal length stay in range and empty ones leave
        // just the pause.
        for (var i = 0; i < Math.Min(Places, Math.Min(lstPointEffect.Length, lstScaleEffect.Length)); i++)
        {
            hopping.Then(GameObject.TweenLocalPosition(lstPointEffect[i], StepTime).Ease(Ease.Linear)).With(GameObject.TweenScale(lstScaleEffect[i], StepTime).Ease(Ease.Linear));
        }
        hopping.Forever();
    }

    protected override void OnEnable()
    {
        if (imgcoin != null) GameSetting.ChangeUICoin(imgcoin);
        AnimBubble();
    }

    protected override void OnDisable() => hopping.Kill();
}
