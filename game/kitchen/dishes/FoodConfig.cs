namespace Talmoria;

/// <summary>A food that looks as its upgrade item does.</summary>
public sealed class FoodConfig : Component
{
    /// <summary>A picture for each upgrade level.</summary>
    public Picture[] spr = [];

    /// <summary>The upgrade item.</summary>
    public int id;

    public Image spriteRenderer = null!;

    protected override void OnEnable()
    {
        var level = DataManager.GetInstance().GetItemUpgradeData(GameSetting.IDRestaurant, id);
        if (level > 0 && level <= spr.Length) spriteRenderer.Picture = spr[level - 1];
    }
}
