namespace Talmoria;

public sealed partial class CustomerObject
{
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
            guest.StatusPopup = root.Area("Status", 110, 285, 0, 0);
            guest.StatusPopup.SetActive(false);
            guest.StatusObj = StatusObject.AddTo(guest.StatusPopup, guest);
        });
        return root;
    }
}
