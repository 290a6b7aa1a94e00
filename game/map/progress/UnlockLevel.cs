namespace Talmoria;

/// <summary>Opens the next ten levels for the keys of those before them. The gate itself leads here; the landmark beside it opens them too.</summary>
public sealed class UnlockLevel : PopupBase
{
    private static Instance<UnlockLevel> instance;

    private ProgressView txtKey = null!;
    private GameObject Hand = null!;
    private bool clicked;

    public static UnlockLevel? Instance => instance.Value;

    public override NamePopups GetNamePopup() => NamePopups.UnlockLevel;

    public override int GetPriority() => 10;

    /// <summary>Opens the levels, once, when the keys are there and no restaurant, gift or landmark has to do it.</summary>
    public void ClickUnlock()
    {
        if (clicked) return;
        clicked = true;
        ManageLevel.ContinueByItself();
        AudioManage.instance.PlayButtonNormalClick();
        var gate = KeyLock.Level;
        if (KeyLock.HasKeys && KeyLock.Present == KeyLock.Kind.Landmark) Open(gate);
        Hide();
    }

    /// <summary>Closes the popup; no level opens by itself afterwards.</summary>
    public void OnHide()
    {
        ManageLevel.UserinteractPopupUnlockgroup = nameof(OnHide);
        Hide();
    }

    // A landmark there opens with its gift; where none stands, only the levels do.
    private static void Open(int gate)
    {
        EventDispatcher.Instance.Dispatch(EventName.AnimLandMask, gate);
        if (KeyLock.Level > gate) return;
        KeyLock.OpenLandmark();
        UIMapHandle.Instance?.EffectNewLanding(KeyLock.Level, KeyLock.Level - gate);
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        ManageLevel.isBreakLevelDifferentGroup = false;
        txtKey.Bar.Value = Math.Min(1, (float)KeyLock.Keys / Math.Max(1, KeyLock.Level - 1));
        txtKey.Text.Text = $"{KeyLock.Keys}/{KeyLock.Level - 1}";
        Hand.SetActive(KeyLock.HasKeys);
    }

    protected override void OnDisable() => instance.Clear(this);

    [Template("Prefabs/UnlockLevel")]
    private static GameObject Build() => Popup.Window<UnlockLevel>("UnlockLevel", 560, 290, (window, popup) =>
    {
        window.Face("unlock");
        window.Title("CompleteRes");
        window.Close(popup.OnHide);
        popup.txtKey = window.Panel.Progress(14, 32, 320);
        window.Panel.Picture("ui/reward/key", -150, 32, 56);
        var open = window.Panel.WideButton("Unlock", 0, -70, 240, click: popup.ClickUnlock);
        popup.Hand = window.Panel.PointingHand(new Vector2(70, -82)).GameObject;
        window.PopIn(open);
    });
}
