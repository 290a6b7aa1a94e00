namespace Talmoria.Engine;

/// <summary>How a picture mixes with what lies below it.</summary>
public enum Blend
{
    Normal,
    Additive,
}
