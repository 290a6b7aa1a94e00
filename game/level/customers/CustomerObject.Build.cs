namespace Talmoria;

public sealed partial class CustomerObject
{
    private const float FigureSize = 0.95f;
    private const float HeadHeight = 290;

    [Template("Prefab/Customer")]
    private static GameObject Build()
    {
        Bundles.Load("characters");
        var root = new GameObject("Customer");
        root.Add<CustomerObject>(static guest =>
        {
            var root = guest.GameObject;
            guest._ObjCanvas = root.Add<Sorting>();
            guest.ObjBG = root.Area("Figure", 0, 0, 0, 0);
            guest.ObjSkeleton = guest.ObjBG.Area("Rig", 0, 0, 0, 0).Add<Rig>(static rig => rig.TakesTaps = false);
            guest.ObjSkeleton.GameObject.LocalScale = new Vector2(FigureSize);
            guest.joy = AddEffect(root, "like");
            guest.huff = AddEffect(root, "customer_left");
            guest.StatusPopup = root.Area("Status", 110, 285, 0, 0);
            guest.StatusPopup.SetActive(false);
            guest.StatusObj = StatusObject.AddTo(guest.StatusPopup, guest);
        });
        return root;
    }

    private static Effect AddEffect(GameObject root, string name) => root.Area(name, 0, HeadHeight, 0, 0).Add<Effect>(effect => (effect.DataName, effect.PlaysOnEnable) = (name, false));
}
