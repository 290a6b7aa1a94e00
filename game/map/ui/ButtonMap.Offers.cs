namespace Talmoria;

// Offers and the piggy bank. What the player opens here leads to nothing further when it closes.
public sealed partial class ButtonMap
{
    public static MapButton PiggyBank() => new(MapEdge.Left, 50, "piggy_bank", static () => OpenOffer(static popups => popups.InitPiggyBank()))
    {
        Template = "Prefab/PiggyBank/PiggyPopup",
        Level = GameSetting.LEVEL_UNLOCK_PIGGY_BANK,
        IsOn = static () =>
        {
            PiggyBankManage.CheckPiggyData();
            return PiggyBankManage.Left > TimeSpan.Zero;
        },
        Note = static () => PiggyBankManage.Filling,
        HasNews = static () => PiggyBankManage.CanOpen,
    };

    public static MapButton Exchange() => new(MapEdge.Left, 10, "exchange", static () => OpenOffer(static popups => popups.InitExchangeCoinShop()))
    {
        Template = "Prefabs/ExchangeCoinShop",
        IsOn = static () => ExchanceCoinShop.Left > TimeSpan.Zero,
        Note = static () => TimeLeft.Clock(ExchanceCoinShop.Left),
    };

    public static MapButton StarterKit() => new(MapEdge.Left, 60, "starter_kit", () => OpenOffer(static popups => popups.InitPopupStarter_Kits()))
    {
        Template = "Prefabs/Starter_Kits",
        Level = GameSetting.LEVEL_UNLOCK_STARTER_KITS,
        IsOn = static () => IAPStarterKit.OpenStarterKit != 0,
    };

    public static MapButton StarterPack() => new(MapEdge.Left, 70, "starter_pack", () => OpenOffer(static popups => popups.InitIAPStaterPack()))
    {
        Template = "Prefab/IAPPopup/IAPStaterPack",
        Level = IAPStaterPack.FirstLevel,
        IsOn = static () => IAPStaterPack.TimeToTake > TimeSpan.Zero,
        Note = static () => TimeLeft.Clock(IAPStaterPack.TimeToTake),
    };

    public static MapButton WelcomePack() => new(MapEdge.Left, 80, "welcome_pack", () => OpenOffer(static popups => popups.InitWelcomePack()))
    {
        Template = "Prefab/IAPPopup/IAPWelcomePack",
        Level = IAPWelcomePack.FirstLevel,
        IsOn = static () => IAPWelcomePack.IsOn,
    };

    public static MapButton DailyOffer() => new(MapEdge.Left, 90, "daily_offer", () => OpenOffer(static popups => popups.InitIAPDailyOffer(false)))
    {
        Template = "Prefabs/DailyOffer",
        Level = DailyOfferController.FirstLevel,
        IsOn = static () =>
        {
            DailyOfferController.CheckDay();
            return DailyOfferController.IsOn;
        },
        Note = static () => TimeLeft.Clock(DailyOfferController.Left),
    };

    public static MapButton SpinPack() => new(MapEdge.Left, 100, "spin_pack", () => OpenOffer(static popups => popups.InitSpinWheelPack()))
    {
        Template = "Prefab/IAPPopup/IAPSpinPack",
        Level = GameSetting.LEVEL_UNLOCK_SPINPACK,
        IsOn = static () => IAPSpinPackController.IsOn,
        Note = static () => TimeLeft.Clock(IAPSpinPackController.Left),
    };

    private static void OpenOffer(Action<UIController> open)
    {
        UIMapHandle.isClickPopUp = true;
        if (UIController.Instance is { } popups) open(popups);
    }
}
