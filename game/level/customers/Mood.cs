namespace Talmoria;

/// <summary>How a guest takes the waiting.</summary>
public enum Mood
{
    Calm,
    Sad,
    Angry,
}
