namespace Talmoria;

/// <summary>An item that makes a dish from another one.</summary>
public sealed record Topping(int Dish, int From, int Item);
