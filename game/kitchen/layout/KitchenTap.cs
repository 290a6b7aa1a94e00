namespace Talmoria;

/// <summary>What a tap on a thing does in a kitchen without classes of its own.</summary>
public sealed class KitchenTap
{
    /// <summary>Who answers it: ItemClickRes, ItemPanRes, ItemClickFood, ItemClickTopingDozadud or TrayFood.</summary>
    public string by { get; set; } = nameof(ItemClickRes);

    /// <summary>The upgrade item that tells how many pans, plates, portions or glasses are in use.</summary>
    public int inUse { get; set; }

    /// <summary>The group of pans that a raw food is put into.</summary>
    public string pans { get; set; } = "pan1";

    /// <summary>The group of plates that food or toppings are put on.</summary>
    public string plates { get; set; } = "storage1";

    /// <summary>The dish that is put on plates or served.</summary>
    public int dish { get; set; }

    /// <summary>The dishes that a topping fits, and what it makes of each.</summary>
    public int[] from { get; set; } = [];

    public int[] to { get; set; } = [];

    /// <summary>The upgrade item of a drink, or the one that tells how many portions of a topping are cooked at once.</summary>
    public int item { get; set; }

    /// <summary>How the names of the pictures begin that show an empty glass by its level, or a topping by the portions left.</summary>
    public string picture { get; set; } = "";

    /// <summary>How the kitchen keeps its drinks.</summary>
    public string juice { get; set; } = nameof(TypeJuice.Type1);
}
