using Talmoria.Levels;

namespace Talmoria.Tests;

public sealed class LifeTests
{
    private const int SecondRestaurant = 11;
    private const int SafeLevels = 4;
    private const int MostTries = 4;

    public static TheoryData<string> Skills => [.. Skill.All.Select(static skill => skill.Name)];

    [Theory]
    [MemberData(nameof(Skills))]
    public void Every_new_player_wins_the_first_levels_at_once_and_soon_stands_in_the_second_restaurant(string skill)
    {
        using var life = new Life(Skill.All.Single(each => each.Name == skill), 1);
        var tries = life.Reach(SecondRestaurant + 1, 1).ToArray();
        Assert.All(tries.Where(static tried => tried.Level <= SafeLevels), static tried => Assert.True(tried.IsWon, $"level {tried.Level} was lost"));
        Assert.All(
            tries.CountBy(static tried => (tried.Level, tried.Star)),
            static level => Assert.True(level.Value <= MostTries, $"level {level.Key.Level} took {level.Value} tries"));
        Assert.Equal((SecondRestaurant, true), (tries[^1].Level, tries[^1].IsWon));
    }
}
