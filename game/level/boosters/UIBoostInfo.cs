/*
 * Explains one booster while the level is paused and sells it in packs. ShowInfoBoost must run
 * before a purchase, since it sets IDBoost and priceBoost, which BuyBoost and SendTrack read. A
 * purchase adds the pack, takes the gems, reports both, resumes the level and hides the panel;
 * with too few gems it leads to the shop instead. The static list of steps is shared by all
 * instances and decides whether hiding the panel brings the pause panel back.
 */
namespace Talmoria;

/// <summary>Tells about a booster while the level stands still, and sells three of it.</summary>
public sealed partial class UIBoostInfo : Component
{
    /// <summary>
    /// Goes into the stock, the price, the label on the panel and the report alike.
    /// </summary>
    internal const int PackSize = 3;
    private const float PictureScale = 1.3f;

    private static Instance<UIBoostInfo> instance;

    public Image imgBlack = null!;
    public Label txtBoostName = null!;
    public Label txtContent = null!;
    public Image ImgBoost = null!;
    public Label txtPrice3 = null!;
    public Button btnBuy3 = null!;

    /// <summary>The booster that is shown.</summary>
    public int IDBoost;

    /// <summary>The gems that one of them costs.</summary>
    public int priceBoost;

    /// <summary>How the player got here, by the names of the steps.</summary>
    public string strUserInteractBoostGamepause = "";

    public string LastlevelPlayed = "Res0_0_0";
    public string Location = "";

    public static UIBoostInfo? Instance => instance.Value;

    /// <summary>The steps that led the player here; the pause panel comes back when it was one of them.</summary>
    public static List<string> userInteractBoostGamepause { get; private set; } = null!;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>
    /// Compares the whole path, so only these two steps in this order count. Each step ends with a
    /// space, the last one too, hence the space before the closing quote; a third step makes this
    /// false.
    /// </summary>
    private static bool CameFromPause => Steps is "PauseGame ShowUiBoost " or "PauseGame ShowUIBoostInfo ";

    private static string Steps => string.Concat(userInteractBoostGamepause.Select(static step => step + " "));

    /// <summary>Opens the panel and stops the level.</summary>
    public void ShowUIBoostInfo()
    {
        GameObject.LocalPosition = Vector2.Zero;
        imgBlack.Alpha = 0;
        imgBlack.GameObject.SetActive(true);
        GameSetting.OnPauseGame();
        imgBlack.TweenAlpha(GameSupportUI.fadeAmount, GameSupportUI.timeFade).RealTime();
        UIController.Instance?.ShowStrip(false, true, false, this);
        GameSetting.StopAllAudio();
        // Only a path of one step grows: PauseGame becomes PauseGame, ShowUIBoostInfo, which
        // CameFromPause knows. An empty path stays empty, which SendTrack reports as SceneGamePlay
        // during a level.
        if (userInteractBoostGamepause.Count == 1) userInteractBoostGamepause.Add(nameof(ShowUIBoostInfo));
    }

    /// <summary>Fills the panel for a booster.</summary>
    public void ShowInfoBoost(int ID)
    {
        GameSetting.isShowPopupBoost = 0;
        txtBoostName.Bind($"Boost_{ID}");
        if (OfferOf(ID) is var (term, price))
        {
            txtContent.Bind(term);
            ImgBoost.PictureName = RewardPictures.Of(ID);
            priceBoost = price;
            txtPrice3.Text = $"{PackSize * price}";
        }
        // Goes back to the picture's own size first; otherwise each call would enlarge the last
        // result, to 1.3, then 1.69 and so on.
        ImgBoost.SetNativeSize();
        ImgBoost.GameObject.Size *= PictureScale;
        IDBoost = ID;
    }

    /// <summary>Takes the gems for three boosters; where the guests need one of them now, it is used at once.</summary>
    public void BuyBoost()
    {
        AudioManage.instance.PlayButtonNormalClick();
        var price = PackSize * priceBoost;
        if (GameConstan.GetGem() < price)
        {
            // Notes which booster couldn't be paid and asks the shop for the missing gems only:
            // with 20 gems and a price of 3 * 10 = 30, that is 10. The return skips GoOn and
            // HideUIBoostInfo, so this method neither resumes the level nor closes the panel.
            GameSetting.isShowPopupBoost = IDBoost;
            UIController.Instance?.InitShopAI(price - GameConstan.GetGem());
            return;
        }
        GameSetting.isShowPopupBoost = 0;
        // These three may be used right after the purchase; the others only go into the stock. An
        // ID without an offer costs nothing, and the panel closes all the same.
        if (IDBoost is BoosterId.FastServe or BoosterId.Patience or BoosterId.Cupcake) BuyForNow(price);
        else if (OfferOf(IDBoost) != null) Buy(price, "GamePause", "Bought", IDBoost == BoosterId.FastCooking);
        // Has to come before HideUIBoostInfo, which may open the pause panel again; resuming after
        // that would undo its pause.
        GoOn();
        MiniTopbar.Instance?.UpdateTopbar(true, true, true, true);
        HideUIBoostInfo();
    }

    /// <summary>Closes the panel; the level goes on.</summary>
    public void Close()
    {
        GoOn();
        HideUIBoostInfo();
    }

    public void HideUIBoostInfo()
    {
        GameSetting.isShowPopupBoost = 0;
        imgBlack.GameObject.SetActive(false);
        MiniTopbar.Instance?.Release(this);
        HideComplete();
        CheckReopenGamepause();
    }

    public void HideComplete() => PopupExit.Hide(GameObject);

    /// <summary>Brings the pause panel back to a player who came from there.</summary>
    public void CheckReopenGamepause()
    {
        // Keeps the path as text, because the list is emptied before the pause panel opens. With
        // an empty list CameFromPause is false, so the old path can't bring the panel back twice.
        strUserInteractBoostGamepause = Steps;
        if (!CameFromPause) return;
        userInteractBoostGamepause.Clear();
        TopBar.instance?.PauseGame();
    }

    /// <summary>How many of a booster the player has.</summary>
    public int GetCurrentBoost(int IDBoost) => IDBoost switch
    {
        26 => Wallet.GetBooster(BOOST_TYPE.BOOST26),
        1 or (>= 3 and <= 11) => Wallet.GetBooster((BOOST_TYPE)(IDBoost - 1)),
        _ => 0,
    };

    /// <summary>Notes what was bought, and where.</summary>
    public void SendTrack(bool is_Use)
    {
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, GameSetting.Num_Levels) + 1;
        // Restaurant 2, a stage of 0 raised to 1, and level 5 give Res2_1_5.
        LastlevelPlayed = $"Res{GameSetting.IDRestaurant}_{stage}_{GameSetting.Num_Levels}";
        // The first case that fits wins: outside a level the name of the status, then GameLose
        // without a panel, Gamepause for a path from the pause panel, SceneGamePlay for an empty
        // path, and GameLose for any other path.
        Location = GameSetting.STATUSGAME != STATUSGAME.SceneGamePlay ? $"{GameSetting.STATUSGAME}"
            : Instance == null ? "GameLose"
            : CameFromPause ? "Gamepause"
            : userInteractBoostGamepause.Count == 0 ? "SceneGamePlay" : "GameLose";
        // Stock and gems are those after the purchase, so the earlier ones are calculated back.
        // With 5 boosters and 70 gems now and a price of 30, the report says 2 boosters before, 3
        // bought, 5 now, and 100 gems less 30 makes 70.
        var (stock, gems, price) = (GetCurrentBoost(IDBoost), GameConstan.GetGem(), PackSize * priceBoost);
        MyFirebaseTracking.SpendCurrencyBoost(
            Location, LastlevelPlayed, $"{(REWARD_TYPE)IDBoost}", stock - PackSize, PackSize, stock,
            gems + price, -price, gems, $"{DataLoginUtils.SyncUserId}", GameSetting.isUserTest, is_Use);
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);

    private static (string Term, int Price)? OfferOf(int booster) => booster switch
    {
        BoosterId.NoBurn => ("Buy_SuperCook_GP", GameSetting.PriceBoost_1),
        BoosterId.DoubleCoins => ("Shop8", GameSetting.PriceBoost_3),
        BoosterId.FastServe => ("Text_boost_info_FastServe", GameSetting.PriceBoost_4),
        BoosterId.Patience => ("Tus27", GameSetting.PriceBoost_5),
        BoosterId.FastCooking => ("Tus28", GameSetting.PriceBoost_6),
        BoosterId.Cupcake => ("Text_boost_info_Candy", GameSetting.PriceBoost_10),
        BoosterId.EasyCombo => ("Test_boost_info_EazyCombo", GameSetting.PriceBoost_11),
        BoosterId.HelpingHand => ("Text_boost_info_HelpingHand", GameSetting.PriceBoost_26),
        _ => null,
    };

    private static void GoOn()
    {
        GameSetting.UnPauseGame();
        GameSetting.PlayAllAudio();
    }

    /// <summary>
    /// The list is null until this has run; ShowUIBoostInfo and Steps rely on it being there.
    /// </summary>
    [OnGameStart]
    private static void Reset() => userInteractBoostGamepause = [];

    private void BuyForNow(int price)
    {
        if (IDBoost == BoosterId.FastServe) Buy(price, "", "", true);
        else Buy(price, "GamePlay", "Bought", true);
        // The pack is already paid and stored here, so leaving early only means that none of it is
        // used at once.
        if (BoostGameplay.Instance is not { } bar) return;
        bar.ShowBought(IDBoost);
        if (!bar.IsUseful(IDBoost)) return;
        switch (IDBoost)
        {
            case 4: bar.UsingBoost4(); break;
            case 5: bar.UsingBoost5(); break;
            case 10: bar.UsingBoost10(); break;
        }
    }

    /// <summary>
    /// Relies on BuyBoost having checked that the gems suffice for this price. SendTrack must come
    /// last, since it reads the balances that the two calls before it change.
    /// </summary>
    private void Buy(int price, string definition, string tracking, bool isUsed)
    {
        Wallet.AddBooster(DataCurrency.SlotOf(IDBoost), PackSize, definition, tracking);
        GameConstan.AddGem("BUY_GEM_BOOST", "Bought", "BUY_GEM_BOOST", -price, false);
        SendTrack(isUsed);
    }

    [Template("UI/Gameplay/BoostInfo")]
    private static GameObject Build()
    {
        var root = new GameObject("BoostInfo");
        root.Stretch();
        root.Add<Sorting>(sorting => (sorting.Layer, sorting.Order) = ("Popup", -1));
        return root.Add<UIBoostInfo>(info =>
        {
            info.imgBlack = root.Backdrop();
            var window = new PopupWindow(root, info.imgBlack, root.Area("Panel", 0, -10, 560, 420), "ui/panel/popup");
            info.txtBoostName = window.Title("Boost_4");
            window.Close(info.Close);
            var panel = window.Panel;
            panel.Picture("ui/panel/light_burst", 0, 62, 250).Alpha = 0.9f;
            info.ImgBoost = panel.Icon("ui/boost/boost_4", 0, 62, 110, 110);
            info.ImgBoost.GameObject.Add<AnimBoostGP>();
            panel.Text($"x{PackSize}", 74, 20, 90, 50, 40, "Orange");
            info.txtContent = panel.Text("", 0, -52, 460, 64, 25);
            info.btnBuy3 = panel.IconButton("ui/reward/gem", "0", 0, -138, 230, click: info.BuyBoost);
            info.txtPrice3 = info.btnBuy3.LabelOf();
        }).GameObject;
    }
}
