namespace Talmoria;

/// <summary>
/// One thing of a kitchen as its layout file describes it. Places are pixels of the 1920 x 1080 screen with y downwards, from the thing
/// that holds this one; parts are drawn in their order.
/// </summary>
public sealed class KitchenPart
{
    public string name { get; set; } = "";
    public float x { get; set; }
    public float y { get; set; }

    /// <summary>Size of the picture or of the area that takes taps; 0 for the picture's own size.</summary>
    public float w { get; set; }

    public float h { get; set; }
    public float scale { get; set; } = 1;
    public float alpha { get; set; } = 1;
    public string picture { get; set; } = "";

    /// <summary>Fills the screen's width, however wide it is.</summary>
    public bool wide { get; set; }

    public string rig { get; set; } = "";

    /// <summary>What the rig plays at first.</summary>
    public string animation { get; set; } = "";

    /// <summary>The rig begins at the end of that animation instead of repeating it.</summary>
    public bool ended { get; set; }

    /// <summary>The rig whose clips move the parts of this one.</summary>
    public string clip { get; set; } = "";

    /// <summary>The kind of an animated part that chooses rig and animation itself.</summary>
    public string spine { get; set; } = "";

    /// <summary>The upgrade item whose level this follows, with all in it.</summary>
    public int upgradeItem { get; set; }

    /// <summary>The sorting layer, if it isn't that of the thing around it.</summary>
    public string layer { get; set; } = "";

    public int order { get; set; }
    public bool hidden { get; set; }

    /// <summary>The role of a thing that takes taps.</summary>
    public string item { get; set; } = "";

    /// <summary>The place of the item whose station this one serves from, for those that have none of their own.</summary>
    public int uses { get; set; } = -1;

    /// <summary>The kind of a station. It uses what lies beside it under the names "product", "effect", "cookSmoke", "burnSmoke" and "portion".</summary>
    public string station { get; set; } = "";

    /// <summary>The part that holds the portions of the station, if they don't lie beside it; it comes before the station.</summary>
    public string portions { get; set; } = "";

    /// <summary>The number of the station's sounds: 0 for drinks, else that of the pans.</summary>
    public int sound { get; set; }

    /// <summary>The kind of a plate; its dish lies in the part "food".</summary>
    public string plate { get; set; } = "";

    /// <summary>The place in the kitchen's list of items or plates.</summary>
    public int index { get; set; } = -1;

    /// <summary>"juice", "pan1", "pan2", "storage1", "storage2" or "tray": an upgrade tells how many things of the group are shown.</summary>
    public string group { get; set; } = "";

    /// <summary>The upgrade item with whose opening this appears.</summary>
    public int opens { get; set; }

    /// <summary>Where it lights up then.</summary>
    public float lightX { get; set; }

    public float lightY { get; set; }

    /// <summary>It only keeps a place free: it leaves as soon as one of these upgrade items has this level. 1 is the opening.</summary>
    public Dictionary<int, int> keeps { get; set; } = [];

    /// <summary>What a tap does, in a kitchen without classes of its own.</summary>
    public KitchenTap? tap { get; set; }

    /// <summary>What the station cooks there.</summary>
    public KitchenCooking? cooking { get; set; }

    /// <summary>The dishes that lie on the plate there, by their name among the layout's "dishes".</summary>
    public string dishes { get; set; } = "";

    /// <summary>A station's dial, or another part that comes last.</summary>
    public KitchenPart? dial { get; set; }

    public List<KitchenPart> parts { get; set; } = [];
}
