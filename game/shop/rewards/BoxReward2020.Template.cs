namespace Talmoria;

public sealed partial class BoxReward2020
{
    private const float ChestScale = 1.7f;

    [Template("Prefabs/BoxReward")]
    private static GameObject Build()
    {
        var root = new GameObject("BoxReward");
        root.Stretch();
        var box = root.Add<BoxReward2020>();
        box.imgBlack = root.Backdrop();
        var rays = root.Picture("ui/chest/part_rays", 0, 10, 760);
        rays.Alpha = 0.35f;
        rays.GameObject.Add<Turning>();
        box.title = root.Area("Title", 0, 265, 700, 90).Add<CanvasGroup>();
        box.title.GameObject.Term("Reward/Title", 0, 0, 800, 90, 64, "Gold");
        box.animBoxReward = root.Area("Chest", 0, -120, 1, 1).Add<Rig>(rig => rig.DataName = "ui/chest/chest");
        box.animBoxReward.GameObject.LocalScale = new Vector2(ChestScale);
        box.sparks = root.Area("Sparks", 0, 0, 1, 1);
        box.cards = new RewardCards(root.Area("Cards", 0, 10, 1, 1), 124);
        box.btnTaptocontinue = root.TapAnywhere("TaptoClaim", box.Hide, out box.tapGroup);
        return root;
    }
}
