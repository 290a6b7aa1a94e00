namespace Talmoria;

/// <summary>The state of a cup.</summary>
public enum StatusJuice
{
    Empty, Idle, Active,
}
