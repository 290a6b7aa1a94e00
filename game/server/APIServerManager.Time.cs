namespace Talmoria;

// The server's time is asked for again whenever the device's clock has jumped: after a sleep, or when somebody has set it.
public sealed partial class APIServerManager
{
    private const float SecondsBetweenLooks = 5;

    private bool isAskingTime;

    /// <summary>Takes over the server's time. While there is no answer and the clock has jumped, the device's own is believed.</summary>
    public void AskTime()
    {
        if (isAskingTime) return;
        isAskingTime = true;
        SendPostAPI("config_get_time_server", reply => Take(reply.Text("time_server")), _ => Take(""));

        void Take(string time)
        {
            isAskingTime = false;
            if (GameSetting.TryParseExactFormat(time, out var now)) TimeUtils.SyncServerTime(now);
            else if (TimeUtils.IsDoubtful) TimeUtils.ForgetServerTime();
        }
    }

    protected override void OnStart() => Repeat(CheckTime, SecondsBetweenLooks, SecondsBetweenLooks);

    private void CheckTime()
    {
        if (isLogin && TimeUtils.IsDoubtful) AskTime();
    }
}
