namespace Talmoria;

// Brings changes of the save to the server. One push is under way at a time, and what it carries counts as pending until the server has it.
public sealed partial class APIServerManager
{
    private const float DEFAULT_TIME_SCHEDULE = 15;

    private int pushDataRetryTimes;
    private bool isPushing;

    /// <summary>Something that can't wait has changed since the push that is under way began.</summary>
    private bool isUrgent;

    private static bool HasNews => DataLoginUtils.SyncForceLastDeviceId == 1 || DataLoginUtils.SyncAllDatas == 1 || DataSyncUtils.IsNeedSync();

    /// <summary>Brings to the disk and to the server what the player has just won or claimed: nobody knows how long this game is still open, and on which device it goes on.</summary>
    public static void PushSoon()
    {
        StoredSettings.Flush();
        if (Instance is { isLogin: true } server) StoredSettings.AfterWriting(server.PushNow);
    }

    /// <summary>Begins to push every few seconds.</summary>
    public void DoSyncAfterSeconds()
    {
        if (!IsPending(DoSyncData)) Repeat(DoSyncData, 0, DEFAULT_TIME_SCHEDULE);
    }

    public void StopSyncAfterSeconds()
    {
        Cancel(DoSyncData);
        Cancel(DoSyncAfterSeconds);
    }

    /// <summary>Pushes what has changed: the whole save after a choice or a failure, else only the changes.</summary>
    public void DoSyncData() => Push(null);

    private void PushNow()
    {
        KeepWhatWentOn();
        isUrgent = isPushing;
        if (!isPushing && HasNews) DoSyncData();
    }

    private void Push(Action<bool>? done)
    {
        if (isPushing || !isLogin || IsChooseData || DataLoginUtils.SyncUserId == 0)
        {
            done?.Invoke(false);
            return;
        }
        // An account only changes once the server has answered that it has everything.
        if (!HasNews && done == null)
        {
            AskNowAndThen();
            return;
        }
        var isForced = DataLoginUtils.SyncForceLastDeviceId == 1;
        var isWhole = isForced || DataLoginUtils.SyncAllDatas == 1;
        isPushing = true;
        DataSyncUtils.CountPush();
        var fields = new List<(string, object)>
        {
            ("user_id", DataLoginUtils.SyncUserId), ("username", DataLoginUtils.GetUserName()), ("login_type", DataLoginUtils.SyncLoginType),
            ("data_sync", isWhole ? DataSyncUtils.ToJson() : DataSyncUtils.ToJsonLite()), ("last_time_sync", DataLoginUtils.SyncLastTime), ("is_force_update", isForced ? 1 : 0),
        };
        if (isForced || DataLoginUtils.SyncLastTime.Length == 0)
        {
            fields.AddRange([("client_info", DataLoginUtils.ClientDataToJson()), ("basic_info", DataLoginUtils.BasicDataToJson())]);
        }
        // What changes from here on waits for the next push. Until the answer is there, the next one carries everything.
        DataSyncUtils.ClearSyncDatas();
        DataLoginUtils.SyncAllDatas = 1;
        // The server may only learn what this device can't forget any more.
        var made = SaveOfNow();
        StoredSettings.AfterWriting(() =>
        {
            if (made == SaveOfNow()) Send(fields, made, done);
            else EndPush(done);
        });
    }

    // A push belongs to the player of now, and to the save from which it was made. Somebody else may have signed in meanwhile, or another save has taken its place.
    private static (string Session, string LastTime) SaveOfNow() => (DataLoginUtils.Session, DataLoginUtils.SyncLastTime);

    private void Send(List<(string, object)> fields, (string Session, string LastTime) made, Action<bool>? done) => SendPostAPI("user_sync_data", fields, reply =>
    {
        isPushing = false;
        if (made == SaveOfNow()) AnswerPush(reply, done);
        else EndPush(done);
    }, code =>
    {
        TryAgain(code);
        EndPush(done);
    }, withPlayer: false);

    private void EndPush(Action<bool>? done)
    {
        isPushing = isUrgent = false;
        done?.Invoke(false);
    }

    // Where nobody answers, the pushes come less and less often; a server that only has trouble is asked as usual.
    private void TryAgain(long code)
    {
        if (IsChooseData) return;
        StopSyncAfterSeconds();
        if (code is 0 or 404 or 408 or 502 or 504)
        {
            Delay(DoSyncAfterSeconds, RetryAfter[Math.Min(pushDataRetryTimes++, RetryAfter.Length - 1)]);
        }
        else
        {
            pushDataRetryTimes = 0;
            Repeat(DoSyncData, DEFAULT_TIME_SCHEDULE, DEFAULT_TIME_SCHEDULE);
        }
    }

    private void AnswerPush(APIResultBase reply, Action<bool>? done)
    {
        pushDataRetryTimes = 0;
        if (reply.IsSucessRequest())
        {
            // A login that is still on its way has compared an older save. Who signs in is waiting for the answer.
            if (!AccountChange.IsUnderWay) logins++;
            DataLoginUtils.SyncForceLastDeviceId = DataLoginUtils.SyncAllDatas = 0;
            DataLoginUtils.SyncLastTime = reply.Text("last_time_sync");
            DataSyncUtils.ConfirmGiven();
            DoSyncAfterSeconds();
            if (isUrgent) PushNow();
        }
        else if (reply.Number("show_choice_popup") == 1 || reply.Number("need_pull") == 1)
        {
            DoChooseData(reply, isAfterPush: true, null);
        }
        else if (reply.Number("need_force_push") == 1)
        {
            PushNow();
        }
        else if (reply.Number("need_relogin") == 1)
        {
            StopSyncAfterSeconds();
            DoLogin();
        }
        done?.Invoke(reply.IsSucessRequest());
    }
}
