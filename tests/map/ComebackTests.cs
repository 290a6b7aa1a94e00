using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ComebackTests : MapViewFixture
{
    [Fact]
    public void A_newer_version_thanks_once_with_a_gift_that_is_kept_whatever_happens_next()
    {
        Visit("1.2.0");
        Assert.Null(ThankUpdateVersion.Instance);

        // Whoever leaves without the gift is thanked again.
        Visit("1.10.0");
        Assert.NotNull(ThankUpdateVersion.Instance);
        Visit("1.10.0");
        var gems = GameConstan.GetGem();
        Taps.Press(ThankUpdateVersion.Instance!.GameObject.GetAll<Button>().Single().GameObject);
        Game.Step(2);
        Assert.Equal(gems + 5, GameConstan.GetGem());
        // It has made room for the gift, and doesn't come back after it.
        Assert.Null(ThankUpdateVersion.Instance);
        Game.Run(3);
        Assert.NotNull(BoxReward2020.Instance);
        Game.Celebrate();
        Assert.DoesNotContain(UIController.Instance!._parent.Children, static popup => popup.Get<ThankUpdateVersion>() != null);

        Visit("1.10.0");
        Assert.Equal((null, gems + 5), (ThankUpdateVersion.Instance, GameConstan.GetGem()));
    }

    private void Visit(string version)
    {
        Game.Restart();
        ((RecordedDevice)Services.Device).AppVersion = version;
        if (!StoredSettings.Has("ThanksVersion")) StoredSettings.SetText("ThanksVersion", version);
        Open(change: static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1));
        if (Game.RunUntil(static () => ThankUpdateVersion.Instance != null, 6)) Game.Run(1);
    }
}
