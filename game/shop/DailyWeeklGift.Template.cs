namespace Talmoria;

// The look of the gifts, and when they are free.
public sealed partial class DailyWeeklGift
{
    /// <summary>Both gifts, one below the other.</summary>
    public const string BothPath = "Prefabs/ShopGifts";

    private const float CardWidth = 240;
    private const float CardHeight = 222;
    private const float Row = 116;

    /// <summary>The button that opens the gift now.</summary>
    public GameObject Opener => IsFree(type) ? btnWatch.GameObject : btnBuy.GameObject;

    private static string KeyOf(TypeGift type) => type == TypeGift.Daily ? PlayerPrefKey.WATCH_DAILY_GIFT : PlayerPrefKey.WATCH_WEEKLY_GIFT;

    private static bool IsFree(TypeGift type) => LeftOf(type) <= TimeSpan.Zero;

    private static TimeSpan LeftOf(TypeGift type) => Moments.Left(StoredSettings.GetText(KeyOf(type)), GiftTerms.Of(type).Period);

    [Template(BothPath)]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("Gifts") { Size = new Vector2(CardWidth, 490) };
        Create(root, TypeGift.Daily, "DailyGift/Title", "feature/weekly/gift_1", Tone.Pink, Row);
        Create(root, TypeGift.Weekly, "WeeklyGift/Title", "feature/weekly/gift_3", Tone.Purple, -Row);
        return root;
    }

    private static void Create(GameObject parent, TypeGift type, string name, string picture, Tone tone, float y)
    {
        var card = parent.Card(tone, "", 0, y, CardWidth, CardHeight);
        card.GetInChildren<Label>()!.Bind(name);
        card.Name = $"{type}";
        card.Add<DailyWeeklGift>(gift =>
        {
            gift.type = type;
            card.Rays(0, 16, 210, 0.8f);
            card.Breathing(picture, 0, 24, 112);
            card.RoundButton("ui/button/info", 92, 56, 34, gift.ShowInfo);
            var content = card.Text("", 0, -38, 206, 24, 18);
            card.Add<Countdown>(time => (time.Text, time.Left, time.Format, time.Ended) = (content, () => LeftOf(type), left => Write(type, left), gift.End));
            gift.btnWatch = card.IconButton("ui/icon/video", "", 0, -76, 190, Tone.Blue, 54, gift.WatchAds);
            gift.btnWatch.LabelOf().Bind("Watch");
            gift.btnBuy = card.IconButton("ui/reward/gem", "", 0, -76, 190, Tone.Orange, 54, gift.BuyGift);
            gift.txtPrice = gift.btnBuy.LabelOf();
        });
    }

    private static string Write(TypeGift type, TimeSpan left)
    {
        if (left <= TimeSpan.Zero) return Localization.Translate("Weekly Gift/Open_now");
        if (type == TypeGift.Weekly) return left.TotalHours > 24 ? $"{left:dd}d {left:hh}h" : $"{left:hh}h {left:mm}m";
        return $"{Localization.Translate("Weekly Gift/ContentCountGift")} " + (left.TotalMinutes > 60 ? $"{left:hh}h {left:mm}m" : $"{left:mm}m");
    }
}
