namespace Talmoria;

/// <summary>The short sale that may follow a level: it answers what the player's last levels lacked.</summary>
public sealed partial class FlashSaleManager : IAPBase
{
    private const int FirstLevel = 21;
    private const int WinsBetweenSales = 4;
    private const int LossesBetweenSales = 2;

    private static readonly SaleWindow Pause = new("TimeFlashSale");

    private GameObject objWarning = null!;
    private FlashSaleItem flashSale = null!;

    /// <summary>The packs by their number.</summary>
    public static Dictionary<int, FlashSaleItem> dicFlashSale => ConnectDB.Table<Dictionary<int, FlashSaleItem>>("FlashSale");

    protected override Offer Offered
    {
        get
        {
            var pack = CheckIdPackIAPShow();
            flashSale = dicFlashSale.GetValueOrDefault(pack) ?? new FlashSaleItem();
            return new Offer(flashSale.KeyBuy, $"SPECIAL_OFFER_FS{pack}", $"IAP{flashSale.Name}", RewardList.Of(flashSale.LstID_Reward, flashSale.NumID_Reward));
        }
    }

    // There is something to answer, and the last sale lies long enough back.
    private static bool CanBegin => isPlayGame && (isGameWin || TypeLose != 0) && !Pause.IsOpen;

    /// <summary>Offers it by itself after some levels.</summary>
    [MapPopup(MapMoment.Offer, 20)]
    public static bool OfferAfterLevels()
    {
        if (GameData.OnGetLevel(1) < FirstLevel || UIMapHandle.CountGamewin <= WinsBetweenSales && UIMapHandle.CountGameLose <= LossesBetweenSales || !CanBegin) return false;
        UIMapHandle.CountGamewin = UIMapHandle.CountGameLose = 0;
        UIController.Instance?.InitFlashSale();
        return true;
    }

    /// <summary>Closes the sale; the next one waits.</summary>
    public void Close()
    {
        Pause.Open(flashSale.TimeShow);
        ClosePopup();
    }

    /// <summary>Asks whether the player doesn't want it.</summary>
    public void ShowPopupWarning()
    {
        AudioManage.instance.PlayButtonNormalClick();
        objWarning.SetActive(true);
    }

    public void ClosePopupWarning()
    {
        AudioManage.instance.PlayButtonNormalClick();
        objWarning.SetActive(false);
    }

    protected override void OnWake()
    {
        base.OnWake();
        // The next sale looks only at levels that are played from now on.
        ForgetLevels();
    }

    protected override void OnTaken() => Pause.Open(flashSale.TimeBuy);

    [Template("Prefab/FlashSale")]
    private static GameObject Build() => Build<FlashSaleManager>("FlashSale/Title", "flash_sale", Tone.Red, Tone.Orange, static (window, popup) =>
    {
        var leave = window.Panel.Find(Kit.CloseName)!;
        leave.Name = "Leave";
        leave.Get<Button>()!.Click = popup.ShowPopupWarning;
        popup.BuildQuestion(window.Root);
    });

    private void BuildQuestion(GameObject root)
    {
        objWarning = root.Area("Question", 0, 0, 0, 0);
        objWarning.Stretch();
        objWarning.Backdrop();
        objWarning.Picture("feature/popup/leave", 0, 147, 330);
        var panel = objWarning.Fill("ui/panel/popup", 0, -70, 520, 260, 1.1f).GameObject;
        panel.Get<Image>()!.TakesTaps = true;
        panel.Term("FlashSale/CloseQuestion", 0, 44, 420, 90, 32);
        panel.WideButton("FlashSale/No", 112, -66, 200, click: ClosePopupWarning);
        // Whoever presses Escape twice wants to leave.
        panel.WideButton("FlashSale/Yes", -112, -66, 200, Tone.Orange, click: Kit.Closing(Close)).GameObject.Add<BackButton>();
        objWarning.SetActive(false);
    }
}
