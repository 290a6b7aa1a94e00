/*
 * Gives a drinks station its cook time, upgrade levels and filling length for the current
 * restaurant. SetData takes ValuesAtStart when a drink begins, and PlayAnimRot takes
 * ValuesAtNozzle before it looks for an empty cup. Both sets go through Take into the same fields
 * of the station, so the later call wins. Restaurants without an arm of their own end in
 * ValuesOfTable, which asks by upgrade item.
 */
namespace Talmoria;

// Times, upgrade levels and lengths of animations in each restaurant.
public sealed partial class ClockJuice
{
    /// <summary>
    /// Seconds. PlayEffect divides by the cook time, so at drink level 1 the filling runs at 0.7 /
    /// 0.1 = 7 times its speed.
    /// </summary>
    private const float LessonTime = 0.1f;
    private const int LessonLevel = 4;

    /// <summary>What a restaurant sets; the rest stays as it was.</summary>
    private readonly record struct Values(float? CookTime, int? Drink, int? Machine, float? Filling);

    // The first drink of all comes at once, so that the lesson doesn't wait for it.
    private static bool IsFirstDrink =>
        TutorialManage.Instance is { isTutorial: true }
        || (GameData.OnGetLevel(0) == LessonLevel && !GameSetting.HasTutorial($"Tutorial{GameSetting.IDWorldMap}{LessonLevel}"));

    private static float ByLevel(int level, float first, float second, float third, float other) =>
        level switch { 1 => first, 2 => second, 3 => third, _ => other };

    /// <summary>
    /// Null keeps the field: restaurant 5 starts with a cook time only, so both levels and the
    /// filling length remain from before.
    /// </summary>
    private void Take(in Values values)
    {
        TimeCook = values.CookTime ?? TimeCook;
        LevelUpJuice = values.Drink ?? LevelUpJuice;
        lvUpMachine = values.Machine ?? lvUpMachine;
        timeAnimActive = values.Filling ?? timeAnimActive;
    }

    private Values ValuesAtStart() => Restaurant switch
    {
        1 => new(
            IsFirstDrink ? LessonTime : Common.TimeCookDonut_Juice,
            GameSetting.DonutJuice_Up,
            GameSetting.DonutMachine_Juice_Up,
            ByLevel(GameSetting.DonutJuice_Up, 0.7f, 1.233f, 1.067f, 4)),
        2 => new(Common.Res2_TimeCookJuice, GameSetting.Res2_Juice_Up, GameSetting.Res2_Machine_Juice_Up, 1.167f),
        3 => new(Common.Res3_TimeCookJuice, GameSetting.Res3_Juice_Up, GameSetting.Res3_MachineJuice_Up, ByLevel(GameSetting.Res3_MachineJuice_Up, 1.833f, 1.567f, 1.433f, 1.833f)),
        4 => new(Common.Res4_TimeCookCoffee, GameSetting.Res4_Juice_Up, null, ByLevel(GameSetting.Res4_JuiceMachine_Up, 3.667f, 3.8f, 3, 3.667f)),
        5 => new(Common.Res5_TimeCookJuice, null, null, null),
        6 => new(Common.Res6_TimeCookJuice, GameSetting.Res6_Juice_Up, null, 1.667f),
        7 => new(Common.Res7_TimeCookJuice, GameSetting.Res7_Juice_Up, null, 1.667f),
        8 => new(Common.Res_TimeCookPan1, GameSetting.Res_Item7_Up, null, 1.167f),
        9 => new(Common.Res_TimeCookPan1, GameSetting.Res_Item7_Up, GameSetting.Res_Item1_Up, 1),
        _ => ValuesOfTable(),
    };

    /// <summary>
    /// The machine level must be known here, since PlayAnimRot searches only that many cups. A
    /// later SetData replaces the length, in restaurant 2 from 5 to 1.167.
    /// </summary>
    private Values ValuesAtNozzle() => Restaurant switch
    {
        1 => new(Common.TimeCookDonut_Juice, GameSetting.DonutJuice_Up, GameSetting.DonutMachine_Juice_Up, 4),
        2 => new(Common.Res2_TimeCookJuice, GameSetting.Res2_Juice_Up, GameSetting.Res2_Machine_Juice_Up, 5),
        3 => new(Common.Res3_TimeCookJuice, GameSetting.Res3_Juice_Up, GameSetting.Res3_MachineJuice_Up, 4.5333f),
        4 => new(null, GameSetting.Res4_Juice_Up, GameSetting.Res4_JuiceMachine_Up, null),
        6 => new(null, GameSetting.Res6_Juice_Up, GameSetting.Res6_JuiceMachine_Up, null),
        8 => new(Common.Res_TimeCookPan1, null, GameSetting.Res_Item1_Up, 1.167f),
        9 => new(Common.Res_TimeCookPan1, null, GameSetting.Res_Item1_Up, 1),
        _ => ValuesOfTable(),
    };

    private Values ValuesOfTable()
    {
        // Read first because the cook time depends on it.
        var machine = LevelOf(idJuiceMachine);
        return new(ConnectDB.GetDozadudTime(Restaurant, idJuiceMachine, machine)[0], LevelOf(idJuice), machine, null);
    }
}
