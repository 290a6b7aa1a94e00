namespace Talmoria;

/// <summary>Marks the button of the cupcake popup.</summary>
public sealed class UICupcakeBtnHandle : Component;
