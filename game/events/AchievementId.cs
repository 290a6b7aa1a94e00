namespace Talmoria;

/// <summary>What achievements count, by their number in tables, texts and saves; those of single restaurants and worlds stand with <see cref="AchievementControl"/>.</summary>
public static class AchievementId
{
    public const int Days = 1;
    public const int Likes = 2;
    public const int Orders = 3;
    public const int MoreCustomers = 7;
    public const int MoreTime = 8;
    public const int Gems = 17;
    public const int Machines = 21;
    public const int Foods = 22;
    public const int Dishes = 24;
}
