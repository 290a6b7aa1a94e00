namespace Talmoria;

/// <summary>The food tournament as the server runs it: its record, the player's points, its ranking and its rewards.</summary>
public static class Tournament
{
    public const int LastRewardedPlace = 20;

    /// <summary>How long the last points are counted after the end.</summary>
    public static readonly TimeSpan CountingTime = TimeSpan.FromMinutes(5);

    private const string LastResult = "TournamentResult";

    private static int settled;

    private static EventTournamentInfo Info => GameSetting.EventInfo;

    private static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    /// <summary>The time that is left to play.</summary>
    public static TimeSpan Left => GameSetting.TryParseExactFormat(Info.time_to, out var end) ? end - TimeUtils.GetStableServerTime() : TimeSpan.Zero;

    /// <summary>The time until the ranking is settled.</summary>
    public static TimeSpan CountingLeft => Left + CountingTime;

    public static bool IsPlayed => Info is { id: not 0, status: 1 } && GameSetting.CheckTimeEventFrom() && GameSetting.CheckTimeEvent();

    /// <summary>Players of world 1 take part once they have come far enough.</summary>
    public static bool IsOpen => GameData.OnGetLevel(1) >= GameSetting.LevelOpenEvent || GameSetting.IDWorldMap != 1;

    /// <summary>The player has read the invitation.</summary>
    public static bool IsInvited => Info.id != 0 && Wallet.IsNoted(nameof(Wallet.OpenPopupEvent), Info.id);

    /// <summary>Each dish brings a point.</summary>
    public static bool CountsDishes => IsOpen && IsPlayed && IsInvited;

    /// <summary>The server has taken points of the player.</summary>
    public static bool HasJoined => Info.id != 0 && Wallet.IsNoted(nameof(Wallet.idEventFTPlay), Info.id);

    /// <summary>The reward was given.</summary>
    public static bool IsClaimed => Wallet.IsNoted(nameof(Wallet.idEventFTClaimed), Info.id);

    /// <summary>The last points are counted, and the rewards can be taken.</summary>
    public static bool CanClaim => CountingLeft < TimeSpan.Zero && GameSetting.CheckTimeClaimEvent();

    /// <summary>A reward may be waiting; the ranking tells.</summary>
    public static bool HasReward => HasJoined && CanClaim && !IsClaimed;

    // The ranking of a tournament in which the player took part is settled and known, but hasn't been shown yet.
    private static bool HasNewResult => IsResultDue && settled == Info.id;

    private static bool IsResultDue => HasJoined && CanClaim && StoredSettings.GetInt(LastResult) != Info.id;

    /// <summary>The player's place in the ranking that was loaded last; 0 without one.</summary>
    public static int MyPlace => GameSetting.ItemsLeaderB.FindIndex(static row => row.user_id == DataLoginUtils.SyncUserId) + 1;

    /// <summary>What a place brings.</summary>
    public static IEnumerable<(REWARD_TYPE Type, int Quantity)> RewardsOf(int place)
    {
        var list = place switch { 1 => Info.rank1, 2 => Info.rank2, 3 => Info.rank3, <= 7 => Info.rank_to7, <= LastRewardedPlace => Info.rank_to20, _ => "" };
        return list.Length > 0 && Json.TryRead<List<ItemReward>>(list, "tournament", out var rewards)
            ? rewards.Select(static reward => ((REWARD_TYPE)reward.type, reward.quantity))
            : [];
    }

    /// <summary>Shows beside a chest what a place brings.</summary>
    public static void ShowPrize(int place, GameObject chest)
    {
        ReviewRewardMSB.Instance?.Hide();
        var rewards = RewardsOf(place).ToArray();
        if (rewards.Length == 0) return;
        UIController.Instance?.InitReviewRewardEvent(chest.Position, rewards.Length);
        foreach (var (type, count) in rewards) ReviewRewardMSB.Instance?.CreateOneItem(type, count);
        ReviewRewardMSB.Instance?.PointAt(chest);
    }

    /// <summary>Learns which tournament runs now.</summary>
    public static void Load()
    {
        if (GameSetting.OpenFoodTournament == 0 || GameData.OnGetLevel(1) < GameSetting.LevelOpenEvent) return;
        APIServerManager.Instance?.SendPostAPI("event_ft_get_current", Take);
    }

    /// <summary>Goes on to the next level, or to a bonus level when there is none left to win.</summary>
    public static void PlayOn()
    {
        if (GameSetting.CheckFullLevel()) UIController.Instance?.InitEventLevelPlay();
        else ManageLevel.Instance?.CheckSomeStepOrAutoSelectLevel();
    }

    /// <summary>Invites by itself to a tournament in which the player doesn't take part yet, once in a run of the game.</summary>
    [MapPopup(MapMoment.News, 40)]
    public static bool Invite()
    {
        if (!IsOpen || !IsPlayed || HasJoined || !GameSetting.isShowEvent) return false;
        GameSetting.isShowEvent = false;
        UIController.Instance?.InitPopupTournament();
        return true;
    }

    // Nobody has to look whether it is over.
    [MapPopup(MapMoment.Result, 10)]
    private static bool ShowResult()
    {
        if (!HasNewResult) return false;
        UIController.Instance?.InitPopupLeaderBroad();
        return true;
    }

    /// <summary>Learns how a tournament has ended, before the map wants to tell it.</summary>
    public static void LoadResult()
    {
        if (!IsResultDue || settled == Info.id) return;
        LoadRanking(true, static isLoaded =>
        {
            settled = isLoaded ? Info.id : 0;
            // Whoever was here before the answer sees it all the same.
            if (isLoaded && MapCourse.IsFree) UIMapHandle.Instance?.InitAutoShowPopup();
        });
    }

    /// <summary>The player sees the ranking. Once it is settled it doesn't come by itself any more, and a reward waits behind its button.</summary>
    public static void SeeRanking()
    {
        if (CanClaim) StoredSettings.SetInt(LastResult, Info.id);
    }

    private static void Take(APIResultBase reply)
    {
        if (!reply.IsSucessRequest() || reply.Read<List<EventTournamentInfo>>() is not [{ status: not 0 } current, ..]) return;
        // What is shown of the one before leads nowhere any more: its prizes come by mail.
        if (current.id != Info.id) EventLeaderboard.Instance?.Hide();
        GameSetting.EventInfo = current;
        Wallet.ForgetOtherScores();
        LoadResult();
    }

    /// <summary>Loads the ranking; the last one keeps the order that the server has settled.</summary>
    public static void LoadRanking(bool final, Action<bool> loaded)
    {
        if (APIServerManager.Instance is not { } server)
        {
            loaded(false);
            return;
        }
        server.SendPostAPI(final ? "event_ft_get_leaderboard_final" : "event_ft_get_leaderboard", [("event_id", Info.id)], reply =>
        {
            var rows = reply.IsSucessRequest() ? reply.Read<List<DataItemLeaderBoard>>() ?? [] : [];
            GameSetting.ItemsLeaderB = final ? rows : [.. rows.OrderByDescending(static row => row.score)];
            // Whoever isn't among the best has nothing to come back for, nor has who got the reward by mail, while a clock was ahead.
            if (CanClaim && rows.Count > 0 && (MyPlace is 0 or > LastRewardedPlace || GameSetting.ItemsLeaderB[MyPlace - 1].IsMailed)) Wallet.idEventFTClaimed = Info.id;
            loaded(rows.Count > 0);
        }, _ => loaded(false));
    }

    /// <summary>Takes the reward of a place, once. Whoever didn't hear the server's consent has it the next time.</summary>
    public static void Claim(DataItemLeaderBoard row, int place, Action<List<(REWARD_TYPE Type, int Quantity)>> given)
    {
        if (IsClaimed) return;
        if (row.is_claimed == 1)
        {
            Give();
            return;
        }
        APIServerManager.Instance?.SendPostAPI("event_ft_claiming_reward", [("event_id", Info.id)], reply =>
        {
            if (reply.IsSucessRequest()) Give();
            else LoadRanking(true, _ =>
            {
                if (GameSetting.ItemsLeaderB.Exists(now => now is { is_claimed: 1 } && now.user_id == row.user_id)) Give();
            });
        });

        void Give()
        {
            if (IsClaimed) return;
            (row.is_claimed, Wallet.idEventFTClaimed) = (1, Info.id);
            given(new RewardGrant("REWARD_EVENT_FOOD_TOUR", "REWARD_EVENT_FOOD_TOUR", "REWARD_EVENT_FOOD_TOUR").Give(RewardsOf(place)).Given);
        }
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => settled = 0;
}
