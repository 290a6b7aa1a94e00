namespace Talmoria;

/// <summary>The bird of the clock in the grill house, which looks out every few seconds.</summary>
public static class CuckooClock
{
    private static readonly Vector2 Door = new(-406, 219);

    [Template("Prefab/Restaurant/Background7")]
    private static GameObject Build()
    {
        var room = KitchenButterflies.Build();
        var bird = room.Area("Cuckoo", Door.X, Door.Y, 0, 0);
        bird.Index = 0;
        bird.Add<Rig>(static rig => (rig.DataName, rig.TakesTaps) = ("res7/cuckoo", false));
        bird.Add<PlayAnimSpine>(static calls => calls.isLoop = true);
        return room;
    }
}
