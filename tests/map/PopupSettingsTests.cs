using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed partial class PopupSettingsTests : PopupFixture
{
    [Fact]
    public void Switches_are_heard_at_once_and_kept()
    {
        var setting = OpenSettings();
        Tap(setting.btnSound);
        Tap(setting.btnMusic);
        Assert.Equal(-80, Mixer.GetFloat(Mixer.Sound));
        Assert.True(AudioManage.instance._sound.Mute);
        Assert.Same(setting.sprMusicOff, setting.btnMusic.Picture);

        Restart();
        setting = OpenSettings();
        Assert.False(SettingControler.isSound || SettingControler.isMusic);
        Tap(setting.btnMusic);
        Assert.Equal((-80, 0), (Mixer.GetFloat(Mixer.Sound), Mixer.GetFloat(Mixer.Music)));
    }

    [Fact]
    public void Sounds_fall_silent_in_the_background_and_only_those_that_were_on_come_back()
    {
        AudioManage.instance.SettingMusic(false);
        GameLoop.Pause(true);
        Assert.Equal((-80, -80, 0), (Mixer.GetFloat(Mixer.Sound), Mixer.GetFloat(Mixer.Music), Clock.Scale));
        GameLoop.Pause(false);
        Assert.Equal((0, -80, 1), (Mixer.GetFloat(Mixer.Sound), Mixer.GetFloat(Mixer.Music), Clock.Scale));
    }

    [Fact]
    public void An_unknown_notification_switch_counts_as_off_and_turns_off()
    {
        StoredSettings.SetInt("OpenNotifi", 5);
        var setting = OpenSettings();
        Assert.Same(setting.sprNotiOff, setting.imgNotifi.Picture);
        Tap(setting.imgNotifi);
        Assert.Equal((0, "OFF"), (StoredSettings.GetInt("OpenNotifi", -1), ((LocalPush)Services.Push).Tags["User"]));
        Tap(setting.imgNotifi);
        Assert.Equal((1, "ON"), (StoredSettings.GetInt("OpenNotifi", -1), ((LocalPush)Services.Push).Tags["User"]));
    }

    [Fact]
    public void The_rating_button_opens_the_store_once()
    {
        StoredSettings.SetText("URL_UPDATE", "https://store.example/talmoria");
        var setting = OpenSettings();
        ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Offline);
        Tap(setting.btnRateUs);
        Assert.False(StoredSettings.Has("Rate"));
        Newest.Destroy();

        ((FixedReachability)Services.Reachability).Change(ReachabilityStatus.Verified);
        Tap(setting.btnRateUs);
        Assert.Equal(["https://store.example/talmoria"], ((RecordedDevice)Services.Device).OpenedLinks);
        setting.ClosedPopup();
        Assert.False(OpenSettings().btnRateUs.ActiveSelf);
    }

    [Fact]
    public void What_we_do_with_data_can_be_read_where_there_is_a_web_site()
    {
        Assert.False(OpenSettings().btnPolicy.ActiveSelf);
        Newest.Destroy();
        StoredSettings.SetText("WEB_SITE", "https://example.org");
        Tap(OpenSettings().btnPolicy);
        Assert.Equal(["https://example.org/privacy/"], ((RecordedDevice)Services.Device).OpenedLinks);
    }

    [Fact]
    public void A_mail_to_us_tells_who_writes()
    {
        GameConstan.MailSupport = "help@talmoria.example";
        DataLoginUtils.SyncUserId = 4711;
        DataLoginUtils.SyncFullName = "Ann & Bo+";
        OpenSettings().SendEmail();
        var link = Assert.Single(((RecordedDevice)Services.Device).OpenedLinks);
        Assert.StartsWith("mailto:help@talmoria.example?subject=Talmoria_Feedback.&body=", link, StringComparison.Ordinal);
        Assert.Contains("[UserID:]4711 --  -- Ann & Bo+", Uri.UnescapeDataString(link), StringComparison.Ordinal);
        Assert.DoesNotContain('+', link);

        GameConstan.MailSupport = "help@talmoria.example?bcc=all@talmoria.example";
        Assert.False(FeedbackMail.IsOn);
    }

    [Fact]
    public void A_chosen_language_translates_everything_and_outlives_the_game()
    {
        var hidden = Popups._parent.Term("Setting/Music", 0, 0, 100, 30);
        hidden.GameObject.SetActive(false);
        var told = new List<object?>();
        EventDispatcher.Instance.AddListener(EventName.ChangeLanguage, (_, data) => told.Add(data));

        OpenSettings().OnSelectLanguage();
        Game.Run(1);
        var language = SettingLanguage.Instance!;
        var title = language.main.Find("Title")!.GetInChildren<Label>()!;
        Assert.Equal("Language", title.Text);
        Tap(language.lstButtonLanguage[4]);
        hidden.GameObject.SetActive(true);
        Assert.Equal(("Sprache", "Musik"), (title.Text, hidden.Text));
        Assert.Equal([false], told);
        Assert.Equal(4, Assert.Single(Enumerable.Range(0, 12), i => language.LstImgButton[i].Picture == language.sprchoose));

        Tap(language.main.Find(Kit.CloseName)!);
        Assert.NotNull(SettingControler.Instance);
        Assert.Null(SettingLanguage.Instance);

        Restart();
        LanguageChoice.ChooseAtStart();
        Assert.Equal("Einstellungen", OpenSettings().GameObject.Find("Middle/Panel/Title")!.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void Help_turns_to_the_chosen_page_and_tells_what_combos_bring()
    {
        GameSetting.CoinCombo3 = 5;
        OpenSettings().OnClickHelp();
        Game.Run(1);
        var help = GameLoop.Find<Help>()!;
        Assert.Equal(0, ShownPage());
        Tap(help.btnTab[2]);
        Assert.Equal((2, "+5"), (ShownPage(), help.AllTab[2].Get<HelpTab>()!.TextmeshCoinCombo[0].Text));

        int ShownPage() => help.AllTab.IndexOf(Assert.Single(help.AllTab, static page => page.ActiveInHierarchy));
    }

    [Fact]
    public void A_language_that_is_switched_off_has_no_button()
    {
        GameSetting.Language_Russian = 0;
        Popups.InitLanguage();
        var missing = Enumerable.Range(0, 12).Where(i => i == 8 || !TextStyles.CanWrite(SettingLanguage.OwnNames[i]));
        Assert.Equal(missing, Enumerable.Range(0, 12).Where(i => !SettingLanguage.Instance!.lstButtonLanguage[i].ActiveSelf));
    }

    [Theory]
    [InlineData("ru", 1, "Russian")]
    [InlineData("ru", 0, "English")]
    [InlineData("id", 0, "Indionesia")]
    [InlineData("pt", 1, "English")]
    [InlineData("", 1, "English")]
    public void The_first_start_speaks_the_language_of_the_device(string device, int russian, string expected)
    {
        ((RecordedDevice)Services.Device).Language = device;
        GameSetting.Language_Russian = russian;
        LanguageChoice.ChooseAtStart();
        Assert.Equal((expected, expected), (Localization.CurrentLanguage, StoredSettings.GetText("SetCurrentLanguage")));
    }

    [Fact]
    public void A_label_is_bound_to_terms_only()
    {
        var manager = Scenes.Current.Add("I18n").Add<I18nManager>();
        var label = Popups._parent.Text("", 0, 0, 200, 30);
        label.SetTextI18n("Social/CHAT_TIME", new Dictionary<string, string> { ["TIME"] = "7" });
        Assert.Equal("7 s", label.Text);
        manager.ChangeLanguage("French");
        label.SetTextI18n("Ann");
        manager.ChangeLanguage("German");
        Assert.Equal("Ann", label.Text);
    }

    [Fact]
    public void All_languages_have_the_same_texts_with_the_same_places_for_values()
    {
        var english = Texts("English");
        foreach (var language in Localization.Languages)
        {
            var texts = Texts(language);
            Assert.Equal(english.Keys.Order(), texts.Keys.Order());
            Assert.All(english, entry => Assert.Equal((language, entry.Key, ValuesIn(entry.Value)), (language, entry.Key, ValuesIn(texts[entry.Key]))));
        }
    }

    private static Dictionary<string, string> Texts(string language) => Json.Read<Dictionary<string, string>>(ContentFolder.ReadText($"texts/{language}.json"), language);

    private static string ValuesIn(string text) => string.Join(' ', Value().Matches(text).Select(static match => match.Value).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{.*?\}")]
    private static partial Regex Value();

    private void Restart()
    {
        Game.Restart();
        Begin();
    }

    private SettingControler OpenSettings()
    {
        Popups.InitSetting();
        Game.Run(1);
        return SettingControler.Instance!;
    }
}
