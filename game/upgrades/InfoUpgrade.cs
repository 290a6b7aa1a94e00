using System.Globalization;

namespace Talmoria;

/// <summary>A thing of a kitchen and what its next level brings: to buy, on its way, or the last one.</summary>
public sealed partial class InfoUpgrade : Component
{
    private const float BackdropAlpha = 216 / 255f;
    private const int MostLevels = 3;
    private const float GainDelay = 0.35f;

    /// <summary>The term of what a dish brings.</summary>
    internal const string CoinsPerDish = "Up3";

    private static Instance<InfoUpgrade> instance;

    private ItemUpgradeHandlde? _itemUpgrade;

    /// <summary>The one that is open.</summary>
    public static InfoUpgrade? Instance => instance.Value;

    /// <summary>The thing that is shown; 0 without one.</summary>
    public int IDItem => _itemUpgrade?.id ?? 0;

    // The map below may make another restaurant the current one.
    private int Restaurant => _itemUpgrade?.Restaurant ?? GameSetting.IDRestaurant;

    /// <summary>Shows a thing that is open.</summary>
    public void SetUIItem(ItemUpgradeHandlde item)
    {
        _itemUpgrade = item;
        var (level, isFull) = (item.Level, item.IsFull);
        ShowName(item);
        ObjLock.SetActive(false);
        ObjUnlock.SetActive(true);
        ShowPictures(item.Rows[0], level, isFull);
        ShowValues(item.Rows[level - 1], item.Next, isFull);
        objmax.SetActive(isFull);
        var next = item.Next;
        var left = isFull ? null : Deliveries.TimeLeft(Restaurant, item.id);
        ShowPrice(next, !isFull && left == null);
        ShowDelivery(next, left);
        // Without a line about price or delivery the values take the middle of its place.
        var hasLine = groupCountTime.ActiveSelf || groupInfoTime.ActiveSelf || txtEnoughCoins.GameObject.ActiveSelf;
        LstInfo.AnchoredPosition = new Vector2(0, ValuesTop - ValueHeight - (hasLine ? 0 : FreeLine / 2));
    }

    /// <summary>Shows a thing that opens later.</summary>
    public void ShowLockItem(ItemUpgradeHandlde item)
    {
        _itemUpgrade = item;
        ShowName(item);
        ObjUnlock.SetActive(false);
        ObjLock.SetActive(true);
        imgLocked.PictureName = ItemUpgradeHandlde.PictureOf(Restaurant, item.Rows[0], 1);
        txtLock.Text = string.Format(CultureInfo.InvariantCulture, Localization.Translate("Upgrade/Up51"), item.Rows[0].levelUnlock);
    }

    /// <summary>What differs from one level of a thing to another. A time to cook takes the place of a price; the number of places comes after them. What a thing doesn't have is left out.</summary>
    internal static List<(string Icon, string Title, int From, int To, string Unit)> ValuesOf(ItemUpgrade now, ItemUpgrade then)
    {
        var values = new List<(string, string, int, int, string)>();
        if (now.Time > 0 && then.Time > 0) values.Add(("ui/clock", "Up10", now.Time, then.Time, "s"));
        else if (now.CostCoin > 0 && then.CostCoin > 0) values.Add((RewardPictures.CoinOf(GameSetting.IDWorldMap), CoinsPerDish, now.CostCoin, then.CostCoin, ""));
        if (now.Slot > 0 && then.Slot > 0) values.Add((now.Time > 0 ? "ui/icon/places" : "ui/icon/quantity", "Up11", now.Slot, then.Slot, ""));
        return values;
    }

    /// <summary>Darkens what lies behind, or leaves that to a popup that opens over this one.</summary>
    public void SetUIBlur(bool open) => imgBlack.Alpha = open ? BackdropAlpha : 0;

    protected override void OnEnable()
    {
        instance.Set(this);
        SetUIBlur(true);
        ObjUnlock.SetActive(false);
        ObjLock.SetActive(false);
        txtName.Text = "";
    }

    protected override void OnDisable()
    {
        instance.Clear(this);
        _itemUpgrade = null;
    }

    private void Refresh()
    {
        if (_itemUpgrade is { } item) SetUIItem(item);
    }

    private void ShowName(ItemUpgradeHandlde item) => txtName.Text = Localization.Translate(ItemUpgradeHandlde.TermOf(Restaurant, item.id));

    // The last level stands alone in the middle.
    private void ShowPictures(ItemUpgrade row, int level, bool isFull)
    {
        Show(current, level, isFull ? 0 : -PictureDistance);
        Show(next, Math.Min(level + 1, MostLevels), PictureDistance);
        next.Root.SetActive(!isFull);
        objArrow.SetActive(!isFull);
        (isFull ? current : next).Picture.GameObject.Get<UIEffectItem>()!.OnPlayEffectUpgrade();

        void Show(ThingLook look, int shown, float x)
        {
            look.Root.AnchoredPosition = look.Root.AnchoredPosition with { X = x };
            look.Picture.PictureName = ItemUpgradeHandlde.PictureOf(Restaurant, row, shown);
            for (var i = 0; i < look.Stars.Length; i++) look.Stars[i].PictureName = i < shown ? "ui/star" : "ui/star_empty";
        }
    }

    // What stays as it is has no arrow.
    private void ShowValues(ItemUpgrade now, ItemUpgrade then, bool isFull)
    {
        var shown = ValuesOf(now, then);
        for (var i = 0; i < values.Length; i++)
        {
            var row = values[i];
            row.Root.SetActive(i < shown.Count);
            if (i >= shown.Count) continue;
            var (icon, title, from, to, unit) = shown[i];
            row.Root.AnchoredPosition = row.Root.AnchoredPosition with { Y = ((shown.Count == 1 ? 0 : 0.5f) - i) * ValueHeight };
            (row.Icon.PictureName, row.Title.Term) = (icon, title);
            var isBetter = !isFull && to != from;
            (row.From.Text, row.To.Text) = (isBetter ? $"{from}{unit}" : "", $"{to}{unit}");
            row.To.Style = isBetter || isFull ? "Green" : "Ink";
            row.Arrow.SetActive(isBetter);
            Tweens.KillAll(row.To.GameObject);
            row.To.GameObject.LocalScale = Vector2.One;
            if (isBetter)
            {
                row.To.GameObject.TweenSequence().Wait(GainDelay + 0.15f * i).Then(row.To.GameObject.TweenScale(1.5f, 0.15f)).Then(row.To.GameObject.TweenScale(1, 0.25f));
            }
        }
    }

    private sealed record ThingLook(GameObject Root, Image Picture, Image[] Stars);

    private sealed record ValueRow(GameObject Root, Image Icon, Localize Title, Label From, GameObject Arrow, Label To);
}
