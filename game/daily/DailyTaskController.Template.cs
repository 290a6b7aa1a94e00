namespace Talmoria;

public sealed partial class DailyTaskController
{
    private const float BarWidth = 760;
    private const float BarMiddle = 10;

    private static GameObject BubbleOver(GameObject chest, IReadOnlyList<(REWARD_TYPE, int)> rewards)
    {
        var width = 36 + rewards.Count * 78;
        var bubble = chest.Parent!.Fill("ui/panel/tooltip", chest.AnchoredPosition.X, 129, width, 104, 0.9f).GameObject;
        bubble.Name = "Bubble";
        bubble.Picture("ui/panel/tooltip_tip", 0, -56, 40);
        bubble.Rewards(rewards, 0, 3, 70, 8);
        bubble.LocalScale = new Vector2(0.7f);
        bubble.TweenScale(1, 0.2f).Ease(Ease.OutBack);
        return bubble;
    }

    [Template("Prefabs/DailyTask")]
    private static GameObject Build() => Popup.Window<DailyTaskController>("DailyTask", 1080, 560, static (window, popup) =>
    {
        var panel = window.Panel;
        panel.AnchoredPosition = new Vector2(0, -66);
        window.Title("DailyTask/Title", Tone.Green, 640);
        window.Head("feature/title/tasks", 262, 12);
        panel.Time(static () => Left, -408, 254, 186, 44).Ended = popup.ShowDay;
        popup.scrollDaily = panel.Scroll(0, -86, 1000, 354);
        var well = panel.Fill("ui/panel/inner", 0, 153, 990, 120).GameObject;
        well.Name = "Chests";
        well.Picture("ui/reward/medal", -440, 8, 76);
        popup.txtNumberDone = well.Text("", -440, -44, 90, 32, 26, "Brown");
        popup.process = well.Progress(BarMiddle, -22, BarWidth).Bar;
        for (var i = 0; i < Thresholds.Length; i++) popup.AddChest(well, i);
        window.Close(popup.Hide);
    });

    // The last chest stands a little before the end of the bar, so that it stays within the panel.
    private void AddChest(GameObject well, int chest)
    {
        var x = BarMiddle - BarWidth / 2 + BarWidth / Tasks * Math.Min(Thresholds[chest], 7.72f);
        var light = well.Rays(x, 26, 170, 0.9f);
        var picture = well.Picture($"{ChestPicture}{chest + 1}", x, 22, 96);
        picture.GameObject.Add<EffectGift>(static shaking => shaking.Enabled = false);
        var check = well.Picture("ui/boost/chosen", x, -34, 32);
        (check.Fill, check.FillOrigin) = (FillKind.Radial, FillOrigin.Top);
        var count = well.Text($"{Thresholds[chest]}", x, -36, 60, 28, 22, "Brown").GameObject;
        chests.Add((picture.MakeButton(() => ClickGift(chest)), light, check.GameObject, count));
    }
}
