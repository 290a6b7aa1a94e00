namespace Talmoria;

// The boosters that were chosen for the level, and what the running level has used of them.
public static partial class GameSetting
{
    /// <summary>Food never burns.</summary>
    public static bool isNofire { get; set; }

    public static bool isDoubleCoin { get; set; }

    public static bool isUsingFaskcook { get; set; }

    /// <summary>Seconds that fast cooking takes.</summary>
    public static float valueBoost_6 { get; set; }

    /// <summary>Food has burnt in this level; for the daily tasks.</summary>
    public static bool BurnDaily { get; set; }

    /// <summary>Lets everything in the kitchen cook fast.</summary>
    public static void UsingBoostCook()
    {
        isUsingFaskcook = true;
        switch (IDRestaurant)
        {
            case 1:
                Common.TimeCookDonut = Common.TimeCookDonut_Juice = valueBoost_6;
                break;
            case 2:
                Common.Res2_TimeCookJuice = Common.Res2_TimeCookEgg = Common.Res2_TimeCookFlour = Common.Res2_TimeCookBread = valueBoost_6;
                break;
            case 3:
                Common.Res3_TimeCookJuice = Common.Res3_TimeCookCream = Common.Res3_TimeCookLobster = Common.Res3_TimeCookCrab = valueBoost_6;
                break;
            case 4:
                Common.Res4_TimeCookBurger = Common.Res4_TimeCookCoffee = Common.Res4_TimeCookHotdog = Common.Res4_TimeCookPotato = valueBoost_6;
                break;
            case 5:
                Common.Res5_TimeCookDuck = Common.Res5_TimeCookFish = Common.Res5_TimeCookJuice = Common.Res5_TimeCookMacaron = valueBoost_6;
                break;
        }
        for (var i = 0; i < ClockBase.Active.Count; i++) ClockBase.Active[i].OnUsingBoostCookfast();
    }

    /// <summary>Takes one of each chosen booster from the player.</summary>
    public static void OnUseBoostLevelscreen() { }

    public static void ResetAddScoreBoost() => BurnDaily = false;

    [OnGameStart]
    private static void ResetBoosters()
    {
        isNofire = isDoubleCoin = isUsingFaskcook = BurnDaily = false;
        valueBoost_6 = 0;
    }
}
