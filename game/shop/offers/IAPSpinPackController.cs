namespace Talmoria;

/// <summary>Offers packs whose contents wheels decide, from Wednesday to Friday.</summary>
public sealed class IAPSpinPackController : OfferPopup
{
    private const float PageDistance = 1560;
    private const float SlideTime = 0.35f;
    private const float NoteTime = 4;

    private static readonly SaleWindow Week = new("keyTimeIAPSpinPack");

    private readonly List<Image> imgMove = [];
    private GameObject parentPack = null!;
    private Button btnMoveNext = null!;
    private Button btnMovePreviour = null!;
    private GameObject objNote = null!;
    private Label txtNote = null!;
    private int index;

    public static Dictionary<int, ItemSpinPack> dicPack => ConnectDB.Table<Dictionary<int, ItemSpinPack>>("IAPSpinWheelPack");

    /// <summary>Whether the packs are offered today.</summary>
    public static bool IsOn => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_SPINPACK && Friday != null;

    /// <summary>The time until Friday is over.</summary>
    public static TimeSpan Left => Friday - Clock.UtcNow ?? TimeSpan.Zero;

    // The last second of this week's offer, while it is on.
    private static DateTime? Friday => Clock.UtcNow.Date is { DayOfWeek: DayOfWeek.Wednesday or DayOfWeek.Thursday or DayOfWeek.Friday } today
        ? today.AddDays(DayOfWeek.Saturday - today.DayOfWeek).AddSeconds(-1)
        : null;

    /// <summary>Offers them by itself on their days.</summary>
    [MapPopup(MapMoment.DrawnOffer, 7)]
    [MapPopup(MapMoment.Offer, 70)]
    public static bool OfferToday() => IsOn && OfferPause.Open("isShowSpinPack", static popups => popups.InitSpinWheelPack());

    protected override string Report => "LUCKY_WHEEL_PACK";

    // The wheels keep what they show until the player comes back.
    protected override void Leave() => PopupExit.Hide(GameObject);

    protected override void OnEnable()
    {
        base.OnEnable();
        BeginWeek();
        objNote.SetActive(false);
    }

    // Each week the first pack of a kind is another one than those that follow it.
    private static void BeginWeek()
    {
        if (Friday is not { } end || Week.End == end) return;
        foreach (var pack in dicPack.Keys) StoredSettings.Delete(SpinPack.MarkOf(pack));
        Week.OpenUntil(end);
    }

    private void Turn(int pages)
    {
        AudioManage.instance.PlayButtonNormalClick();
        objNote.SetActive(false);
        Show(index + pages);
        parentPack.Children[index].SetActive(true);
        parentPack.TweenLocalX(-index * PageDistance, SlideTime).Ease(Ease.OutCubic).RealTime().OnDone(HideOthers);
    }

    private void HideOthers()
    {
        for (var i = 0; i < imgMove.Count; i++) parentPack.Children[i].SetActive(i == index);
    }

    private void Show(int page)
    {
        index = page;
        for (var i = 0; i < imgMove.Count; i++) imgMove[i].PictureName = i == index ? "feature/spin/lamp_on" : "feature/spin/lamp_off";
        btnMovePreviour.GameObject.SetActive(index > 0);
        btnMoveNext.GameObject.SetActive(index < imgMove.Count - 1);
    }

    private void ClickNote()
    {
        Cancel(HideNote);
        AudioManage.instance.PlayButtonNormalClick();
        objNote.SetActive(!objNote.ActiveSelf);
        if (!objNote.ActiveSelf) return;
        txtNote.Text = $"{Localization.Translate("IAP/SpinNote")}{dicPack.Values.ElementAtOrDefault(index)?.More}%";
        Delay(HideNote, NoteTime);
    }

    private void HideNote() => objNote.SetActive(false);

    [Template("Prefab/IAPPopup/IAPSpinPack")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        return Popup.Window<IAPSpinPackController>("SpinPack", 1160, 500, static (window, popup) =>
        {
            window.Counters(true, true, true);
            var panel = window.Panel;
            panel.AnchoredPosition = new Vector2(0, -30);
            var view = panel.Area("Pages", 0, 0, 1130, 480);
            view.Add<Clip>();
            popup.parentPack = view.Area("Packs", 0, 0, 1, 1);
            window.Title("SpinPack/Title", Tone.Pink, 600);
            panel.Time(static () => Left, -400, 186, 180).Format = TimeLeft.ShortClock;
            popup.AddPages(panel);
            popup.btnMovePreviour = panel.RoundButton("ui/button/arrow_left", -590, 0, 78, () => popup.Turn(-1));
            popup.btnMoveNext = panel.RoundButton("ui/button/arrow_right", 590, 0, 78, () => popup.Turn(1));
            popup.objNote = panel.Fill("ui/panel/tooltip", 250, 100, 420, 110).GameObject;
            popup.txtNote = popup.objNote.Text("", 0, 4, 380, 90, 22, "Plum");
            popup.Show(0);
            popup.HideOthers();
            window.Close(popup.ClosePopup);
        }, "ui/panel/offer_purple");
    }

    private void AddPages(GameObject panel)
    {
        foreach (var pack in dicPack.Values)
        {
            var page = imgMove.Count;
            SpinPack.Create(parentPack, page * PageDistance, pack, ClickNote);
            imgMove.Add(panel.Picture("feature/spin/lamp_off", (page - (dicPack.Count - 1) / 2f) * 36, -232, 34));
        }
    }
}
