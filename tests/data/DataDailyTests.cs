/*
 * Checks the shipped tables for ads, daily bonuses, gifts, daily tasks, spin wheels and switches.
 * The tests read them through the helpers of DataFixture and hand each finding to Rule, which only
 * records it; the fixture's Dispose then fails the test with the whole list. A broken rule
 * therefore doesn't stop a test, but a lookup of a missing row throws at once. Rewards and Usable
 * check what is given and whether players can use it at a certain level.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Ads and what is new every day.</summary>
public sealed class DataDailyTests : DataFixture
{
    /// <summary>
    /// RemoteAdsInter and SpinWheel both need exactly the rows 1 to 11.
    /// </summary>
    private const int Groups = 11;
    /// <summary>
    /// The reward kind that CheckGift weighs against a gift's price, and the only kind that may pay
    /// for another daily task.
    /// </summary>
    private const int Gems = 15;

    /// <summary>The tasks that players who have come to the end can't do any more.</summary>
    private static readonly int[] TasksOfTheRoad =
    [
        DailyTaskId.Cards, DailyTaskId.MoreCards, DailyTaskId.Keys, DailyTaskId.ThirdStars, DailyTaskId.Decorations, DailyTaskId.MoreDecorations, DailyTaskId.BoxesAndRestaurants, DailyTaskId.Unlocks,
    ];

    /// <summary>All tasks that the game counts.</summary>
    private static int[] CountedTasks => [.. typeof(DailyTaskId).GetFields().Select(static task => (int)task.GetRawConstantValue()!)];

    [Fact]
    public void Ads_bring_something_and_none_come_unasked()
    {
        var groups = Rows<ItemTypeUser>("TypeUser");
        // Pairs each row with the next one in the table's order. Equal neighbours pass, only a
        // fall breaks the rule.
        Rule(groups.Values.Zip(groups.Values.Skip(1), static (group, next) => group.Keys <= next.Keys).All(static rises => rises), "TypeUser: the groups don't rise");
        var unasked = Rows<ItemAdsInter>("RemoteAdsInter");
        Numbered("RemoteAdsInter", unasked, 1, Groups);
        Rule(unasked.Values.All(static row => row is { NumAds: -1, CountWin: >= 1, CountLose: >= 1, CountPause: >= 1 }), "RemoteAdsInter: ads come unasked");
        Rule(Table<TableRateAds>("RateAds") is { Rate_Num: >= 1, Ads_On: 0, Ads_Gamewin: 0 }, "RateAds: ads come unasked");
        foreach (var file in Directory.GetFiles(ContentFolder.File("tables"), "AdsType*").Select(Path.GetFileNameWithoutExtension))
        {
            var free = Rows<TableFreeBoostAds>(file!);
            // Keys are sorted first, so their order in the table is free. As Rule only records, a
            // table without row 1 or 2 still throws at the lookups below.
            Rule(free.Keys.Order().SequenceEqual([.. Enumerable.Range(1, 10), 13, 14]), $"{file}: a row is missing or too many");
            Rule(
                free.Values.All(static row => row is { Quantity: >= 1, Time: >= 0 }) && (free[1].Reward, free[2].Reward) == (3, 30),
                $"{file}: it doesn't give the 3 guests and 30 seconds that texts promise");
        }
        var videos = Rows<TableRewardVideo>("RewardWatchVideo");
        Numbered("RewardWatchVideo", videos, 1, videos.Count);
        // The lookups rely on rows numbered from 1 without gaps and throw if there are fewer than
        // two.
        var (last, before) = (videos[videos.Count], videos[videos.Count - 1]);
        Rule(
            (last.Coins, last.Gems, last.percent1) == (before.Coins, before.Gems, before.percent1),
            "RewardWatchVideo: the game goes on with the last row but one, so the last two are equal");
        Rule(
            Table<TableAds>("Ads") is { VideoAds: >= 1, Reward_BtnAdsmap_min: >= 1 } ads && ads.Reward_BtnAdsmap_max >= ads.Reward_BtnAdsmap_min && videos.Count >= ads.VideoAds,
            "Ads: its values don't fit");
        // Ladders 1 to 3 are checked at these levels, later ones at 61. Ladder 2 may therefore
        // hold no booster that unlocks after level 20.
        int[] levels = [10, 20, 31];
        foreach (var (id, ladder) in Rows<ItemRewardAdsMap>("RewardAdsMap"))
        {
            var kinds = List(ladder.LstIDReward);
            // The number of steps must be a multiple of 5, and the lists may be longer than it but
            // not shorter: 10 steps need at least 10 kinds with as many amounts, and 7 steps fail.
            Rule(kinds.Count == List(ladder.LstNumReward).Count && kinds.All(Givable.Contains) && ladder.NumStep is >= 5 && ladder.NumStep % 5 == 0 && kinds.Count >= ladder.NumStep && ladder.TimeRest >= 1, $"RewardAdsMap {id}: a step has no reward");
            Usable($"RewardAdsMap {id}", kinds, id <= levels.Length ? levels[id - 1] : 61);
        }
    }

    [Fact]
    public void Every_day_has_a_bonus()
    {
        var days = Rows<TableDailyBonus>("DailyBonus");
        Numbered("DailyBonus", days, 1, 7);
        foreach (var (day, row) in days)
        {
            var rewards = new[] { row.Coins, row.Gems, row.intHeart, row.Boost }.Count(static reward => reward > 0);
            // Days 1 to 6 need exactly one amount above zero. Day 7 may have several, but a day
            // with none fails, day 7 included.
            Rule(row.Day == day && (rewards == 1 || day == 7 && rewards > 1), $"DailyBonus {day}: its cell shows one reward");
            Usable($"DailyBonus {day}", [row.Boost], 14);
        }
        foreach (var (id, row) in Rows<ItemRewardWelcomeback>("WelcomeBack")) Rewards($"WelcomeBack {id}", List(row.LstIDReward), List(row.LstReward), Givable);
        var thanks = Table<ItemThankUpdate>("ThanksUpdate");
        Rewards("ThanksUpdate", thanks.LstID_Reward, thanks.NumID_Reward, Givable);
        var (daily, weekly) = (Rows<TableDailyGift>("GiftDaily"), Rows<TableWeeklyGift>("GiftWeekly"));
        // Time counts in minutes: 1440 for the daily gift and 10080 for the weekly one. Only the
        // first row of each table is held to it.
        Rule(daily[1].Time == 24 * 60 && weekly[1].Time == 7 * 24 * 60, "the gifts don't come every day and every week");
        // The price in row 1 is the measure for all rows of the table, here and for the weekly
        // gifts.
        foreach (var (id, gift) in daily) CheckGift($"GiftDaily {id}", [gift.Reward], [gift.Quantity], daily[1].GemBuy);
        foreach (var (id, gift) in weekly) CheckGift($"GiftWeekly {id}", gift.Reward, gift.Quantity, weekly[1].GemBuy);
    }

    [Fact]
    public void Daily_tasks_can_be_done_and_changed()
    {
        var groups = Rows<List<TableDailyTask>>("DailyTask");
        Numbered("DailyTask", groups, 1, 8);
        // Comparing both sorted lists finds gaps, doubles and strangers in one go: constants 1, 2,
        // 3 against tasks 1, 2, 2 fail. The constants are read by reflection, so a new one in
        // DailyTaskId needs a row here.
        Rule(
            groups.Values.SelectMany(static tasks => tasks).Select(static task => task.IdTask).Order().SequenceEqual(CountedTasks.Order()),
            "DailyTask: a task that the game counts is missing, stands twice, or isn't counted");
        Rule(groups[1][0].IdTask == 1, "DailyTask: the first task isn't the one with different boosters");
        foreach (var (group, tasks) in groups)
        {
            // Tasks in TasksOfTheRoad don't count, so a group of five with four of them fails.
            Rule(tasks.Count(static task => !TasksOfTheRoad.Contains(task.IdTask)) >= 2, $"DailyTask {group}: players at the end of the road need two tasks");
            foreach (var task in tasks)
            {
                var place = $"DailyTask {group}, task {task.IdTask}";
                Rule(task.Goal >= 1, $"{place}: nobody can do it");
                Rule(task.RewardMedal == 1, $"{place}: the bar counts one for each task");
                Rewards(place, [task.RewardType], [task.RewardNum], Givable);
                Usable(place, [task.RewardType], 18);
                // The label follows from the id, so task 7 needs DailyTask/DailyName7. A missing
                // English text is taken as empty and fails too, as it has no place for the number.
                Rule(task.Lable == $"DailyTask/DailyName{task.IdTask}" && English.GetValueOrDefault(task.Lable, "").Contains("{0}"), $"{place}: its text doesn't tell the goal");
            }
        }
        foreach (var (id, chests) in Rows<List<GiftBoxDaily>>("DailyTaskGif"))
        {
            Rule(chests.Count == 3, $"DailyTaskGif {id}: there are three chests");
            foreach (var chest in chests)
            {
                (int Kind, int Amount)[] rewards = [(chest.Type1, chest.Num1), (chest.TypeBoost1, chest.Numboost1), (chest.TypeBoost2, chest.Numboost2)];
                // Kind -1 marks an unused slot, which is dropped together with its amount.
                // Otherwise two unused slots would look like a reward that stands twice. A chest
                // with three unused slots is still reported, because Rewards wants at least one.
                var given = rewards.Where(static reward => reward.Kind != -1).ToArray();
                Rewards($"DailyTaskGif {id}, chest {chest.GifBox}", [.. given.Select(static reward => reward.Kind)], [.. given.Select(static reward => reward.Amount)], Givable);
            }
        }
        var prices = Rows<DailyTaskRefresh>("DailyTaskRefresh");
        Numbered("DailyTaskRefresh", prices, 1, 2);
        Rule(prices.Values.All(static price => price is { Typeprice: Gems, Numprice: >= 1 }), "DailyTaskRefresh: another task has no price in gems");
    }

    [Fact]
    public void Spinning_is_fair()
    {
        var wheels = Rows<SpinWheelData>("SpinWheel");
        Numbered("SpinWheel", wheels, 1, Groups);
        foreach (var (id, wheel) in wheels)
        {
            ItemSpinWheel[] fields = [wheel.Gem1, wheel.Gem2, wheel.Coins, wheel.Boost1, wheel.Boost2, wheel.Boost3, wheel.Boost4, wheel.Hearts];
            Rule(
                fields.Sum(static field => field.percent) == 100 && fields.All(static field => field is { percent: >= 1, reward: >= 1 }),
                $"SpinWheel {id}: its chances aren't 100 in all");
            // Compares the average win in gems with the price, both times 100 to stay with whole
            // numbers. With 5 gems at 20 percent and 10 at 5 percent the sum is 150, so a spin has
            // to cost at least 2. Take(2) relies on the two gem fields standing first in the
            // array.
            Rule(fields.Take(2).Sum(static field => field.reward * field.percent) < wheel.GemToSpin * 100, $"SpinWheel {id}: it pays more gems than it costs");
            Rule(wheel is { FreeSpin: >= 1, AdsSpin: >= 1, QuantitySpinAfterWatchAds: >= 1, Time: >= 1 }, $"SpinWheel {id}: nobody can spin it");
        }
    }

    [Fact]
    public void Switches_have_their_values()
    {
        var switches = Table<UnlockButton>("UnlockButton");
        Rule(
            new[] { switches.Open_Button_AdsMap, switches.Open_Button_AdsBalloon, switches.StarterKit, switches.Open_Icon_AdsShop }.All(static value => value is 0 or 1),
            "UnlockButton: a switch is neither on nor off");
        // The default of -1 makes a missing entry fail like a wrong one.
        Rule(Table<Dictionary<string, int>>("HandController").GetValueOrDefault("OpenHand", -1) is 0 or 1, "HandController: OpenHand is neither on nor off");
        Rule(
            Table<Dictionary<string, MoreGame>>("MoreGame") is var more && more["ShowPopup"].State == "0" && more["LinkGame"].State.Length == 0,
            "MoreGame: the game advertises another one");
        Rule(Table<Dictionary<string, TableTestButton>>("TestButton").Count == 0, "TestButton: someone is a tester");
        Rule(Table<Dictionary<string, string>>("VersionBundle").ContainsKey("bundleresort2"), "VersionBundle: the second resort is missing");
        Rule(Table<TableVersion>("Version") is { State: "OFF", ForceUpdate: "NO" } version && Version.TryParse(version.Version, out _), "Version: an update is offered");
        var music = Table<List<TableVolumeMusic>>("VolumeMusic");
        // The rows must also stand in the order 0 to 11, since nothing is sorted here.
        Rule(
            music.Select(static row => row.ID).SequenceEqual(Enumerable.Range(0, 12)) && music.All(static row => row.Volume is > 0 and <= 10),
            "VolumeMusic: a piece of music has no volume");
        var offered = Table<TableLanguage>("Language");
        foreach (var file in Directory.GetFiles(ContentFolder.File("texts")).Select(Path.GetFileNameWithoutExtension).Where(static name => !name!.StartsWith('_')))
        {
            // The name of each text file is looked up as a property of TableLanguage, with one
            // spelling translated. A language without such a property gives null, which isn't 1,
            // so a new text file needs a property and a value in the table.
            Rule(typeof(TableLanguage).GetProperty(file == "Indionesia" ? "Indonesian" : file!)?.GetValue(offered) is 1, $"Language: {file} isn't offered");
        }
    }

    /// <summary>
    /// Rewards must be givable and usable at level 25, and their gems must stay below the price: a
    /// gift with 10 gems has to cost at least 11.
    /// </summary>
    private void CheckGift(string place, List<int> kinds, List<int> amounts, int price)
    {
        Rewards(place, kinds, amounts, Givable);
        Usable(place, kinds, 25);
        Rule(kinds.Zip(amounts).Where(static reward => reward.First == Gems).Sum(static reward => reward.Second) < price, $"{place}: it holds the gems that it costs");
    }
}
