/*
 * Builds sample windows with fixed texts and amounts in place of a player's data. Each method is
 * registered under a template name and hands Popup.Window a size and a callback; the callback puts
 * pieces on the window's panel and, in some windows, starts an entrance animation on finished
 * pieces. Positions count from the middle, with y upwards, so the rows and grids are computed
 * around zero.
 */
namespace Talmoria.Gallery;

/// <summary>Windows made of the kit's pieces, to choose from and to compare with.</summary>
internal sealed class KitSamples : PopupBase
{
    [Template("Kit/Goal")]
    private static GameObject Goal() => Popup.Window<KitSamples>("Goal", 560, 607, (window, popup) =>
    {
        window.Title("").Text = "Level 24";
        window.Close(popup.Hide);
        var panel = window.Panel;
        panel.Row("ui/level/goal_dishes", "Serve 30 dishes", 0, 187, 470);
        panel.Row("ui/level/limit_time", "In 90 seconds", 0, 99, 470);
        panel.Row("ui/level/no_burn", "Burn nothing", 0, 11, 470);
        panel.Divider(-54);
        (int Booster, BoosterSlot.Look Look)[] slots =
        [
            (1, BoosterSlot.Look.Owned), (6, BoosterSlot.Look.Chosen), (3, BoosterSlot.Look.Infinite), (11, BoosterSlot.Look.Empty),
            (26, BoosterSlot.Look.Locked),
        ];
        // Five slots 92 apart run from -184 to 184. The 2 is the middle index, so another number
        // of slots needs another centre.
        for (var i = 0; i < slots.Length; i++) panel.Booster(slots[i].Booster, (i - 2) * 92, -118).Show(slots[i].Booster, slots[i].Look, 3);
        window.PopIn(panel.WideButton("Play", 0, -232, 240));
    });

    [Template("Kit/Complete")]
    private static GameObject Complete() => Popup.Window<KitSamples>("Complete", 533, 480, (window, popup) =>
    {
        window.Title("").Text = "Level complete!";
        window.Close(popup.Hide);
        var panel = window.Panel;
        // The outer stars mirror each other in place and tilt; the third uses the empty picture,
        // so the window shows two of three.
        panel.Picture("ui/star", -133, 87, 113).GameObject.LocalRotation = 12;
        panel.Picture("ui/star", 0, 107, 147);
        panel.Picture("ui/star_empty", 133, 87, 113).GameObject.LocalRotation = -12;
        panel.Reward(14, "+640", -147, -40, 92);
        panel.Reward(15, "+2", 0, -40, 92);
        panel.Reward(17, "x1", 147, -40, 92);
        window.PopIn(panel.WideButton("Reload", -123, -172, 207, Tone.Orange), panel.WideButton("OK", 123, -172, 207));
    });

    [Template("Kit/Shop")]
    private static GameObject Shop() => Popup.Window<KitSamples>("Shop", 1160, 527, (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -77);
        var tabs = window.Tabs(-473);
        foreach (var term in (string[])["Buy", "IAPSeasonPass/Coin", "IAPSeasonPass/Boost", "Free"]) tabs.Add(term, 160);
        var title = window.Title("", Tone.Blue, 373);
        title.Text = "Shop";
        // The label sits inside another object of the title, so that parent is moved and the label
        // goes along with it.
        title.GameObject.Parent!.AnchoredPosition = new Vector2(373, 293);
        window.Close(popup.Hide);
        Tone[] tones = [Tone.Blue, Tone.Green, Tone.Pink, Tone.Gold];
        // Columns stand at -134, 58, 250 and 442, 192 apart for cards 187 wide. The offset 58
        // leaves the left side to the chest, whose right edge at -227 meets the first column.
        // Amounts grow with the square: 20, 80, 180, 320 above, and 500, 2000, 4500, 8000 below
        // for 10, 40, 90, 160.
        for (var i = 0; i < 4; i++)
        {
            var card = panel.Card(tones[i], $"{20 * (i + 1) * (i + 1)}", (i - 1) * 192 + 58, 115, 187, 228);
            card.Picture("ui/reward/gems_3", 0, 14, 104);
            card.WideButton("Buy", 0, -70, 138, height: 56);
            card = panel.Card(tones[i], $"{500 * (i + 1) * (i + 1)}", (i - 1) * 192 + 58, -122, 187, 228);
            card.Picture("ui/reward/coins_3", 0, 14, 104);
            card.IconButton("ui/reward/gem", $"{10 * (i + 1) * (i + 1)}", 0, -70, 138, Tone.Orange, 56);
        }
        var chest = panel.Card(Tone.Purple, "Feast chest", -387, 0, 320, 460);
        chest.Picture("ui/chest/gold_open", 0, 50, 200);
        (int Type, string Count)[] rewards = [(15, "200"), (14, "5 000"), (10, "x5"), (0, "2 h")];
        for (var i = 0; i < rewards.Length; i++) chest.Reward(rewards[i].Type, rewards[i].Count, (i - 1.5f) * 67, -92, 63);
        chest.WideButton("Buy", 0, -182, 227, height: 67);
    });

    [Template("Kit/Chance")]
    private static GameObject Chance() => Popup.Window<KitSamples>("Chance", 600, 332, (window, popup) =>
    {
        window.Banner("stage/chance_banner", "", Tone.Blue).Text = "Second chance!";
        window.Close(popup.Hide);
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -95);
        // The clock is added to the ring's own object, so its 0, 0 is the ring's place and not the
        // panel's.
        panel.Picture("stage/chance_ring", 0, 314, 150).GameObject.Icon("ui/clock", 0, 0, 92, 92);
        panel.Picture("stage/dish_burnt", -153, 33, 175);
        panel.Picture("kitchen/dial/arrow", 0, 33, 61).GameObject.LocalRotation = 90;
        panel.Picture("dish/donuts", 153, 33, 175);
        panel.Text("Some food got burnt. Turn back the clock?", 0, -70, 520, 40, 23);
        // The buttons differ in width, so their centres are not mirrored: one covers -267 to -47,
        // the other -33.5 to 233.5.
        var free = panel.IconButton("ui/clock", "Free", -157, -153, 220, Tone.Blue, 75);
        var pay = panel.IconButton("ui/gem", "12", 100, -153, 267, Tone.Green, 81);
        window.BounceIn(MoveType.MoveDownToUp, free, pay);
    }, "ui/panel");

    [Template("Kit/Win")]
    private static GameObject Win() => Popup.Window<KitSamples>("Win", 640, 333, (window, popup) =>
    {
        window.Banner("stage/win_banner", "").Text = "Level complete!";
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -121);
        panel.Picture("stage/star_big", -143, 318, 142).GameObject.LocalRotation = 12;
        panel.Picture("stage/star_big", 143, 318, 142).GameObject.LocalRotation = -12;
        // Added last so that it lies over the outer stars: its left edge at -89.5 reaches past the
        // left star's right edge at -72.
        panel.Picture("stage/star_big", 0, 345, 179);
        (int Type, string Count)[] rewards = [(14, "+640"), (15, "+2"), (17, "+1"), (16, "+1")];
        // ToArray builds the cells here, once. A lazy query would create them only when it is
        // walked, and again at each further walk.
        var cells = rewards.Select((reward, i) => panel.BigReward(reward.Type, reward.Count, (i - 1.5f) * 136, 32).Back).ToArray();
        panel.Counter("ui/star", -136, -60, 227, "+45", height: 48);
        panel.Counter("ui/heart", 136, -60, 227, "+28", height: 48);
        window.FadeIn(cells);
        window.PopIn(panel.IconButton("ui/coin", "x2", -155, -140, 220, Tone.Orange, 75), panel.WideButton("Clam", 100, -140, 280, height: 82));
    }, "ui/panel");

    [Template("Kit/Pieces")]
    private static GameObject Pieces() => Popup.Window<KitSamples>("Pieces", 1000, 560, (window, popup) =>
    {
        window.Title("", Tone.Purple).Text = "Pieces";
        window.Close(popup.Hide);
        var panel = window.Panel;
        var tones = Enum.GetValues<Tone>();
        for (var i = 0; i < tones.Length; i++)
        {
            // Five to a row, with whole-number division for the row: i = 7 stands in column 2 of
            // row 1, at x 0 and y 96. That one is switched off to show the disabled look.
            panel.WideButton("Play", (i % 5 - 2) * 180, 170 - i / 5 * 74, 170, tones[i], 66).Interactable = i != 7;
        }
        panel.Counter("ui/reward/coin", -380, 25, 153, "2 480", () => { });
        panel.Counter("ui/reward/gem", -200, 25, 153, "35", () => { });
        panel.Counter("ui/clock", -20, 25, 147, "1:24");
        panel.Switch(110, 25).IsOn = true;
        panel.Switch(230, 25);
        panel.Input("FindTeam/Search", 380, 25, 170);
        Tone[] bars = [Tone.Gold, Tone.Green, Tone.Blue, Tone.Pink, Tone.Purple, Tone.Red];
        // Share and label rise together, from 0.05 and 5 % to 1 and 100 % at the sixth bar, so a
        // seventh would overrun.
        for (var i = 0; i < bars.Length; i++) panel.Progress((i % 3 - 1) * 300, -40 - i / 3 * 44, 280, bars[i], 0.05f + i * 0.19f, $"{i * 19 + 5} %");
        for (var i = 0; i < 10; i++) panel.Reward(i * 5, $"x{i + 1}", (i - 4.5f) * 90, -170);
        panel.RoundButton("ui/button/help", 440, 96, 60);
        // Puts a bold tag, right-to-left Hebrew, Latin letters and joined emoji into one line, to
        // show how Said lays them out together.
        panel.Said("<b>שלום</b> Anna 👩‍🍳❤️!", -300, -238, 330, 34, 22);
        panel.Said("A player whose name is much too long for its place", 0, -238, 220, 34, 22);
        panel.Waiting(330, -238, size: 60);
    });
}
