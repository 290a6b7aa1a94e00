namespace Talmoria;

/// <summary>Offers a second chance after the rule of a level was broken.</summary>
public sealed partial class UIChanceHandle : LevelOffer
{
    private LEVEL_TYPE levelType;

    protected override string Text => Localization.Translate(levelType switch
    {
        LEVEL_TYPE.NO_RECYLE => "2nd2",
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => "2nd4",
        _ => "2nd3",
    });

    protected override string Picture => levelType switch
    {
        LEVEL_TYPE.NO_RECYLE => "ui/level/no_trash_broken",
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => "ui/level/no_leave_broken",
        _ => "ui/level/no_burn_broken",
    };

    protected override int Price => GameSetting.PriceBoost_9;

    protected override BOOST_TYPE Booster => BOOST_TYPE.BOOST9;

    /// <summary>Tells which rule was broken.</summary>
    public void OnSetContent(LEVEL_TYPE type) => levelType = type;

    protected override void Use()
    {
        GameSetting.isUsedChanceBoost = true;
        GameSetting.isHungry = GameSetting.isItemFire = GameSetting.isItemRecebin = false;
        if (GameManage.Instance is { } level)
        {
            level._countBoostChance++;
            level.UsingBoost(false);
        }
        if (levelType == LEVEL_TYPE.NO_BURN) SaveFood();
        if (levelType == LEVEL_TYPE.NO_CUSTOMER_LEAVE) CalmGuests();
    }

    protected override void Decline()
    {
        var cause = GameSetting.isItemFire ? 2 : GameSetting.isItemRecebin ? 3 : GameSetting.isHungry ? 4 : 0;
        if (GameManage.Instance is { } level) level._endGame = level.InitGameLose(cause);
    }

    private static void SaveFood()
    {
        foreach (var station in ClockBase.Active.Where(static station => station._typeClock >= TypeClock.PAN1).ToArray())
        {
            station.ResetUsingBoost();
            station._clockEffect?.StopEffect();
            station.OnRevertClockImg();
        }
    }

    private static void CalmGuests()
    {
        foreach (var guest in GameSetting.LstCustomerCreate)
        {
            if (guest.MoveTarget == Target.GOTOBAR) guest.StatusObj?.TimeLest?.AddTimesBoost(GameData.OnGetTimeWait());
        }
    }

    [Template("UI/Gameplay/UIChance")]
    private static GameObject Build() => Build<UIChanceHandle>("UIChance", "Boost_9");
}
