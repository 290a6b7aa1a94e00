namespace Talmoria;

/// <summary>Swings the two leaves of a door open and shut.</summary>
public sealed class AnimDoor : Component
{
    public const int LeftPlace = 213;
    public const int RightPlace = 206;

    private const float SwingTime = 0.6f;

    private static Instance<AnimDoor> present;

    public static AnimDoor? Intance => present.Value;

    public GameObject DoorRight = null!;
    public GameObject DoorLeft = null!;

    /// <summary>Opens the leaf that belongs to a place, and closes it a second later.</summary>
    public void InitDoor(int nextpos)
    {
        if (nextpos == LeftPlace) Swing(DoorLeft);
        if (nextpos == RightPlace) Swing(DoorRight);
    }

    protected override void OnStart()
    {
        if (Intance == null) present.Set(this);
    }

    // A leaf that turns about its hinge seems to get narrow and then wide on the other side.
    private static void Swing(GameObject leaf) => leaf.TweenSequence()
        .Then(leaf.TweenFloat(0, MathF.PI, SwingTime, angle => Turn(leaf, angle)).Ease(Ease.Linear))
        .Wait(1)
        .Then(leaf.TweenFloat(MathF.PI, 0, SwingTime, angle => Turn(leaf, angle)).Ease(Ease.Linear));

    private static void Turn(GameObject leaf, float angle) => leaf.LocalScale = leaf.LocalScale with { X = MathF.Cos(angle) };
}
