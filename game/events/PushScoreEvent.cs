namespace Talmoria;

/// <summary>Brings the points of won levels to the tournament.</summary>
public static class PushScoreEvent
{
    private static readonly DateTime FirstNumber = new(2020, 1, 1);

    private static bool isSending;
    private static bool isRefused;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>Sends the points of a won level, with those that are waiting; without a network they wait too.</summary>
    public static void PushScore()
    {
        if (!Tournament.IsOpen) return;
        if (GameSetting.EventInfo.id == 0 || !GameSetting.CheckTimeEvent())
        {
            GameSetting.ScorePlus = 0;
            return;
        }
        if (!Tournament.IsInvited) return;
        if (GameConstan.HasInternet() && !isSending) Send(GameSetting.ScorePlus);
        else Wait(GameSetting.ScorePlus);
    }

    /// <summary>Sends the points that are waiting.</summary>
    public static void PushWaiting()
    {
        if (GameSetting.EventInfo.id != 0 && Wallet.ScoreEvent > 0 && !isSending && !isRefused && GameConstan.HasInternet() && GameSetting.CheckTimeEvent()) Send(0);
    }

    // The number belongs to the waiting points until the server has confirmed them. So it counts them once, however often they come.
    private static void Wait(int points)
    {
        if (Wallet.ScoreEvent == 0) Wallet.ScoreEventNumber = (int)(Clock.UtcNow - FirstNumber).TotalSeconds;
        Wallet.ScoreEvent += points;
    }

    private static void Send(int ofLevel)
    {
        var (tournament, waiting) = (GameSetting.EventInfo.id, Wallet.ScoreEvent);
        if (waiting + ofLevel <= 0 || APIServerManager.Instance is not { } server) return;
        isSending = true;
        var points = Json.Write(new ScroreEventInfo { event_id = tournament, score = waiting + ofLevel });
        server.SendPostAPI("event_ft_add_multi", [("list_score", points), ("waiting", waiting), ("number", Wallet.ScoreEventNumber)], reply =>
        {
            isSending = false;
            isRefused = !reply.IsSucessRequest();
            if (isRefused || GameSetting.EventInfo.id != tournament) return;
            Wallet.ScoreEvent -= waiting;
            Wallet.ScoreEventNumber++;
            Wallet.idEventFTPlay = tournament;
            GameSetting.isShowEvent = true;
        }, static _ => isSending = false);
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => isSending = isRefused = false;
}
