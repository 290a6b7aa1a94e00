namespace Talmoria;

/// <summary>Drops the banner of a won level in and puts the cook beside it.</summary>
public sealed class EffectGameWin : Component
{
    /// <summary>Where the cook stands.</summary>
    public static readonly Vector2 CookPlace = new(-435, -386);

    /// <summary>Where the banner comes from and goes to.</summary>
    public int yStart;
    public int x;
    public int yEnd;

    /// <summary>Shown a little later.</summary>
    public GameObject? starFly;
    public GameObject? spineChar;

    public void StartAnim() => GameObject.TweenSequence()
        .Then(GameObject.TweenLocalPosition(new Vector2(x, yStart), 0.15f))
        .Then(GameObject.TweenLocalPosition(new Vector2(x, yEnd), 0.4f));

    public void setPosChar()
    {
        if (spineChar != null) spineChar.LocalPosition = CookPlace;
    }

    public void ActiveStar() => starFly?.SetActive(true);

    protected override void OnStart()
    {
        AudioManage.instance.StopSound();
        AudioManage.instance.PlayGameWin();
        Delay(ActiveStar, 0.25f);
        StartAnim();
        setPosChar();
    }
}
