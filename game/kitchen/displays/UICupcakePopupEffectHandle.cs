namespace Talmoria;

/// <summary>Lets the cupcake popup grow and shrink.</summary>
public sealed class UICupcakePopupEffectHandle : Component
{
    public Image imgBlack = null!;
    public Button? btnClose;
    public Button? btnOK;

    public void OnClickCloseButton()
    {
        AudioManage.instance.PlayButtonClose();
        GameObject.TweenScale(GameSupportUI.endScale, GameSupportUI.timeClose).RealTime().OnDone(() =>
        {
            imgBlack.GameObject.SetActive(false);
            GameObject.SetActive(false);
        });
    }

    protected override void OnEnable()
    {
        GameObject.LocalScale = Vector2.Zero;
        imgBlack.GameObject.SetActive(true);
        imgBlack.Alpha = 0;
        GameObject.TweenScale(GameSupportUI.startScale, GameSupportUI.timeStart).Ease(Ease.OutBack).RealTime().OnDone(() =>
        {
            GameObject.TweenScale(GameSupportUI.realScale, GameSupportUI.timeStart2).RealTime();
            imgBlack.TweenAlpha(GameSupportUI.fadeAmount, GameSupportUI.timeFade).RealTime();
        });
    }

    protected override void OnStart()
    {
        if (btnClose != null) btnClose.Click = OnClickCloseButton;
        if (btnOK != null) btnOK.Click = OnClickCloseButton;
    }
}
