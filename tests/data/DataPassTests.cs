/*
 * Checks the tables for passes, events, achievements, gifts of the map and resort missions, and
 * the files that describe friends and teams. Most rules go through Rewards with Givable, and
 * findings are reported together when the fixture is disposed. The test of passes depends on its
 * order: CheckTier gathers avatars, frames and stickers in looks while the tiers are read, and
 * only then can the loops at its end ask whether something gives each of them.
 */
using System.Text.Json;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Passes, events, achievements, gifts of the map, friends and decorations.</summary>
public sealed class DataPassTests : DataFixture
{
    /// <summary>
    /// For kinds 53 to 55 the amount in a pass is the number of the look: kind 54 with 7 gives
    /// avatar 7, not seven avatars.
    /// </summary>
    private const int Frame = 53;
    private const int Avatar = 54;
    private const int Sticker = 55;
    private const int Stickers = 13;
    private const int BonusPasses = 6;

    /// <summary>The stickers that have a kind of their own.</summary>
    private static readonly Dictionary<int, int> SingleStickers = new() { [23] = 1, [24] = 2, [25] = 3, [32] = 4, [33] = 5, [34] = 6, [35] = 7, [36] = 8, [37] = 9 };

    /// <summary>
    /// Filled by CheckTier alone. It starts empty, because xUnit makes a new instance for each
    /// test.
    /// </summary>
    private readonly HashSet<(int Kind, int Number)> looks = [];

    private static List<T> People<T>(string name) => JsonSerializer.Deserialize<List<T>>(File.ReadAllText(ContentFolder.File($"people/{name}.json")))!;

    /// <summary>
    /// The table is read again at each use, also in each round of the loops that count up to its
    /// values.
    /// </summary>
    private static AvatarFrame Drawn => Table<AvatarFrame>("NumAvatarFrame");

    [Fact]
    public void Passes_give_every_avatar_frame_and_sticker_that_was_drawn()
    {
        var season = Rows<SeasonPassItemData>("SeasonPass1");
        Numbered("SeasonPass1", season, 0, 31);
        foreach (var (id, tier) in season)
        {
            // The comparisons bind tighter than the equality, so this reads as: points are needed
            // exactly when the id is above 0.
            Rule(tier.Point > 0 == id > 0, $"SeasonPass1 {id}: only the first tier is free");
            CheckTier($"SeasonPass1 {id}, paid", tier.TypeRewardBuy, tier.CountRewardBuy, true);
            CheckTier($"SeasonPass1 {id}, free", tier.TypeRewardFree, tier.CountRewardFree, false);
        }
        var last = Table<List<LastGiftSSPData>>("SeasonPass_LastGift1").Single();
        // The last gift takes the number after the tiers: rows 0 to 30 make a count of 31, so its
        // id has to be 31.
        Rule(last.ID == season.Count && last.Point > 0 && last.levelx3Point > 0 && last.levelx3Point < last.ID, "SeasonPass_LastGift1: its values don't fit");
        Rewards("SeasonPass_LastGift1", List(last.TypeReward), List(last.CountReward), Givable);
        for (var pass = 1; pass <= BonusPasses; pass++)
        {
            // The first pass has no number in its name: BonusPass, then BonusPass2 to BonusPass6.
            var name = $"BonusPass{(pass > 1 ? $"{pass}" : "")}";
            var tiers = Rows<BonusTier>(name);
            Numbered(name, tiers, 0, 22);
            foreach (var (id, tier) in tiers)
            {
                // Only the row with the highest id, 21, may and must be marked as the last gift.
                // Its free side isn't checked below.
                Rule(tier.ID == id && tier.Point > 0 == id > 0 && tier.isLastGift == (id == tiers.Count - 1 ? 1 : 0), $"{name} {id}: its values don't fit");
                CheckTier($"{name} {id}, paid", tier.TypeRewardBuy, tier.CountRewardBuy, true);
                if (tier.isLastGift == 0) CheckTier($"{name} {id}, free", tier.TypeRewardFree, tier.CountRewardFree, false);
            }
        }
        for (var avatar = 1; avatar <= Drawn.CountAvatar; avatar++)
        {
            Picture($"avatar/AvatarPreview{avatar}");
            // Avatars 1 to 3, like frame 1 below, need no pass that gives them. This loop must
            // stay behind those that read the passes, or looks would still lack entries.
            Rule(avatar <= 3 || looks.Contains((Avatar, avatar)), $"nothing gives avatar {avatar}");
        }
        for (var frame = 1; frame <= Drawn.CountFrame; frame++)
        {
            Picture($"frame/FramePreview{frame}");
            Rule(frame == 1 || looks.Contains((Frame, frame)), $"nothing gives frame {frame}");
        }
        for (var sticker = 1; sticker <= Stickers; sticker++) Rule(looks.Contains((Sticker, sticker)), $"nothing gives sticker {sticker}");
    }

    [Fact]
    public void Events_reward_every_rank()
    {
        var fest = Table<FoodFestData>("FoodFest");
        Rule(fest.Point1 > 0 && fest.Point2 > fest.Point1 && fest.Point3 > fest.Point2, "FoodFest: its points don't rise");
        Rewards("FoodFest 1", fest.TypeRewardGift1, fest.CountRewardGift1, Givable);
        Rewards("FoodFest 2", fest.TypeRewardGift2, fest.CountRewardGift2, Givable);
        Rewards("FoodFest 3", fest.TypeRewardGift3, fest.CountRewardGift3, Givable);
        var tournament = Table<EventTournamentInfo>("EventTournamentInfo");
        foreach (var rank in (string[])[tournament.rank1, tournament.rank2, tournament.rank3, tournament.rank_to7, tournament.rank_to20])
        {
            // Each rank holds its rewards as JSON text inside the table. An entry without type or
            // quantity throws instead of being recorded.
            var rewards = JsonSerializer.Deserialize<List<Dictionary<string, int>>>(rank)!;
            Rewards($"EventTournamentInfo {rank}", [.. rewards.Select(static reward => reward["type"])], [.. rewards.Select(static reward => reward["quantity"])], Givable);
        }
    }

    [Fact]
    public void Achievements_can_be_reached_one_after_the_other()
    {
        var achievements = Rows<TableAchievement>("Achievement");
        Numbered("Achievement", achievements, 1, achievements.Count);
        foreach (var (id, row) in achievements)
        {
            // The leading 0 forces the first target above zero. Neighbours must differ: 5, 10, 10
            // fails.
            int[] targets = [0, row.Level1, row.Level2, row.Level3, row.Level4, row.Level5];
            Rule(
                targets.Zip(targets.Skip(1), static (target, next) => target < next).All(static rises => rises) && row.NumAchivement is >= 1 and <= 5,
                $"Achievement {id}: its targets don't rise");
            Rule(new[] { row.Reward1, row.Reward2, row.Reward3, row.Reward4, row.Reward5 }.Min() > 0, $"Achievement {id}: a step brings nothing");
            Term($"Achievement/AchieName{id}");
            Term($"Achievement/AchieContent{id}");
        }
        // Stars and levels that the worlds don't have can't be reached.
        foreach (var (id, most) in new Dictionary<int, int> { [23] = 90, [43] = 130, [21] = 94, [22] = 144, [10] = 30, [16] = 60, [13] = 90, [27] = 90, [30] = 90, [33] = 90, [36] = 90, [39] = 120 })
        {
            // Comparing the fifth target is enough, since the rule above wants the other four to
            // be smaller.
            Rule(achievements[id].Level5 <= most, $"Achievement {id}: nobody can reach {achievements[id].Level5}");
        }
    }

    [Fact]
    public void Gifts_of_the_map_are_never_empty()
    {
        var gifts = Table<List<GiftboxLandmarkData>>("GiftboxLandmark");
        // The ids must already stand in the order 1, 2, 3 and so on, as nothing is sorted here.
        Rule(gifts.Select(static gift => gift.ID).SequenceEqual(Enumerable.Range(1, gifts.Count)) && gifts.Count >= 4, "GiftboxLandmark: a chest needs four gifts");
        foreach (var gift in gifts) Rewards($"GiftboxLandmark {gift.ID}", [gift.Type], [gift.Quantity], Givable);
        foreach (var (world, boxes) in Rows<List<ItemRewardBox>>("Reward_Box"))
        {
            foreach (var box in boxes)
            {
                Rewards($"Reward_Box {world}, level {box.Level}", List(box.LstIDReward), List(box.LstReward), Givable);
                Rule(box.LevelUnlock > box.Level, $"Reward_Box {world}, level {box.Level}: it opens nothing");
            }
        }
        var stars = Table<TableRewardFullStarRes>("RewardAllStar");
        Rule(stars is { Heart_intiny: > 0, Gem: > 0, Cupcake: > 0, DoubleCoin: > 0 }, "RewardAllStar: a shown reward is empty");
        foreach (var (id, world) in Rows<TableCompleteWorld>("CompleteWorld"))
        {
            // The pairs are fixed: Coin is the amount of Boost1, Gem that of Boost2 and Heart that
            // of Boost3. Only boosters are allowed here, not all that is givable.
            Rewards($"CompleteWorld {id}", [world.Boost1, world.Boost2, world.Boost3], [world.Coin, world.Gem, world.Heart], Boosters);
        }
        foreach (var row in Table<List<ItemExchanceCoinData>>("ExchanceCoinShop"))
        {
            Rule(row is { Ads: 0 or 1, MaxValue: >= 1, CoinPrice: >= 1 }, $"ExchanceCoinShop {row.index}: its values don't fit");
            Rewards($"ExchanceCoinShop {row.index}", [row.ID], [row.MaxValue], Givable);
        }
    }

    [Fact]
    public void Friends_look_and_play_like_players()
    {
        Rule(Table<TableCreateTeam>("CreateTeam") is { GemCreate: > 0, Member: >= 8 }, "CreateTeam: a team costs nothing or is too small");
        Rule(Table<TableFBLogin>("FBLogin") is { RewardGem: > 0, RewardHeart: > 0 }, "FBLogin: signing in brings nothing");
        // An id that stands twice throws here, before any rule is checked.
        var cooks = People<Cook>("people").ToDictionary(static cook => cook.id);
        Rule(
            cooks.Values.Select(static cook => cook.name).Distinct().Count() == cooks.Count && cooks.Values.All(static cook => cook.name.Length is > 0 and <= 12),
            "people: a name stands twice or is too long");
        foreach (var cook in cooks.Values)
        {
            // Counts the levels that are behind a cook, with 90 more on map 2. Level 11 there
            // means 100 levels, so at most 300 stars.
            var won = cook.Level - 1 + (cook.map == 2 ? 90 : 0);
            Rule(cook.score <= 3 * won, $"people: {cook.name} can't have {cook.score} stars");
            Rule(
                cook.avatar_id >= 1 && cook.avatar_id <= Drawn.CountAvatar && cook.avatar_frame >= 1 && cook.avatar_frame <= Drawn.CountFrame,
                $"people: the look of {cook.name} wasn't drawn");
        }
        foreach (var team in People<Team>("teams"))
        {
            // The badge packs five numbers of two digits each. Padding to ten digits keeps the
            // first one whole: 102030405 becomes 0102030405 and gives 1, 2, 3, 4 and 5. A part of
            // 0 fails below.
            var badge = $"{team.avatar_id:D10}".Chunk(2).Select(static part => int.Parse(part));
            Rule(badge.Zip([12, 10, 20, 20, 20], static (part, most) => part >= 1 && part <= most).All(static exists => exists), $"teams: the badge of {team.name} wasn't drawn");
            // Membership must agree on both sides: the team lists the cook, and the cook names the
            // team and has the stars it asks for.
            Rule(
                team.people.Count > 0 && team.people.All(one => cooks.TryGetValue(one, out var cook) && cook.team == team.id && cook.score >= team.require_star),
                $"teams: {team.name} has members who can't be in it");
        }
    }

    [Fact]
    public void Resorts_can_be_decorated_with_the_cards_of_their_worlds()
    {
        // For each resort: its number, the ending of its table names, its count of missions and
        // the cards that its missions may cost in all.
        foreach (var (area, suffix, missions, cards) in new[] { (1, "", 20, 96), (2, "2", 35, 136) })
        {
            var rows = Rows<MisionData>($"Mission{suffix}");
            Numbered($"Mission{suffix}", rows, 1, missions);
            Rule(
                rows.Values.Sum(static mission => mission.Card) <= cards && rows.Values.All(static mission => mission is { Card: > 0, Gem: > 0 }),
                $"Mission{suffix}: the cards of the world don't suffice");
            foreach (var id in rows.Keys) Term(area == 1 ? $"Decorate/MissionContent{id}" : $"Decorate2/{id}");
            var progress = Table<List<MissionStart>>($"ProcessMission{suffix}");
            // At the start no mission is built. Ids and phases must match the mission table in the
            // same order, so a row moved in only one of the two tables breaks the rule.
            var missionsAtStart = rows.Select(static mission => (mission.Key, mission.Value.Phase, false));
            Rule(progress.Select(static mission => (mission.ID, mission.Phase, mission.Builted)).SequenceEqual(missionsAtStart), $"ProcessMission{suffix}: it begins with other missions");
            var steps = Rows<MissionBigData>($"MissionBig{suffix}");
            Numbered($"MissionBig{suffix}", steps, 0, steps.Count);
            // As the needs are added up, all steps together may ask for no more than the 20 or 35
            // missions.
            Rule(
                steps.Values.Sum(static step => step.CountNeed) <= missions && steps.Values.All(static step => step.CountNeed >= 1),
                $"MissionBig{suffix}: it asks for more than there is to build");
            foreach (var (id, step) in steps)
            {
                Rewards($"MissionBig{suffix} {id}", [step.TypeReward1, step.TypeReward2, step.TypeReward3], [step.NumberReward1, step.NumberReward2, step.NumberReward3], Givable);
            }
        }
        Rule(Rows<MisionData>("Mission")[1].Card <= 6, "Mission 1: a new player has 6 cards");
        foreach (var row in Table<List<AdsDecoMission>>("AdsDecoMission"))
        {
            Rewards("AdsDecoMission", [row.Type1, row.Type2, row.Type3], [row.NumType1, row.NumType2, row.NumType3], Givable);
        }
    }

    /// <summary>
    /// Checks one side of a pass tier and notes the looks it gives. Stickers with a kind of their
    /// own are let through on the paid side in addition to what is givable.
    /// </summary>
    private void CheckTier(string place, string kinds, string amounts, bool isPaid)
    {
        var (types, counts) = (List(kinds), List(amounts));
        Rewards(place, types, counts, isPaid ? [.. Givable, .. SingleStickers.Keys] : Givable);
        // Zip ends with the shorter list, so lists of unequal length, which Rewards has recorded
        // by now, don't throw here.
        foreach (var (kind, count) in types.Zip(counts))
        {
            if (kind is Frame or Avatar or Sticker) looks.Add((kind, count));
            // For these kinds the number of the sticker comes from the table, not from the amount:
            // kind 23 gives sticker 1.
            if (SingleStickers.TryGetValue(kind, out var sticker)) looks.Add((Sticker, sticker));
        }
    }

    private sealed record BonusTier(int ID, int Point, string TypeRewardBuy, string CountRewardBuy, string TypeRewardFree, string CountRewardFree, int isLastGift);

    private sealed record MissionStart(int ID, int Phase, bool Builted);

    /// <summary>
    /// JsonSerializer matches these names with the keys in the file, by default including their
    /// case. A renamed parameter would keep its default value without an error; the same holds for
    /// Cook.
    /// </summary>
    private sealed record Team(int id, string name, int avatar_id, int require_star, List<int> people);

    private sealed record Cook(int id, string name, int team, int map, int Level, int score, int avatar_id, int avatar_frame);
}
