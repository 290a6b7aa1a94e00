namespace Talmoria;

/// <summary>How often another game was shown to the player.</summary>
public sealed class DataAdsCross : DataManagerBase
{
    public override string StorageKeyPrefix => "AdsCross";

    /// <summary>How often it was shown today.</summary>
    public int numShowInDayCross
    {
        get => GetInt("numShowInDay", 0);
        set => SetInt("numShowInDay", value);
    }

    /// <summary>1 once the player has gone there.</summary>
    public int showPopupAfterClick
    {
        get => GetInt("showPopupAfterClick", 0);
        set => SetInt("showPopupAfterClick", value);
    }

    /// <summary>How often the map was opened since it was shown.</summary>
    public int numOpenGameAndShow
    {
        get => GetInt("numOpenGameAndShow", 0);
        set => SetInt("numOpenGameAndShow", value);
    }
}
