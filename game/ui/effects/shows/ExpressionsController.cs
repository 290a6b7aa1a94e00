namespace Talmoria;

/// <summary>A mood that pops up above a guest and floats away.</summary>
public sealed class ExpressionsController : Component
{
    private const float Height = 250;
    private const float Time = 1.5f;
    private const float Size = 0.9f;

    public Image ExpressImage = null!;

    /// <summary>The moods, of which one is drawn.</summary>
    public string[] LstSprHappy = [];

    public void moveUp() => GameObject.TweenLocalY(Height, Time);

    public void disableExpressions() => ExpressImage.GameObject.SetActive(false);

    protected override void OnWake()
    {
        if (LstSprHappy.Length > 0) ExpressImage.PictureName = LstSprHappy[Chance.Range(0, LstSprHappy.Length)];
    }

    protected override void OnStart()
    {
        GameObject.TweenScale(Size, 1).Ease(Ease.OutElastic).AtSpeed(1);
        moveUp();
        Delay(GameObject.Destroy, Time);
    }
}
