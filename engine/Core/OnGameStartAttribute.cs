namespace Talmoria.Engine;

/// <summary>Marks a static method that gives the statics of its type their first values at every start of the game.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnGameStartAttribute : Attribute;
