namespace Talmoria;

public partial class BoxReward2020
{
    private const float ChestScale = 1.7f;

    /// <summary>The chest of all sources that have none of their own.</summary>
    public const string UsualChest = "Prefabs/BoxReward";

    [Template(UsualChest)]
    private static GameObject Build() => Build<BoxReward2020>("Reward/Title", "ui/chest/chest");

    /// <summary>A chest with a title and a look of its own. Its figure has the animations "shake" and "open".</summary>
    protected static GameObject Build<T>(string title, string figure)
        where T : BoxReward2020, new()
    {
        var root = new GameObject(typeof(T).Name);
        root.Stretch();
        var box = root.Add<T>();
        box.imgBlack = root.Backdrop();
        var rays = root.Picture("ui/chest/part_rays", 0, 10, 760);
        rays.Alpha = 0.35f;
        rays.GameObject.Add<Turning>();
        box.title = root.Area("Title", 0, 265, 700, 90).Add<CanvasGroup>();
        box.title.GameObject.Term(title, 0, 0, 800, 90, 64, "Gold");
        box.animBoxReward = root.Area("Chest", 0, -120, 1, 1).Add<Rig>(rig => rig.DataName = figure);
        box.animBoxReward.GameObject.LocalScale = new Vector2(ChestScale);
        box.sparks = root.Area("Sparks", 0, 0, 1, 1);
        box.cards = new RewardCards(root.Area("Cards", 0, 10, 1, 1), 124);
        box.btnTaptocontinue = root.TapAnywhere("TaptoClaim", box.Hide, out box.tapGroup);
        return root;
    }
}
