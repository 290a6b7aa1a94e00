using System.Globalization;

namespace Talmoria;

// The lessons on the map.
public sealed partial class MoreTutorialBase
{
    private const int GiftLevel = 3;
    private const int HeartLevel = 4;
    private const int FreeMinutes = 30;
    private const int LevelsToWait = 5;
    private const float FlyTime = 0.5f;
    private const float GiftScale = 1.4f;
    private const float PraiseScale = 2.2f;
    private const float PraiseHeight = 190;
    private const float PraiseTime = 0.8f;
    private const float LookAtCounter = 0.4f;
    private const float TimeToBringBack = 0.3f;
    private const string InBox = "BoosterInBox";

    public static FeatureLesson[] OfMap() =>
    [
        new(TypeMoreTutorial.UnlockGift, PlayerPrefKey.UNLOCKGIFT, static lesson => lesson.UnlockGift())
        {
            Moment = LessonMoment.Map, Order = 1, ScrollsTo = 2, IsDue = static () => IsWorld1At(GiftLevel) && GameSetting.GetKeyUnlock() == GiftLevel,
        },
        new(TypeMoreTutorial.TutorialLevel2, PlayerPrefKey.TUTORIAL_NEXT_LEVEL, static lesson => lesson.TutorialLevel2())
        {
            Moment = LessonMoment.Map, Order = 3, ScrollsTo = 2,
            IsDue = static () => IsAt(2),
        },
        new(TypeMoreTutorial.TutorialInfinityHeart, PlayerPrefKey.TUTORIAL_HEART, static lesson => lesson.TutorialInfinityHeart())
        {
            Moment = LessonMoment.Map, Order = 6, ScrollsTo = HeartLevel,
            IsDue = static () => IsAt(HeartLevel),
            Give = static () => GameConstan.AddInfinityHeart(FreeMinutes),
        },
        new(TypeMoreTutorial.TutorialNewCoin, PlayerPrefKey.TUTORIAL_NEW_COIN, static lesson => lesson.TutorialNewCoin())
        {
            Moment = LessonMoment.Map,
            IsDue = static () => GameSetting.IDWorldMap > 1 && !KeyLock.IsClosed(GameSetting.IDWorldMap) && ExchanceCoinShop.Left > TimeSpan.Zero && ExchanceCoinShop.OldCoins > 0,
        },
        new(TypeMoreTutorial.TutorialReplay, PlayerPrefKey.TUTORIAL_COLLECT_KEY, static lesson => lesson.TutorialReplay())
        {
            Moment = LessonMoment.Map, Order = 2, IsDue = static () => ManageLevel.TeachesReplay, IsLearned = static () => KeyRack.IsSeen, Learn = KeyRack.See,
        },
        Booster(TypeMoreTutorial.TutorialCupcake, 5, 10, 3, null),
        Booster(TypeMoreTutorial.TutorialBoot3, 7, 3, 3, PosTarget.BoostX2),
        Booster(TypeMoreTutorial.TutorialBootPatience, 8, 5, 3, null),
        Booster(TypeMoreTutorial.TutorialBoot1, 9, 1, 1, PosTarget.BoostNofire),
        Booster(TypeMoreTutorial.TutorialFastDozadud, 10, 6, 3, PosTarget.BoostDouble),
        Booster(TypeMoreTutorial.TutorialBoot26, 11, BoosterId.HelpingHand, DataCurrency.FirstGift, PosTarget.Boost26),
        Booster(TypeMoreTutorial.TutorialBoot11, 15, 11, 3, PosTarget.Boost11),
    ];

    /// <summary>Begins the lesson that the next level needs; false when there is none.</summary>
    [MapPopup(MapMoment.Lesson, 10)]
    public static bool BeginNeeded() => BeginOnMap(false);

    /// <summary>Begins a lesson that can wait; false when there is none.</summary>
    [MapPopup(MapMoment.Introduction, 10)]
    public static bool BeginWaiting() => BeginOnMap(true);

    /// <summary>A lesson that the next level needs has begun, and the player doesn't see it yet.</summary>
    public static bool IsComing =>
        TutorialManage.Instance is { IsSpeaking: false, Pointed: null } && GameLoop.Find<MoreTutorialBase>() is { lesson: { Moment: LessonMoment.Map, CanWait: false } };

    private static bool BeginOnMap(bool canWait)
    {
        if (UIMapHandle.Instance is not { isStoptus: false } map || Due(LessonMoment.Map) is not { } lesson || lesson.CanWait != canWait) return false;
        if (lesson.ScrollsTo > 0) EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (lesson.ScrollsTo, 0f));
        map.ShowTut(lesson.Type);
        return true;
    }

    // The player may have moved the map since the lesson has begun, or brought it nearer.
    private void BringBack(GameObject thing)
    {
        var map = CameraMapManager.Instance;
        if (!thing.IsBelow(map.GameObject)) return;
        if (map.Zoom > 1) map.Show(map.GameObject.ToLocal(thing.Position), TimeToBringBack);
        else ManageLevel.Instance?.Scroll(lesson.ScrollsTo, TimeToBringBack);
    }

    /// <summary>Whether the player has come to this level of the first world, and no gate stands there.</summary>
    private static bool IsAt(int level) => IsWorld1At(level) && level != GameSetting.GetKeyUnlock();

    /// <summary>The same for a lesson that can wait: it comes until some levels later, also while keys are missing at a gate.</summary>
    private static bool IsSoonAfter(int level) => GameSetting.IDWorldMap == 1 && GameData.OnGetLevel(1) is var now && now >= level && now <= level + LevelsToWait;

    /// <summary>Whether the player has a booster already whose lesson is still to come.</summary>
    internal static bool IsHandedOver(REWARD_TYPE booster) => StoredSettings.Has($"{InBox}{(int)booster}");

    /// <summary>Gives the booster that waits at the player's level, for a box that opens there.</summary>
    internal static IEnumerable<(REWARD_TYPE Type, int Quantity)> HandOverBooster()
    {
        if (Due(LessonMoment.Map) is not { Gift: { } gift } lesson || IsHandedOver(gift.Type)) return [];
        lesson.Give();
        StoredSettings.SetInt($"{InBox}{(int)gift.Type}", 1);
        return [gift];
    }

    private static FeatureLesson Booster(TypeMoreTutorial type, int order, int number, int count, PosTarget? slot)
    {
        var level = GameSetting.LevelUnlockBoost[number];
        return new FeatureLesson(type, $"{PlayerPrefKey.TUTORIAL_BOOST}{number}", lesson => lesson.TutorialBoot(number, count, slot))
        {
            Moment = LessonMoment.Map,
            Order = order,
            ScrollsTo = level - 1,
            IsDue = () => IsAt(level),
            Gift = slot != null ? ((REWARD_TYPE)number, count) : null,
            Give = () =>
            {
                // The first helping hands lie in the wallet from the start; only the backpack doesn't show them before.
                if (number != BoosterId.HelpingHand && !IsHandedOver((REWARD_TYPE)number))
                {
                    DataManager.GetInstance().m_DataCurrency.AddBooster((BOOST_TYPE)(number - 1), count, "Boost_Default", "BoostEarn");
                }
            },
        };
    }

    private IEnumerator<Wait> TutorialLevel2()
    {
        ManageLevel.Instance?.ClickLevel(2);
        return EnterLevel(1);
    }

    // The room stays bright: here stands what the level asks for.
    private IEnumerator<Wait> EnterLevel(int step)
    {
        yield return Do(Show(step, static () => PositionTarget.Find(PosTarget.ButtonPlay), true, isBright: true));
        Learned();
        GameLoop.Find<LevelScreen>()?.ClickButton();
    }

    private IEnumerator<Wait> TutorialNewCoin()
    {
        if (PositionTarget.Find(PosTarget.btnExchangeCoin) != null) yield return Press(0, PosTarget.btnExchangeCoin);
        Learned();
    }

    private IEnumerator<Wait> UnlockGift()
    {
        // Its own hand would lie in the dark.
        ManageLevel.Instance?.Gate.HideMarks();
        yield return Ask(0, static () => ManageLevel.Instance?.Gate.GameObject, false);
        Learned();
        EventDispatcher.Instance.Dispatch(EventName.UnlockGift, GiftLevel);
    }

    // First the player sees what waits behind the gate, then how little is missing.
    private IEnumerator<Wait> TutorialReplay()
    {
        GameSetting.SetlevelKey();
        TutorialManage.Instance!.Block(true, null);
        var rack = KeyRack.Create(TutorialManage.Instance.Table);
        tidiesUp = rack.GameObject.Destroy;
        rack.Chosen = WinKeyAt;
        yield return Do(rack.Fill());
        yield return Do(Show(0, () => rack.WayOn, true, isBright: true));
        WinKeyAt(GameSetting.LevelFindKey);

        void WinKeyAt(int level)
        {
            rack.GameObject.SetActive(false);
            Learned();
            // Nobody needs to hear twice that a level can be won again.
            GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_REPLAY, 1);
            LeaveFor(level);
        }
    }

    private IEnumerator<Wait> TutorialInfinityHeart()
    {
        var gift = Gift(HeartLevel, REWARD_TYPE.HeartIntiny);
        yield return Ask(0, () => gift, true);
        Learned();
        lesson.Give();
        Hurry.While(this);
        yield return Do(Praise(gift));
        yield return Do(Fly(gift, TopBarMap.Instance?.imgHeart.GameObject.Position));
        EventDispatcher.Instance.Dispatch(EventName.FinishFlyHeart, null);
        if (TopBarMap.Instance is { } counters) Effects.Play("star_landed", counters.imgHeart.GameObject.Position, counters.GameObject);
        yield return Wait.Seconds(LookAtCounter);
    }

    // A booster lies at the level where it opens. The player takes it, and chooses it before the level when it is used there.
    private IEnumerator<Wait> TutorialBoot(int number, int count, PosTarget? slot)
    {
        var level = GameSetting.LevelUnlockBoost[number];
        if (IsHandedOver((REWARD_TYPE)number)) Learned();
        else
        {
            var gift = Gift(level, (REWARD_TYPE)number);
            yield return Ask(0, () => gift, true);
            lesson.Give();
            Learned();
            if (gift != null) BoosterFlight.Begin(gift, count, () => PositionTarget.Find(slot ?? PosTarget.ButtonPlay));
            gift?.Destroy();
        }
        if (slot is not { } place)
        {
            LeaveFor(level);
            yield break;
        }
        ManageLevel.Instance?.ClickLevel(level);
        yield return Ask(1, place, true, canLeave: true);
        ChooseBooster(number);
    }

    // Before the level nothing more is said, so its window keeps no room for the cook.
    private static void LeaveFor(int level)
    {
        TutorialManage.Instance!.EndLesson();
        ManageLevel.Instance?.ClickLevel(level);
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

    // The gift steps out from behind the cook.
    private GameObject? Gift(int level, REWARD_TYPE reward)
    {
        if ((ObjectMap.Instance?.TakeIcon(reward) ?? ManageLevel.Instance?.NodeOf(level)?.Icon(RewardPictures.Of((int)reward), 0, 62, 62, 62).GameObject) is not { } gift)
        {
            return null;
        }
        tidiesUp = gift.Destroy;
        gift.Add<Sorting>(static sorting => sorting.Layer = "Popup");
        Tweens.KillAll(gift);
        gift.TweenScale(GiftScale, 0.3f).Ease(Ease.OutBack);
        return gift;
    }

    // The hearts rise over the bright map and say how long they last, before they go to their counter.
    private static IEnumerator<Wait> Praise(GameObject? gift)
    {
        if (gift == null || UIMapHandle.Instance is not { } map) yield break;
        TutorialManage.Instance!.LightUp();
        TutorialManage.Instance.Block(false, null);
        AudioManage.instance.PlayUpgrade();
        gift.TweenPosition(map.GameObject.Position + new Vector2(0, PraiseHeight), FlyTime).Ease(Ease.OutBack);
        gift.TweenScale(PraiseScale, FlyTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(FlyTime);
        Effects.Play("upgrade_done", gift.Position, map.GameObject);
        var sign = gift.Fill("ui/panel/tooltip", 0, -48, 180, 30, 0.3f).GameObject;
        sign.Text(string.Format(CultureInfo.InvariantCulture, Localization.Translate("F33"), FreeMinutes), 0, 0, 164, 24, 15, "Plain");
        yield return Wait.Seconds(PraiseTime);
        sign.Destroy();
    }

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
