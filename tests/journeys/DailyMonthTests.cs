using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>
/// Somebody who comes nearly every day and takes all that the day offers. The clock is set back once, the player travels, and midnight passes while
/// something is open.
/// </summary>
public sealed class DailyMonthTests : VisitsFixture
{
    private const int DayOfNewVersion = 2;
    private const int DayOfClockSetBack = 5;
    private const int DayOfMidnight = 6;

    private static readonly int[] Missed = [3, 8, 9, 10, 17, 20, 21, 22, 23, 27];
    private static readonly Dictionary<int, int> HoursFromHome = new() { [11] = 9, [12] = -10, [19] = 13, [25] = -11 };
    private static readonly string[] Offers = ["Clam", "TaptoClaim", "Watch", "Free"];

    private readonly List<(DateTime Day, int Number)> bonuses = [];
    private readonly List<DateTime> freeSpins = [];
    private readonly List<(REWARD_TYPE Type, int Quantity)> prizes = [];
    private readonly List<(DateTime Day, int Step)> tickets = [];
    private readonly HashSet<DateTime> localDays = [];
    private readonly HashSet<DateTime> serverDays = [];
    private string lastBonus = "";
    private (int Spins, int Tickets) used;
    private DateTime localDay;
    private DailyBonusController? bonus;
    private DateTime bonusOpened;
    private bool isTurning;
    private bool waitsForMidnight;
    private bool hasWatched;

    protected override string Summary => $"{bonuses.Count} bonuses, {freeSpins.Count} free spins, {prizes.Count} prizes, {tickets.Count} tickets";

    [Fact]
    public void Every_day_gives_what_it_promises_once_and_leads_to_a_level()
    {
        var days = LongRun.IsOn ? 31 : 13;
        var (absences, lastVisit) = (0, DateTime.MaxValue);
        for (var day = 0; day < days; day++, House.Time.Move(TimeSpan.FromDays(1)))
        {
            if (Missed.Contains(day)) continue;
            var hour = TimeSpan.FromHours(day == DayOfMidnight ? 11.95 : 0);
            waitsForMidnight = day == DayOfMidnight;
            House.Time.Move(hour);
            Visit(levels: day % 3 == 0 ? 1 : 0, begin: () => Arrive(day), end: Leave);
            House.Time.Move(-hour);
            if ((Clock.UtcNow - lastVisit).TotalHours >= 72) absences++;
            lastVisit = Clock.UtcNow;
        }

        Expect(serverDays.Count, bonuses.Count, "bonuses");
        for (var i = 1; i < bonuses.Count; i++)
        {
            var isNext = bonuses[i].Day == bonuses[i - 1].Day.AddDays(1);
            Assert.True(bonuses[i].Number == (isNext ? bonuses[i - 1].Number % 7 + 1 : 1), Tell($"bonus {bonuses[i]} came after {bonuses[i - 1]}"));
        }
        Expect(bonuses.Sum(static bonus => bonus.Number switch { 1 => 50, 6 => 150, 7 => 200, _ => 0 }), Given("DAILY_BONUS_CLAIM", "CoinChange"), "coins of bonuses");
        Expect(bonuses.Sum(static bonus => bonus.Number switch { 3 => 2, 7 => 5, _ => 0 }), Given("DAILY_BONUS_CLAIM", "GemChange"), "gems of bonuses");
        Expect(localDays.Count, freeSpins.Distinct().Count(), "days with a free spin");
        Expect(localDays.Count, freeSpins.Count, "free spins");
        Expect(Won(REWARD_TYPE.Coins), Given("SPIN_WHEEL", "CoinChange"), "coins of the wheel");
        Expect(Won(REWARD_TYPE.Gems), Given("SPIN_WHEEL", "GemChange"), "gems of the wheel");
        Expect(tickets.Count, tickets.Distinct().Count(), "different tickets");
        Expect(serverDays.Count, tickets.Select(static ticket => ticket.Day).Distinct().Count(), "days with tickets");
        Expect(5 * absences, Given("WELCOMEBACK", "GemChange"), "gems for coming back");
        Expect(5, Given("UPDATE_VERSION_REWARD", "GemChange"), "gems for the new version");
    }

    protected override void Watch()
    {
        if (UIMapHandle.Instance == null) return;
        var serverDay = TimeUtils.StableServerTime.Date;
        localDay = Clock.Now.Date > localDay ? Clock.Now.Date : localDay;
        if (DailyBonusController.Instance is { } open && open != bonus) (bonus, bonusOpened) = (open, serverDay);
        if (Wallet.TimeLoginGame != lastBonus)
        {
            lastBonus = Wallet.TimeLoginGame;
            bonuses.Add((bonusOpened, (StoredSettings.GetInt(PlayerPrefKey.DAILY_BONUS) + 5) % 7 + 1));
        }
        var now = (StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN), PopupWatchAds.CountWatchAdsReward);
        if (now.Item1 > used.Spins) freeSpins.Add(localDay);
        if (now.Item2 > used.Tickets) tickets.Add((serverDay, now.Item2));
        used = now;
        var turns = SpinWheel.Instance is { Spin: true };
        if (turns && !isTurning) prizes.Add(SpinWheel.Instance!.Reward);
        isTurning = turns;
    }

    protected override bool Collect(ButtonMap map)
    {
        if (DailyWeeklGift.IsAnyFree)
        {
            UIController.Instance!.InitPopupShop(TAB_IAP.BOOST);
            return true;
        }
        var button = DailyBonusController.IsDue ? "daily_bonus"
            : !StoredSettings.Has(PlayerPrefKey.FREE_SPIN_DAILY) ? "spin_wheel"
            : DailyTaskController.HasNews ? "tasks"
            : !hasWatched ? "video"
            : null;
        if (button == null) return false;
        hasWatched |= button == "video" && map.InView(button) == map.Find(button);
        Press(map.InView(button));
        return true;
    }

    protected override bool Take(GameObject popup)
    {
        var isDaily = popup.Get<DailyBonusController>() != null || popup.Get<SpinWheel>() != null || popup.Get<PopupWatchAds>() != null
            || popup.Get<DailyTaskController>() != null || popup.Get<ThankUpdateVersion>() != null;
        if (waitsForMidnight && popup.Get<DailyBonusController>() != null)
        {
            waitsForMidnight = false;
            var minutes = TimeSpan.FromMinutes(10);
            House.Time.Move(minutes);
            House.Game.Time.Advance(minutes.TotalSeconds);
        }
        var chest = popup.GetAll<EffectGift>().FirstOrDefault(static gift => gift.Enabled && Taps.CanPress(gift.GameObject));
        var offer = isDaily
            ? chest?.GameObject ?? popup.GetAll<Button>().FirstOrDefault(IsOffer)?.GameObject
            : popup.GetAll<DailyWeeklGift>().Select(static gift => gift.Opener).FirstOrDefault(static opener => IsOffer(opener.Get<Button>()!));
        Press(offer);
        return offer != null || isTurning;
    }

    private static bool IsOffer(Button button) =>
        button.Interactable && Taps.CanPress(button.GameObject)
            && button.GameObject.GetAll<Label>().Where(static label => label.GameObject.ActiveInHierarchy)
                .Any(static label => Offers.Any(offer => label.Text.StartsWith(Localization.Translate(offer), StringComparison.Ordinal)));

    private void Arrive(int day)
    {
        hasWatched = false;
        used = (StoredSettings.GetInt(PlayerPrefKey.FREE_SPIN), PopupWatchAds.CountWatchAdsReward);
        ((RecordedDevice)Services.Device).AppVersion = day < DayOfNewVersion ? "1.0.0" : "1.1.0";
        var time = House.Game.Time;
        if (day == DayOfClockSetBack) time.UtcNow -= TimeSpan.FromDays(1);
        if (HoursFromHome.TryGetValue(day, out var hours)) time.Zone = TimeZoneInfo.CreateCustomTimeZone("abroad", TimeSpan.FromHours(hours), "abroad", "abroad");
    }

    private void Leave()
    {
        Assert.True(ManageLevel.Instance!.Nodes.Values.Any(static node => Taps.CanPress(node)), Tell("no level can be opened"));
        localDays.Add(localDay);
        serverDays.Add(TimeUtils.StableServerTime.Date);
    }

    private int Won(REWARD_TYPE type) => prizes.Where(prize => prize.Type == type).Sum(static prize => prize.Quantity);

    private int Given(string source, string kind) => Paid.Where(paid => paid.Source == source && paid.Kind == kind).Sum(static paid => paid.Amount);
}
