namespace Talmoria;

/// <summary>A popup whose panel grows in front of a darkening screen and shrinks away again.</summary>
public abstract class UIPopup : PopupBase
{
    /// <summary>Darkens the screen behind the panel.</summary>
    public Image imgBlack { get; set; } = null!;

    /// <summary>The panel.</summary>
    public GameObject BG { get; set; } = null!;

    /// <summary>Opens the panel; the callback runs when it has its full size, while the screen still darkens.</summary>
    public virtual void ShowPopup(Action? callBack = null)
    {
        imgBlack.Alpha = GameSupportUI.fadeAmount0;
        imgBlack.GameObject.SetActive(true);
        BG.LocalScale = Vector2.Zero;
        BG.TweenScale(GameSupportUI.realScale, GameSupportUI.timeStart).Ease(Ease.OutBack).RealTime().OnDone(() =>
        {
            imgBlack.TweenAlpha(GameSupportUI.fadeAmount, GameSupportUI.timeFade).RealTime();
            callBack?.Invoke();
        });
    }

    /// <summary>Shrinks the panel, then closes the popup.</summary>
    public virtual void HidePopup()
    {
        imgBlack.TweenAlpha(GameSupportUI.fadeAmount0, GameSupportUI.timeFade).RealTime();
        BG.TweenScale(GameSupportUI.endScale, GameSupportUI.timeClose).RealTime().OnDone(Hide);
    }

    protected override void OnEnable() => BG.LocalScale = Vector2.Zero;
}
