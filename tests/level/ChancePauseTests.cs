/*
 * Tests the pause panel of a level: choosing and buying boosters, starting over, leaving, and
 * pausing at the very moment the level ends. Pause opens the panel in an ordinary level,
 * PauseAtEnd opens it when the time has just run out, and Escape goes through the keyboard. A tap
 * on a booster in the panel only chooses it; payment comes when play goes on, so the tests compare
 * the wallet before and after the panel closes.
 */
using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class ChancePauseTests : ResultsFixture
{
    private const int PlayedLevel = 9;

    private static LevelOffer? Offer => GameLoop.Find<LevelOffer>();

    private static PauseGameControll Panel => GameLoop.Find<PauseGameControll>()!;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    [Fact]
    public void A_booster_is_spent_once_and_only_when_the_level_goes_on()
    {
        Wallet.Boost1 = 2;
        Pause();
        Tap(Booster(1));
        Tap(Booster(1), 2);
        // Two taps have changed neither the stock nor the rule while the panel is open.
        Assert.Equal((2, false), (Wallet.Boost1, GameSetting.isNofire));
        // The last button of the panel continues the level, and that is when one booster is paid
        // and takes effect.
        Tap(Panel.GameObject.GetAll<Button>().Last(), 2);
        Assert.Equal((1, true, false), (Wallet.Boost1, GameSetting.isNofire, GameSetting.isOnPause));

        Game.Run(1);
        Tap(TopBar.instance!.ButtonPause);
        Tap(Booster(1));
        Tap(Button(Kit.CloseName));
        // The booster is still active from the first pause, so choosing it again costs nothing and
        // adds no second entry to the list of used ones.
        Assert.Equal((1, 1), (Wallet.Boost1, FlashSaleManager.lstBoostUse.Count(static booster => booster == 1)));
    }

    [Fact]
    public void A_missing_booster_is_for_sale_and_the_panel_comes_back()
    {
        Wallet.Boost1 = 0;
        Wallet.Gems = 3 * 100;
        Pause();
        Tap(Booster(1));
        // The sale takes the panel's place, so there is no panel to find until the purchase is
        // done. The game stays paused all along.
        Assert.Null(GameLoop.Find<PauseGameControll>());
        Tap(UIBoostInfo.Instance!.btnBuy3, 2);
        Assert.Equal(3, Wallet.Boost1);
        Assert.True(Panel.IsRunning && GameSetting.isOnPause);
    }

    [Fact]
    public void A_level_begins_anew_without_a_heart_and_without_old_boosters()
    {
        (Wallet.Boost1, Wallet.Boost3) = (2, 1);
        Pause();
        Tap(Booster(1));
        Tap(Panel.GameObject.GetAll<Button>().Last());
        Tap(TopBar.instance!.ButtonPause);
        // Chosen but not paid: the level is started over instead of continued, so booster 3 keeps
        // its count of 1. Booster 1 was paid by the earlier continue and stays at 1 of 2.
        Tap(Booster(3));
        var (level, hearts, coins) = (Level, Hearts, Coins);
        (GameSetting.Current_Coins, GameSetting.isShowChane, GameSetting.isUsedChanceBoost) = (70, true, true);
        Tap(Button("replay"), 2);
        WaitForWayOut(level);
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame && Level.time > 0, 12));
        Assert.Equal((PlayedLevel, hearts, coins, 0), (GameSetting.Num_Levels, Hearts, Coins, Stars(PlayedLevel)));
        Assert.Equal((1, 1, false, 0), (Wallet.Boost1, Wallet.Boost3, GameSetting.isNofire || GameSetting.isDoubleCoin, GameSetting.Current_Coins));
        Assert.False(GameSetting.isOnPause || GameSetting.isShowChane || GameSetting.isUsedChanceBoost);
    }

    /// <summary>The end is decided some frames after the last guest has left.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_pause_in_the_last_moment_leaves_nobody_in_a_round_without_an_end(int frames)
    {
        GameData.OnSetLevelUnlock(1, 20);
        // A single guest who soon leaves can't meet a goal of 2, so the level is lost as soon as
        // the end is decided.
        Begin(PlayedLevel, static () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.CUS_NUM, GameSetting.TIME_CUS) = (2, 2, 0, 1, 1));
        Assert.True(Game.RunUntil(static () => GameSetting.LostGuests == 1, 30));
        Game.Step(frames);
        Escape();
        Tap(Booster(1));
        Tap(PopupHands.CloseOf(UIBoostInfo.Instance!));
        // While the pause is open the offer has to wait. It must still come once the panel is
        // closed, or the round would never end.
        Assert.Null(Offer);
        Tap(Button(Kit.CloseName));
        Assert.True(Game.RunUntil(static () => Offer != null, 10));
        Tap(PopupHands.CloseOf(Offer!));
        Assert.True(Game.RunUntil(static () => GameSetting.isGameLose, 3));
    }

    [Theory]
    [InlineData("replay", 0)]
    [InlineData("replay", 100)]
    [InlineData("home", 0)]
    public void Who_leaves_when_the_time_is_up_is_offered_nothing_more(string way, int earned)
    {
        PauseAtEnd(earned);
        var (level, hearts, coins) = (Level, Hearts, Coins);
        Tap(Button(way));
        // Going home asks for confirmation first; replay starts at once.
        if (way == "home") GameLoop.Find<PopupPause>()!.btnYes();
        Assert.True(Game.RunUntil(() => GameManage.Instance != level && (GameSetting.isStartGame || ManageLevel.Instance != null), 20));
        Assert.True(Offer == null && GameWin.Instance == null);
        // Going home costs a heart and replay doesn't. Coins stay the same even with 100 earned
        // against a goal of 50, because leaving this way books no win.
        Assert.Equal((way == "home" ? hearts - 1 : hearts, coins, false), (Hearts, Coins, GameSetting.isOnPause));
    }

    [Fact]
    public void Who_has_won_when_the_time_is_up_keeps_the_win_on_the_way_home()
    {
        PauseAtEnd(100);
        var (hearts, coins) = (Hearts, Coins);
        Tap(Button("home"));
        // With the goal reached, home asks another question, and its last button other than the
        // close button takes the win: the 100 coins and one star are booked.
        Tap(GameLoop.Find<FinishNow>()!.GameObject.GetAll<Button>().Last(static button => button.Name != Kit.CloseName), 2);
        Assert.True(Game.RunUntil(static () => GameWin.Instance != null, 10));
        Assert.Equal((hearts, coins + 100, 1), (Hearts, Coins, Stars(PlayedLevel)));
    }

    [Fact]
    public void Only_pauses_that_the_player_asks_for_count_towards_ads()
    {
        Pause();
        Assert.Equal(1, GameSetting.CountPause);
        Tap(Button(Kit.CloseName));
        // The game going into the background and coming back opens the panel by itself, and the
        // count stays at 1.
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Assert.Equal((true, 1), (Panel.IsRunning, GameSetting.CountPause));
        Tap(Button(Kit.CloseName));
        Escape();
        Assert.Equal((true, 2), (Panel.IsRunning, GameSetting.CountPause));
        Game.Run(1);
        Escape();
        Assert.False(GameSetting.isOnPause);
    }

    private static Button Button(string name) => Panel.GameObject.GetAll<Button>().First(button => button.Name == name);

    /// <summary>
    /// Slots are told apart by the picture they show, so the id is turned into its picture name
    /// first.
    /// </summary>
    private static Button Booster(int id) => Panel.GameObject.GetAll<BoosterSlot>().First(slot => slot.Icon.PictureName == RewardPictures.Of(id)).Button;

    // Whoever turns to another window for a moment finds the pause there.
    private void PauseAtEnd(int earned)
    {
        Begin(PlayedLevel, static () => (GameSetting.Type_Level, GameSetting.GOAL, GameSetting.Mode_Level, GameSetting.CUS_NUM) = (1, 50, 1, 30));
        Assert.True(Game.RunUntil(static () => GameSetting.LstCustomerCreate.Exists(static guest => guest.isOrder), 20));
        (GameSetting.Current_Coins, GameSetting.CUS_NUM) = (earned, 1);
        Assert.True(Game.RunUntil(static () => GameSetting.CUS_NUM == 0, 5));
        GameLoop.Pause(true);
        GameLoop.Pause(false);
        Game.Step(2);
    }

    private void Pause()
    {
        GameData.OnSetLevelUnlock(1, 20);
        // These tutorials are marked before the level begins, so that they don't get between the
        // test and the booster slots.
        foreach (var booster in (int[])[1, 3, 6]) GameSetting.SetTutorial($"TUTORIAL_BOOST_{booster}", 1);
        Begin(PlayedLevel);
        Tap(TopBar.instance!.ButtonPause);
    }

    private void Escape()
    {
        Keys.Press(Key.Escape);
        // The game needs a step to see the key go down and another to see it come up; without the
        // second, the next Escape wouldn't be a new press.
        Game.Step();
        Keys.Release(Key.Escape);
        Game.Step();
    }
}
