using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Restaurants 9 and 12, which only the tests have: layouts and tables in the folder "noodles".</summary>
public static class NoodleHouse
{
    /// <summary>Adds them to a game that has just started.</summary>
    public static void Add()
    {
        ContentFolder.Added = Path.Combine(AppContext.BaseDirectory, "noodles");
        Rigs.Load("res12");
    }
}
