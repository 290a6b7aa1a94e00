namespace Talmoria;

/// <summary>Something that belongs to a kitchen.</summary>
public abstract class KitchenThing : Component
{
    /// <summary>The restaurant whose kitchen it is.</summary>
    public int Restaurant { get; set; }

    /// <summary>The level of an upgrade item of this kitchen, from 1 to 3.</summary>
    protected int LevelOf(int item) => DataManager.GetInstance().GetItemUpgradeData(Restaurant, item);
}
