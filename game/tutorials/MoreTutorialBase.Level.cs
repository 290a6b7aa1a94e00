using System.Globalization;

namespace Talmoria;

// The lessons in a level.
public sealed partial class MoreTutorialBase
{
    private const int Donut = 2;

    private static ItemClickBase? BurntStation => GameManage.Instance?.LstItemClick.Find(static item => Alive(item) && item._clock is { Burn: true });

    // The burnt food stays lit until it is thrown away.
    private IEnumerator<Wait> TutorialBurn()
    {
        TutorialManage.Instance!.TutorialBurn = true;
        while (BurntStation is { } station)
        {
            yield return Wait.For(StartRoutine(Ask(0, () => station.GameObject, true)));
            if (!isTapped) yield break;
            station.RestaurantAction();
            station.RestaurantAction();
            yield return Wait.Frame;
        }
        Learned();
    }

    // The effect stands still until the player taps.
    private IEnumerator<Wait> TutorialMaxCombo() => Explain(PosTarget.comboMax);

    private IEnumerator<Wait> TutorialCondition()
    {
        var text = Localization.Translate(GameSetting.Condition_Level switch { 1 => "Tus15", 2 => "Tus13", _ => "Tus16" });
        yield return Wait.For(StartRoutine(Ask(0, static () => PositionTarget.Find(PosTarget.coditionTopbar), false, text)));
        if (isTapped) Learned();
    }

    // Tells why the level isn't won yet, then lets the player use the first offer.
    private IEnumerator<Wait> TutorialNeedMore(PosTarget place)
    {
        GameSetting.StopAllAudio();
        var goal = place == PosTarget.modeTopBar ? "" : string.Format(CultureInfo.InvariantCulture, Localization.Translate(GameSetting.Type_Level switch { 1 => "Levscreen5", 2 => "Levscreen6", _ => "Levscreen3" }), GameSetting.GOAL) + " ";
        yield return Wait.For(StartRoutine(Ask(0, () => PositionTarget.Find(place), false, goal + Localization.Translate(steps[0].Text))));
        Learned();
        if (place == PosTarget.modeTopBar) GameManage.Instance!.InitNeedBuyTimer();
        else UIGameplayManager.Instance!.onShowNMC();
        if (PositionTarget.Find(PosTarget.ButtonNeedMore) == null) yield break;
        yield return Wait.For(StartRoutine(Ask(1, static () => PositionTarget.Find(PosTarget.ButtonNeedMore), true)));
        if (isTapped) GameLoop.Find<LevelOffer>()?.OnClickUseBoostItem();
    }

    private IEnumerator<Wait> TutorialNSC()
    {
        yield return Wait.For(StartRoutine(Ask(0, static () => PositionTarget.Find(PosTarget.ButtonNSC), true)));
        if (!isTapped) yield break;
        Learned();
        GameLoop.Find<UIChanceHandle>()?.OnClickUseBoostItem();
    }

    // A donut is about to burn, another one lies on the plate: the player throws the first away and serves the second.
    private IEnumerator<Wait> TutorialBurnLevel()
    {
        var (level, overlay) = (GameManage.Instance!, TutorialManage.Instance!);
        var oven = level.LstItemClick[1];
        // The kitchen appears a moment after its lessons have begun, and its ovens are empty then.
        yield return Wait.Until(() => oven.GameObject.ActiveInHierarchy);
        overlay.CantShowTutorialBurn = true;
        overlay.CreateCusTut(1);
        TutorialManage.InitFoodStorge(0, Donut);
        oven._clock!.GameObject.SetActive(true);
        oven._clock.time = oven._clock.TimeCook + oven._clock.TimeBurnt - 0.5f;
        yield return Wait.For(StartRoutine(Ask(0, () => oven.GameObject, false)));
        overlay.CusCanGoToBar = true;
        yield return Wait.Until(() => oven._clock.Burn || !oven._clock.GameObject.ActiveInHierarchy);
        overlay.CusCanGoToBar = false;
        while (oven._clock.Burn)
        {
            yield return Wait.For(StartRoutine(Ask(1, () => oven.GameObject, true)));
            if (!isTapped) break;
            oven.RestaurantAction();
            oven.RestaurantAction();
            yield return Wait.Frame;
        }
        Learned();
        var plate = level.lstStorage[0];
        yield return Wait.For(StartRoutine(Ask(2, () => plate.GameObject, true)));
        if (isTapped) plate.OnClickServe();
        GameSetting.SetTutorial(BaseTutorial.Key, 1);
    }
}
