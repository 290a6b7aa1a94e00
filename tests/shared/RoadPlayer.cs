using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>What a player does outside of the kitchen: answers whatever is open, then goes on to the next level.</summary>
public sealed class RoadPlayer
{
    private static readonly Vector2 Edge = new(0, -265);

    private int coinsAtLastVisit = -1;

    /// <summary>Buys what makes the kitchen better, also when nobody asks for it.</summary>
    public bool Improves { get; init; } = true;

    /// <summary>One tap at the place that leads on.</summary>
    public void Tap(int next)
    {
        if (GameLoop.Find<RateScript>() is { } rating) Press(PopupHands.CloseOf(rating).GameObject);
        else if (GameLoop.Find<GameWin>() is { } won) Press(won.btnTaptpContinue.GameObject);
        if (LessonPlayer.Tap()) return;
        if (DecorateController.Instance != null) Press(ButtonMap.Instance!.Find("back_map")!);
        if (ManageLevel.Instance is not { } path) return;
        if (GameLoop.Find<TutorialReplayPopup>() is { } replay) Press(replay.btnContinue.GameObject);
        else if (BoxReward2020.Instance != null || FullStar.Instance != null || NewRestaurant.Instance != null) Press(Edge);
        else if (ItemUpgradeDone.instance is { } delivered) Press(delivered.btnOK.GameObject);
        else if (UpgradeController.Instance is { } kitchen) Improve(kitchen);
        else if (GameLoop.Find<LevelScreen>() is { GameObject.ActiveInHierarchy: true } screen)
        {
            var isImproved = !Improves || coinsAtLastVisit == GameConstan.GetCoin() || !screen.btnUpgrade.GameObject.ActiveSelf;
            Press((isImproved ? screen.btnPlay : screen.btnUpgrade).GameObject);
        }
        else if (DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, next) < GameConstan.MostStars && path.NodeOf(next) is { } node && Taps.CanPress(node)) Taps.Press(node);
        else ButtonMap.Instance?.GameObject.GetAll<Button>().Where(static button => button.Name == "Play").ToList().ForEach(static button => Press(button.GameObject));
    }

    // Buys what the game recommends as long as the coins suffice.
    private void Improve(UpgradeController kitchen)
    {
        if (InfoUpgrade.Instance is { } info) Press(info.btnUpgrade.GameObject.ActiveInHierarchy ? info.btnUpgrade.GameObject : PopupHands.CloseOf(info).GameObject);
        else if (kitchen.Recommended() is { IsAffordable: true } tile) Press(tile.GameObject);
        else
        {
            coinsAtLastVisit = GameConstan.GetCoin();
            Press(kitchen.btnClose.GameObject);
        }
    }

    private static void Press(GameObject target)
    {
        if (Taps.CanPress(target)) Taps.Press(target);
    }

    private static void Press(Vector2 place)
    {
        Pointer.Press(place);
        Pointer.Release(place);
    }
}
