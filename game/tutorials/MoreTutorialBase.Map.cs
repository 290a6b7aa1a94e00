namespace Talmoria;

// The lessons on the map.
public sealed partial class MoreTutorialBase
{
    private const int GiftLevel = 3;
    private const int HeartLevel = 4;
    private const int FreeMinutes = 30;
    private const float FlyTime = 0.5f;

    private static GameObject? Node(int level) => ManageLevel.Instance?.NodeOf(level);

    private IEnumerator<Wait> TutorialLevel2()
    {
        ManageLevel.Instance?.ClickLevel(2);
        yield return Wait.For(StartRoutine(Ask(1, static () => PositionTarget.Find(PosTarget.ButtonPlay), true)));
        if (!isTapped) yield break;
        Learned();
        GameLoop.Find<LevelScreen>()?.ClickButton();
    }

    private IEnumerator<Wait> TutorialLevel11()
    {
        yield return Wait.For(StartRoutine(Ask(0, static () => PositionTarget.Find(PosTarget.ButtonPlay), true)));
        if (!isTapped) yield break;
        Learned();
        GameLoop.Find<LevelScreen>()?.ClickButton();
    }

    private IEnumerator<Wait> TutorialNewCoin()
    {
        Learned();
        yield return Wait.For(StartRoutine(Ask(0, static () => PositionTarget.Find(PosTarget.imgCoinTopbar), false)));
        if (isTapped && PositionTarget.Find(PosTarget.btnExchangeCoin) != null) yield return Wait.For(StartRoutine(Press(1, PosTarget.btnExchangeCoin)));
        else ManageLevel.Instance?.CheckToShowAuto();
    }

    private IEnumerator<Wait> UnlockGift()
    {
        yield return Wait.For(StartRoutine(Ask(0, static () => ManageLevel.Instance?.Gate.GameObject, false)));
        if (!isTapped) yield break;
        Learned();
        EventDispatcher.Instance.Dispatch(EventName.UnlockGift, GiftLevel);
    }

    private IEnumerator<Wait> TutorialReplay()
    {
        GameSetting.SetlevelKey();
        ManageLevel.Instance?.Scroll(GameSetting.LevelFindKey, 0.5f);
        yield return Wait.For(StartRoutine(Ask(0, static () => Node(GameSetting.LevelFindKey), true)));
        if (!isTapped) yield break;
        Learned();
        ManageLevel.Instance?.ClickLevel(GameSetting.LevelFindKey);
    }

    private IEnumerator<Wait> TutorialInfinityHeart()
    {
        gift = Gift(Node(HeartLevel), REWARD_TYPE.HeartIntiny);
        yield return Wait.For(StartRoutine(Ask(0, () => gift, true)));
        if (isTapped)
        {
            Learned();
            GameConstan.AddInfinityHeart(FreeMinutes);
            yield return Wait.For(StartRoutine(Fly(gift, TopBarMap.Instance?.imgHeart.GameObject.Position)));
            EventDispatcher.Instance.Dispatch(EventName.FinishFlyHeart, null);
            yield return Wait.For(StartRoutine(Ask(1, static () => TopBarMap.Instance?.Hearts, false)));
            ManageLevel.Instance?.ClickLevel(HeartLevel);
        }
    }

    // A booster lies at the level where it opens. The player takes it, and chooses it before the level when it is used there.
    private IEnumerator<Wait> TutorialBoot(int number, BOOST_TYPE booster, int count, PosTarget? slot)
    {
        var level = GameSetting.LevelUnlockBoost[number];
        gift = Gift(Node(level), (REWARD_TYPE)number);
        yield return Wait.For(StartRoutine(Ask(0, () => gift, true)));
        if (isTapped)
        {
            if (count > 0) DataManager.GetInstance().m_DataCurrency.AddBooster(booster, count, "Boost_Default", "BoostEarn");
            Learned();
            yield return Wait.For(StartRoutine(Fly(gift, ButtonMap.PlaceOfMenu)));
            ManageLevel.Instance?.ClickLevel(level);
            if (slot is { } place)
            {
                yield return Wait.For(StartRoutine(Ask(1, () => PositionTarget.Find(place), true)));
                if (isTapped) ChooseBooster(number);
            }
        }
    }

    private static void ChooseBooster(int number)
    {
        if (GameLoop.Find<LevelScreen>() is not { } popup) return;
        switch (number)
        {
            case 1: popup.UsingBosster1(); break;
            case 3: popup.UsingBosster3(); break;
            case 6: popup.UsingBosster6(); break;
            case 11: popup.UsingBosster11(); break;
            case 26: popup.UsingBosster26(); break;
        }
    }

    private static GameObject? Gift(GameObject? node, REWARD_TYPE reward) => ObjectMap.Instance?.TakeIcon(reward) ?? node?.Icon(RewardPictures.Of((int)reward), 0, 62, 84, 84).GameObject;

    private static IEnumerator<Wait> Fly(GameObject? gift, Vector2? target)
    {
        if (gift == null || target == null) yield break;
        AudioManage.instance.PlayClickGem();
        gift.TweenPosition(target.Value, FlyTime);
        gift.TweenScale(0.5f, FlyTime);
        yield return Wait.Seconds(FlyTime);
        AudioManage.instance.PlayRunGem();
    }
}
