/*
 * Checks when the advertisement for another game comes up on the map and where it leads. Write
 * stores the settings for it, ComesAtNextStart restarts the game and looks for the popup, and
 * opened links are read from the recorded device. The clock of the game is moved by hand to reach
 * the next day.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Another game of the house, shown on the map.</summary>
public sealed class OtherGameTests : MapViewFixture
{
    private const string Link = "https://example.org/game";

    [Fact]
    public void It_is_shown_after_some_starts_so_often_a_day_until_the_player_has_gone_there()
    {
        Write(1, perDay: 1, between: 2);
        // With two starts between and one showing a day, only the second start shows it. The later
        // ones meet the daily limit.
        Assert.Equal([false, true, false, false, false], Enumerable.Range(0, 5).Select(_ => ComesAtNextStart()));
        Game.Time.UtcNow = Game.Time.UtcNow.AddDays(1);
        Assert.Equal([false, true], Enumerable.Range(0, 2).Select(_ => ComesAtNextStart()));
        // Besides the close button there is just one other, which opens the link.
        Taps.Press(AdsCrossControl.intance!.GameObject.GetAll<Button>().Single(static button => button.Name != Kit.CloseName).GameObject);
        Game.Run(1);
        Assert.Equal([Link], ((RecordedDevice)Services.Device).OpenedLinks);
        Game.Time.UtcNow = Game.Time.UtcNow.AddDays(1);
        Assert.Equal([false, false], Enumerable.Range(0, 2).Select(_ => ComesAtNextStart()));
    }

    [Fact]
    public void It_stays_away_when_it_is_switched_off()
    {
        // The other numbers would allow it at the very first start, so only the switch can keep it
        // away.
        Write(0, perDay: 5, between: 1);
        Assert.False(ComesAtNextStart());
    }

    [Fact]
    public void The_list_of_them_leads_to_each()
    {
        Open();
        (GameSetting.LstAppName, GameSetting.LstLinkGoodglePlay) = (["Soup Rush", "Noodle Night"], ["https://example.org/soup", Link]);
        var list = Templates.Create<MorgameManage>(Scenes.Find("Canvas")!);
        list.GameObject.SetActive(true);
        Game.Run(1);
        // Names and links belong together by position. Pressing the last item must open the second
        // link, not the first.
        Taps.Press(list.GameObject.GetAll<AppItem>().Last().GameObject.GetInChildren<Button>()!.GameObject);
        Game.Run(0.5);
        Assert.Equal([Link], ((RecordedDevice)Services.Device).OpenedLinks);
    }

    private bool ComesAtNextStart()
    {
        Game.Restart();
        // The lesson Tutorial11 is marked as done before the map opens.
        Open(change: static () => DataManager.GetInstance().SetTutorial("Tutorial11", 1));
        Game.Run(3);
        return AdsCrossControl.intance != null;
    }

    private static void Write(int isOn, int perDay, int between)
    {
        StoredSettings.SetText(VersionFile.Installed, "1");
        DataFolder.WriteText("Database/MoreGame.json", $$"""
            { "ShowPopup": { "State": "{{isOn}}" }, "LinkGame": { "State": "{{Link}}" }, "NumShowInDay": { "State": "{{perDay}}" }, "NumOpenGameAndShow": { "State": "{{between}}" } }
            """);
    }
}
