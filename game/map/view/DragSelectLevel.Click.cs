namespace Talmoria;

// What a tap on a level does.
public sealed partial class DragSelectLevel
{
    private const int MostStars = 3;
    private const int ExtraTier = 4;

    /// <summary>Opens the level's screen, or what stands before it.</summary>
    public void ClickButton()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (idLevel > LastLevel)
        {
            if (HasTooFewKeys) UIController.Instance?.InitPopupFindKey();
            return;
        }
        if (UIController.Instance?._objLevelScreen?.GameObject.ActiveInHierarchy == true || GameSetting.isTapingLandmark) return;
        SetIDRestaurant(idLevel);
        if (OnCheckUnlock() || DownloadBundleMap.Instance != null) return;
        if (!unlock) return;
        var stage = DataManager.GetInstance().GetLevelStage(GameSetting.IDWorldMap, idLevel);
        GameSetting.NumLevelClick = idLevel;
        if (stage >= MostStars && !isLevelExtra)
        {
            GameSetting.Num_Levels = idLevel;
            if (Templates.Exists("Prefabs/PopupNojob")) UIController.Instance?.InitPopupNojob();
            return;
        }
        if (GameConstan.GetHeart() <= 0 && !GameSetting.CheckImmortalHeart())
        {
            TopBarMap.Instance?.BuyHeart();
            return;
        }
        Open(isLevelExtra ? ExtraTier : stage + 1);
    }

    /// <summary>Makes the restaurant to which a level belongs the current one.</summary>
    public static void SetIDRestaurant(int level)
    {
        var world = MapData.map.GetValueOrDefault(GameSetting.IDWorldMap);
        if (world == null) return;
        foreach (var restaurant in ResMap.dicRestaurant.Values.OrderBy(static restaurant => restaurant.id))
        {
            if (restaurant.id >= world.ResStart && restaurant.id <= world.ResEnd && restaurant.LevelStart <= level) GameSetting.IDRestaurant = restaurant.id;
        }
    }

    /// <summary>Whether something bars the way; then the tap was for that.</summary>
    public bool OnCheckUnlock()
    {
        if (idLevel == Gate && idLevel != LastLevel)
        {
            if (HasTooFewKeys) UIController.Instance?.InitPopupFindKey();
            else Unlock();
            return true;
        }
        if (idLevel != 1 || GameSetting.IDWorldMap == 1 || DataManager.GetInstance().GetDataRes(GameSetting.IDRestaurant).UnlockRes.Length > 0) return false;
        Unlock();
        return true;
    }

    /// <summary>Lets the gate open: a new restaurant, or the box or landmark that stands there.</summary>
    public void Unlock()
    {
        ManageLevel.UserinteractPopupUnlockgroup = "";
        ManageLevel.isBreakLevelDifferentGroup = true;
        AudioManage.instance.PlayButtonNormalClick();
        var (world, gate, keys) = (GameSetting.IDWorldMap, Gate, DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap));
        var id = GameSetting.IDRestaurant;
        if (id > 1 && ResMap.dicRestaurant.TryGetValue(id, out var restaurant) && keys >= restaurant.LevelStart - 1 && DataManager.GetInstance().GetDataRes(id).UnlockRes.Length == 0)
        {
            if (restaurant.Status != 1)
            {
                UIController.Instance?.InitComingSoon();
                return;
            }
            EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (restaurant.LevelStart, 0.5f));
            EventDispatcher.Instance.Dispatch(EventName.AnimRes, id);
            return;
        }
        if (keys < gate - 1 || StoredSettings.Has($"Unlock{world}{gate}")) return;
        EventDispatcher.Instance.Dispatch(EventName.ScrollMap, (gate, 0.5f));
        GameSetting.AddScoreDailyTask(32, 1);
        EventDispatcher.Instance.Dispatch(EventName.UnlockGift, gate);
    }

    private static bool HasTooFewKeys => DataManager.GetInstance().GetWorldMapKeys(GameSetting.IDWorldMap) < Gate - 1;

    private void Open(int tier)
    {
        (GameSetting.Num_Levels, GameSetting.Tier_Level) = (idLevel, isLevelExtra ? ExtraTier : tier - 1);
        ConnectDB.LoadCusNum($"Cus_Order{GameSetting.IDRestaurant}{tier}", idLevel);
        ConnectDB.LoadInfoGameplay(idLevel, tier);
        GameSetting.CheckLoadBundleRes(GameSetting.IDRestaurant);
        UIController.Instance?.InitLevelScreen();
    }
}
