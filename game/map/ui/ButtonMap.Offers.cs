/*
 * Describes left-edge buttons for the piggy bank, the coin exchange and the packs, and shows a
 * bubble when a gem is won. The IsOn lambdas tell from flags, remaining time or coins whether an
 * offer exists now. As Welcomes counts new buttons at the left edge, these share its limit for
 * beginners. GreetGem runs on the event UpdateTextGembtnPiggy, to which OnWake ties it.
 */
namespace Talmoria;

// Offers and the piggy bank.
public sealed partial class ButtonMap
{
    private const float GreetTime = 1.6f;

    public static MapButton PiggyBank() => new(MapEdge.Left, 50, "piggy_bank", static () => UIController.Instance?.InitPiggyBank())
    {
        Title = "PiggyBank/Title",
        Level = GameSetting.LEVEL_UNLOCK_PIGGY_BANK,
        IsOn = static () =>
        {
            // Comes before Left is read, so that the answer rests on checked data. It runs
            // whenever IsOn is asked, not just once.
            PiggyBankManage.CheckPiggyData();
            return PiggyBankManage.Left > TimeSpan.Zero;
        },
        Time = static () => TimeLeft.InBegunDays(PiggyBankManage.Left),
        Amount = static () => PiggyBankManage.Filling,
        HasNews = static () => PiggyBankManage.CanOpen,
    };

    /// <summary>
    /// Time must be left and old coins must remain, so the button goes as soon as OldCoins reaches
    /// 0. The amount is read when asked, while the icon is chosen once, when the description is
    /// made.
    /// </summary>
    public static MapButton Exchange() => new(MapEdge.Left, 10, "exchange", static () => UIController.Instance?.InitExchangeCoinShop())
    {
        Title = "ExchanceCoinShop/Title",
        IsOn = static () => ExchanceCoinShop.Left > TimeSpan.Zero && ExchanceCoinShop.OldCoins > 0,
        Time = static () => TimeLeft.Clock(ExchanceCoinShop.Left),
        Amount = static () => $"{ExchanceCoinShop.OldCoins}",
        AmountIcon = RewardPictures.CoinOf(ExchanceCoinShop.OldWorld),
    };

    public static MapButton StarterKit() => new(MapEdge.Left, 60, "starter_kit", static () => UIController.Instance?.InitPopupStarter_Kits())
    {
        Title = "StarterKit/Title",
        Level = GameSetting.LEVEL_UNLOCK_STARTER_KITS,
        IsOn = static () => IAPStarterKit.OpenStarterKit != 0,
    };

    /// <summary>
    /// TimeToTake both keeps the button there and feeds its clock, so at zero the button is off.
    /// </summary>
    public static MapButton StarterPack() => new(MapEdge.Left, 70, "starter_pack", static () => UIController.Instance?.InitIAPStaterPack())
    {
        Title = "StaterPack/Title",
        Level = IAPStaterPack.FirstLevel,
        IsOn = static () => IAPStaterPack.TimeToTake > TimeSpan.Zero,
        Time = static () => TimeLeft.Clock(IAPStaterPack.TimeToTake),
    };

    public static MapButton WelcomePack() => new(MapEdge.Left, 80, "welcome_pack", static () => UIController.Instance?.InitWelcomePack())
    {
        Title = "WelcomePack/Title",
        Level = IAPWelcomePack.FirstLevel,
        IsOn = static () => IAPWelcomePack.IsOn,
    };

    public static MapButton DailyOffer() => new(MapEdge.Left, 90, "daily_offer", static () => UIController.Instance?.InitIAPDailyOffer())
    {
        Title = "DailyOffer/Title",
        Level = DailyOfferController.FirstLevel,
        IsOn = static () =>
        {
            // Has to precede the next line, which reads IsOn as it stands after the day was
            // checked.
            DailyOfferController.CheckDay();
            return DailyOfferController.IsOn;
        },
        Time = static () => TimeLeft.Clock(DailyOfferController.Left),
    };

    public static MapButton SpinPack() => new(MapEdge.Left, 100, "spin_pack", static () => UIController.Instance?.InitSpinWheelPack())
    {
        Title = "SpinPack/Title",
        Level = GameSetting.LEVEL_UNLOCK_SPINPACK,
        IsOn = static () => IAPSpinPackController.IsOn,
        Time = static () => TimeLeft.InDays(IAPSpinPackController.Left),
    };

    // The gem of a won level has fallen into the piggy bank.
    private void GreetGem()
    {
        // Null while the piggy bank has no button. Otherwise this is the button or the arrow it is
        // folded behind, and the bubble appears beside whichever it is.
        if (btnPiggyBank is not { } piggy) return;
        // Hangs on the parent and not on the button, so that a hop or other scaling of the button
        // doesn't reach the bubble.
        var bubble = piggy.Parent!.Fill("ui/bubble", 0, 0, 90, 54, 0.4f).GameObject;
        // With SideButton at 64 this is 64 to the right and about 21 down.
        bubble.Position = piggy.Position + new Vector2(SideButton, -SideButton / 3);
        bubble.Text($"+{PiggyBankManage.piggyData.GemLevel}", -16, 5, 44, 36, 26, "Purple");
        bubble.Picture("ui/reward/gem", 20, 5, 34);
        bubble.LocalScale = Vector2.Zero;
        bubble.Add<CanvasGroup>();
        bubble.Add<UIBubbleAnimation>();
        bubble.Add<SelfDestroy>(static end => end.time = GreetTime);
    }
}
