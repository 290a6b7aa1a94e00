namespace Talmoria.Levels;

/// <summary>
/// How well someone plays: the seconds from tap to tap, the part of the taps that miss, the part after which the eyes are elsewhere for a moment, and for
/// how long nobody looks once in the middle of a level.
/// </summary>
public sealed record Skill(string Name, float SecondsPerTap, float Misses, float Lapses, float Away = 0)
{
    public static readonly Skill Slow = new("slow", 0.9f, 0.08f, 0.03f);

    /// <summary>Somebody in the first levels, who has to look before each few taps.</summary>
    public static readonly Skill Beginner = new("beginner", 0.72f, 0.08f, 0.03f);
    public static readonly Skill Usual = new("usual", 0.6f, 0.04f, 0.015f);
    public static readonly Skill Expert = new("expert", 0.42f, 0.02f, 0.005f);

    /// <summary>Bakes and forgets; to look at burnt food and hungry guests.</summary>
    public static readonly Skill Careless = new("careless", 1, 0, 0);

    /// <summary>Usual hands when somebody comes to the door.</summary>
    public static readonly Skill Distracted = Usual with { Name = "distracted", Away = 8 };

    /// <summary>Those for whom the levels are made.</summary>
    public static readonly IReadOnlyList<Skill> All = [Slow, Beginner, Usual, Expert];
}
