namespace Talmoria;

/// <summary>Offers three more guests after a missed goal.</summary>
public sealed partial class NeedBuyCus : LevelOffer
{
    private const int Guests = 3;

    protected override string Text => Localization.Translate("Gameplay/nmc3");

    protected override string Picture => "ui/boost/boost_7";

    protected override int Price => GameSetting.PriceBoost_7;

    protected override BOOST_TYPE Booster => BOOST_TYPE.BOOST7;

    protected override void Use()
    {
        if (GameManage.Instance is not { } level) return;
        GameSetting.CUS_NUM = level.CusNum_Level = level.totalCusLevel = Guests;
        if (TopBar.instance?.txtCUS_NUM is { } left) left.Text = $"{Guests}";
        level._countNeedMorCus++;
        level.UsingBoost(true);
        TopBar.instance?.ShowCloseCus(false);
    }

    protected override void Decline() => GameManage.Instance?.InitGameLose(1);

    [Template("UI/Gameplay/NeedBuyCus")]
    private static GameObject Build() => Build<NeedBuyCus>("NeedBuyCus", "Gameplay/nmc1");
}
