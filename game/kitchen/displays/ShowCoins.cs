namespace Talmoria;

/// <summary>A number of coins that is gone after a moment.</summary>
public sealed class ShowCoins : Component
{
    public Label txtCoins = null!;

    protected override void OnEnable() => Delay(GameObject.Destroy, 0.45f);
}
