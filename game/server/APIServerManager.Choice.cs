using Talmoria.GameServer;

namespace Talmoria;

// Two devices have gone on with one save: one of the two stays, whole.
public sealed partial class APIServerManager
{
    /// <summary>Less than the map is seen between two windows.</summary>
    private const float SecondsBetweenTries = 0.1f;

    /// <summary>So often a mouse on its way holds the choice up. Who never rests has to choose all the same.</summary>
    private const int MostDelays = 20;

    /// <summary>A login is answered sooner, if at all.</summary>
    private const float LongestLogin = 3;

    private OtherSave? other;
    private int delays;
    private bool hasAgreed;

    /// <summary>Another save waits to be taken or given up. Nothing is pushed meanwhile.</summary>
    public bool IsChooseData => other != null;

    // A level and the decoration are left in peace, and a map that is on its way out can't ask.
    private static bool IsOnTheWay =>
        DataController.Instance != null || UIGameplayManager.Instance != null || DecorateController.Instance != null || LoadingController.Instance != null
            || LoadingNew.Instance is { isStartLoading: true };

    /// <summary>Goes on with a choice that has waited.</summary>
    public void InvokeDoChooseData()
    {
        if (other is not { } found || ConfirmLogin.Instance != null && !hasAgreed) return;
        // A frame later the way to the other map has begun, and the window is seen until that is covered.
        if (ConfirmLogin.Instance is { } question) GameLoop.Post(question.Hide);
        if (DataSyncUtils.GetServerStorageData(found.All) is not { } server)
        {
            // A save that can't be read is no choice.
            other = null;
            found.Done?.Invoke();
            DoRetryLogin();
            return;
        }
        EventManager.RaiseBeforeChooseDataEvent();
        var moment = found.IsAfterPush ? SaveMoment.Push : UIMapHandle.Instance != null ? SaveMoment.Map : SaveMoment.Start;
        var descent = DataSyncUtils.CompareWith(found.All);
        // An equal save only brings what another device gives by itself: nobody notices, and no map opens anew. What this one has given, and may never give again, isn't lost for it.
        if (descent == Descent.Same && DataSyncUtils.HasGiven()) KeepGiven(found);
        else if (descent == Descent.Same) Take(found);
        else if (descent == Descent.Former) TakeServer(found, server);
        else if (descent == Descent.Later || !hasAgreed && !server.Replaces(DataSyncUtils.GetLocalStorageData(), moment)) KeepLocal(found);
        else if (!hasAgreed && UIMapHandle.Instance != null && UIController.Instance is { } popups) popups.InitConfirmLogin(server, Agree);
        else
        {
            DataSyncUtils.KeepCopy();
            TakeServer(found, server);
            // The server may have lost it while the question was open.
            if (hasAgreed) DoLogin();
        }
    }

    // The other device may have gone on while the question was open: a login brings what it has come to.
    private void Agree()
    {
        hasAgreed = true;
        Cancel(TryToChoose);
        Repeat(TryToChoose, LongestLogin, SecondsBetweenTries);
        DoLogin();
    }

    // On the title the choice waits for the tables, elsewhere for the next map.
    private void DoChooseData(APIResultBase reply, bool isAfterPush, Action? done)
    {
        StopSyncAfterSeconds();
        hasAgreed &= other != null;
        other = new OtherSave(reply.Text("all_data"), reply.Text("last_time_sync"), isAfterPush, done);
        delays = 0;
        KeepWhatWentOn();
        if (other == null) return;
        Cancel(TryToChoose);
        Repeat(TryToChoose, 0, SecondsBetweenTries);
    }

    // Nobody needs to be asked, and the game may be about to end.
    private void KeepWhatWentOn()
    {
        if (other is not { } found) return;
        var descent = DataSyncUtils.CompareWith(found.All);
        if (descent == Descent.Later || descent == Descent.Same && DataSyncUtils.HasGiven()) InvokeDoChooseData();
    }

    // On the map the choice waits until nothing else is open. A map may go with its question, and one that has just opened may still count as on its way.
    private void TryToChoose()
    {
        if (other == null) Cancel(TryToChoose);
        else if (!IsOnTheWay && (hasAgreed || GameLoop.Find<MapCourse>() == null || HasTurnOnMap())) InvokeDoChooseData();
    }

    private bool HasTurnOnMap()
    {
        if (!MapCourse.HasTurn) return false;
        if (!MapCourse.IsAiming) return true;
        return !Pointer.IsHeld && delays++ >= MostDelays;
    }

    private void TakeServer(OtherSave found, StorageData server)
    {
        if (Take(found)) GoTo(server);
    }

    private bool Take(OtherSave found)
    {
        if (!DataSyncUtils.SaveData(found.All))
        {
            KeepLocal(found);
            return false;
        }
        DataSyncUtils.ClearSyncDatas();
        DataSyncUtils.ConfirmGiven();
        (DataLoginUtils.SyncAllDatas, DataLoginUtils.SyncForceLastDeviceId) = (0, 0);
        EndChoice(found);
        return true;
    }

    private void KeepLocal(OtherSave found)
    {
        DataSyncUtils.Outlive(found.All);
        DataLoginUtils.SyncForceLastDeviceId = 1;
        EndChoice(found);
        PushNow();
    }

    // Nobody has played, so that there is nothing to count.
    private void KeepGiven(OtherSave found)
    {
        DataLoginUtils.SyncAllDatas = 1;
        EndChoice(found);
        PushNow();
    }

    private void EndChoice(OtherSave found)
    {
        other = null;
        DataLoginUtils.SyncLastTime = found.LastTime;
        found.Done?.Invoke();
        DoSyncAfterSeconds();
        EventManager.RaiseAfterChooseDataEvent();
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

    /// <summary>The save of another device, from which the server would go on.</summary>
    private sealed record OtherSave(string All, string LastTime, bool IsAfterPush, Action? Done);
}
