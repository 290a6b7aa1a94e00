/*
 * Tests small popups outside the levels: the news gift, the newsletter form, the player's name and
 * the sign for coming levels. Each test creates its popup under the common popup parent, lets it
 * run for a second where it has to open, and then checks the stored settings, the gems or whether
 * the popup is still alive.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ChanceSmallTests : PopupFixture
{
    [Fact]
    public void News_give_their_gift_once()
    {
        Popups.InitWhatNew();
        Game.Run(1);
        var claim = Newest.Get<WhatNew>()!.btnYes;
        // Pressed twice with no frame in between, so a gift given per press would store 60 instead
        // of 30.
        Taps.Press(claim);
        Tap(claim);
        Assert.Equal((30, Services.Device.AppVersion), (StoredSettings.GetInt("TIME_INFINITY_HEART"), StoredSettings.GetText("ThanksVersion")));
    }

    [Fact]
    public void Signing_up_for_news_takes_an_address_and_consent_and_is_rewarded_once()
    {
        var gems = GameConstan.GetGem();
        // Refused are an address without a dot after the @, one with a long ending, and a
        // well-formed one without consent. The last two are accepted, yet the gems grow by 5 only
        // once.
        foreach (var (address, accepts, isTaken) in new[] { ("cook@kitchen", true, false), ("cook@kitchen.museum", true, false), (" cook.2-x@my.kitchen.org ", false, false), ("head.cook@my.kitchen.org", true, true), ("cook@kitchen.org", true, true) })
        {
            var popup = Templates.Create<UIComingSoonHandle>(Popups._parent);
            popup.GameObject.SetActive(true);
            Game.Run(1);
            popup.inputField.Text = address;
            popup.toggleAccept.IsOn = accepts;
            Taps.Press(popup.btnSubcribe);
            Tap(popup.btnSubcribe);
            // The address stands on both sides so that a failure names the case it belongs to.
            Assert.Equal((address, isTaken), (address, !Alive(popup)));
            // A refused form stays open, so it is cleared away before the next case.
            Popups._parent.DestroyChildren();
            Game.Step(2);
        }
        Assert.Equal(gems + 5, GameConstan.GetGem());
    }

    [Fact]
    public void The_newsletter_has_a_page_of_its_own_where_there_is_a_web_site()
    {
        StoredSettings.SetText("WEB_SITE", "https://example.org");
        var popup = Templates.Create<UIComingSoonHandle>(Popups._parent);
        popup.GameObject.SetActive(true);
        Game.Run(1);
        Tap(popup.GameObject.GetAll<Button>().Single(static button => button.Name == "wide_blue"));
        // The stored site address gets the newsletter path appended and opens in the browser, in
        // place of the form.
        Assert.Equal(["https://example.org/newsletter/"], ((RecordedDevice)Services.Device).OpenedLinks);
        Assert.False(Alive(popup));
    }

    [Theory]
    [InlineData("  ", "")]
    [InlineData("Mia", "Mia")]
    public void A_player_always_has_a_name(string written, string stored)
    {
        var popup = Templates.Create<NamePopup>(Popups._parent);
        popup.GameObject.SetActive(true);
        Game.Run(1);
        popup.NameIput.Text = written;
        Tap(popup.btnConfirm);
        // Two spaces count as no name, and the suggested random name is stored instead.
        Assert.Equal(stored.Length > 0 ? stored : popup.NameRandom.Text, StoredSettings.GetText("NamePlayer"));
        Assert.False(Alive(popup));
    }

    [Fact]
    public void The_sign_of_more_levels_shows_from_forty_keys_on()
    {
        GameSetting.GoTo(1);
        var save = DataManager.GetInstance().GetDataWorld(1);
        save.TotalKeys = 39;
        AnimComingSoon.AddTo(Popups._parent);
        Assert.False(Newest.ActiveSelf);
        save.TotalKeys = 40;
        // The sign doesn't follow the number of keys by itself; this event makes it look again.
        EventDispatcher.Instance.Dispatch(EventName.ChangeActiveCoomingSoon, null);
        Tap(Newest);
        Assert.NotNull(GameLoop.Find<ComingSoon>());
    }
}
