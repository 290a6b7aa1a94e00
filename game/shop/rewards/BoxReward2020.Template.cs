namespace Talmoria;

public partial class BoxReward2020
{
    private const float EmblemDistance = 400;
    private const float ChestScale = 1.9f;
    private const float ChestFoot = -214;
    private const float ShelfHeight = 92;

    [Template("Prefabs/BoxReward")]
    private static GameObject Build() => Build<BoxReward2020>("Reward/Title", "ui/chest/chest");

    /// <summary>The chest of an event, whose sign stands on both sides of the title.</summary>
    protected static GameObject Build<T>(EventSign sign)
        where T : BoxReward2020, new() => Build<T>(sign.Title, "ui/chest/chest", sign);

    /// <summary>A chest with a title and a look of its own. Its figure has the animations "shake" and "open".</summary>
    protected static GameObject Build<T>(string title, string figure, EventSign? sign = null)
        where T : BoxReward2020, new()
    {
        var root = new GameObject(typeof(T).Name);
        root.Stretch();
        var box = root.Add<T>();
        root.Add<StripTicket>(ticket => ticket.Coins = ticket.Gems = ticket.Hearts = true);
        box.stage = new Celebration(root);
        box.title = Celebration.Title(root, title, sign?.Tone ?? Tone.Purple, out _);
        if (sign != null)
        {
            Pictures.Load("feature");
            foreach (var x in new[] { -EmblemDistance, EmblemDistance }) root.Find("Title")!.Picture(sign.Picture, x, 0, 96);
        }
        box.sparks = root.Area("Sparks", 0, 0, 1, 1);
        box.floor = root.Area("Floor", 0, 0, 1, 1).Add<CanvasGroup>();
        box.floor.GameObject.Picture("stage/stage_floor", 0, -246, 560);
        box.animBoxReward = box.floor.GameObject.Area("Chest", 0, ChestFoot, 1, 1).Add<Rig>(rig => rig.DataName = figure);
        box.animBoxReward.GameObject.LocalScale = new Vector2(ChestScale);
        box.animBoxReward.GameObject.Add<AnimBoxTrigger>(trigger => (trigger.SpineAni, trigger.CannonPaper) = (box.animBoxReward, "open"));
        box.shelf = root.Area("Shelf", 0, ShelfHeight, 1, 1);
        box.Cards = new RewardCards(box.shelf.Area("Cards", 0, 0, 1, 1), 134, false);
        box.btnTaptocontinue = root.TapAnywhere("TaptoClaim", box.Hide, out box.tapGroup);
        box.About = box.tapGroup.GameObject.Text("", 0, -196, 900, 76, 28, "Plum");
        return root;
    }
}
