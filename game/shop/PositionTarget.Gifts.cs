namespace Talmoria;

// The gifts of the shop.
public static partial class PositionTarget
{
    public static GameObject? dailyGift => GiftOf(TypeGift.Daily)?.GameObject;

    public static GameObject? weeklyGift => GiftOf(TypeGift.Weekly)?.GameObject;

    public static GameObject? btnDaily => GiftOf(TypeGift.Daily)?.Opener;

    private static DailyWeeklGift? GiftOf(TypeGift type) => GameLoop.All<DailyWeeklGift>().FirstOrDefault(gift => gift.type == type);
}
