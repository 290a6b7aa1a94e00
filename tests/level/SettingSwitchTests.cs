using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Switches in the settings and in a level that mean the same.</summary>
public sealed class SettingSwitchTests : CustomersFixture
{
    private static DataManager Data => DataManager.GetInstance();

    [Fact]
    public void Music_switched_on_in_the_pause_panel_is_heard()
    {
        Map();
        UIController.Instance!.InitSetting();
        Game.Run(1);
        SettingControler.Instance!.SettingMusic();
        SettingControler.Instance.ClosedPopup();
        Game.Run(1);
        Begin(3);
        TopBar.instance!.PauseGame();
        Game.Run(1);
        var pause = GameLoop.Find<PauseGameControll>()!;
        pause.SettingMusic();
        pause.ContinusGame();
        Game.Run(1);
        Assert.Equal((true, 0f, false), (AudioManage.isPlayMusic, Mixer.GetFloat(Mixer.Music), AudioManage.instance.Music.Mute));
    }

    [Fact]
    public void The_pencil_in_the_settings_is_there_only_when_it_works()
    {
        Map();
        UIController.Instance!.InitSetting();
        Game.Run(1);
        var pencil = SettingControler.Instance!.btnChangeProfile;
        if (!pencil.ActiveInHierarchy) return;
        Taps.Press(pencil);
        Game.Run(0.5);
        Assert.DoesNotContain(Localization.Translate("Social/UNEXPECTED_ERROR_MSG"), GameLoop.All<Label>().Select(static label => label.Text));
    }

    private void Map()
    {
        AnyContent.Use();
        ConnectDB.LoadDataGame();
        (Data.GetDataWorld(1).UnlockState, Data.GetDataWorld(1).KeyUnlock) = (3, 11);
        Data.SetTutorial("TUTORIAL_REPLAY", 1);
        Game.Load("SceneMap1");
        Game.Run(1);
    }
}
