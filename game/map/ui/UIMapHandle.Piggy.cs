namespace Talmoria;

// The piggy bank on the map: it opens by itself when it begins, can be opened, and is full.
public sealed partial class UIMapHandle
{
    private const int FirstStage = 1;
    private const int OpenStage = 2;
    private const int FullStage = 3;

    [MapPopup(MapMoment.First, 10)]
    private static bool PayOutPiggyBank() => PiggyBankManage.PayOut();

    [MapPopup(MapMoment.OfferAfterLevel, 50)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool CheckInitPiggy()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_PIGGY_BANK) return false;
        PiggyBankManage.CheckPiggyData();
        var stage = PiggyBankManage.PIGGY_SHOW + 1;
        var isReached = stage switch
        {
            FirstStage => true,
            OpenStage => PiggyBankManage.CanOpen,
            FullStage => PiggyBankManage.IsFull,
            _ => false,
        };
        if (!isReached || PiggyBankManage.Left <= TimeSpan.Zero) return false;
        PiggyBankManage.PIGGY_SHOW = stage;
        return MakeOffer(static popups => popups.InitPiggyBank());
    }
}
