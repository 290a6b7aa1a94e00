using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Tournament and food fest through the weeks.</summary>
public sealed class EventWeeksTests : VisitsFixture
{
    private static readonly DayOfWeek[] Visits = [DayOfWeek.Monday, DayOfWeek.Wednesday, DayOfWeek.Friday, DayOfWeek.Saturday];

    private readonly Dictionary<int, int> points = [];
    private readonly Dictionary<int, int> giftsReached = [];

    protected override string Summary =>
        $"tournament {GameSetting.EventInfo.id} with {Wallet.ScoreEvent} points waiting, fest {GameSetting.OpenFoodFest} with {FoodFestController.ScoreEventFoodFest}";

    [Fact]
    public void Every_point_counts_once_and_every_reward_is_given_once()
    {
        var weeks = LongRun.IsOn ? 12 : 2;
        // The server has done its part when its answer gets lost.
        House.OnTheWay = (request, reply) => request.Address.Contains("event_ft_", StringComparison.Ordinal) && request.Address[^5..] is "multi" or "eward" && Chance.Next(3) == 0 ? WebReply.Failure("lost") : reply;
        House.Time.Move(TimeSpan.FromDays(((int)DayOfWeek.Monday - (int)House.Time.GetUtcNow().DayOfWeek + 7) % 7));
        for (var week = 0; week < weeks; week++)
        {
            for (var day = 0; day < 7; day++, House.Time.Move(TimeSpan.FromDays(1)))
            {
                if (week % 5 != 3 && Visits.Contains(House.Time.GetUtcNow().DayOfWeek))
                {
                    Come(losesNetwork: House.Time.GetUtcNow().DayOfWeek < DayOfWeek.Friday && Chance.Next(3) == 0);
                }
            }
        }
        Come(levels: 0);

        foreach (var (tournament, earned) in points)
        {
            Expect(earned, House.Read($"SELECT score FROM score JOIN player ON id = player WHERE simulated = 0 AND event = {tournament}"), $"points of tournament {tournament}");
        }
        var (claimed, prizes) = (
            House.Read("SELECT count(*) FROM score WHERE claimed = 1"),
            Paid.Where(static reward => reward is { Source: "REWARD_EVENT_FOOD_TOUR", Kind: "GemChange" }).ToArray());
        Expect(claimed, prizes.Length, "prizes");
        Assert.True(claimed >= weeks / 2, Tell("hardly any prize was won"));
        var gifts = new[] { ("CoinChange", 500), ("CoinChange", 1000), ("GemChange", 25) };
        for (var i = 0; i < gifts.Length; i++)
        {
            Expect(
                giftsReached.Values.Count(reached => reached > i), Paid.Count(reward => reward == ("REWARD_EVENT_FF", gifts[i].Item1, gifts[i].Item2)),
                $"gifts {i + 1} of the food fest");
        }
        Assert.True(giftsReached.Values.Count(static reached => reached > 0) >= weeks / 2, Tell("hardly any gift was reached"));
    }

    protected override void CountWin()
    {
        if (Tournament.IsInvited && GameSetting.CheckTimeEvent()) points[GameSetting.EventInfo.id] = points.GetValueOrDefault(GameSetting.EventInfo.id) + GameSetting.ScorePlus;
    }

    protected override void Watch()
    {
        var reached = ConnectDB.FoodFestData.Points.Count(static point => point > 0 && FoodFestController.ScoreEventFoodFest >= point);
        if (FoodFestController.IsOn) giftsReached[GameSetting.OpenFoodFest] = Math.Max(reached, giftsReached.GetValueOrDefault(GameSetting.OpenFoodFest));
    }

    protected override bool Collect(ButtonMap map)
    {
        var button = Tournament.HasReward && GameConstan.HasInternet() ? "tournament" : FoodFestController.HasGift ? "food_fest" : null;
        if (button != null) Press(map.InView(button));
        return button != null;
    }

    protected override bool Take(GameObject popup)
    {
        var gift = popup.GetAll<EffectGift>().FirstOrDefault(static gift => gift.Enabled && Taps.CanPress(gift.GameObject));
        Press(gift?.GameObject);
        return gift != null;
    }

    private void Come(int levels = 3, bool losesNetwork = false) =>
        Visit(levels: levels, losesNetwork: losesNetwork, end: () => Assert.False(Tournament.HasReward, Tell("a prize was left behind")));
}
