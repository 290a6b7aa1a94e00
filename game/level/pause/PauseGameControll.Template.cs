/*
 * Builds the pause window and ties its buttons to the methods of the panel. The boosters and the
 * goals get separate areas around the same centre, because CheckShowBoost turns on just one of
 * them. The fields filled here are read as soon as the panel is enabled.
 */
namespace Talmoria;

public sealed partial class PauseGameControll
{
    private const float SlotStep = 98;

    [Template("UI/Gameplay/Pause")]
    private static GameObject Build() => Popup.Window<PauseGameControll>("Pause", 620, 470, static (window, pause) =>
    {
        pause.imgBG = window.Back;
        pause.txtLevel = window.Title("", Tone.Blue);
        // The close button takes the same way as the wide one below, so it too spends the marked
        // boosters.
        window.Close(pause.ContinusGame);
        var panel = window.Panel;
        pause.BuildBoosters(pause.boosterRow = panel.Area("Boosters", 0, 0, 0, 0));
        pause.BuildGoals(pause.goalRows = panel.Area("Goals", 0, 0, 0, 0));
        panel.Divider(12);
        panel.RoundButton("ui/button/home", -165, -64, 76, pause.ClickBackMap);
        panel.RoundButton("ui/button/replay", -55, -64, 76, pause.ResetGame);
        pause.imgSound = panel.RoundButton("ui/button/sound_on", 55, -64, 76, pause.SettingSound).Image!;
        pause.imgMusic = panel.RoundButton("ui/button/music_on", 165, -64, 76, pause.SettingMusic).Image!;
        window.PopIn(panel.WideButton("Pause/Continue", 0, -166, 320, height: 86, click: Kit.Closing(pause.ContinusGame)));
    });

    private void BuildGoals(GameObject rows)
    {
        // ShowGoal counts on this order: index 0 is the row for the goal, index 1 the row for the
        // rule.
        goals = [Row(118), Row(56)];

        (Image, Label) Row(float y)
        {
            var row = rows.Fill("ui/panel/row", 0, y, 480, 54, 0.7f).GameObject;
            return (row.Icon("ui/level/goal_coins", -194, 1, 46, 46), row.Text("", 32, 2, 380, 42, 26, align: HorizontalAlign.Left));
        }
    }

    private void BuildBoosters(GameObject panel)
    {
        // Both arrays are read by position in PlayBooster.All, so the three must keep the same
        // order. A booster added there without an entry in each would throw when the window is
        // built.
        Action[] taps = [OnclickBoost1, OnclickBoost6, OnclickBoost3, OnclickBoost11, OnclickBoost26];
        string[] changeTypes = ["SPUPER_COOK_GAMEPAUSE", "FAST_COOK_GAMEPAUSE", "DOUBLECOIN_GAMEPAUSE", "COMBO_GAMEPAUSE", "HELPINGHAND_GAMEPAUSE"];
        boosters =
        [
            .. PlayBooster.All.Select((booster, i) =>
            {
                // Turn sets the place on the panel, while i only finds the matching tap. Turn 0
                // lies at (0 - 2) * 98 = -196, turn 2 in the middle.
                var slot = panel.Booster(booster.Id, (booster.Turn - 2) * SlotStep, 88, 92, taps[i]);
                return new PauseBooster(booster, changeTypes[i], slot, slot.GameObject.Text("", 0, -34, 84, 28, 21, "Plum"));
            }),
        ];
        foreach (var booster in boosters) booster.CountDown();
        RecommentBubble = panel.Picture("ui/bubble", 0, 0, 42).GameObject;
        RecommentBubble.Pivot = new Vector2(0.5f, 0.1f);
        RecommentBubble.Icon("ui/star", 0, 4, 29, 29);
        RecommentBubble.SetActive(false);
    }
}
