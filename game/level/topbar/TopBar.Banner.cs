namespace Talmoria;

// The sign that tells whether anybody else will come, and the praise for a reached goal, which hangs in the same place.
public sealed partial class TopBar
{
    private const float SignDown = -20;
    private const float SignUp = 150;

    /// <summary>Confetti is shot up from the counter on both sides of the praise.</summary>
    private static readonly Vector2 CannonOffset = new(300, 230);

    private Tween turning;

    private static bool IsSupplyEmpty => GameSetting.Mode_Level switch
    {
        0 => GameManage.Instance is { CusNum_Level: 0 },
        1 => GameSetting.CUS_NUM == 0,
        _ => false,
    };

    /// <summary>Drops the sign that nobody else will come; or turns it over and lets it slide away.</summary>
    public void ShowCloseCus(bool isActive)
    {
        var sign = ObjClose.GameObject;
        turning.Kill();
        sign.LocalScale = Vector2.One;
        sign.SetActive(true);
        TurnSign(false);
        if (isActive)
        {
            turning = sign.TweenLocalY(SignDown, 0.5f).Ease(Ease.OutBack).Delay(praise.ActiveSelf ? PlayYummy.ShownTime : 0);
            AudioManage.instance.PlayTimeUpSound();
            return;
        }
        turning = sign.TweenSequence()
            .Then(sign.TweenScaleX(0, 0.15f).OnDone(() => TurnSign(true)))
            .Then(sign.TweenScaleX(1, 0.15f))
            .Wait(1)
            .OnDone(TakeSignAway);
    }

    /// <summary>The same when the time runs out.</summary>
    public void ShowTimeUp(bool isActive) => ShowCloseCus(isActive);

    /// <summary>The sign has gone, or the goal was shown.</summary>
    public void showTimeCusLevel() { }

    private void Praise()
    {
        praise.SetActive(true);
        Effects.Play("confetti_cannon_left", praise.Position - CannonOffset, praise.Parent!);
        Effects.Play("confetti_cannon_right", praise.Position + CannonOffset with { Y = -CannonOffset.Y }, praise.Parent!);
        var sign = ObjClose.GameObject;
        turning.Kill();
        turning = sign.TweenSequence().Then(sign.TweenLocalY(SignUp, 0.15f).OnDone(() => sign.SetActive(false))).Wait(PlayYummy.ShownTime).OnDone(() =>
        {
            if (!IsSupplyEmpty) return;
            sign.SetActive(true);
            turning = sign.TweenLocalY(SignDown, 0.5f).Ease(Ease.OutBack);
        });
    }

    private void TakeSignAway()
    {
        if (IsSupplyEmpty) ShowCloseCus(true);
        else turning = ObjClose.GameObject.TweenLocalY(SignUp, 0.5f).Delay(1).OnDone(() =>
        {
            ObjClose.GameObject.SetActive(false);
            showTimeCusLevel();
        });
    }

    private void TurnSign(bool isOpen)
    {
        Close_txt.Bind(isOpen ? "Open" : "Close");
        ObjClose.PictureName = isOpen ? "ui/level/open_sign" : "ui/level/closing_sign";
    }
}
