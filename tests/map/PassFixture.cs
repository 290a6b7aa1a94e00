using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A map with season and bonus passes that have begun.</summary>
public abstract class PassFixture : MapViewFixture
{
    protected static DataBonusPass Bonus => DataManager.GetInstance().GetCurrentBonusPass();

    protected static void Begin() => Events.BeginSeason();

    protected static void Begin(string tiers) => Events.BeginBonusPass(tiers);

    protected static string In(double days) => Events.In(days);

    protected static PassRow Row(PassScreen screen, int tier) => screen.GameObject.GetAll<PassRow>().ElementAt(tier);

    protected void Press(PassSlot slot)
    {
        slot.Click();
        Game.Run(0.3);
    }
}
