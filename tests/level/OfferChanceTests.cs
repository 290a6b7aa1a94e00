using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Whoever pays for more guests or more time has a real chance: a usual player nearly always wins then.</summary>
public sealed class OfferChanceTests
{
    private const float HigherGoal = 1.2f;
    private const double LongestGame = 600;

    [Fact]
    public void A_level_that_is_offered_to_go_on_can_be_won()
    {
        var (offered, lost) = (0, new List<string>());
        foreach (var (world, level) in Enumerable.Range(0, 8).SelectMany(static n => new[] { (1, 13 + 9 * n), (2, 10 + 15 * n) }))
        {
            using var game = new HeadlessGame();
            if (!IsOffered(game, world, level)) continue;
            offered++;
            Taps.Press(GameLoop.Find<LevelOffer>()!.btnOK);
            game.Run(0.7);
            if (!Play(game)) lost.Add($"level {level} of world {world}: {GameManage.Score} of {GameSetting.GOAL}");
        }
        Assert.True(offered > 6, $"only {offered} offers");
        Assert.True(10 * lost.Count <= offered, string.Join(", ", lost));
    }

    // The goal is a little too high for a usual player.
    private static bool IsOffered(HeadlessGame game, int world, int level)
    {
        AnyContent.Use();
        GameData.OnSetLevelUnlock(world, level);
        LevelStart.Choose(level, world);
        foreach (var lesson in MoreTutorialBase.KeysInLevels) DataManager.GetInstance().SetTutorial(lesson, 1);
        LessonPlayer.KnowAll();
        foreach (var item in ConnectDB.GetUpgradeRes(GameSetting.IDRestaurant).Keys) DataManager.GetInstance().SetItemUpgradeData(GameSetting.IDRestaurant, item, 2);
        (GameSetting.GOAL, GameSetting.Condition_Level) = ((int)(HigherGoal * GameSetting.GOAL), 0);
        game.Load(6);
        var wallet = DataManager.GetInstance().m_DataCurrency;
        (wallet.Boost7, wallet.Boost8) = (1, 1);
        return !Play(game) && game.RunUntil(static () => GameLoop.Find<LevelOffer>() is { } offer && Taps.CanPress(offer.btnOK.GameObject), 5);
    }

    // True when the level is won.
    private static bool Play(HeadlessGame game)
    {
        var bot = new LevelBot(Skill.Usual);
        Assert.True(game.RunUntil(() =>
        {
            bot.Step();
            return GameLoop.Find<GameWin>() != null || GameLoop.Find<LevelFailed>() != null || GameLoop.Find<LevelOffer>() != null;
        }, LongestGame));
        return GameLoop.Find<GameWin>() != null;
    }
}
