using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What opens by itself between two rounds, and that it always leads on.</summary>
public sealed class MapChainTests : MapViewFixture
{
    private static DataManager Data => DataManager.GetInstance();

    /// <summary>What is due, by the windows that it opens.</summary>
    public static TheoryData<string, Action> Windows => new()
    {
        { "SeasonPass", static () => SeasonPassControl.isUnlockNextLevel = true },
        { "BonusPass", static () => Data.GetCurrentBonusPass().BONUSPASS_POINT = 200 },
        { "ItemUpgradeDone", static () => Order(1, 2) },
        { "FoodFest", static () => FoodFestController.Begin(new EventFoodFest { id = 1, status = 1, time_to = GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(7)) }) },
        { "DailyBonus", static () => Data.m_DataCurrency.TimeLoginGame = "" },
    };

    [Theory]
    [MemberData(nameof(Windows))]
    public void Whatever_opens_by_itself_leads_on_when_it_closes(string window, Action makeDue)
    {
        Visit(30, 31, makeDue);
        Assert.Equal([window], CloseAll());
        Assert.True(IsLevelScreenOpen);
    }

    [Fact]
    public void A_gift_that_is_claimed_in_such_a_window_leads_on_too()
    {
        Visit(30, 31, static () =>
        {
            Data.m_DataCurrency.TimeLoginGame = GameSetting.ConvertTimeToString(TimeUtils.StableServerTime.AddDays(-1));
            StoredSettings.SetInt(PlayerPrefKey.DAILY_BONUS, 7);
        });
        Assert.True(Game.RunUntil(static () => DailyBonusController.Instance != null));
        DailyBonusController.Instance!.OnclickBtnClaim();
        Assert.Equal(["BoxReward2020"], CloseAll());
        Assert.True(IsLevelScreenOpen);
    }

    [Fact]
    public void After_a_long_absence_three_windows_open_at_most()
    {
        Visit(30, 31, static () =>
        {
            (UIMapHandle.isPlayGame, UIMapHandle.NumOpenGameInDay) = (false, 1);
            StoredSettings.SetText(PlayerPrefKey.TIMEWELCOMEBACK, GameSetting.ConvertTimeToString(Clock.UtcNow.AddDays(-20)));
            Data.m_DataCurrency.TimeLoginGame = "";
            foreach (var item in new[] { 1, 2, 3 }) Order(1, item);
            SeasonPassControl.isUnlockNextLevel = true;
        });
        Assert.Equal(["WelcomeBack", "ItemUpgradeDone", "ItemUpgradeDone"], CloseAll());
        Assert.True(IsLevelScreenOpen);
    }

    [Fact]
    public void A_new_restaurant_opens_before_any_offer()
    {
        Visit(31, 31, static () => SeasonPassControl.isUnlockNextLevel = true);
        Assert.True(Game.RunUntil(static () => NewRestaurant.Instance != null, 10), "another window came first");
        Assert.Equal("NewRestaurant(Clone)", string.Join(", ", Open()));
    }

    private static void Order(int restaurant, int item) => Deliveries.Order(restaurant, item, new ItemUpgrade());

    private static IEnumerable<string> Open() => UIController.Instance!._parent.Children.Where(static popup => popup.ActiveSelf && popup.Get<PopupBase>() is not (null or MiniTopbar)).Select(static popup => popup.Name);

    // Comes back from the third won round in a row after which nothing has opened.
    private void Visit(int level, int gate, Action makeDue) => Open(level: level, gate: gate, change: () =>
    {
        LessonPlayer.KnowAll();
        Data.SetTutorial("Tutorial11", 1);
        Data.GetDataRes(2).UnlockRes = "ok";
        // No offer is due; of the day's both packs were taken.
        StoredSettings.SetText("BuyPackUpgrade", "[1,2]");
        PiggyBankManage.CheckPiggyData();
        (Data.m_DataCurrency.BUY_STARERPACK, UIMapHandle.showWelComePack, PiggyBankManage.PIGGY_SHOW) = (1, false, 3);
        (UIMapHandle.isPlayGame, UIMapHandle.WinsInPeace) = (true, 3);
        makeDue();
    });

    // Closes what opens until the next level is there, and tells what it was.
    private List<string> CloseAll()
    {
        var (closed, nextTap) = (new List<string>(), 0.0);
        Assert.True(Game.RunUntil(() =>
        {
            if (IsLevelScreenOpen) return true;
            if (Clock.UnscaledTime < nextTap) return false;
            if (UIController.Instance!._parent.GetAll<Button>().LastOrDefault(static button => (button.Name == Kit.CloseName || button.Name == "Tap") && Taps.CanPress(button.GameObject)) is not { } close) return false;
            var popup = close.GameObject;
            while (popup.Parent != UIController.Instance._parent) popup = popup.Parent!;
            closed.Add(popup.Name.Replace("(Clone)", "", StringComparison.Ordinal));
            Taps.Press(close);
            nextTap = Clock.UnscaledTime + 0.5;
            return false;
        }, 30), $"the map stands still after {string.Join(", ", closed)}");
        return closed;
    }
}
