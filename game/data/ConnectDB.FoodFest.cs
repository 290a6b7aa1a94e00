namespace Talmoria;

public static partial class ConnectDB
{
    /// <summary>The food fest of this week.</summary>
    public static TableFoodFest FoodFestData { get; private set; } = null!;

    [OnGameStart]
    private static void ResetFoodFest() => FoodFestData = new TableFoodFest();
}
