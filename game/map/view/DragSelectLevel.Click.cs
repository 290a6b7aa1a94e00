using System.Globalization;

namespace Talmoria;

// What a tap on a level does.
public sealed partial class DragSelectLevel
{
    private const int ExtraTier = 4;
    private const float TimeOfReason = 1.5f;

    private static readonly Vector2 ReasonPlace = new(0, 110);

    private Tween shake;

    // What has to be learned for the next level comes on the way there.
    private void Tap()
    {
        if (idLevel == GameSetting.LevelFindKey && UIMapHandle.Instance?.HasOnWay() == true) AudioManage.instance.PlayButtonNormalClick();
        else ClickButton();
    }

    /// <summary>Opens the level's screen, or what stands before it.</summary>
    public void ClickButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (!unlock && idLevel != Gate && idLevel <= LastLevel)
        {
            ShakeHead();
            TellWhyLocked();
            return;
        }
        if (idLevel > LastLevel)
        {
            if (HasTooFewKeys) UIController.Instance?.InitPopupFindKey();
            return;
        }
        if (UIController.Instance?._objLevelScreen?.GameObject.ActiveInHierarchy == true) return;
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, idLevel);
        // What opens there just now brings its window.
        if (stage == 0 && ManageLevel.Instance is { IsOpening: true }) return;
        SetIDRestaurant(idLevel);
        if (OnCheckUnlock() || DownloadBundleMap.Instance != null) return;
        GameSetting.NumLevelClick = idLevel;
        if (stage > 0 && !isLevelExtra && !GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_REPLAY))
        {
            GameSetting.Num_Levels = idLevel;
            UIController.Instance?.InitTutorialReplayPopup();
            return;
        }
        if (stage >= GameConstan.MostStars && !isLevelExtra)
        {
            GameSetting.Num_Levels = idLevel;
            UIController.Instance?.InitPopupNojob();
            return;
        }
        if (GameConstan.GetHeart() <= 0 && !GameSetting.CheckImmortalHeart())
        {
            TopBarMap.Instance?.BuyHeart();
            return;
        }
        GameSetting.IsBonusLevel = false;
        Open(idLevel, isLevelExtra ? ExtraTier : stage + 1);
    }

    /// <summary>Makes the restaurant to which a level belongs the current one.</summary>
    public static void SetIDRestaurant(int level)
    {
        var owner = MapData.RestaurantsOf(GameSetting.IDWorldMap).FirstOrDefault(restaurant => restaurant.LevelStart <= level && level <= restaurant.LastLevel);
        if (owner != null) GameSetting.GoTo(GameSetting.IDWorldMap, owner.id);
    }

    /// <summary>Whether something bars the way; then the tap was for that.</summary>
    public bool OnCheckUnlock()
    {
        var isBarred = idLevel == Gate && idLevel != LastLevel;
        if (isBarred && HasTooFewKeys) UIController.Instance?.InitPopupFindKey();
        else if (isBarred || idLevel == 1 && KeyLock.IsClosed(GameSetting.IDWorldMap)) Unlock();
        else return false;
        return true;
    }

    /// <summary>Lets open what bars the way: a new restaurant, a gift box or a landmark.</summary>
    public void Unlock()
    {
        ManageLevel.ContinueByItself();
        AudioManage.instance.PlayButtonNormalClick();
        EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (idLevel, 0.5f));
        if (KeyLock.RestaurantAt(idLevel) is { } restaurant && !KeyLock.IsOpen(restaurant.id))
        {
            if (KeyLock.CanOpen(restaurant)) EventDispatcher.Instance.Dispatch(EventName.AnimRes, restaurant.id);
            else UIController.Instance?.InitComingSoon();
            return;
        }
        EventDispatcher.Instance.Dispatch(EventName.UnlockGift, idLevel);
        EventDispatcher.Instance.Dispatch(EventName.AnimLandMask, idLevel);
    }

    /// <summary>Opens the screen before a level of the current restaurant.</summary>
    public static void Open(int level, int tier)
    {
        if (!UIController.HasKitchen(GameSetting.IDRestaurant)) return;
        (GameSetting.Num_Levels, GameSetting.Tier_Level) = (level, tier == ExtraTier ? ExtraTier : tier - 1);
        if (!ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", level) || !ConnectDB.LoadInfoGameplay(GameSetting.IDRestaurant, level, tier))
        {
            UIController.Instance?.InitComingSoon();
            return;
        }
        GameSetting.CheckLoadBundleRes(GameSetting.IDRestaurant);
        ManageLevel.isBreakLevelDifferentGroup = false;
        UIController.Instance?.InitLevelScreen();
    }

    private void ShakeHead()
    {
        shake.Kill();
        var turns = imgIcon.GameObject.TweenSequence();
        foreach (var angle in new[] { 12, -12, 9, -9, 5, 0 }) turns = turns.Then(imgIcon.GameObject.TweenRotation(angle, 0.07f));
        shake = turns;
    }

    private void TellWhyLocked()
    {
        var reason = KeyLock.WaitsForKeys
            ? Tutkey.MissingText(KeyLock.MissingKeys)
            : string.Format(CultureInfo.InvariantCulture, Localization.Translate("LevelFirst"), GameData.OnGetLevel(0));
        UIController.Instance?.InitPopupWarning(3, GameObject, reason, ReasonPlace, TimeOfReason);
    }

    private static bool HasTooFewKeys => DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap) < Gate - 1;
}
