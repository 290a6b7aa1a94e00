namespace Talmoria;

/// <summary>What a day of the login bonus brings.</summary>
public sealed class TableDailyBonus
{
    public int Day { get; set; }

    public int Coins { get; set; }

    public int Gems { get; set; }

    public int intHeart { get; set; }

    public int Boost { get; set; }
}
