using System.Numerics;
using Talmoria.Engine;
using Talmoria.Levels;

namespace Talmoria.Tests;

/// <summary>Plays as a new player does, from the title to all stars of the first restaurant and its first extra job; now and then the player stops and comes back.</summary>
public sealed class JourneyTests
{
    private const int LastLevel = 10;
    private const int MostSteps = 2000;

    private static readonly Vector2 Edge = new(0, -265);

    private int improvedFor;

    [Fact]
    public void A_new_player_wins_all_stars_of_the_first_restaurant()
    {
        using var game = new HeadlessGame();
        game.Load(0);
        var restarts = 0;
        var played = new List<(int Level, int Tier)>();
        var stepsLeft = MostSteps;
        while (KeyLock.LevelWithStarsLeft != null || GameData.OnGetLevel(1) <= LastLevel)
        {
            if (--stepsLeft == 0) Assert.Fail($"stuck in {Scenes.Current.Name} at level {GameSetting.LevelFindKey}, played {string.Join(' ', played)}");
            if (ManageLevel.Instance != null && restarts < played.Count / 3)
            {
                restarts++;
                game.Restart();
                game.Load(0);
            }
            if (GameManage.Instance == null || GameLoop.Find<GameWin>() != null) Follow();
            else if (GameLoop.Find<RateScript>() is { } rating) Press(rating.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName).GameObject);
            else if (!GameSetting.isGamewin)
            {
                played.Add((GameSetting.Num_Levels, GameSetting.Tier_Level));
                Assert.True(LevelPlayer.Wins(game, Skill.Usual), $"level {played[^1]} is lost with {GameSetting.Current_Coins} {GameSetting.Current_Dishes} of {GameSetting.GOAL}");
            }
            game.Run(0.5);
        }
        while (!GameSetting.isPlayLevelExtra)
        {
            Assert.True(--stepsLeft > 0, "there is no extra job");
            Follow();
            game.Run(0.5);
        }
        Assert.True(game.RunUntil(static () => GameManage.Instance != null));
        Assert.True(LevelPlayer.Wins(game));
        Assert.Equal((11, "ok"), (DataManager.GetInstance().GetDataWorld(1).KeyUnlock, DataManager.GetInstance().GetDataRes(1).RewardFullStar));
    }

    // What a player does on the map: answers whatever is open, then goes on.
    private void Follow()
    {
        if (GameLoop.Find<GameWin>() is { } won) Press(won.btnTaptpContinue.GameObject);
        if (LessonPlayer.Tap() || ManageLevel.Instance is not { } path) return;
        if (GameLoop.Find<TutorialReplayPopup>() is { } replay) Press(CloseButtonOf(replay));
        else if (BoxReward2020.Instance != null || FullStar.Instance != null) Tap(Edge);
        else if (ItemUpgradeDone.instance is { } delivered) Press(delivered.btnOK.GameObject);
        else if (UpgradeController.Instance is { } kitchen) Improve(kitchen);
        else if (GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true } opened && improvedFor != GameSetting.Num_Levels)
        {
            improvedFor = GameSetting.Num_Levels;
            Press(opened.btnUpgrade.GameObject);
        }
        else if (GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true } screen) Press(screen.btnPlay.GameObject);
        else if (path.NodeOf(GameSetting.LevelFindKey) is { } node && Taps.CanPress(node)) Taps.Press(node);
    }

    // Buys what the game recommends as long as the coins suffice.
    private static void Improve(UpgradeController kitchen)
    {
        if (InfoUpgrade.Instance is { } info) Press(info.btnUpgrade.GameObject.ActiveInHierarchy ? info.btnUpgrade.GameObject : CloseButtonOf(info));
        else if (kitchen.Recommended() is { IsLocked: false, IsFull: false } tile && tile.Next.PriceCoin <= GameConstan.GetCoin()) Press(tile.GameObject);
        else Press(kitchen.btnClose.GameObject);
    }

    private static GameObject CloseButtonOf(Component popup) => popup.GameObject.GetAll<Button>().First(static button => button.Name == Kit.CloseName).GameObject;

    private static void Press(GameObject target)
    {
        if (Taps.CanPress(target)) Taps.Press(target);
    }

    private static void Tap(Vector2 place)
    {
        Pointer.Press(place);
        Pointer.Release(place);
    }
}
