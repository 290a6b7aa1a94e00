namespace Talmoria;

/// <summary>A small speech bubble that rises out of a control and tells what it is for.</summary>
public sealed class UIWarningHandle : PopupBase
{
    private const float MoveTime = 0.3f;
    private const float Rise = 50;
    private const float TextOffset = 11.5f;
    private const float DeleteDelay = 0.5f;
    private const float TipMargin = 50;

    private static Instance<UIWarningHandle> instance;

    /// <summary>The windows that were open when the bubble rose.</summary>
    private GameObject[] windows = [];

    /// <summary>It points at the control, wherever the bubble had to go.</summary>
    private GameObject tip = null!;

    /// <summary>The oldest bubble that still exists.</summary>
    public static UIWarningHandle? Instance => instance.Value;

    public GameObject objMain { get; set; } = null!;

    public GameObject objText { get; set; } = null!;

    public Image imgBg { get; set; } = null!;

    public Label txtContent { get; set; } = null!;

    public Button btnHide { get; set; } = null!;

    /// <summary>Whether the bubble has risen; from then on it takes no other text.</summary>
    public bool completeShow { get; private set; }

    public override NamePopups GetNamePopup() => NamePopups.UIWarningHandle;

    /// <summary>Lets the bubble rise from a control to a place in its own parent and stay there for a while.</summary>
    public void ShowWarning(int idType, GameObject objPos, string strContent, Vector2 endPos, float timeHide)
    {
        if (completeShow) return;
        TakeType(idType);
        txtContent.Text = strContent;
        GameObject.LocalScale = Vector2.Zero;
        GameObject.Position = objPos.Position;
        GameObject.LocalPosition = new Vector2(GameObject.LocalPosition.X, endPos.Y > 0 ? endPos.Y - Rise : endPos.Y + Rise);
        GameObject.TweenScale(1, MoveTime).Ease(Ease.OutBack);
        GameObject.TweenLocalPosition(MoveIntoScreen(endPos), MoveTime).Ease(Ease.OutBack).OnDone(() =>
        {
            completeShow = true;
            Delay(Hide, timeHide);
        });
    }

    /// <summary>Hides the bubble at once; it is gone a little later.</summary>
    public override void Hide()
    {
        GameObject.SetActive(false);
        if (!IsPending(Delete)) Delay(Delete, DeleteDelay);
    }

    public void Delete() => GameObject.Destroy();

    protected override void OnWake()
    {
        if (Instance == null) instance.Set(this);
        btnHide.Click += Hide;
    }

    protected override void OnEnable() => windows = UIController.Instance is { } popups ? [.. popups._parent.Children.Where(IsWindow)] : [];

    // It lies above everything, and would hide what opens over the thing that it speaks of.
    protected override void OnFrame()
    {
        if (UIController.Instance is not { } popups) return;
        var all = popups._parent.Children;
        for (var i = 0; i < all.Count; i++)
        {
            if (!IsWindow(all[i]) || windows.Contains(all[i]) || GameObject.IsBelow(all[i])) continue;
            Hide();
            return;
        }
    }

    protected override void OnDestroy() => btnHide.Click -= Hide;

    // Pause and offers of a level are no popups of their own kind, but stand like all windows.
    private static bool IsWindow(GameObject popup) => popup.ActiveSelf && (popup.Get<PopupBase>() is { } window ? !window.IsAside : popup.Find(Popup.Stand) != null);

    // Beside the edge of the screen the bubble moves sideways until its whole text is seen. A button that it hid would get no tap.
    private Vector2 MoveIntoScreen(Vector2 place)
    {
        if (GameObject.Parent is not { } parent) return place;
        var scale = parent.WorldScale.X;
        var (at, half) = (parent.ToCanvas(place), objMain.Size * objMain.LocalScale * scale / 2);
        var (left, right) = ButtonMap.RoomBetween(at.Y - half.Y, at.Y + half.Y);
        var (first, last) = (left + half.X, right - half.X);
        var shift = ((first < last ? Math.Clamp(at.X, first, last) : (first + last) / 2) - at.X) / scale;
        var reach = objMain.Size.X / 2 - TipMargin;
        tip.AnchoredPosition = tip.AnchoredPosition with { X = Math.Clamp(-shift / objMain.LocalScale.X, -reach, reach) };
        return place + new Vector2(shift, 0);
    }

    private void TakeType(int idType)
    {
        if (idType is not (1 or 2 or 3)) return;
        var isUpsideDown = idType == 2;
        objMain.LocalScale = new Vector2(idType == 3 ? 0.8f : 0.6f);
        imgBg.GameObject.LocalScale = new Vector2(1, isUpsideDown ? -1 : 1);
        objText.LocalPosition = new Vector2(0, isUpsideDown ? -TextOffset : TextOffset);
    }

    [Template("Prefabs/UIWarning")]
    private static GameObject Build()
    {
        const float width = 420;
        const float height = 150;
        var root = new GameObject("UIWarning") { Size = new Vector2(width, height) * 0.6f };
        var toast = root.Add<UIWarningHandle>();
        root.Add<PressArea>(area => area.Down = toast.Hide);
        // On the map it stands before what lies beside its thing.
        root.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 5));
        toast.objMain = root.Area("Main", 0, 0, width, height);
        const float body = height - 2 * TextOffset;
        toast.imgBg = toast.objMain.Fill("ui/panel/tooltip", 0, 0, width, body);
        toast.imgBg.GameObject.Pivot = new Vector2(0.5f, 0.5f - TextOffset / body);
        toast.tip = toast.imgBg.GameObject.Picture("ui/panel/tooltip_tip", 0, -body / 2 - 6).GameObject;
        toast.btnHide = toast.imgBg.MakeButton();
        toast.btnHide.PressScale = 1;
        toast.objText = toast.objMain.Area("Text", 0, TextOffset, width - 50, height - 50);
        toast.txtContent = toast.objText.Text("", 0, 0, width - 50, height - 50, 30, "Plain");
        return root;
    }
}
