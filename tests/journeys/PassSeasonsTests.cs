using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A quarter of a year with both passes: weeks without a visit or a network, answers that get lost, and a second device that goes on with the save.</summary>
public sealed class PassSeasonsTests : VisitsFixture
{
    private const int Days = 96;
    private const int DayOfNewDevice = 50;
    private const int Seasons = 3;

    private static readonly (int From, int To)[] Away = [(8, 12), (27, 34), (55, 58), (76, 84)];

    private readonly Dictionary<int, string> bonusPasses = [];
    private readonly HashSet<int> paid = [];
    private bool isHurried;

    protected override string Summary =>
        $"season {Wallet.IDSSP} with {Season.SSP_POINT} points, bonus pass {Wallet.IDBonusPass} with {Bonus.BONUSPASS_POINT} points and {Bonus.LevelUnlockBonusPass} open tiers, {Paid.Count(static reward => reward.Source.Contains("_PASS_CLAIM", StringComparison.Ordinal))} rewards so far";

    private static DataSeasonPass Season => DataManager.GetInstance().GetCurrentSeasonPass();

    private static DataBonusPass Bonus => DataManager.GetInstance().GetCurrentBonusPass();

    [Fact]
    public void Everything_that_was_reached_is_given_once()
    {
        var (step, device) = (LongRun.IsOn ? 1 : 5, "cook");
        House.OnTheWay = LoseSome;
        for (var day = 0; day < Days; day += step, House.Time.Move(TimeSpan.FromDays(step)))
        {
            if (Away.Any(away => day >= away.From && day < away.To)) continue;
            if (day >= DayOfNewDevice && device == "cook") device = MoveTo("tablet");
            // Who is in a hurry leaves the rewards for later.
            isHurried = Chance.Next(3) == 0;
            Visit(device, 1, losesNetwork: Chance.Next(4) == 0, isOffline: Chance.Next(6) == 0, begin: Hasten);
            bonusPasses[Bonus.Id] = Bonus.DataPass;
        }
        isHurried = false;
        House.OnTheWay = null;
        Visit(device, 0);
        bonusPasses[Bonus.Id] = Bonus.DataPass;

        var started = Enumerable.Range(1, Wallet.IDSSP).Select(SeasonOf).Where(static season => season.SSP_POINT > 0).ToArray();
        var seasons = started.Where(static season => !season.IsRunning).ToArray();
        Expect(Seasons, seasons.Length, "seasons");
        Assert.True(bonusPasses.Count >= 5, Tell("hardly any bonus pass was played"));
        foreach (var season in seasons)
        {
            var tables = SeasonTables.Of(season.ID_BUNDLE);
            for (var tier = 0; tier <= tables.TierAt(season.SSP_POINT); tier++)
            {
                Assert.True(season.IsTaken(tier, false) && (season.SSP_PURCHASE != "OK" || season.IsTaken(tier, true)), Tell($"tier {tier} of season {season.Id} wasn't given"));
            }
        }
        Assert.Equal(paid.Order(), started.Where(static season => season.SSP_PURCHASE == "OK").Select(static season => season.Id));
        Assert.NotEmpty(paid);
        // What the save has marked as taken is what the wallet was given.
        var ofSeasons = started.SelectMany(static season => Taken(SeasonTables.Of(season.ID_BUNDLE), season)).ToArray();
        var ofBonusPasses = bonusPasses.SelectMany(static pass => Taken(BonusPassOf(pass.Key), pass.Value)).ToArray();
        foreach (var (source, expected) in new[] { ("SEASON_PASS_CLAIM", ofSeasons), ("BONUS_PASS_CLAIM", ofBonusPasses) })
        {
            foreach (var (type, name) in new[] { (REWARD_TYPE.Coins, "CoinChange"), (REWARD_TYPE.Gems, "GemChange") })
            {
                Expect(
                    expected.Where(reward => reward.Type == type).Sum(static reward => reward.Quantity),
                    Paid.Where(paid => paid.Source == source && paid.Kind == name).Sum(static paid => paid.Amount), $"{type} of {source}");
            }
        }
    }

    protected override bool Collect(ButtonMap map)
    {
        if (isHurried) return false;
        var button = SeasonPassControl.isShownotice && SeasonPassControl.Left > TimeSpan.Zero ? "season_pass" : BonusPassController.HasReward ? "bonus_pass" : null;
        if (button == null || map.InView(button) is not { } found) return false;
        Press(found);
        return true;
    }

    protected override bool Take(GameObject popup)
    {
        if (popup.Get<IAPSeasonPass>() is { } ofSeason)
        {
            paid.Add(Wallet.IDSSP);
            ofSeason.ClickbtnBuy();
        }
        else if (popup.Get<IAPBonusPass>() is { } ofBonusPass) ofBonusPass.ClickBuy();
        else if (isHurried || popup.Get<PassScreen>() is not { } pass) return false;
        else if (!pass.Book.HasPremium && (pass is SeasonPassControl ? IsPaid(Wallet.IDSSP) : Wallet.IDBonusPass % 3 == 0)) pass.MissPremium(pass.GameObject.GetInChildren<PassSlot>()!, true);
        else if (pass.GameObject.GetAll<PassSlot>().FirstOrDefault(static slot => slot.IsReady) is { } ready) ready.Click();
        else return false;
        return true;
    }

    private static bool IsPaid(int season) => season % 2 == 0;

    // One level at each visit stands for all that a player wins.
    private static void Hasten()
    {
        if (Season.IsRunning) PointSeasonPass.PlusPoint(LongRun.IsOn ? 14 : 60);
        if (Bonus.IsRunning) Bonus.BONUSPASS_POINT += LongRun.IsOn ? 16 : 70;
    }

    // The account brings the save from one device to the other.
    private string MoveTo(string device)
    {
        (House.OnTheWay, House.IsCut) = (null, false);
        House.Play("cook");
        House.LogIn();
        SignIn();
        House.CopyAccount("cook", device);
        var expected = (Wallet.IDSSP, Season.SSP_POINT, Wallet.IDBonusPass, Bonus.BONUSPASS_POINT);
        var hasLeft = false;
        APIServerManager.Instance!.DoLogOut(done => hasLeft = done);
        Assert.True(House.Game.RunUntil(() => hasLeft, 30));
        House.Play(device);
        House.LogIn();
        SignIn();
        Assert.True(House.Game.RunUntil(() => (Wallet.IDSSP, Season.SSP_POINT, Wallet.IDBonusPass, Bonus.BONUSPASS_POINT) == expected, 30), Tell("the passes didn't come along"));
        House.OnTheWay = LoseSome;
        return device;
    }

    private WebReply LoseSome(WebRequest request, WebReply reply) => Chance.Next(4) == 0 ? WebReply.Failure("lost") : reply;

    private void SignIn()
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(result => isDone = result == SignInResult.Done);
        Assert.True(House.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }

    private static IEnumerable<(REWARD_TYPE Type, int Quantity)> Taken(SeasonTables tables, DataSeasonPass season) =>
        from tier in tables.Tiers.Keys.Append(tables.Tiers.Count)
        from isPremium in new[] { false, true }
        where season.IsTaken(tier, isPremium)
        from reward in tier < tables.Tiers.Count ? tables.RewardsOf(tier, isPremium) : tables.LastGift
        select reward;

    // What is over stands on one line each.
    private static DataSeasonPass SeasonOf(int id)
    {
        var season = DataManager.GetInstance().GetDataSeasonPass(id);
        if (DataManager.GetInstance().Unfold(season) is { } known) season.Settled = known;
        return season;
    }

    private static DataBonusPass BonusPassOf(int id)
    {
        var pass = DataManager.GetInstance().GetDataBonusPass(id);
        if (DataManager.GetInstance().Unfold(pass) is { } known) pass.Settled = known;
        return pass;
    }

    private static IEnumerable<(REWARD_TYPE Type, int Quantity)> Taken(DataBonusPass pass, string table)
    {
        var tiers = ItemBonusPass.ReadAll(table);
        return from tier in tiers.Values
               from isPremium in new[] { false, true }
               where isPremium ? pass.BONUSPASS_CLAIM_BUY(tier.ID) : pass.BONUSPASS_CLAIM_FREE(tier.ID)
               from reward in tier.RewardsOf(isPremium)
               select reward;
    }
}
