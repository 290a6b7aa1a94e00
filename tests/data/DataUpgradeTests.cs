using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Kitchens, restaurants and worlds.</summary>
public sealed class DataUpgradeTests : DataFixture
{
    private const int DrinkMachine = 1;
    private const int Ovens = 2;
    private const int Plates = 9;
    private const int Donut = 4;
    private const int StartCoins = 200;
    private const int FastCooking = 6;

    /// <summary>The part of the coins that the usual player earns which levels ask for, for each star.</summary>
    private static readonly double[] AskedFor = [0.82, 0.88, 0.95];

    /// <summary>Ovens whose food lies on plates with upgrades of their own; they only get faster.</summary>
    private static readonly (int Restaurant, int Item)[] WithOtherPlates = [(7, 5), (8, 3)];

    /// <summary>The levels at which gates stand; a thing that opens there would look locked.</summary>
    private static readonly int[][] Gates = [[3, 7, 21, 41, 51, 71, 81, 90], [11, 21, 41, 51, 71, 81, 101, 111, 121, 130]];

    [Fact]
    public void Upgrades_are_worth_their_price()
    {
        var quickest = Rows<TableBoostShop>("BoostShop")[FastCooking].Infor;
        foreach (var restaurant in Recipes.Restaurants)
        {
            var things = Rows<List<ItemUpgrade>>($"Upgrade{restaurant}");
            Numbered($"Upgrade{restaurant}", things, 1, things.Count);
            foreach (var (item, rows) in things)
            {
                var place = $"restaurant {restaurant}, thing {item}";
                Rule(rows.Count == 3, $"{place}: it hasn't three levels");
                Rule(rows.DistinctBy(static row => (row.levelUnlock, row.Type, row.ImageName, row.NameItem)).Count() == 1, $"{place}: its levels are of different things");
                Rule(rows[0].NameItem == English.GetValueOrDefault($"Upgrade/Res{restaurant}Item{item}"), $"{place}: its name isn't the one that players see");
                Rule(!Gates[restaurant > 4 ? 1 : 0].Contains(rows[0].levelUnlock), $"{place}: it opens at a gate");
                Rule(rows[0] is { PriceCoin: 0, PriceGem: 0, TimeWait: 0, Recomment: 0 }, $"{place}: its first level costs something");
                Rule(
                    rows.Skip(1).All(static row => row is { PriceCoin: > 0, Recomment: > 0 and < 40 } && (row.TimeWait > 0 || row.Double_Speed_ad == 0)),
                    $"{place}: its upgrades can't be sold");
                var isMachine = rows[0].Type == 1;
                var isPlate = isMachine && rows[0].Time == 0;
                Rule(rows.All(row => isMachine ? row.CostCoin == 0 : row is { Time: 0, Slot: 0, TimeBurn: 0 }), $"{place}: it has values of another kind of thing");
                Rule(isMachine || rows[0].CostCoin > 0 && rows[0].CostCoin < rows[1].CostCoin && rows[1].CostCoin < rows[2].CostCoin, $"{place}: its price doesn't rise");
                Rule(
                    !isMachine || isPlate || rows[0].Time >= rows[1].Time && rows[1].Time > rows[2].Time && rows[2].Time > quickest,
                    $"{place}: it doesn't get faster in the end, or the booster for fast cooking slows it down");
                if (WithOtherPlates.Contains((restaurant, item))) Rule(rows.All(static row => row.Slot == 0), $"{place}: it promises places that it doesn't bring");
                else Rule(!isMachine || rows[0].Slot > 0 && rows[1].Slot > rows[0].Slot && rows[2].Slot >= rows[1].Slot, $"{place}: it doesn't get bigger");
                for (var level = 1; level <= 3; level++) Picture(ItemUpgradeHandlde.PictureOf(restaurant, rows[0], level));
            }
            var firstWish = things.MinBy(static thing => thing.Value[1].Recomment);
            Rule(firstWish.Value[1].Type == 1, $"restaurant {restaurant}: the first upgrade to recommend is no machine");
            foreach (var dish in Recipes.DishesOf(restaurant))
            {
                Rule(
                    Recipes.FoodsOf(restaurant, dish).All(food => things[food][0].Type == 0) && Recipes.StationsOf(restaurant, dish).All(station => things[station][0].Type == 1),
                    $"restaurant {restaurant}, dish {dish}: it is made of other things");
                Rule(
                    KitchenContent.CreateDish(restaurant, dish, Scenes.Current.Add("Order")) is { } order && order.GetAll<Image>().Any(),
                    $"restaurant {restaurant}, dish {dish}: orders can't show it");
            }
        }
    }

    [Fact]
    public void All_upgrades_of_a_restaurant_cost_about_half_of_what_its_levels_pay()
    {
        foreach (var restaurant in Recipes.Restaurants.Where(static restaurant => File.Exists(ContentFolder.File($"tables/GamePlay{restaurant}1.json"))))
        {
            var pay = AskedFor.Select((part, i) =>
            {
                var levels = Rows<TableGameplay>($"GamePlay{restaurant}{i + 1}").Values;
                return levels.Count * levels.Where(static level => level.Type == 1).Average(static level => level.Goal) / part;
            }).Sum();
            var share = Rows<List<ItemUpgrade>>($"Upgrade{restaurant}").Values.SelectMany(static rows => rows).Sum(static row => row.PriceCoin) / pay;
            Rule(share is >= 0.43 and <= 0.65, $"restaurant {restaurant}: its upgrades cost {share:P0} of the {pay:0} coins that its levels pay");
        }
    }

    [Fact]
    public void The_lessons_about_upgrades_can_be_followed()
    {
        var things = Rows<List<ItemUpgrade>>("Upgrade1");
        ItemUpgrade[] first = [things[Ovens][1], things[Plates][1]];
        Rule(
            first.Sum(static row => row.PriceCoin) <= StartCoins && first.All(static row => row is { TimeWait: 0, PriceGem: 0 }),
            "a new player can't buy ovens and plates at once");
        Rule(things.Values.SelectMany(static rows => rows.Skip(1)).OrderBy(static row => row.Recomment).Take(2).SequenceEqual(first), "ovens and plates aren't recommended first");
        foreach (var item in (int[])[DrinkMachine, Donut]) Rule(things[item][1] is { TimeWait: 0, PriceGem: 0 }, $"thing {item} doesn't come at once");
        var secondsPerGem = Rows<RevertUpgrade>("Revert_Upgrade")[1].Revert_Time_Gem;
        Rule(things.Values.SelectMany(static rows => rows).All(row => row.TimeWait / secondsPerGem < 2), "the first delivery costs more than 2 gems to have at once");
    }

    [Fact]
    public void Worlds_hold_restaurants_without_gaps()
    {
        var (worlds, restaurants) = (Rows<MapData>("Map"), Rows<Restaurant>("Restaurant"));
        foreach (var (world, map) in worlds)
        {
            var next = 1;
            for (var id = map.ResStart; id <= map.ResEnd; id++)
            {
                Rule(restaurants[id].LevelStart == next, $"restaurant {id} doesn't begin after the one before it");
                next += restaurants[id].maxLevelRes;
            }
            Rule(next == map.maxLevelMap + 1, $"world {world} has other levels than its restaurants");
        }
        foreach (var (id, restaurant) in restaurants.Where(restaurant => restaurant.Key > worlds.Values.Max(static map => map.ResEnd)))
        {
            Rule(restaurant.LevelStart == worlds.Values.Last().maxLevelMap + 1, $"restaurant {id}: it doesn't wait behind the last level");
        }
        foreach (var (id, restaurant) in restaurants)
        {
            Rule(restaurant.LevelScroll == restaurant.LevelStart - 1, $"restaurant {id}: its LevelScroll isn't one less than its LevelStart");
            Rule(restaurant.NameRes.Length is > 0 and <= 16, $"restaurant {id}: its name is missing, or longer than 16 letters");
            Rule(Localization.Translate($"Restaurant/{id}") == restaurant.NameRes, $"restaurant {id}: its English name isn't that of the texts");
            var dishes = id == 9 ? Rows<Dictionary<int, List<int>>>("GetPriceFood")[9].Keys.ToArray() : [.. Recipes.DishesOf(id)];
            Rule(
                dishes.Order().SequenceEqual(Enumerable.Range(1, restaurant.Tips.Count - 1)) && restaurant.Tips.Skip(1).All(static tip => tip > 0),
                $"restaurant {id}: there are tips for {restaurant.Tips.Count - 1} dishes, and recipes of dishes {string.Join(", ", dishes.Order())}");
            Rule(
                Rows<RevertUpgrade>("Revert_Upgrade").GetValueOrDefault(id) is { Revert_Time_Gem: > 0, Revet_Time_Ads: > 0 },
                $"restaurant {id}: nothing tells what deliveries cost");
            Rule(Rows<TableConvertGem>("GemRestConvert").GetValueOrDefault(id)?.Value > 0, $"restaurant {id}: nothing tells what a gem is worth");
        }
        string[] keys = [.. worlds.Values.Select(static world => world.keyDown), .. restaurants.Values.Select(static restaurant => restaurant.keyDown)];
        Rule(keys.Distinct().Count() == keys.Length, "two downloads have the same name");
    }

    [Fact]
    public void Dishes_of_later_restaurants_show_what_they_cost()
    {
        var (layers, foods) = (Rows<Dictionary<int, List<int>>>("ConfigFood"), Rows<Dictionary<int, List<int>>>("GetPriceFood"));
        Rule(layers.Keys.SequenceEqual(foods.Keys), "some restaurants have only layers or only prices");
        foreach (var (restaurant, dishes) in foods)
        {
            Rule(dishes.Keys.Order().SequenceEqual(layers[restaurant].Keys.Order()), $"restaurant {restaurant}: some dishes have only layers or only prices");
            foreach (var (dish, items) in dishes)
            {
                Rule(
                    items.Count == layers[restaurant][dish].Count && items.Distinct().Count() == items.Count,
                    $"restaurant {restaurant}, dish {dish}: its layers and foods differ");
            }
        }
    }
}
