namespace Talmoria;

// Stars, cards, hearts, times and offers. Times are stored texts in UTC.
public sealed partial class DataCurrency
{
    private const int FormerTournamentsKept = 3;

    public int TotalStars
    {
        get => GetInt("total_stars");
        set => SetInt("total_stars", value);
    }

    public int TotalCard
    {
        get => GetInt("total_card", 6);
        set => SetInt("total_card", value);
    }

    /// <summary>How many hearts the player can have.</summary>
    public int PlayerMaxHeart
    {
        get => GetInt("PlayerMaxHeart", 5);
        set => SetInt("PlayerMaxHeart", value);
    }

    /// <summary>The season pass and the bonus pass that run now or ran last.</summary>
    public int IDSSP
    {
        get => GetInt("IdSSP", 1);
        set => SetInt("IdSSP", value);
    }

    public int IDBonusPass
    {
        get => GetInt("IdBonusPass", 1);
        set => SetInt("IdBonusPass", value);
    }

    /// <summary>1 when the pack was taken.</summary>
    public int BUY_STARERPACK
    {
        get => GetInt("BUY_STARERPACK", 0);
        set => SetInt("BUY_STARERPACK", value);
    }

    public int BUY_WELCOMEPACK
    {
        get => GetInt("BUY_WELCOMEPACK", 0);
        set => SetInt("BUY_WELCOMEPACK", value);
    }

    /// <summary>The pack for new players that is offered: 1 or 2.</summary>
    public int ID_STARERPACK
    {
        get => GetInt("ID_STARERPACK", 0);
        set => SetInt("ID_STARERPACK", value);
    }

    /// <summary>The tournament in which the player has scored last, the one whose reward was taken, and the one whose popup was opened last.</summary>
    public int idEventFTPlay
    {
        get => GetInt("idEventFTPlay", 0);
        set => NoteTournament("idEventFTPlay", value);
    }

    /// <summary>The tournament whose reward was given last.</summary>
    public int idEventFTClaimed
    {
        get => GetInt("idEventFTClaimed", 0);
        set => NoteTournament("idEventFTClaimed", value);
    }

    public int OpenPopupEvent
    {
        get => GetInt("OpenPopupEvent", 0);
        set => NoteTournament("OpenPopupEvent", value);
    }

    /// <summary>Whether one of these three was noted about a tournament, be it before the clock was wrong for a while and brought another one.</summary>
    public bool IsNoted(string note, int tournament) => GetInt(note, 0) == tournament || FormerTournaments(note).Contains($"{tournament}");

    /// <summary>The points in the tournament of now that the server doesn't have yet.</summary>
    public int ScoreEvent
    {
        get => GetInt($"ScoreEvent{GameSetting.EventInfo.id}", 0);
        set => SetInt($"ScoreEvent{GameSetting.EventInfo.id}", value);
    }

    /// <summary>Forgets the points of tournaments that are over: nobody takes them any more. The last ones may still run, if the clock is wrong.</summary>
    public void ForgetOtherScores()
    {
        string[] kept = [nameof(ScoreEventNumber), $"{nameof(ScoreEvent)}{GameSetting.EventInfo.id}"];
        foreach (var old in LoadIntValues().Keys.Where(static key => key.StartsWith(nameof(ScoreEvent), StringComparison.Ordinal)).Except(kept).SkipLast(FormerTournamentsKept))
        {
            Delete(old);
        }
    }

    /// <summary>The number under which they are sent.</summary>
    public int ScoreEventNumber
    {
        get => GetInt(nameof(ScoreEventNumber), 0);
        set => SetInt(nameof(ScoreEventNumber), value);
    }

    /// <summary>The stage of the daily offer.</summary>
    public int stageOffer
    {
        get => GetInt("StageOffer", 1);
        set => SetInt("StageOffer", value);
    }

    /// <summary>How often something was exchanged, and whether that was done for an ad; set the key first.</summary>
    public int ExChanged
    {
        get => GetInt($"ExChanged__{DataKey.CurrencyKey.change_key}");
        set => SetInt($"ExChanged__{DataKey.CurrencyKey.change_key}", value);
    }

    public int ExChangeAds
    {
        get => GetInt($"ExChangeAds_{DataKey.CurrencyKey.change_key}");
        set => SetInt($"ExChangeAds_{DataKey.CurrencyKey.change_key}", value);
    }

    /// <summary>"OK" when older saves were converted.</summary>
    public string ForceData
    {
        get => GetString("ForceData", "");
        set => SetString("ForceData", value);
    }

    public string ForceDataFIxed
    {
        get => GetString("ForceDataFixed", "");
        set => SetString("ForceDataFixed", value);
    }

    /// <summary>The local time of the first start.</summary>
    public string TimeActiveGame
    {
        get => GetString("TimeActiveGame1", "");
        set => SetString("TimeActiveGame1", value);
    }

    /// <summary>When the login bonus was taken last.</summary>
    public string TimeLoginGame
    {
        get => GetString(PlayerPrefKey.TIME_LOGIN, "");
        set => SetString(PlayerPrefKey.TIME_LOGIN, value);
    }

    /// <summary>The start of the running heart refill; empty when none runs.</summary>
    public string TimeHeart
    {
        get => GetString("time_heart1", "");
        set => SetString("time_heart1", value);
    }

    /// <summary>The beginning of a time in which hearts cost nothing; empty when there is none.</summary>
    public string TimeHeartInfinity
    {
        get => GetString("time_heart_infinity1", "");
        set => SetString("time_heart_infinity1", value);
    }

    /// <summary>The ends of the times in which boosters 1, 6 and 3 cost nothing; empty when there are none.</summary>
    public string InfinityBoostNoFire
    {
        get => GetString("InfinityBoostNoFire", "");
        set => SetString("InfinityBoostNoFire", value);
    }

    public string InfinityBoostFastDozadud
    {
        get => GetString("InfinityBoostFastDozadud", "");
        set => SetString("InfinityBoostFastDozadud", value);
    }

    public string InfinityBoost3
    {
        get => GetString("InfinityBoost3", "");
        set => SetString("InfinityBoost3", value);
    }

    public string IAPBlackFriday
    {
        get => GetString("TimeBlackFriday", "");
        set => SetString("TimeBlackFriday", value);
    }

    public string TimeHappyWeekend
    {
        get => GetString("TimeHappyWeekend", "");
        set => SetString("TimeHappyWeekend", value);
    }

    /// <summary>The upgrades that are on their way, as JSON.</summary>
    public string DataTimeUpgrade
    {
        get => GetString("DataTimeUpgrade", "");
        set => SetString("DataTimeUpgrade", value);
    }

    /// <summary>"ok" when the player has no ads any more.</summary>
    public string NoAds
    {
        get => GetString("NoAds", "");
        set => SetString("NoAds", value);
    }

    /// <summary>"OK" when avatars and frames were checked.</summary>
    public string ResetIDAvatarFrame
    {
        get => GetString("ResetIDAvatarFrame", "");
        set => SetString("ResetIDAvatarFrame", value);
    }

    private string[] FormerTournaments(string note) => GetString(note).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void NoteTournament(string note, int tournament)
    {
        if (GetInt(note, 0) is not 0 and var former && former != tournament)
        {
            SetString(note, string.Join(' ', FormerTournaments(note).Append($"{former}").TakeLast(FormerTournamentsKept)));
        }
        SetInt(note, tournament);
    }
}
