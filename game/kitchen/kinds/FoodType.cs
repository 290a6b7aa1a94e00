namespace Talmoria;

/// <summary>The kind of an animated part of a kitchen, which picks its animations.</summary>
public enum FoodType
{
    DONT_KNOW, JUICE, JUICEMACHINE, FOOD1, FOOD2, FOOD3, FOOD4, FOOD5, FOOD6, FOOD7, FOOD8, FOOD9,
    FOOD10, FOOD11, FOOD12, PAN1, PAN2, PAN3, PAN4, PAN5, PAN6, RECYCLE, SOUPPOT, MACHINE1,
}
