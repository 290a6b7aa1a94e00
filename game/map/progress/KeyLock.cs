namespace Talmoria;

/// <summary>
/// The level at which the path of the current world is barred. It takes the keys of all levels before it; then a restaurant, a gift box or a landmark
/// opens the way to the next barred level.
/// </summary>
public static class KeyLock
{
    private const int FirstGateOfLaterWorlds = 11;
    private const int LevelsOfLandmark = 10;

    /// <summary>What bars the path.</summary>
    public enum Kind
    {
        /// <summary>The whole path is open.</summary>
        None,
        Restaurant,
        GiftBox,
        Landmark,
    }

    public static int Level => GameSetting.GetKeyUnlock();

    public static int Keys => DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap);

    public static bool HasKeys => Keys >= Level - 1;

    /// <summary>The keys that the map shows: one that still flies to its counter isn't there yet.</summary>
    public static int LandedKeys => Math.Max(0, Keys - (GameSetting.isShowKey && GameSetting.isEffectKeyCard ? 1 : 0));

    /// <summary>The player has seen the last key of the gate arrive.</summary>
    public static bool HasLandedKeys => LandedKeys >= Level - 1;

    /// <summary>The keys that are still missing for the barred level, or at the end of the road for the next world.</summary>
    public static int MissingKeys => Math.Max(0, (Level < LastLevel ? Level - 1 : LastLevel) - Keys);

    /// <summary>The player can't go on but for keys of levels that were won before.</summary>
    public static bool WaitsForKeys =>
        MissingKeys > 0 && GameData.OnGetLevel(0) >= Level && (Level < LastLevel || DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, LastLevel) > 0);

    public static int LastLevel => MapData.map.GetValueOrDefault(GameSetting.IDWorldMap)?.maxLevelMap ?? 0;

    public static Kind Present =>
        Level >= LastLevel ? Kind.None
        : ClosedRestaurantAt(Level) != null ? Kind.Restaurant
        : BoxAt(Level) != null ? Kind.GiftBox
        : Kind.Landmark;

    /// <summary>The player has come as far as a restaurant that isn't built yet.</summary>
    public static bool IsEndOfRoad => Level < LastLevel && HasKeys && GameData.OnGetLevel(0) >= Level && ClosedRestaurantAt(Level) is { Status: not 1 };

    /// <summary>The first open level that still has stars to win.</summary>
    public static int? LevelWithStarsLeft
    {
        get
        {
            for (var level = 1; level < Level; level++)
            {
                if (DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, level) < 3) return level;
            }
            return null;
        }
    }

    /// <summary>The rewards that wait at a level; null when the table has none there.</summary>
    public static ItemRewardBox? BoxAt(int level) => ConnectDB.dicRewardBox.GetValueOrDefault(GameSetting.IDWorldMap)?.Find(box => box.Level == level);

    /// <summary>The picture of what a barred level brings.</summary>
    public static string PictureOf(int level) =>
        RestaurantAt(level) is { } restaurant ? $"feature/map/imageInfoRes{restaurant.id}"
        : BoxAt(level) != null ? "ui/chest/gift_blue_closed"
        : ManageLevel.Instance?.Sights.OfType<Landmark>().FirstOrDefault(landmark => landmark.Level == level)?.Picture ?? "feature/map/new-landmark";

    /// <summary>The restaurant that begins at a level of the current world.</summary>
    public static Restaurant? RestaurantAt(int level) => MapData.RestaurantsOf(GameSetting.IDWorldMap).FirstOrDefault(restaurant => restaurant.LevelStart == level);

    public static bool IsOpen(int restaurant) => restaurant == 1 || DataManager.GetInstance().GetDataRes(restaurant).UnlockRes.Length > 0;

    /// <summary>Whether the first restaurant of a world still waits for its opening.</summary>
    public static bool IsClosed(int world) => world > 1 && MapData.map.TryGetValue(world, out var row) && !IsOpen(row.ResStart);

    /// <summary>Whether a restaurant can open now: it stands at the barred level, or begins its world.</summary>
    public static bool CanOpen(Restaurant restaurant) =>
        !IsOpen(restaurant.id) && restaurant.Status == 1 && Keys >= restaurant.LevelStart - 1 && (restaurant.LevelStart == Level || restaurant.LevelStart == 1);

    /// <summary>Readies a world that the player enters for the first time.</summary>
    public static void Enter(int world)
    {
        var save = DataManager.GetInstance().GetDataWorld(world);
        DataSyncUtils.ByItself(() =>
        {
            if (save.UnlockState < 1) save.UnlockState = 1;
            // Older saves may hold the first gate of the first world here.
            if (IsClosed(world) && save.KeyUnlock < FirstGateOfLaterWorlds) save.KeyUnlock = FirstGateOfLaterWorlds;
        });
    }

    /// <summary>Opens a gift box: gives its rewards and moves the lock on in one step, so that no end of the game comes between them.</summary>
    public static IReadOnlyList<(REWARD_TYPE Type, int Quantity)> OpenBox(ItemRewardBox box)
    {
        GameSetting.AddScoreDailyTask(DailyTaskId.Unlocks, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.BoxesAndRestaurants, 1);
        var grant = new RewardGrant($"KEY_BOX{box.Level}", "UNLOCK_NEW_LEVEL", "KEY_BOX");
        if (box.GiftBoxx == 0) Give(box, grant);
        else MysteryGift.IsOwed = true;
        GameSetting.SetKeyUnlock(box.LevelUnlock);
        return grant.Given;
    }

    /// <summary>Opens a landmark and with it the next ten levels.</summary>
    public static void OpenLandmark()
    {
        StoredSettings.SetText($"Unlock{GameSetting.IDWorldMap}{Level}", "Ok");
        GameSetting.AddScoreDailyTask(DailyTaskId.Unlocks, 1);
        GameSetting.SetKeyUnlock(Level + LevelsOfLandmark);
        GameSetting.Num_LevelsTmp = Level - LevelsOfLandmark - 1;
    }

    /// <summary>Opens a restaurant; the first one of a later world leaves the lock where it is.</summary>
    public static void OpenRestaurant(Restaurant restaurant)
    {
        if (!CanOpen(restaurant)) return;
        if (restaurant.LevelStart == Level)
        {
            GameSetting.Num_LevelsTmp = Level;
            GameSetting.SetKeyUnlock(BoxAt(Level)?.LevelUnlock ?? Level + LevelsOfLandmark);
        }
        GameSetting.AddScoreDailyTask(DailyTaskId.Unlocks, 1);
        GameSetting.AddScoreDailyTask(DailyTaskId.BoxesAndRestaurants, 1);
        DataManager.GetInstance().GetDataRes(restaurant.id).UnlockRes = "ok";
    }

    /// <summary>Gives what a box holds.</summary>
    public static void Give(ItemRewardBox box, RewardGrant grant)
    {
        foreach (var (type, quantity) in box.Rewards) grant.Give(type, quantity);
    }

    /// <summary>A new restaurant waits to be opened.</summary>
    public static bool OpensRestaurant => RestaurantAt(Level) is { } next && CanOpen(next);

    private static Restaurant? ClosedRestaurantAt(int level) => RestaurantAt(level) is { } restaurant && !IsOpen(restaurant.id) ? restaurant : null;
}
