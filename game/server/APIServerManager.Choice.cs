namespace Talmoria;

// Two devices have gone on with one save: the one that is further stays.
public sealed partial class APIServerManager
{
    private Action? doChooseDataCb;

    /// <summary>A choice has begun, and no save has been taken yet.</summary>
    public bool IsChooseData { get; private set; }

    /// <summary>Compares the server's save with this one. On the title the choice waits for the tables, during a level and in the decoration for the map.</summary>
    public void DoChooseData(APIResultBase reply, Action? callBack)
    {
        var all = reply.Text("all_data");
        if (DataSyncUtils.GetServerStorageData(all) is not { } server)
        {
            // A save that can't be read is no choice.
            callBack?.Invoke();
            DoRetryLogin();
            return;
        }
        doChooseDataCb = () => Choose(server, all, reply.Text("last_time_sync"), callBack);
        if (DataController.Instance == null && UIGameplayManager.Instance == null && DecorateController.Instance == null && LoadingNew.Instance is not { isStartLoading: true }) InvokeDoChooseData();
    }

    /// <summary>Goes on with a choice that has waited.</summary>
    public void InvokeDoChooseData()
    {
        var waiting = doChooseDataCb;
        doChooseDataCb = null;
        waiting?.Invoke();
    }

    private void Choose(StorageData server, string all, string lastTime, Action? callBack)
    {
        IsChooseData = true;
        EventManager.RaiseBeforeChooseDataEvent();
        var isAhead = server.IsAheadOf(DataSyncUtils.GetLocalStorageData());
        if (!isAhead) KeepLocal();
        else if (UIMapHandle.Instance != null && UIController.Instance is { } popups) popups.InitConfirmLogin(server, TakeServer);
        else TakeServer();

        void KeepLocal()
        {
            DataSyncUtils.ClearSyncDatas();
            End();
        }

        void TakeServer()
        {
            DataSyncUtils.KeepCopy();
            if (!DataSyncUtils.SaveData(all))
            {
                KeepLocal();
                return;
            }
            DataSyncUtils.ClearSyncDatas();
            DataLoginUtils.SyncLastTime = lastTime;
            End();
            GoTo(server);
        }

        void End()
        {
            IsChooseData = false;
            DataLoginUtils.SyncForceLastDeviceId = 1;
            callBack?.Invoke();
            DoSyncAfterSeconds();
            EventManager.RaiseAfterChooseDataEvent();
        }
    }

    // The start goes on with these values by itself; an open map makes way for the other save's.
    private static void GoTo(StorageData server)
    {
        GameSetting.isShowKey = GameSetting.isShowCard = false;
        var world = Scenes.Exists($"SceneMap{server.mapId}") ? server.mapId : 1;
        GameSetting.GoTo(world, MapData.RestaurantAt(world, server.levelId));
        GameSetting.Num_Levels = server.levelId;
        StoredSettings.SetInt("WorldMap", world);
        if (DataController.Instance != null) return;
        if (ContentPack.OfWorld(world) is { IsThere: false })
        {
            if (GameConstan.HasInternet()) UIController.Instance?.LoadingMap(world);
            else UIController.Instance?.InitNoticeErrorChooseData();
            return;
        }
        LoadingNew.LoadingDataByName($"SceneMap{world}");
    }
}
