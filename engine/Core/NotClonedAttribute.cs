namespace Talmoria.Engine;

/// <summary>Marks a field that a copied component begins with anew.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotClonedAttribute : Attribute;
