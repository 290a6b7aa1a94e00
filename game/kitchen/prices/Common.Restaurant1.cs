/*
 * Answers for the times and prices of restaurant 1 straight from the table at the current upgrade
 * level, so an upgrade shows without loading again. Items 1 and 2 carry times, items 3 to 8
 * prices. LoadDataRes1 only writes copies to the stored settings, which the getters don't read.
 */
namespace Talmoria;

// Restaurant 1 reads its upgrade table at every question. What is set is only stored.
public static partial class Common
{
    public static float TimeCookDonut_Juice
    {
        get => CookTime(1, 1);
        set => StoredSettings.SetFloat(nameof(TimeCookDonut_Juice), value);
    }

    public static float TimeCookDonut
    {
        get => CookTime(1, 2);
        set => StoredSettings.SetFloat(nameof(TimeCookDonut), value);
    }

    public static float TimeBurntDonut
    {
        // Cooking and burning times are two entries of the same table row, that of item 2, so one
        // upgrade changes both.
        get => BurnTime(1, 2);
        set => StoredSettings.SetFloat(nameof(TimeBurntDonut), value);
    }

    public static int DonutJuice_Price
    {
        get => Price(1, 3);
        set => StoredSettings.SetFloat(nameof(DonutJuice_Price), value);
    }

    public static int Donut_Price
    {
        get => Price(1, 4);
        set => StoredSettings.SetFloat(nameof(Donut_Price), value);
    }

    public static int Socola_Price
    {
        get => Price(1, 5);
        set => StoredSettings.SetFloat(nameof(Socola_Price), value);
    }

    public static int Hat1_Price
    {
        get => Price(1, 6);
        set => StoredSettings.SetFloat(nameof(Hat1_Price), value);
    }

    public static int Kemdau_Price
    {
        get => Price(1, 7);
        set => StoredSettings.SetFloat(nameof(Kemdau_Price), value);
    }

    public static int Hat2_Price
    {
        get => Price(1, 8);
        set => StoredSettings.SetFloat(nameof(Hat2_Price), value);
    }

    /// <summary>How many drinks the machine fills at once.</summary>
    public static int Res1_JuiceMachineSlot { get; set; }

    public static void LoadDataRes1()
    {
        // The returned times are dropped on purpose: the call is made for the copy it stores.
        TimeOf(1, 1, nameof(TimeCookDonut_Juice));
        TimeOf(1, 2, nameof(TimeCookDonut));
        BurnTimeOf(1, 2, nameof(TimeBurntDonut));
        StorePrice(1, 3, nameof(DonutJuice_Price));
        StorePrice(1, 4, nameof(Donut_Price));
        StorePrice(1, 5, nameof(Socola_Price));
        StorePrice(1, 6, nameof(Hat1_Price));
        StorePrice(1, 7, nameof(Kemdau_Price));
        StorePrice(1, 8, nameof(Hat2_Price));
    }

    /// <summary>
    /// Sums the prices of the dish's foods, then doubles the sum while double coins are on: foods
    /// of 10 and 4 give 14, or 28.
    /// </summary>
    public static int GetPriceDonut(int idFood) => Paid(PriceOfDish(1, idFood));

    [OnGameStart]
    private static void ResetRes1() => Res1_JuiceMachineSlot = 0;
}
