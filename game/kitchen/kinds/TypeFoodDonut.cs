namespace Talmoria;

/// <summary>The dishes of the first two kitchens.</summary>
public enum TypeFoodDonut
{
    FOOD1, FOOD2, FOOD3, FOOD4, FOOD5, FOOD6, FOOD7, FOOD8, FOOD9, FOOD10,
}
