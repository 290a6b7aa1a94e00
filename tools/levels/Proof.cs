namespace Talmoria.Levels;

/// <summary>Proves that every level can be won.</summary>
public static class Proof
{
    private const int Levels = 10;
    private const int Tiers = 4;

    /// <summary>Plays one level or all of them, and tells how it went; 0 when the usual player wins everything.</summary>
    public static int Run(int only)
    {
        var (won, all) = (0, 0);
        for (var level = 1; level <= Levels; level++)
        {
            if (only > 0 && level != only) continue;
            for (var tier = 1; tier <= Tiers; tier++)
            {
                foreach (var skill in Skill.All)
                {
                    var play = Play.Run(level, tier, skill, seed: level * Tiers + tier);
                    Console.WriteLine($"level {level,2} tier {tier}  {skill.Name,-9} {(play.IsWon ? "won " : "lost")} {play.Reached,4} of {play.Goal,3}  {play.Spare,4:P0} to spare");
                    if (skill != Skill.Usual) continue;
                    all++;
                    if (play.IsWon) won++;
                }
            }
        }
        Console.WriteLine($"{won} of {all} won by the usual player");
        return won == all ? 0 : 1;
    }
}
