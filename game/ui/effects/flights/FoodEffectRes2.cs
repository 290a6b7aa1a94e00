namespace Talmoria;

/// <summary>Food of the second restaurant at the size of its picture.</summary>
public sealed class FoodEffectRes2 : Component
{
    public Image iconFood = null!;
    public TypeFoodDonut _typeFood;

    protected override void OnEnable() => iconFood.SetNativeSize();
}
