using System.Globalization;

namespace Talmoria;

/// <summary>One thing of a kitchen on the upgrade screen.</summary>
public sealed class ItemUpgradeHandlde : Component
{
    private const float Width = 114;
    private const float Height = 208;
    private const float Glow = 36;

    private readonly List<Image> stars = [];
    private Image back = null!;
    private Image picture = null!;
    private Image coin = null!;
    private Image padlock = null!;
    private Label price = null!;

    /// <summary>The thing and its restaurant.</summary>
    public int id { get; private set; }

    public int Restaurant { get; private set; }

    public List<ItemUpgrade> Rows { get; private set; } = null!;

    public int Level => DataManager.GetInstance().GetItemUpgradeData(Restaurant, id);

    public bool IsFull => Level >= Rows.Count;

    /// <summary>What the next level costs and brings; the last level when there is no next.</summary>
    public ItemUpgrade Next => Rows[Math.Min(Level, Rows.Count - 1)];

    public bool IsLocked => Rows[0].levelUnlock > GameData.OnGetLevel(0);

    public static ItemUpgradeHandlde Create(GameObject parent, float x, float y, Action<ItemUpgradeHandlde> chosen)
    {
        var cell = parent.Fill("ui/panel/cell", x, y, Width, Height);
        return cell.GameObject.Add<ItemUpgradeHandlde>(item =>
        {
            item.back = cell;
            item.picture = cell.GameObject.Icon("ui/gift", 0, 34, 92, 84);
            for (var i = 0; i < 3; i++) item.stars.Add(cell.GameObject.Picture("ui/star_empty", (i - 1) * 29, -36, 28));
            item.coin = cell.GameObject.Icon("ui/reward/coin", -27, -74, 30, 30);
            item.padlock = cell.GameObject.Icon("ui/lock", -27, -74, 28, 32);
            item.price = cell.GameObject.Text("", 19, -74, 58, 32, 24);
            cell.MakeButton(() => chosen(item));
        });
    }

    public static string PictureOf(int restaurant, ItemUpgrade row, int level) =>
        restaurant == 1 ? $"Donut/Up{level}/{row.ImageName}" : $"res{restaurant}/{row.ImageName}{level}";

    public void Show(int restaurant, int item, List<ItemUpgrade> rows)
    {
        (Restaurant, id, Rows) = (restaurant, item, rows);
        Refresh(false);
    }

    public void Refresh(bool isChosen)
    {
        var level = Level;
        back.PictureName = isChosen ? "ui/panel/cell_shining" : "ui/panel/cell";
        GameObject.Size = new Vector2(Width, Height) + new Vector2(isChosen ? Glow : 0);
        picture.PictureName = PictureOf(Restaurant, Rows[0], level);
        picture.Alpha = IsLocked ? 0.45f : 1;
        for (var i = 0; i < stars.Count; i++) stars[i].PictureName = i < level ? "ui/star" : "ui/star_empty";
        coin.GameObject.SetActive(!IsLocked && !IsFull);
        padlock.GameObject.SetActive(IsLocked);
        price.Text = IsLocked ? Rows[0].levelUnlock.ToString(CultureInfo.InvariantCulture) : IsFull ? "" : Next.PriceCoin.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Lets the new look pop up.</summary>
    public void OnPlayEffect()
    {
        var shown = picture.GameObject;
        shown.LocalScale = Vector2.Zero;
        shown.TweenSequence().Then(shown.TweenScale(1.2f, 0.3f)).Then(shown.TweenScale(0.9f, 0.15f)).Then(shown.TweenScale(1, 0.15f));
        Effects.Play("chest_open", shown.Position, GameObject);
    }
}
