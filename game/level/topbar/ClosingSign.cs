namespace Talmoria;

/// <summary>The sign beside the board that tells whether anybody else will come.</summary>
public sealed class ClosingSign : Component
{
    private const float Down = -20;
    private const float Up = 150;
    private const float ClosedTime = 3;

    /// <summary>From the edge of the board to the middle of the sign, which hangs where nobody's head is.</summary>
    private const float BesideBoard = 72;

    /// <summary>On the other side the combo needs its room.</summary>
    private const float BesideCombo = 62;

    public Image ObjClose = null!;
    public Label Close_txt = null!;

    /// <summary>Finds the place for the sign each time that it comes.</summary>
    public Action Hanging = static () => { };

    private Tween turning;

    /// <summary>It hangs between the board and the combo.</summary>
    public bool IsBesideCombo => ObjClose.GameObject is { ActiveSelf: true } sign && sign.LocalPosition.Y < Up && GameObject.LocalPosition.X < 0;

    // Who finishes a won round early closes also for those who still wait.
    private static bool HasLastOrders =>
        !GameSetting.HasClock && GameSetting.CUS_NUM > 0 && GameSetting.LstCustomerCreate.Exists(static guest => guest is { isOrder: true, isServe: false });

    private static bool IsSupplyEmpty => GameSetting.HasClock ? GameSetting.CUS_NUM == 0 : GameManage.Instance is { CusNum_Level: 0 };

    public static ClosingSign AddTo(GameObject board)
    {
        var place = board.Area("Sign", 0, 0, 0, 0);
        // For its few seconds it hangs in front of the boosters in use.
        place.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("TableBottom", 2));
        return place.Add<ClosingSign>(closing =>
        {
            closing.ObjClose = place.Picture("ui/level/closing_sign", 0, Down, 124);
            closing.Close_txt = closing.ObjClose.GameObject.Text("", 0, -14, 84, 40, 24, "Plum");
        });
    }

    /// <summary>Hangs it beside a board of this width.</summary>
    public void Hang(float width, bool isBesideCombo) => GameObject.LocalPosition = new Vector2(isBesideCombo ? -width / 2 - BesideCombo : width / 2 + BesideBoard, -Down);

    /// <summary>Drops the sign that nobody else will come; or turns it over and lets it slide away.</summary>
    public void Show(bool isClosed)
    {
        var sign = ObjClose.GameObject;
        Hanging();
        turning.Kill();
        sign.LocalScale = Vector2.One;
        sign.SetActive(true);
        Turn(false);
        if (isClosed)
        {
            turning = sign.TweenSequence().Then(sign.TweenLocalY(Down, 0.5f).Ease(Ease.OutBack)).Wait(ClosedTime).Then(sign.TweenLocalY(Up, 0.5f));
            AudioManage.instance.PlayTimeUpSound();
            return;
        }
        sign.LocalPosition = new Vector2(sign.LocalPosition.X, Down);
        turning = sign.TweenSequence()
            .Then(sign.TweenScaleX(0, 0.15f).OnDone(() => Turn(true)))
            .Then(sign.TweenScaleX(1, 0.15f))
            .Wait(1)
            .OnDone(TakeAway);
    }

    private void TakeAway()
    {
        if (IsSupplyEmpty) Show(true);
        else turning = ObjClose.GameObject.TweenLocalY(Up, 0.5f).Delay(1).OnDone(() => ObjClose.GameObject.SetActive(false));
    }

    private void Turn(bool isOpen)
    {
        Close_txt.Bind(isOpen ? "Open" : HasLastOrders ? "Gameplay/Last_orders" : "Close");
        ObjClose.PictureName = isOpen ? "ui/level/open_sign" : "ui/level/closing_sign";
    }
}
