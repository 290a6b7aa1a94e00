/*
 * Writes an old save into the stored settings, starts the game on it and checks what the player
 * then finds: thanks for the update, a market open for a limited time, and things bought earlier
 * that are still open. Scenes are driven through the game and helpers of MapViewFixture.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What players meet who come with a save of the first version, which had no market and fewer lessons.</summary>
public sealed class FirstVersionTests : MapViewFixture
{
    private const int RoastHouse = 7;

    /// <summary>From a player in level 20 of the second world, who came there a day ago.</summary>
    private static readonly (string Key, string Value)[] SaveOfTheFirstVersion =
    [
        ("cr_i", """{"IdSSP":1,"PlayerMaxHeart":5,"boost1":2,"total_card":68,"total_stars":118,"pg":82}"""),
        ("cr_s", """{"TimeActiveGame1":"2029/12/30 04:00:01","ForceDataFixed":"OK","ForceData":"OK"}"""),
        ("world1_i", """{"unlock":90,"total_keys":90,"level_key_lock":90,"RewardWorld":1,"map_coin":8179}"""),
        ("world2_i", """{"unlock":20,"total_keys":19,"level_key_lock":21,"RewardWorld":0,"map_coin":295}"""),
        ("world2_s", """{"FIRSTPLAYMAP":"2030/01/01 12:00:00"}"""),
        ("res5_s", """{"unlockstate":"ok","level_begin":"ok"}"""),
        ("tutorial_i", """{"Tutorial11":1,"TUTORIAL_NEW_COIN":1,"Tutorial21":1,"Tutorial25":1}"""),
        ("ThanksVersion", "1.0.0"),
    ];

    private static DataManager Data => DataManager.GetInstance();

    [Fact]
    public void They_are_thanked_for_the_update()
    {
        ((RecordedDevice)Services.Device).AppVersion = typeof(GameSetting).Assembly.GetName().Version!.ToString(3);
        // Thanks are due because the stored version differs from the app's, which the test sets to
        // the version of the built assembly.
        StoredSettings.SetText("ThanksVersion", "1.0.0");
        Assert.True(ThankUpdateVersion.IsDue);
    }

    [Fact]
    public void The_market_opens_for_an_hour_also_for_who_came_before_it_was_built()
    {
        StoredSettings.DeleteAll();
        foreach (var (key, value) in SaveOfTheFirstVersion) StoredSettings.SetText(key, value);
        StoredSettings.SetInt("WorldMap", 2);
        Come();
        // The level 20 comes from "unlock" in world2_i, the 8179 coins from "map_coin" in
        // world1_i, so both worlds must have been read from the old save.
        Assert.Equal((20, 8179, true), (GameData.OnGetLevel(2), GameConstan.GetCoin(true, 1), HasMarket()));
        // Two hours outlast the hour of the market, and the second start must not open it again.
        Game.Time.UtcNow += TimeSpan.FromHours(2);
        Come();
        Assert.False(HasMarket());

        void Come()
        {
            Game.Restart();
            Game.Load(0);
            Assert.True(Game.RunUntil(static () => ButtonMap.Instance != null, 20));
            Game.Run(3);
        }

        static bool HasMarket() => ButtonMap.Instance!.Find("exchange") != null;
    }

    [Theory]
    [InlineData(3, 70)]
    [InlineData(10, 72)]
    [InlineData(4, 74)]
    public void A_thing_that_was_paid_for_stays_open_when_it_opens_later_now(int item, int level)
    {
        // The third argument is 71 for level 70, and 81 for levels 72 and 74. The purchase is
        // stored inside change, before the upgrade window is opened and reads it.
        Open(2, level, level < 71 ? 71 : 81, change: () =>
        {
            GameSetting.GoTo(2, RoastHouse);
            Data.GetDataRes(RoastHouse).UnlockRes = "ok";
            Data.SetItemUpgradeData(RoastHouse, item, 3);
        });
        UIMapHandle.Instance!.OnShowUpgradeRes();
        Game.Run(1);
        // Single also fails when the item has no tile or more than one.
        Assert.False(UpgradeController.Instance!.LstItemUpgrade.Single(tile => tile.id == item).IsLocked);
    }
}
