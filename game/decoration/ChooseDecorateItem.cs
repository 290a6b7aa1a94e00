namespace Talmoria;

/// <summary>The card of a decoration area. One that isn't there yet can be fetched.</summary>
public sealed class ChooseDecorateItem : DownloadHandle
{
    private const float Width = 380;
    private const float Height = 350;
    private const float EnterDelay = 1;

    private ChooseDecorate popup = null!;
    private Button btnItem = null!;
    private Button btnDownload = null!;
    private Image imgFill = null!;
    private Label txtProgress = null!;

    /// <summary>The area.</summary>
    public int IDDecorate { get; private set; }

    private bool IsReady => IDDecorate == 1 || ContentPack.OfSecondArea().IsThere;

    /// <summary>Goes there.</summary>
    public void LoadDeco()
    {
        AudioManage.instance.PlayButtonNormalClick();
        popup.SetActiveBlockclick(true);
        EventDispatcher.Instance.Dispatch(EventName.ClickBtnResort, (true, IDDecorate));
    }

    public override void Reload() => StartDownloadDeco();

    public override void CloseDownload() => UpdateUI();

    /// <summary>Begins to fetch the area.</summary>
    public void StartDownloadDeco()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!UIController.RequireInternet()) return;
        popup.SetActiveBlockclick(true);
        btnDownload.GameObject.SetActive(false);
        txtProgress.GameObject.SetActive(true);
        ShowProgress(0);
        DownloadFile(ContentPack.OfSecondArea(), Name);
    }

    protected override void OnWake() => UpdateUI();

    // The cover shrinks as the download grows.
    protected override void OnProgress(WebCall call) => ShowProgress(call.Progress);

    private void ShowProgress(float progress)
    {
        txtProgress.Text = $"{(int)(progress * 100)}%";
        imgFill.FillAmount = 1 - progress;
    }

    protected override void OnSavedToDisk()
    {
        UpdateUI();
        Delay(LoadDeco, EnterDelay);
    }

    protected override void OnDownloadError()
    {
        popup.SetActiveBlockclick(false);
        UpdateUI();
        btnDownload.LabelOf().Bind("Reload");
        UIController.Instance?.InitNoInternet();
    }

    private void UpdateUI()
    {
        btnItem.Interactable = IsReady;
        btnDownload.GameObject.SetActive(!IsReady);
        imgFill.GameObject.SetActive(!IsReady);
        imgFill.FillAmount = 1;
        txtProgress.GameObject.SetActive(false);
    }

    /// <summary>A card of the popup.</summary>
    public static ChooseDecorateItem Create(ChooseDecorate popup, GameObject panel, int area, float x, float y)
    {
        var card = panel.Fill("ui/panel/row", x, y, Width, Height);
        card.GameObject.Name = $"Area{area}";
        return card.GameObject.Add<ChooseDecorateItem>(item =>
        {
            (item.popup, item.IDDecorate) = (popup, area);
            item.btnItem = card.MakeButton(item.LoadDeco);
            card.GameObject.Icon($"deco/card_area{area}", 0, 28, Width - 36, Height - 96);
            card.GameObject.Icon($"deco/badge_area{area}", -Width / 2 + 44, -Height / 2 + 50, 76, 76);
            card.GameObject.Term($"Decorate/Decorate{area}_Name", 34, -Height / 2 + 46, Width - 110, 60, 28);
            item.imgFill = card.GameObject.Fill("ui/panel/row_dim", 0, 0, Width, Height);
            (item.imgFill.Fill, item.imgFill.FillOrigin, item.imgFill.Alpha) = (FillKind.Vertical, FillOrigin.Top, 0.8f);
            item.txtProgress = card.GameObject.Text("", 0, 28, 200, 70, 54, "Green");
            item.btnDownload = card.GameObject.WideButton("ChooseDecorate/Download", 0, 28, 220, Tone.Blue, click: item.StartDownloadDeco);
        });
    }
}
