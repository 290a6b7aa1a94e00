using System.Globalization;

namespace Talmoria;

/// <summary>A food that looks as its upgrade item does.</summary>
public sealed class FoodConfig : KitchenThing
{
    private const int Levels = 3;

    /// <summary>A picture for each upgrade level.</summary>
    public Picture[] spr = [];

    /// <summary>The upgrade item.</summary>
    public int id;

    public Image spriteRenderer = null!;

    /// <summary>How large the picture is shown, beside its own size.</summary>
    public float scale = 1;

    /// <summary>A dish that is a single picture, whose name ends with the level of its upgrade item.</summary>
    public static GameObject Create(int restaurant, string picture, int item, float scale = 1)
    {
        var made = new GameObject("Food");
        var image = made.Add<Image>(static image => image.TakesTaps = false);
        var looks = Enumerable.Range(1, Levels).Select(level => Pictures.Get(picture + level.ToString(CultureInfo.InvariantCulture)));
        made.Add<FoodConfig>(food => (food.Restaurant, food.scale, food.id, food.spriteRenderer, food.spr) = (restaurant, scale, item, image, [.. looks]));
        return made;
    }

    protected override void OnEnable()
    {
        var level = LevelOf(id);
        if (level <= 0 || level > spr.Length) return;
        spriteRenderer.Picture = spr[level - 1];
        spriteRenderer.SetNativeSize();
        spriteRenderer.GameObject.Size *= scale;
    }
}
