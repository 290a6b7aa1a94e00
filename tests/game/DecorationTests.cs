using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class DecorationTests : DecorationFixture
{
    [Fact]
    public void A_mission_is_built_for_its_cards_in_the_look_that_was_chosen()
    {
        Open(cards: 3);
        Begin();
        Assert.Equal((3, 0), (Wallet.TotalCard, Built));
        TryLook(3);
        Decide();
        Assert.Equal((2, 1, 1), (Wallet.TotalCard, Built, Area.lstProcessMSB[0].process));
        Enter(1);
        Assert.Equal((1, 3, true), (Built, Area.ObjectOf(1).option, Area.ObjectOf(1).GameObject.ActiveSelf));
    }
}
