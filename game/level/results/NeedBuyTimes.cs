using System.Globalization;

namespace Talmoria;

/// <summary>Offers some more seconds after a missed goal.</summary>
public sealed partial class NeedBuyTimes : LevelOffer
{
    private const int Seconds = 30;

    protected override string Text => string.Format(CultureInfo.InvariantCulture, Localization.Translate("Gameplay/nmt1"), Seconds);

    protected override string Picture => "ui/boost/boost_8";

    protected override int Price => GameSetting.PriceBoost_8;

    protected override BOOST_TYPE Booster => BOOST_TYPE.BOOST8;

    protected override void Use()
    {
        GameSetting.CUS_NUM = Seconds;
        GameSetting.isNeedTimer = false;
        UIGameplayManager.Instance?.ShowLockClick(false);
        if (GameManage.Instance is { } level)
        {
            level._countNeedMoreTimes++;
            level.UsingBoost(true);
        }
        TopBar.instance?.ShowTimeUp(false);
    }

    protected override void Decline() => GameManage.Instance?.InitGameLose(1);

    [Template("UI/Gameplay/NeedBuyTime")]
    private static GameObject Build() => Build<NeedBuyTimes>("NeedBuyTime", "Boost_8");
}
