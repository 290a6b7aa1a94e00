/*
 * Opens the gate once the level it last showed is no longer the one that KeyLock bars. OpenDoors
 * plays the figure and the fireworks, shrinks gate and doors, and leaves GoOn to refresh the sight
 * when the animation is over. Meanwhile isPassed makes Refresh return early, so the old gate stays
 * in place until then.
 */
namespace Talmoria;

// The doors of the gate, which swing open once the levels behind it do.
public sealed partial class GateSight
{
    private const float SwingTime = 0.4f;
    private const float LeaveTime = 0.25f;
    private const float FireworksHeight = 130;

    private static readonly Vector2 Hinge = new(61, 3);
    private static readonly Vector2 HingeOfLeaf = new(0.06f, 0.08f);

    private AnimDoor doors = null!;
    private bool isPassed;

    /// <summary>Opens the gate behind which the way has just become free; tells the seconds until one can pass.</summary>
    public float OpenDoors()
    {
        if (isPassed || IsGift || Level == 0 || Level == KeyLock.Level) return 0;
        isPassed = true;
        HideMarks();
        doors.InitDoor(AnimDoor.LeftPlace);
        doors.InitDoor(AnimDoor.RightPlace);
        var seconds = Play("active");
        Effects.Play("fireworks", GameObject.Position + new Vector2(0, FireworksHeight), GameObject.Parent!);
        AudioManage.instance.PlayFireSound();
        // The shrinking takes up the last 0.25 seconds: with an animation of 1 second it begins at
        // 0.75.
        foreach (var part in new[] { GameObject, doors.GameObject }) part.TweenScale(0, LeaveTime).Delay(seconds - LeaveTime).Ease(Ease.InBack);
        Delay(GoOn, seconds);
        return SwingTime;
    }

    private void GoOn()
    {
        isPassed = false;
        Refresh();
    }

    private static AnimDoor AddDoors(GameObject parent) =>
        parent.Area("Doors", 0, 0, 1, 1).Add<AnimDoor>(static doors => (doors.DoorLeft, doors.DoorRight) = (Leaf(doors.GameObject, 1), Leaf(doors.GameObject, -1)));

    private static GameObject Leaf(GameObject doors, int side)
    {
        // Side 1 puts the post at x -61; side -1 puts it at 61 and mirrors it, so one picture
        // serves for both leaves.
        var post = doors.Area("Post", -side * Hinge.X, Hinge.Y, 0, 0);
        post.LocalScale = new Vector2(side, 1);
        var leaf = post.Picture("map/gate_wing", 0, 0).GameObject;
        leaf.Pivot = HingeOfLeaf;
        return leaf;
    }
}
