namespace Talmoria;

/// <summary>The item that serves something straight from a machine; a machine that doesn't start by itself has an item of its own.</summary>
public sealed record Portion(int Item, int? Machine = null);
