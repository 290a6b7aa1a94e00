namespace Talmoria.Levels;

/// <summary>How well someone plays.</summary>
public sealed record Skill(string Name, float SecondsPerTap)
{
    public static readonly Skill Beginner = new("beginner", 0.85f);
    public static readonly Skill Usual = new("usual", 0.6f);
    public static readonly Skill Expert = new("expert", 0.42f);

    /// <summary>Bakes and forgets; to look at burnt food and hungry guests.</summary>
    public static readonly Skill Careless = new("careless", 1);

    /// <summary>Those for whom the levels are made.</summary>
    public static readonly IReadOnlyList<Skill> All = [Beginner, Usual, Expert];
}
