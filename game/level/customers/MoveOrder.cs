namespace Talmoria;

/// <summary>Lets a dish hop to its place in an order, where it ends.</summary>
public sealed class MoveOrder : Component
{
    private const float Rise = 0.3f * Screen.UnitsPerWorld;

    public GameObject _target = null!;
    public int idFood;

    protected override void OnStart()
    {
        var carrier = new GameObject("Parent", GameObject.Parent) { LocalPosition = GameObject.LocalPosition };
        GameObject.SetParent(carrier, true);
        GameObject.TweenSequence().Then(GameObject.TweenLocalY(Rise, 0.25f).Ease(Ease.OutQuart)).Then(GameObject.TweenLocalY(0, 0.25f).Ease(Ease.InCubic));
        carrier.TweenPosition(_target.Position, 0.5f).Ease(Ease.Linear).OnDone(carrier.Destroy);
    }
}
