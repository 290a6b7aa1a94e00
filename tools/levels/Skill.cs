namespace Talmoria.Levels;

/// <summary>How well someone plays.</summary>
public sealed record Skill(string Name, float SecondsPerTap)
{
    public static readonly Skill Beginner = new("beginner", 0.85f);
    public static readonly Skill Usual = new("usual", 0.6f);
    public static readonly Skill Expert = new("expert", 0.42f);

    public static readonly IReadOnlyList<Skill> All = [Beginner, Usual, Expert];
}
