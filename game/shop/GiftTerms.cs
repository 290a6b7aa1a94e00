namespace Talmoria;

/// <summary>What a gift of the shop may hold, what it costs in gems, and how long it takes until it is free again.</summary>
internal sealed record GiftTerms(int Price, TimeSpan Period, IReadOnlyList<IReadOnlyList<(REWARD_TYPE Type, int Quantity)>> Gifts)
{
    private static readonly GiftTerms Nothing = new(0, TimeSpan.Zero, []);

    /// <summary>The terms as the tables have them; price and period stand in their first row.</summary>
    public static GiftTerms Of(TypeGift type)
    {
        if (type == TypeGift.Daily)
        {
            var days = ConnectDB.tableDailyGift;
            return days.GetValueOrDefault(1) is { } day
                ? new(day.GemBuy, TimeSpan.FromMinutes(day.Time), [.. days.Values.Select(static row => RewardList.Of([row.Reward], [row.Quantity]))])
                : Nothing;
        }
        var weeks = ConnectDB.tableWeeklyGift;
        return weeks.GetValueOrDefault(1) is { } week
            ? new(week.GemBuy, TimeSpan.FromMinutes(week.Time), [.. weeks.Values.Select(static row => RewardList.Of(row.Reward, row.Quantity))])
            : Nothing;
    }
}
