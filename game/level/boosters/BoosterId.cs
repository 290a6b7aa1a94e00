/*
 * Gives each booster a fixed number, which also becomes part of lesson keys such as
 * TUTORIAL_BOOST_5 and of report names, so changing one would lose touch with what is stored.
 */
namespace Talmoria;

/// <summary>The boosters by their number in tables, texts, saves and reports.</summary>
public static class BoosterId
{
    public const int NoBurn = 1;
    public const int SuperCook = 2;
    public const int DoubleCoins = 3;
    public const int FastServe = 4;
    public const int Patience = 5;
    public const int FastCooking = 6;
    public const int MoreCustomers = 7;
    public const int MoreTime = 8;
    public const int SecondChance = 9;
    public const int Cupcake = 10;
    public const int EasyCombo = 11;
    public const int Music = 12;
    public const int HelpingHand = 26;
}
