namespace Talmoria;

// The way from one world to another and into the decoration.
public sealed partial class UIMapHandle
{
    private const int LevelsWithoutTable = 120;

    /// <summary>Goes to another world. It becomes the current one when its map opens; until then the map that is left stays what it is.</summary>
    public void LoadingMap(int IDMap)
    {
        SetPosMap();
        if (Scenes.Current.Name != SceneOf(IDMap)) UIController.Instance?.LoadingMap(IDMap);
    }

    /// <summary>Makes a world the current one, and stores that the player is there.</summary>
    public static void Enter(int world)
    {
        GameSetting.GoTo(world, MapData.WorldOf(GameSetting.IDRestaurant) == world ? GameSetting.IDRestaurant : DataController.GetIDRes(world));
        var save = DataManager.GetInstance().GetDataWorld(world);
        if (world != 1 && save.FIRSTPLAYMAP.Length == 0) save.FIRSTPLAYMAP = Moments.Now;
        if (world != 1 && save.MarketOpened.Length == 0) save.MarketOpened = Moments.Now;
        GameSetting.maxLevelWorld = MapData.map.GetValueOrDefault(world)?.maxLevelMap ?? LevelsWithoutTable;
        StoredSettings.SetInt("WorldMap", world);
        KeyLock.Enter(world);
        GameSetting.SetlevelKey();
    }

    /// <summary>Remembers where the map stands, for the way back.</summary>
    public void SetPosMap()
    {
        if (ManageLevel.Instance == null) return;
        var place = CameraMapManager.Instance.Place;
        GameSetting.PosGripSceneMap[GameSetting.IDWorldMap] = place;
    }

    /// <summary>Shows the worlds, or what waits at the end of this one.</summary>
    public void OnShowPopupWorldMap()
    {
        AudioManage.instance.PlayButtonClick();
        var save = DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap);
        if (save.RewardWorld == 0 && save.TotalKeys >= GameSetting.maxLevelWorld)
        {
            UIController.Instance?.InitPopupUnlockNewWorld();
            return;
        }
        UIController.Instance?.InitPopupWorldMap();
    }

    public void OnShowWorldMap() => OnShowPopupWorldMap();

    /// <summary>Goes on to the next world once the reward of this one was taken.</summary>
    public void OnShowUnlockWorld()
    {
        AudioManage.instance.PlayButtonClick();
        if (DataManager.GetInstance().GetDataWorld(GameSetting.IDWorldMap).RewardWorld == 0)
        {
            UIController.Instance?.InitPopupUnlockNewWorld();
            return;
        }
        var next = GameSetting.IDWorldMap + 1;
        if (IsThere(next))
        {
            LoadingMap(next);
            return;
        }
        ObjectMap.Instance?.ResetClickNextWorld();
        UIController.Instance?.InitComingSoon();
    }

    public void OnShowPreviousWorld()
    {
        AudioManage.instance.PlayButtonClick();
        var previous = GameSetting.IDWorldMap - 1;
        if (IsThere(previous))
        {
            GameSetting.SeclectMap = previous == 1;
            LoadingMap(previous);
            return;
        }
        UIController.Instance?.InitNoInternet();
        ObjectMap.Instance?.SetActiveAnimhandNewWord();
    }

    private static string SceneOf(int world) => $"SceneMap{world}";

    private static bool IsThere(int world) => MapData.map.ContainsKey(world) && Scenes.Exists(SceneOf(world));

    // The event carries whether to go, and to which of the two areas.
    private void LoadingResortMap(EventName eventName, object? payload)
    {
        if (payload is not (true, int area) || GameData.OnGetLevel(1) < GameSetting.LEVEL_UNLOCK_DECORATE) return;
        if (DecorateScene.Of(area) is > 0 and var scene) LoadingNew.LoadingData(scene);
    }
}
