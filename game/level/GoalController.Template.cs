namespace Talmoria;

public sealed partial class GoalController
{
    private const float Width = 560;
    private const float RowHeight = 134;
    private const float IconSize = 80;
    private const float Padding = 105;
    private const float RibbonRoom = 17;

    /// <summary>Beside the cook, if she tells the goal.</summary>
    private static float PanelX => IsKnown ? 0 : 150;

    [Template("Prefabs/Goal")]
    private static GameObject Build()
    {
        Bundles.Load("characters");
        var root = new GameObject("Goal");
        root.Stretch();
        return root.Add<GoalController>(static goal =>
        {
            var root = goal.GameObject;
            goal.imgBlack = root.Backdrop().GameObject;
            var light = goal.imgBlack.Picture("ui/panel/light_burst", PanelX, 0, 1000);
            light.Alpha = 0.5f;
            light.GameObject.TweenRounds(360, 60).Ease(Ease.Linear).Forever();
            var panel = root.Area("Panel", PanelX, 0, Width, 0);
            goal.imgBG = panel.Add<CanvasGroup>(static group => group.Alpha = 0);
            goal.back = panel.Fill("ui/panel/popup", 0, 0, Width, 0, 1.1f);
            var ribbon = panel.Fill("ui/panel/ribbon_pink", 0, 0, Width + 70, 100, 1.25f).GameObject;
            goal.title = ribbon.Text("", 0, 9, Width - 100, 60, Theme.TitleSize, "Pink");
            goal.groupScale = root.Area("Rows", PanelX, -RibbonRoom, Width, 0);
            goal.VerticalLayoutGroup = goal.groupScale.Add<VerticalGroup>(static rows => (rows.FillsWidth, rows.Alignment) = (true, new Vector2(0.5f)));
            (goal.GroupType, goal.imgTypeLevel, goal.txtKeyTypeLevel, var first) = goal.Row("Goal");
            first.SetActive(false);
            (goal.GroupMode, goal.imgModeLevel, goal.txtKeyModeLevel, goal.imgLineMode) = goal.Row("Limit");
            (goal.GroupCondition, goal.ConditionLevel, goal.txtKeyCondition, goal.imgLineCondition) = goal.Row("Condition");
            var floor = root.Area("Floor", 0, -Screen.Height / 2, 0, 0);
            floor.Add<NarrowFit>(static fit => fit.Width = Screen.NormalWidth);
            goal.imgMC = floor.Area("Cook", -390 - Slide, -20, 0, 0).Add<CanvasGroup>(static group => group.Alpha = 0);
            goal.imgMC.GameObject.Add<Rig>(static cook => (cook.DataName, cook.StartingAnimation) = ("characters/cook", "say"));
        }).GameObject;
    }

    private (CanvasGroup Group, Image Icon, Label Text, GameObject Line) Row(string name)
    {
        var row = groupScale.Area(name, 0, 0, Width, RowHeight);
        var line = row.Picture("ui/panel/divider", 0, 0, Width - 120).GameObject;
        var icon = row.Icon("ui/level/goal_dishes", -Width / 2 + 100, 0, IconSize, IconSize);
        var text = row.Text("", 54, 0, Width - 204, IconSize, 36, align: HorizontalAlign.Left);
        return (row.Add<CanvasGroup>(static group => group.Alpha = 0), icon, text, line);
    }
}
