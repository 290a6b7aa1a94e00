namespace Talmoria;

/// <summary>Lets a panel pop in, and away again when it is pressed, also while the game stands still.</summary>
public sealed class ClosePopup : Component, IPressTarget
{
    private const float Time = 0.2f;

    private Tween growing;

    /// <summary>Shrinks the panel and hides it.</summary>
    public void closePopup()
    {
        growing.Kill();
        growing = GameObject.TweenScale(0, Time).Ease(Ease.InBack).RealTime().OnDone(() => GameObject.SetActive(false));
    }

    /// <summary>Hides the panel at once.</summary>
    public void ClosePopUpBtnClick()
    {
        AudioManage.instance.PlayButtonClose();
        GameObject.SetActive(false);
    }

    /// <summary>Hides what the panel stands on.</summary>
    public void BtnClosePopUpBtnClick()
    {
        AudioManage.instance.PlayButtonClose();
        GameObject.Parent?.SetActive(false);
    }

    void IPressTarget.PointerDown(Vector2 point) => closePopup();

    void IPressTarget.PointerUp(Vector2 point, bool isClick) { }

    protected override void OnEnable()
    {
        growing.Kill();
        growing = GameObject.TweenScale(1, Time).Ease(Ease.OutBack).RealTime();
    }
}
