namespace Talmoria;

// The piggy bank on the map: it opens by itself when there are gems enough to take, and when it is full.
public sealed partial class UIMapHandle
{
    private const int OpenStage = 2;
    private const int FullStage = 3;

    [MapPopup(MapMoment.OfferAfterLevel, 50)]
    [MapPopup(MapMoment.DrawnOffer)]
    public static bool CheckInitPiggy()
    {
        if (GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_PIGGY_BANK) return false;
        PiggyBankManage.CheckPiggyData();
        var stage = Math.Max(PiggyBankManage.PIGGY_SHOW + 1, OpenStage);
        var isReached = stage switch
        {
            OpenStage => PiggyBankManage.CanOpen,
            FullStage => PiggyBankManage.IsFull,
            _ => false,
        };
        if (!isReached || PiggyBankManage.Left <= TimeSpan.Zero) return false;
        PiggyBankManage.PIGGY_SHOW = stage;
        return MakeOffer(static popups => popups.InitPiggyBank());
    }
}
