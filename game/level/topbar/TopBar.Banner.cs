namespace Talmoria;

// The sign that tells whether anybody else will come, and the praise for a reached goal, which lies before the guest whose last dish was served for it.
public sealed partial class TopBar
{
    private const float SignDown = -20;
    private const float SignUp = 150;

    /// <summary>From the edge of the board to the middle of the sign, which hangs where nobody's head is.</summary>
    private const float SignBesideBoard = 72;

    /// <summary>On the other side the combo needs its room.</summary>
    private const float SignBesideCombo = 62;

    private const float ClosedTime = 3;

    /// <summary>Before the chest it hides neither a face nor the combo.</summary>
    private static readonly Vector2 PraisePlace = new(0, 122);

    private CustomerObject? served;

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
        PlaceSign();
        turning.Kill();
        sign.LocalScale = Vector2.One;
        sign.SetActive(true);
        TurnSign(false);
        if (isActive)
        {
            turning = sign.TweenSequence().Then(sign.TweenLocalY(SignDown, 0.5f).Ease(Ease.OutBack)).Wait(ClosedTime).Then(sign.TweenLocalY(SignUp, 0.5f));
            AudioManage.instance.PlayTimeUpSound();
            return;
        }
        sign.LocalPosition = new Vector2(sign.LocalPosition.X, SignDown);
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

    // A tip takes the place on the right.
    private void PlaceSign() => ObjClose.GameObject.Parent!.LocalPosition = new Vector2(Tip == null || tipBack.GameObject.AnchoredPosition.X < 0 ? imgBg.GameObject.Size.X / 2 + SignBesideBoard : -imgBg.GameObject.Size.X / 2 - SignBesideCombo, -SignDown);

    private void Praise()
    {
        StartRoutine(PraiseWhoWasServed());
        CheerForGoal();
        txtCoins.GameObject.SetActive(false);
        txtReached.GameObject.SetActive(true);
        txtReached.GameObject.TweenWait(PlayYummy.ShownTime).OnDone(() =>
        {
            txtReached.GameObject.SetActive(false);
            txtCoins.GameObject.SetActive(true);
            TellWayToFinish();
        });
    }

    // A dish counts a moment before it is known who gets it.
    private IEnumerator<Wait> PraiseWhoWasServed()
    {
        yield return Wait.FrameEnd;
        // Whoever still waits for more would only wonder.
        if (served is not { ProductID.Count: 0 } || !Alive(served)) yield break;
        praise.Position = served.GameObject.Position + PraisePlace;
        praise.SetActive(true);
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
        Close_txt.Bind(isOpen ? "Open" : GameSetting.Mode_Level == 0 && GameSetting.LstCustomerCreate.Exists(static guest => guest is { isOrder: true, isServe: false }) ? "Gameplay/Last_orders" : "Close");
        ObjClose.PictureName = isOpen ? "ui/level/open_sign" : "ui/level/closing_sign";
    }
}
