namespace Talmoria;

/// <summary>Food of the donut shop that hops into an order bubble.</summary>
public sealed class FoodEffectDonut : Component
{
    private const float Time = 0.3f;
    private const float Height = 0.5f * Screen.UnitsPerWorld;

    public Image iconFood = null!;
    public TypeFoodDonut _typeFood;

    public void MoveToBubble(Vector2 position)
    {
        GameObject.TweenScale(0.5f, Time);
        GameObject.TweenJump(position, Height, Time, 2).OnDone(GameObject.Destroy);
    }
}
