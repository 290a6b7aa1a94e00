using System.Globalization;

namespace Talmoria;

/// <summary>Brings the points of won levels to the tournament.</summary>
public static class PushScoreEvent
{
    private const string Unanswered = PlayerPrefKey.TOURNAMENT_UNANSWERED;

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
        if (GameConstan.HasInternet() && !isSending && !StoredSettings.Has(Unanswered)) Send(GameSetting.ScorePlus);
        else Wallet.ScoreEvent += GameSetting.ScorePlus;
    }

    /// <summary>Sends the points that are waiting.</summary>
    public static void PushWaiting()
    {
        if (Wallet.ScoreEvent > 0 && !isSending && !isRefused && GameConstan.HasInternet()) Send(0);
    }

    // A parcel that got no answer is sent again as it was, under its old number, so that the server doesn't count it twice. Only the points that were waiting are in it again.
    private static void Send(int ofLevel)
    {
        var tournament = GameSetting.EventInfo.id;
        if (APIServerManager.Instance is not { } server) return;
        if (StoredSettings.GetText(Unanswered).Split('/') is not [var sentFor, var number, var sent] || sentFor != $"{tournament}")
        {
            (number, sent) = ($"{Clock.UtcNow.Ticks}", $"{Wallet.ScoreEvent}");
            StoredSettings.SetText(Unanswered, $"{tournament}/{number}/{sent}");
        }
        var waiting = int.Parse(sent, CultureInfo.InvariantCulture);
        if (waiting + ofLevel <= 0)
        {
            StoredSettings.Delete(Unanswered);
            return;
        }
        isSending = true;
        server.SendPostAPI("event_ft_add_multi", [("list_score", Json.Write(new ScroreEventInfo { event_id = tournament, score = waiting + ofLevel })), ("number", number)], reply =>
        {
            isSending = false;
            StoredSettings.Delete(Unanswered);
            isRefused = !reply.IsSucessRequest();
            if (isRefused || GameSetting.EventInfo.id != tournament) return;
            Wallet.ScoreEvent -= waiting;
            Wallet.idEventFTPlay = tournament;
            GameSetting.isShowEvent = true;
        }, static _ => isSending = false);
    }

    [OnGameStart]
    private static void Reset() => isSending = isRefused = false;
}
