namespace Talmoria.Levels;

/// <summary>A rule that a level breaks; level 0 stands for the table itself.</summary>
public sealed record LevelFault(int World, int Level, int Tier, string Text)
{
    public override string ToString() => $"world {World}, level {Level}, tier {Tier}: {Text}";
}
