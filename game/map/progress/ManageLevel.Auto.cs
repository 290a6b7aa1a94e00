using System.Globalization;

namespace Talmoria;

// Which level opens by itself when nothing else wants to be shown.
public sealed partial class ManageLevel
{
    private const string ClosedGroupPopup = nameof(UnlockLevel.OnHide);
    private const int LevelsInGroup = 10;

    // The world whose map was left by someone who wants to go his own ways; 0 for none.
    private static int leftInPeace;

    private int world;

    /// <summary>All levels of a group have all their stars now; the map goes on to the next group.</summary>
    public static bool isAutoFullStar { get; set; }

    /// <summary>Something has opened, or the player wants to go on: until the next level's window opens, the map doesn't lead back to a gate whose last key came late.</summary>
    public static bool isBreakLevelDifferentGroup { get; set; }

    /// <summary>The level to which the player has asked to go from its result; 0 for none.</summary>
    public static int Wanted { get; set; }

    /// <summary>What the player did with the popup that opens a group.</summary>
    public static string UserinteractPopupUnlockgroup { get; set; } = null!;

    /// <summary>Whether the next level's window may open by itself. Whoever has closed it, or looks around on the map, is left in peace for this visit.</summary>
    public bool isAutoShowLevel { get; set; } = true;

    /// <summary>Something on the map opens just now.</summary>
    public bool IsOpening
    {
        get
        {
            for (var i = 0; i < Sights.Count; i++)
            {
                if (Sights[i].IsOpening) return true;
            }
            return false;
        }
    }

    /// <summary>The way to the next level has something to show itself: what all keys of a gate open.</summary>
    public static bool OpensWay =>
        KeyLock.IsClosed(GameSetting.IDWorldMap)
            || Open >= KeyLock.Level && (KeyLock.OpensRestaurant || KeyLock.HasKeys && KeyLock.Present is KeyLock.Kind.GiftBox or KeyLock.Kind.Landmark);

    /// <summary>What the player comes to on the way on: the number of a level; nothing where something opens first.</summary>
    public static int? WayOn => OpensWay || OffersNextWorld ? null : LevelAfterFullStar ?? GameSetting.LevelFindKey;

    /// <summary>The words for it on a button that leads there.</summary>
    public static string NameOfWayOn =>
        WayOn is { } level ? string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), level) : Localization.Translate("Unlock");

    private static int Open => GameData.OnGetLevel(0);

    /// <summary>After something has opened, the map leads on by itself again.</summary>
    public static void ContinueByItself()
    {
        UserinteractPopupUnlockgroup = "";
        isBreakLevelDifferentGroup = true;
        if (Instance is { } path) path.isAutoShowLevel = true;
    }

    /// <summary>Leads on when the map has nothing else to show. A landmark that is ready waits for the player's tap.</summary>
    public void CheckToShowAuto()
    {
        var wanted = Wanted;
        Wanted = 0;
        if (wanted > 0) OpenLevelScreen(wanted);
        else if (!isAutoShowLevel) return;
        else if (Sights.Exists(static sight => sight is Landmark { IsReady: true })) Scroll(KeyLock.Level, 0.5f);
        else CaculatorAndAutoShow();
    }

    /// <summary>Leads on because the player asks for it. What has to be learned for the next level comes on the way there.</summary>
    public void CheckSomeStepOrAutoSelectLevel()
    {
        ContinueByItself();
        if (UIMapHandle.Instance?.HasOnWay() != true) CaculatorAndAutoShow();
    }

    /// <summary>Brings a level into view and taps it.</summary>
    public void OpenLevelScreen(int level)
    {
        if (NodeOf(level) == null) return;
        Scroll(level, 0.5f);
        ClickLevel(level);
    }

    /// <summary>Opens a level again after a popup that stood before it.</summary>
    public void ReShowLevel(int level) => Delay(() => OpenLevelScreen(level), 0.1f);

    /// <summary>Opens the level that brings the player on: the newest one, one whose key is missing, the reward of a complete world, or a level whose stars are missing.</summary>
    public void AutoShowLevelKey()
    {
        if (KeyLock.IsEndOfRoad)
        {
            if (KeyLock.LevelWithStarsLeft is { } unfinished) OpenLevelScreen(unfinished);
            else ManageLevelExtras.Instance?.ShowExtraLevel();
        }
        else if (KeyLock.Level < KeyLock.LastLevel ? !KeyLock.HasKeys : KeyLock.Keys < KeyLock.LastLevel && StageOf(KeyLock.LastLevel) > 0)
        {
            if (Open != KeyLock.Level) OpenLevelScreen(Open);
            else if (FirstWithoutKey() is not { } level) OpenLevelScreen(Open);
            else OpenLevelScreen(level);
        }
        else if (KeyLock.Keys < KeyLock.LastLevel)
        {
            OpenLevelScreen(Open);
        }
        else if (!OfferNextWorld())
        {
            if (FirstWithoutStars() is { } level) OpenLevelScreen(level);
            else ManageLevelExtras.Instance?.ShowExtraLevelButtonPlay();
        }
    }

    /// <summary>Shows what waits at the end of a complete world, once; from then on its sign waits, and the levels whose stars are missing come first.</summary>
    public bool OfferNextWorld()
    {
        if (!OffersNextWorld) return false;
        StoredSettings.SetInt(WorldOffered, 1);
        ButtonMap.Instance?.FindNextLevel();
        Scroll(KeyLock.LastLevel, 0.5f);
        UIMapHandle.Instance?.OnShowUnlockWorld();
        return true;
    }

    // The way to a new world comes before all that is new in the old one.
    [MapPopup(MapMoment.Gift, 40)]
    private static bool ShowNextWorld() => !IsWorldOffered && Instance?.OfferNextWorld() == true;

    /// <summary>The player has seen what waits at the end of this world.</summary>
    public static bool IsWorldOffered => StoredSettings.Has(WorldOffered);

    // All keys are there, and what waits for them wasn't taken.
    private static bool IsWorldComplete =>
        KeyLock.LastLevel > 0 && KeyLock.Keys >= KeyLock.LastLevel && DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap).RewardWorld == 0;

    /// <summary>Opens the next level of a restaurant, after its kitchen was looked at.</summary>
    public void AutoSelectRes(int restaurant)
    {
        if (!isAutoShowLevel) return;
        if (MapData.RestaurantsOf(GameSetting.IDWorldMap).FirstOrDefault(row => row.id == restaurant) is not { } own)
        {
            CaculatorAndAutoShow();
            return;
        }
        var levels = Enumerable.Range(own.LevelStart, own.maxLevelRes).Where(static level => level <= Open && (level != KeyLock.Level || level == KeyLock.LastLevel)).ToArray();
        var next = levels.FirstOrDefault(static level => !GameSetting.CheckKeyDone(GameSetting.IDWorldMap, level), levels.FirstOrDefault(static level => StageOf(level) < 3));
        if (next > 0) OpenLevelScreen(next);
        else ManageLevelExtras.Instance?.ShowExtraLevelRes(restaurant);
    }

    /// <summary>Keys are missing at a gate that the player has just reached: what waits there comes first, then the way to them.</summary>
    public static bool TeachesReplay => KeyLock.Level < KeyLock.LastLevel && !KeyLock.HasKeys && Open == KeyLock.Level && FirstWithoutKey() != null;

    // The last key came from a level before the previous gate.
    private static bool IsGateForgotten =>
        KeyLock.Present != KeyLock.Kind.None && KeyLock.HasKeys && !KeyLock.IsEndOfRoad
        && ConnectDB.dicRewardBox.GetValueOrDefault(GameSetting.IDWorldMap)?.Exists(static box => box.LevelUnlock == KeyLock.Level && GameSetting.Num_LevelsTmp < box.Level) == true;

    private static bool OffersNextWorld => IsWorldComplete && !(IsWorldOffered && FirstWithoutStars() != null);

    // Who comes back from the garden goes on with the same visit.
    private void GoOnWithVisit()
    {
        world = GameSetting.IDWorldMap;
        isAutoShowLevel = UIMapHandle.isPlayGame || leftInPeace != world;
    }

    private void NoteVisit() => leftInPeace = isAutoShowLevel ? 0 : world;

    // After the last star of a group the way leads to the next group.
    private static int? LevelAfterFullStar => isAutoFullStar ? FirstFrom((GameSetting.Num_LevelsTmp / LevelsInGroup + 1) * LevelsInGroup + 1) : null;

    private static string WorldOffered => $"WorldOffered{GameSetting.IDWorldMap}";

    private static int StageOf(int level) => DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, level);

    private void CaculatorAndAutoShow()
    {
        if (!isAutoShowLevel) return;
        if (!isBreakLevelDifferentGroup && IsGateForgotten)
        {
            OpenLevelScreen(KeyLock.Level);
            return;
        }
        var next = LevelAfterFullStar;
        isAutoFullStar = false;
        if (next is { } level)
        {
            OpenLevelScreen(level);
            return;
        }
        if (UserinteractPopupUnlockgroup == ClosedGroupPopup)
        {
            UserinteractPopupUnlockgroup = "";
            isAutoShowLevel = false;
            return;
        }
        AutoShowLevelKey();
    }

    private static int? FirstFrom(int start)
    {
        for (var level = start; level <= Open; level++)
        {
            if (StageOf(level) < 3) return level;
        }
        return null;
    }

    private static int? FirstWithoutKey() => GameSetting.LevelWithoutKey(KeyLock.Level == KeyLock.LastLevel ? KeyLock.Level + 1 : KeyLock.Level);

    /// <summary>The first level whose stars are missing, in the current restaurant before others.</summary>
    public static int? FirstWithoutStars() => FirstFrom(ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LevelStart ?? 1) ?? FirstFrom(1);

    [OnGameStart(OfPlayer = true)]
    private static void ResetAuto()
    {
        isAutoFullStar = isBreakLevelDifferentGroup = false;
        (UserinteractPopupUnlockgroup, Wanted, leftInPeace) = ("", 0, 0);
        // The map of who has played is still there, and notes how the visit ends.
        if (Instance is { } path) path.isAutoShowLevel = true;
    }
}
