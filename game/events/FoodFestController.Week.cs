namespace Talmoria;

// The fest of the week: its end, its points and its three gift boxes. The player's device keeps them.
public sealed partial class FoodFestController
{
    /// <summary>The level of world 1 from which on it can be seen.</summary>
    public const int FirstLevel = 15;

    private const string Done = "ok";
    private const string Former = "FormerFoodFests";
    private const int FormerKept = 3;

    // A fest that ends later was begun while the clock was wrong.
    private static readonly TimeSpan Longest = TimeSpan.FromDays(8);

    private static readonly string[] keyClaim = [PlayerPrefKey.CLAIM_BOX_FOODFEST1, PlayerPrefKey.CLAIM_BOX_FOODFEST2, PlayerPrefKey.CLAIM_BOX_FOODFEST3];

    /// <summary>The time that is left; nothing without a fest.</summary>
    public static TimeSpan Left =>
        GameSetting.OpenFoodFest != 0 && Moments.Until(StoredSettings.GetText(PlayerPrefKey.TIME_END_FOODFEST)) is var left && left < Longest ? left : TimeSpan.Zero;

    public static bool IsOn => Left > TimeSpan.Zero;

    /// <summary>The levels that were won without falling back.</summary>
    public static int ScoreEventFoodFest
    {
        get => StoredSettings.GetInt(PlayerPrefKey.SCORE_FOODFEST);
        set => StoredSettings.SetInt(PlayerPrefKey.SCORE_FOODFEST, value);
    }

    /// <summary>Whether the next win brings a point.</summary>
    public static bool CanEarn => GameData.OnGetLevel(1) >= FirstLevel && IsOn && ScoreEventFoodFest < ConnectDB.FoodFestData.Point3 && !IsClaimed(2);

    /// <summary>A box was reached and not yet opened.</summary>
    public static bool HasGift => FirstReady != null;

    /// <summary>All boxes were opened.</summary>
    public static bool IsEmpty => Enumerable.Range(0, keyClaim.Length).All(IsClaimed);

    public static bool IsClaimed(int box) => StoredSettings.Has(keyClaim[box]);

    /// <summary>Asks the server for the fest of this week.</summary>
    public static void CheckEvent() => APIServerManager.Instance?.SendPostAPI("event_fsc_get_event_info_this_week", static reply =>
    {
        if (reply.IsSucessRequest() && reply.Read<EventFoodFest>() is { } fest) Begin(fest);
    });

    /// <summary>Begins the fest that the server names, once the one before it is over. What was reached there is given to the player first.</summary>
    public static void Begin(EventFoodFest fest)
    {
        if (fest.status == 0 || fest.id == GameSetting.OpenFoodFest || IsOn && !EndsFirst(fest)) return;
        GiveLeftBehind();
        TurnTo(fest.id);
        StoredSettings.SetText(PlayerPrefKey.TIME_END_FOODFEST, fest.time_to);
    }

    // The one that has begun did so too early, while the clock was wrong.
    private static bool EndsFirst(EventFoodFest fest) => Moments.Until(fest.time_to) is var left && left > TimeSpan.Zero && left < Left;

    /// <summary>Opens by itself when it is new, and when the game was just opened.</summary>
    [MapPopup(MapMoment.DrawnEvent, 4)]
    [MapPopup(MapMoment.Event, 30)]
    public static bool ShowItself()
    {
        if (GameData.OnGetLevel(1) < FirstLevel || !IsOn || StoredSettings.Has(PlayerPrefKey.ShowFoodFest) && (!GameSetting.OpenGame || IsClaimed(keyClaim.Length - 1)))
        {
            return false;
        }
        StoredSettings.SetText(PlayerPrefKey.ShowFoodFest, Done);
        GameSetting.OpenGame = false;
        UIController.Instance?.InitFoodFest();
        return true;
    }

    // Gives what was reached, and shows it in a chest of its own. The level has promised it. After the end of the fest it lies in a common one.
    [MapPopup(MapMoment.Gift, 30)]
    private static bool HandOver()
    {
        if (!IsOn)
        {
            if (GameSetting.OpenFoodFest != 0) GiveLeftBehind();
            return false;
        }
        var given = TakeReached();
        FoodFestReward.Present<FoodFestReward>(given);
        return given.Count > 0;
    }

    // A clock that was wrong for a while has brought another fest, and the one before goes on where it stood.
    private static void TurnTo(int fest)
    {
        var stored = StoredSettings.GetText(Former);
        var known = stored.Length > 0 && Json.TryRead<OrderedDictionary<int, ReachedInFest>>(stored, Former, out var read) ? read : [];
        string[] marks = [.. keyClaim, PlayerPrefKey.ShowFoodFest];
        known.Remove(GameSetting.OpenFoodFest);
        known.Add(GameSetting.OpenFoodFest, new ReachedInFest(ScoreEventFoodFest, [.. marks.Where(StoredSettings.Has)]));
        if (known.Count > FormerKept) known.RemoveAt(0);
        StoredSettings.SetText(Former, Json.Write(known));
        foreach (var mark in marks) StoredSettings.Delete(mark);
        var reached = known.GetValueOrDefault(fest) ?? new ReachedInFest(0, []);
        (GameSetting.OpenFoodFest, ScoreEventFoodFest) = (fest, reached.Score);
        foreach (var mark in reached.Marks) StoredSettings.SetText(mark, Done);
    }

    private static int? FirstReady => Enumerable.Range(0, keyClaim.Length).Where(IsReady).Select(static box => (int?)box).FirstOrDefault();

    private static bool IsReady(int box) => ConnectDB.FoodFestData.Points[box] is > 0 and var point && ScoreEventFoodFest >= point && !IsClaimed(box);

    private static void GiveLeftBehind() => UntoldGifts.Note(TakeReached());

    // The rounds that have led there were played; to get it is nobody's deed.
    private static List<(REWARD_TYPE Type, int Quantity)> TakeReached() =>
        DataSyncUtils.ByItself(static () => Enumerable.Range(0, keyClaim.Length).Where(IsReady).ToArray().SelectMany(Open).ToList());

    private static List<(REWARD_TYPE Type, int Quantity)> Open(int box)
    {
        StoredSettings.SetText(keyClaim[box], Done);
        return new RewardGrant("REWARD_EVENT_FF", "REWARD_EVENT_FF", "REWARD_EVENT_FF").Give(ConnectDB.FoodFestData.Gift(box)).Given;
    }

    private sealed record ReachedInFest(int Score, string[] Marks);
}
