namespace Talmoria;

// The server's time is asked for again whenever the device's clock has jumped: after a sleep, or when somebody has set it.
// The answer also tells whether another device has gone on with the save, which nobody else would tell a game that is just left open.
public sealed partial class APIServerManager
{
    private const float SecondsBetweenLooks = 5;

    private const float SecondsBetweenQuestions = 60;

    private bool isAskingTime;
    private double lastQuestion;

    /// <summary>Takes over the server's time. While there is no answer and the clock has jumped, the device's own is believed.</summary>
    public void AskTime()
    {
        if (isAskingTime) return;
        (isAskingTime, lastQuestion) = (true, Clock.RealTime);
        var asked = Clock.UtcNow;
        SendPostAPI("config_get_time_server", reply =>
        {
            Take(reply.Text("time_server"));
            HearOfSave(reply);
        }, _ => Take(""));

        void Take(string time)
        {
            isAskingTime = false;
            if (!TakeTime(time, asked) && TimeUtils.IsDoubtful) TimeUtils.ForgetServerTime();
        }
    }

    // No question waits longer than that: the device has slept meanwhile, and the answer tells the time before.
    private static bool TakeTime(string time, DateTime asked)
    {
        if ((Clock.UtcNow - asked).Duration() > Patience || !GameSetting.TryParseExactFormat(time, out var now)) return false;
        TimeUtils.SyncServerTime(now);
        return true;
    }

    // A server that has lost its players learns of this one now, and not only when something is played.
    private void HearOfSave(APIResultBase reply)
    {
        var isOther = reply.Text("last_time_sync") is { Length: > 0 } time && time != DataLoginUtils.SyncLastTime;
        if ((isOther || reply.Number("need_relogin") == 1) && isLogin && !isPushing && !IsChooseData && !HasNews) DoLogin();
    }

    private void AskNowAndThen()
    {
        if (Clock.RealTime - lastQuestion >= SecondsBetweenQuestions) AskTime();
    }

    protected override void OnStart() => Repeat(CheckTime, SecondsBetweenLooks, SecondsBetweenLooks);

    // Who leaves the game may go on elsewhere, and who comes back may have played there.
    protected override void OnPause(bool paused)
    {
        if (paused) PushSoon();
        else if (isLogin) AskTime();
    }

    protected override void OnQuit()
    {
        PushSoon();
        // The answer to a claim brings what was claimed, and that has to be pushed, too.
        GameLoop.EndAfter(() => openQuestions == 0);
    }

    private void CheckTime()
    {
        if (isLogin && TimeUtils.IsDoubtful) AskTime();
    }
}
