/*
 * Builds a guest as a tree of objects and fills the fields that the other methods of
 * CustomerObject rely on. Figure carries the fading and the hops, with the Rig inside it, while
 * mood, huff and order bubble sit beside it under the root.
 */
namespace Talmoria;

public sealed partial class CustomerObject
{
    private const float FigureSize = 0.95f;
    private const float HeadHeight = 290;

    /// <summary>From here moods rise above the head.</summary>
    private const float ChestHeight = 110;
    /// <summary>
    /// Express lifts the mood by what a head exceeds this: a head at 290 gives 110 + 16 = 126, one
    /// below 274 stays at 110.
    /// </summary>
    private const float UsualHeadHeight = 274;

    [Template("Prefab/Customer")]
    private static GameObject Build()
    {
        Bundles.Load("characters");
        var root = new GameObject("Customer");
        root.Add<CustomerObject>(static guest =>
        {
            var root = guest.GameObject;
            guest._ObjCanvas = root.Add<Sorting>();
            guest._audio = root.Add<SoundSource>();
            guest.ObjBG = root.Area("Figure", 0, 0, 0, 0);
            guest.fade = guest.ObjBG.Add<CanvasGroup>();
            guest.ObjSkeleton = guest.ObjBG.Area("Rig", 0, 0, 0, 0).Add<Rig>(static rig => rig.TakesTaps = false);
            guest.ObjSkeleton.GameObject.LocalScale = new Vector2(FigureSize);
            guest.mood = root.Area("Mood", FigurePlace.X, ChestHeight, 0, 0);
            // Stays silent when the guest appears; LeaveHungry plays it.
            guest.huff = root.Area("Huff", 0, HeadHeight, 0, 0).Add<Effect>(static huff => (huff.DataName, huff.PlaysOnEnable) = ("customer_left", false));
            guest.StatusPopup = root.Area("Status", 110, 285, 0, 0);
            // Hidden on the way in; SitDown shows it and DoneLest hides it again.
            guest.StatusPopup.SetActive(false);
            guest.StatusObj = StatusObject.AddTo(guest.StatusPopup, guest);
        });
        return root;
    }
}
