namespace Talmoria.Levels;

/// <summary>Tells what is wrong with the level tables.</summary>
public static class Check
{
    /// <summary>Checks all restaurants that can be played; 0 when all is well.</summary>
    public static int Run()
    {
        using var game = new HeadlessGame();
        ConnectDB.LoadDataGame();
        var restaurants = ResMap.dicRestaurant.Values.Where(static restaurant => restaurant.Status == 1).ToArray();
        var faults = restaurants.SelectMany(LevelRules.FaultsOf).ToArray();
        foreach (var fault in faults) Console.WriteLine(fault);
        Console.WriteLine($"{restaurants.Sum(static restaurant => restaurant.maxLevelRes)} levels, {faults.Length} faults");
        return faults.Length == 0 ? 0 : 1;
    }
}
