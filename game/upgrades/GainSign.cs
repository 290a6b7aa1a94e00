namespace Talmoria;

/// <summary>A small sign with one thing that a better level brings: a shorter time, more places, or more coins for a dish.</summary>
internal static class GainSign
{
    private const float Height = 30;
    public const float Width = 104;
    public const float DeliveryWidth = 106;

    private const float VanWidth = 44;
    private const float Gap = 5;
    private const float LargestRow = 1.4f;
    private const float LargestShortRow = 1.15f;
    private const float GrowTime = 0.35f;
    private const float ReadTime = 1.1f;
    private const float LeaveTime = 0.4f;

    /// <summary>What was just bought is seen for so long.</summary>
    public const float CelebrationTime = ReadTime + LeaveTime;

    private const float RiseHeight = 40;

    /// <summary>Puts the signs of all that gets better from one level to another below each other; the place is that of the first one.</summary>
    public static void Show(GameObject parent, ItemUpgrade now, ItemUpgrade then, float x, float y, float scale)
    {
        foreach (var value in Gains(now, then))
        {
            Create(parent, x, y, value, false).LocalScale = new Vector2(scale);
            y -= (Height + Gap) * scale;
        }
    }

    /// <summary>Puts them side by side, as large as the width allows.</summary>
    public static void ShowRow(GameObject parent, ItemUpgrade now, ItemUpgrade then, float width, bool isShort)
    {
        var row = parent.Area("Row", 0, 0, 1, 1);
        var length = -Gap;
        foreach (var value in Gains(now, then)) length += Gap + Create(row, length + Gap, 0, value, isShort).Size.X;
        row.LocalScale = new Vector2(Math.Min(isShort ? LargestShortRow : LargestRow, width / length));
    }

    /// <summary>Says how long the van will be on its way.</summary>
    public static void ShowDelivery(GameObject parent, int seconds, float x, float y)
    {
        var sign = parent.Fill("ui/pill", x + DeliveryWidth / 2, y, DeliveryWidth, Height, 0.6f).GameObject;
        sign.Icon("rigs/car/van", 17 - DeliveryWidth / 2, 1, 32, 24);
        sign.Text(TimeLeft.InMinutes(seconds), 14, 2, 56, Height, 18, "Plum");
    }

    /// <summary>Says only that a van will bring it, where there is no room for more.</summary>
    public static void ShowVan(GameObject parent, float right, float y) =>
        parent.Fill("ui/pill", right - VanWidth / 2, y, VanWidth, Height, 0.6f).GameObject.Icon("rigs/car/van", 0, 1, 32, 24);

    private static IEnumerable<(string Icon, string Title, int From, int To, string Unit)> Gains(ItemUpgrade now, ItemUpgrade then) =>
        InfoUpgrade.ValuesOf(now, then).Where(static value => value.From != value.To);

    // More coins are told as what they are more, since that comes with every dish; where there is little room the rest is told so, too.
    private static GameObject Create(GameObject parent, float x, float y, (string Icon, string Title, int From, int To, string Unit) value, bool isShort)
    {
        isShort |= value.Title == InfoUpgrade.CoinsPerDish;
        var width = isShort ? 76 : Width;
        var sign = parent.Fill("ui/pill", x + width / 2, y, width, Height, 0.6f).GameObject;
        sign.Icon(value.Icon, 12 - width / 2, 1, 31, 31);
        if (isShort)
        {
            sign.Text($"{(value.To > value.From ? "+" : "\u2212")}{Math.Abs(value.To - value.From)}{value.Unit}", 11, 2, 38, Height, 21, "Green");
            return sign;
        }
        sign.Text($"{value.From}", -14, 2, 22, Height, 20, "Plum");
        sign.Picture("ui/button/arrow_right", 4, 1, 17);
        sign.Text($"{value.To}{value.Unit}", 27, 2, 30, Height, 21, "Green");
        return sign;
    }

    /// <summary>Lets signs of what was just bought pop up and rise, long enough to be read.</summary>
    public static void Celebrate(GameObject parent, Vector2 place, Action<GameObject> addSigns)
    {
        var signs = parent.Area("Gained", place.X, place.Y, 1, 1);
        addSigns(signs);
        signs.LocalScale = Vector2.Zero;
        signs.TweenScale(1, GrowTime).Ease(Ease.OutBack);
        signs.TweenLocalY(signs.LocalPosition.Y + RiseHeight, LeaveTime).Delay(ReadTime);
        signs.Add<CanvasGroup>().TweenAlpha(0, LeaveTime).Delay(ReadTime).OnDone(signs.Destroy);
    }
}
