using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Plays levels to every end that there is, by taps, and counts what the player has before and after.</summary>
public sealed class LevelEndTests : ResultsFixture
{
    private const int PlayedLevel = 9;
    private const int SpareGems = 3;

    // What can go wrong, and the booster that mends it.
    private static readonly Dictionary<string, int> Mishaps = new() { ["too few guests"] = 7, ["too little time"] = 8, ["burnt"] = 9, ["thrown away"] = 9, ["guest left"] = 9 };

    public static IEnumerable<object[]> Endings =>
        from mishap in Mishaps.Keys
        from answer in new[] { "given up", "booster", "gems", "ad" }
        select new object[] { mishap, answer };

    private static LevelOffer? Offer => GameLoop.Find<LevelOffer>();

    private static int Gems => GameConstan.GetGem();

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Theory]
    [InlineData(1, 60)]
    [InlineData(2, 5)]
    [InlineData(3, 2)]
    [InlineData(4, 2)]
    public void Each_goal_can_be_reached(int type, int goal)
    {
        Begin(PlayedLevel, () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.Condition_Level) = (type, goal, 0, 0));
        var (coins, hearts, gems) = (Coins, Hearts, Gems);
        WinAndLeave();
        Assert.Equal((coins + GameSetting.Current_Coins, hearts, gems, 1), (Coins, Hearts, Gems, Stars(PlayedLevel)));
    }

    [Theory]
    [MemberData(nameof(Endings))]
    public void What_went_wrong_is_mended_or_loses_the_level(string mishap, string answer)
    {
        var booster = (BOOST_TYPE)(Mishaps[mishap] - 1);
        Begin(PlayedLevel, () => Prepare(mishap));
        Services.Reachability = new FixedReachability();
        Wallet.SetBooster(booster, answer == "booster" ? 2 : 0);
        var price = GameSetting.PriceBoost[Mishaps[mishap]];
        Wallet.Gems = price + SpareGems;
        var (coins, hearts) = (Coins, Hearts);
        Fail(mishap);

        GameSetting.TIME_CUS = 60;
        Tap(answer switch
        {
            "booster" => Offer!.btnOK,
            "gems" => Offer!.btnBuy1,
            "ad" => Offer!.btnWatch,
            _ => Offer!.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName),
        });
        if (answer == "given up") Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelFailed>() != null, 3));
        else WinAndLeave();

        var isLost = answer == "given up";
        Assert.Equal((coins + GameSetting.Current_Coins, isLost ? hearts - 1 : hearts, isLost ? 0 : 1), (Coins, Hearts, Stars(PlayedLevel)));
        Assert.Equal(
            (answer == "booster" ? 1 : 0, answer == "gems" ? SpareGems : price + SpareGems, answer == "ad" ? 1 : 0),
            (Wallet.GetBooster(booster), Gems, Ads.RewardedShown));
    }

    private static void Prepare(string mishap)
    {
        (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level) = (2, 2, mishap == "too little time" ? 1 : 0);
        GameSetting.Condition_Level = mishap switch { "thrown away" => 1, "burnt" => 2, "guest left" => 3, _ => 0 };
        GameSetting.CUS_NUM = mishap switch { "too few guests" => 1, "too little time" => 8, _ => 6 };
        GameSetting.TIME_CUS = mishap is "burnt" or "thrown away" ? 60 : 1;
    }

    // Guests wait in vain, or donuts are baked and forgotten; the first burnt one may be thrown away.
    private void Fail(string mishap)
    {
        var careless = new LevelBot(Skill.Careless);
        Assert.True(Game.RunUntil(() =>
        {
            if (mishap is not ("burnt" or "thrown away") || GameSetting.isOnPause) return Offer != null;
            if (Level.LstItemClick.FirstOrDefault(static item => item._clock is { Burn: true }) is { } burnt) Taps.Press(burnt);
            else careless.Step();
            return false;
        }, 60), "nothing is offered");
    }

    private void WinAndLeave()
    {
        var level = Level;
        Assert.True(LevelPlayer.Wins(Game), $"lost with {GameSetting.Current_Dishes} dishes, {GameSetting.Current_Likes} likes and {GameSetting.Coins_Combo} coins for combos");
        Tap(GameWin.Instance!.btnTaptpContinue);
        WaitForWayOut(level);
    }
}
