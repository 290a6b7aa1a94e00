namespace Talmoria;

/// <summary>What the tasks of the day count, by their number in tables, texts and saves. Two tasks can count the same up to different goals.</summary>
public static class DailyTaskId
{
    public const int DifferentBoosters = 1;
    public const int PatienceUsed = 2;
    public const int DoubleCoinsUsed = 3;
    public const int CupcakeUsed = 4;
    public const int CoinsForUpgrades = 5;
    public const int Upgrades = 6;
    public const int GemsSpent = 7;
    public const int WinsWithoutBurning = 8;
    public const int Videos = 9;
    public const int MoreVideos = 10;
    public const int WheelSpins = 11;
    public const int BoostersWon = 12;
    public const int HappyCustomers = 13;
    public const int Dishes = 14;
    public const int MoreDishes = 15;
    public const int Cards = 16;
    public const int MoreCards = 17;
    public const int Keys = 18;
    public const int Wins = 19;
    public const int GemsCollected = 20;
    public const int TipCoins = 21;
    public const int Likes = 22;
    public const int HeartsUsed = 23;

    // 24 and 25 were other tasks once.
    public const int LongestCombos = 26;
    public const int ThirdStars = 27;
    public const int MoreWins = 28;
    public const int Decorations = 29;
    public const int MoreDecorations = 30;
    public const int BoxesAndRestaurants = 31;
    public const int Unlocks = 32;
}
