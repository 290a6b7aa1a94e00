using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A map with season and bonus passes that have begun.</summary>
public abstract class PassFixture : MapViewFixture
{
    protected static DataBonusPass Bonus => DataManager.GetInstance().GetCurrentBonusPass();

    protected static void Begin() => SeasonPassControl.Begin(new SeasonPassConfig { id_ssp = 1, id_bundle = 1, time_from = In(-1), time_to = In(29) });

    protected static void Begin(string tiers) =>
        BonusPassController.Begin(new DataEventBonusPass { id = 1, id_bonus_pass = 1, levelX3 = 15, time_from = In(-1), time_to = In(11), data_pass = tiers });

    protected static string In(double days) => GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(days));

    protected static PassRow Row(PassScreen screen, int tier) => screen.GameObject.GetAll<PassRow>().ElementAt(tier);

    protected void Press(PassSlot slot)
    {
        slot.Click();
        Game.Run(0.3);
    }
}
