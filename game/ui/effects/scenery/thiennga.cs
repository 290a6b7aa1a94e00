/*
 * Swims between its starting X and 80 to the left of it, three seconds each way. MoveLeft and
 * MoveRight each hand the other to Swim as the next step, which keeps the motion going.
 */
namespace Talmoria;

/// <summary>A swan that swims to and fro. Its picture looks to the right.</summary>
#pragma warning disable CS8981 // The scenes know it by this name.
public sealed class thiennga : Component
#pragma warning restore CS8981
{
    public const float Way = 80;
    private const float SwimTime = 3;

    private float defaulX;

    public void MoveLeft() => Swim(-1, defaulX - Way, MoveRight);

    public void MoveRight() => Swim(1, defaulX, MoveLeft);

    protected override void OnStart()
    {
        // Stored before the first move, since both ends count from it.
        defaulX = GameObject.LocalPosition.X;
        MoveLeft();
    }

    private void Swim(int side, float x, Action next)
    {
        // Abs lets side alone decide the direction: an X scale of -0.8 becomes 0.8 for side 1.
        GameObject.LocalScale = GameObject.LocalScale with { X = side * MathF.Abs(GameObject.LocalScale.X) };
        GameObject.TweenLocalX(x, SwimTime).Ease(Ease.Linear).OnDone(next);
    }
}
