namespace Talmoria;

/// <summary>Lets a bubble hop through six places now and then.</summary>
public sealed class AnimbubbleFree : Component
{
    private const int Places = 6;
    private const float StepTime = 0.1f;
    private const float Pause = 5;

    public Vector2[] lstPointEffect = [];
    public Vector2[] lstScaleEffect = [];
    public Image? imgcoin;

    private Sequence hopping;

    public void AnimBubble()
    {
        hopping.Kill();
        hopping = GameObject.TweenSequence().Wait(Pause);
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
