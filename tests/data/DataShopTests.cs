using System.Text.RegularExpressions;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Boosters, packs and offers.</summary>
public sealed partial class DataShopTests : DataFixture
{
    private const int Gems = 15;
    private const int MostExpensive = 5;
    private const int HeartRow = 13;

    private static Dictionary<string, float> Prices => Table<Dictionary<string, float>>("IAPPrice");

    [Fact]
    public void Boosters_have_texts_prices_and_effects()
    {
        var boosters = Rows<TableBoostShop>("BoostShop");
        Rule(boosters.Keys.Order().SequenceEqual([.. Enumerable.Range(1, 13), 26]), "BoostShop: a row is missing or too many");
        foreach (var (id, row) in boosters)
        {
            Rule(row.PriceBoost >= 1 && row.PriceBoost * row.Quantity > row.BonusX3, $"booster {id}: a pack of them pays gems out");
            if (id == HeartRow) continue;
            Term($"Boost_{id}");
            Picture(RewardPictures.Of(id));
        }
        Rule(boosters[5].BonusX3 >= 1 && boosters[6].Infor is > 0 and < 3 && boosters[11].Infor > 1, "patience, fast cooking or easy combo do nothing");
    }

    [Fact]
    public void Packs_of_the_shop_hold_what_players_get()
    {
        var shop = Rows<TableShop>("Shop");
        foreach (var (id, row) in shop)
        {
            Rule(
                (row.Coins, row.Gems) == (row.Coins2, row.Gems2) && row.Gems is >= 1 and <= 200 && row.Coins <= 800 && row.AllBoost <= 3,
                $"Shop {id}: too much or too little is in it");
            if (row.IDBoost.Count > 0) Rewards($"Shop {id}", row.IDBoost, [.. row.IDBoost.Select(_ => row.AllBoost)], Boosters);
        }
        string[] gemPacks = ["1", "2", "3", "4", "5", "6", "17", "18"];
        var sameGems = Rows<PackItem>("IAP_Gem");
        var sameCombos = Rows<PackItem>("IAP_Combo");
        Numbered("IAP_Gem", sameGems, 1, gemPacks.Length);
        Numbered("IAP_Combo", sameCombos, 1, 6);
        for (var i = 0; i < gemPacks.Length; i++) Same($"IAP_Gem {i + 1}", sameGems[i + 1], shop[int.Parse(gemPacks[i])]);
        for (var i = 1; i <= 6; i++) Same($"IAP_Combo {i}", sameCombos[i], shop[i + 6]);
        foreach (var i in Enumerable.Range(1, 6)) Term($"IAP/SHOPPACK{i}");
        foreach (var (id, kit) in Rows<TableStarterKit>("StarterKitNew"))
        {
            Rewards($"StarterKitNew {id}", kit.IDBoost, [.. kit.IDBoost.Select(_ => kit.AllBoost)], Boosters);
            Rule(kit.Times >= 1, $"StarterKitNew {id}: it is over at once");
        }
        var bundle = Rows<TableBundle>("BundleNew")[1];
        Rewards("BundleNew", List(bundle.IDBoost), [.. List(bundle.IDBoost).Select(_ => bundle.AllBoost)], Boosters);
    }

    [Fact]
    public void Offers_hold_rewards_that_can_be_used()
    {
        foreach (var (table, levels) in new Dictionary<string, int[]> { ["StarterPack"] = [10, 21], ["ZoneOffer"] = [91, 17, 31, 61], ["IAP_Gem"] = [], ["IAP_Combo"] = [] })
        {
            foreach (var (id, pack) in Rows<PackItem>(table))
            {
                var place = $"{table} {id}";
                Rewards(place, pack.LstID_Reward, pack.NumID_Reward, levels.Length > 0 ? [.. Givable.Except(Timed)] : Givable);
                Rule(pack.LstID_Reward.Contains(Gems) && Prices.GetValueOrDefault(pack.KeyBuy) == pack.Price, $"{place}: gems or its price are missing");
                if (levels.Length > 0) Usable(place, pack.LstID_Reward, levels[id - 1]);
            }
        }
        foreach (var (id, pack) in Rows<FeaturePackData.FeatureData>("FeaturePack"))
        {
            Rewards($"FeaturePack {id}", pack.LstIDBoost, pack.LstQuantityReward, Boosters);
            Usable($"FeaturePack {id}", pack.LstIDBoost, pack.LevelUnlock);
            Rule(Math.Min(Math.Min(pack.Gem, pack.IH), Math.Min(pack.Coin, pack.TimeCountDown)) >= 1, $"FeaturePack {id}: a value is missing");
        }
        var timed = Rows<IAP.IAPObject>("IAPPack");
        Rule(timed.Keys.SequenceEqual([1, 3, 4]) && timed.Values.DistinctBy(static pack => pack.Lable).Count() == 3, "IAPPack: its rows or labels are wrong");
        foreach (var (id, pack) in timed) Rewards($"IAPPack {id}", List(pack.LstIDBoost), List(pack.LstReward), Givable);
        var flash = Rows<FlashSaleItem>("FlashSale");
        Numbered("FlashSale", flash, 1, 12);
        foreach (var (id, pack) in flash)
        {
            Rewards($"FlashSale {id}", pack.LstID_Reward, pack.NumID_Reward, Givable);
            Rule(pack.LstID_Reward[0] == Gems && pack is { LstID_Reward.Count: >= 4, TimeBuy: > 0, TimeShow: > 0 }, $"FlashSale {id}: it can't be shown");
            if (id > 4) Rule(flash[id - 4].NumID_Reward[0] < pack.NumID_Reward[0], $"FlashSale {id}: it is no better than the grade below");
        }
        foreach (var (id, pig) in Rows<PiggyData>("PiggyData"))
        {
            Rule(
                pig.Rank1 > 0 && pig.Rank2 > pig.Rank1 && pig.GemLevel >= 1 && pig.TimeCountDown1 >= 1 && pig.TimeCountDown2 >= pig.TimeCountDown1,
                $"PiggyData {id}: its values don't rise");
        }
    }

    [Fact]
    public void The_daily_offer_draws_from_all_its_rewards()
    {
        var offers = Rows<DailyOfferItem>("DailyOffer");
        foreach (var (id, offer) in offers)
        {
            Rewards($"DailyOffer {id}", offer.LstID_Reward, offer.NumID_Reward, Givable);
            Rule(offer.LstID_Reward.Count == 4, $"DailyOffer {id}: its window shows four rewards");
        }
        var stages = Rows<DailyOfferStage>("DailyOfferStage");
        Numbered("DailyOfferStage", stages, 1, 7);
        foreach (var (id, stage) in stages)
        {
            var place = $"DailyOfferStage {id}";
            Rewards(place, stage.LstID_Reward, stage.NumID_Reward, Givable);
            Rule(stage.idPack.Distinct().Count() == 2 && stage.idPack.All(offers.ContainsKey), $"{place}: it needs two offers");
            Rule(stage.Percent.Count == stage.LstID_Reward.Count && stage.Percent.Min() >= 1 && stage.Percent.Sum() == 100, $"{place}: its chances aren't 100 in all");
            Rule(
                stage.NumRewardRandom * stage.Quantity >= 1 && stage.NumRewardRandom * stage.Quantity <= stage.LstID_Reward.Count && stage is { PriceStage: > 0, TotalAds: >= 1 },
                $"{place}: it can't be reached or drawn");
        }
    }

    [Fact]
    public void Every_pack_has_a_price_and_no_sale_is_dearer_or_cheaper_than_the_pack_itself()
    {
        var prices = Prices;
        Rule(prices.Values.All(static price => price is > 0 and < MostExpensive), "a price is too high or missing");
        foreach (var (key, price) in prices.Where(static price => price.Key.EndsWith("sale", StringComparison.Ordinal)))
        {
            Rule(!prices.TryGetValue(key[..^"sale".Length], out var usual) || usual == price, $"{key} has another price than the pack itself");
        }
        foreach (var file in Directory.GetFiles(ContentFolder.File("tables")))
        {
            foreach (var key in PackKey().Matches(File.ReadAllText(file)).Select(static match => match.Value).Distinct().Where(key => !prices.ContainsKey(key)))
            {
                Rule(false, $"{Path.GetFileName(file)}: {key} has no price, so its button stays empty");
            }
        }
    }

    private void Same(string place, PackItem pack, TableShop row)
    {
        Dictionary<int, int> inShop = new() { [14] = row.Coins2, [Gems] = row.Gems2, [0] = row.IH };
        foreach (var booster in row.IDBoost) inShop[booster] = row.AllBoost;
        Rule(inShop.Where(static reward => reward.Value > 0).OrderBy(static reward => reward.Key).SequenceEqual(
            pack.LstID_Reward.Zip(pack.NumID_Reward, static (kind, amount) => KeyValuePair.Create(kind, amount))
                .OrderBy(static reward => reward.Key)), $"{place}: the shop has other things in this pack");
    }

    [GeneratedRegex(@"com\.dozadud\.talmoria\.\w+")]
    private static partial Regex PackKey();
}
