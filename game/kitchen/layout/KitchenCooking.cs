namespace Talmoria;

/// <summary>What a station cooks in a kitchen without classes of its own.</summary>
public sealed class KitchenCooking
{
    /// <summary>The class of the station: ClockDozadud, ClockPan for the kinds PAN1 and PAN2, or ClockMachine for PAN4.</summary>
    public string by { get; set; } = nameof(ClockDozadud);

    /// <summary>The upgrade items of the station and of its food.</summary>
    public int machine { get; set; }

    public int food { get; set; }

    /// <summary>Seconds of the animation that cooks.</summary>
    public float length { get; set; } = 1;

    /// <summary>Only food that waits in its pan may burn: the others have no tap that throws it away.</summary>
    public bool burns { get; set; }

    /// <summary>Where ready food goes.</summary>
    public string into { get; set; } = nameof(TypeFoodCook.FoodInPan);

    /// <summary>The upgrade item that tells how many plates or portions are filled.</summary>
    public int inUse { get; set; }

    /// <summary>The group of plates that are filled, and with which dish.</summary>
    public string plates { get; set; } = "storage1";

    public int dish { get; set; }

    /// <summary>How the name of the picture begins that shows the ready food; the station's level follows.</summary>
    public string picture { get; set; } = "";
}
