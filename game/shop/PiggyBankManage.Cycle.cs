namespace Talmoria;

// A piggy bank has some days. When they are over, or when it was opened, the next one comes with the next restaurant.
public sealed partial class PiggyBankManage
{
    private const string Row = "DATA_PIGGY";

    private static readonly SaleWindow Period = new(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK);

    private static PiggyData? row;

    /// <summary>The piggy banks by group of players.</summary>
    public static Dictionary<int, PiggyData> dicPiggy => ConnectDB.Table<Dictionary<int, PiggyData>>("PiggyData");

    /// <summary>The present one; it stays as it began.</summary>
    public static PiggyData piggyData => row ??= Json.Read<PiggyData>(StoredSettings.GetText(Row), Row);

    /// <summary>The gems in it.</summary>
    public static int gemCollected
    {
        get => StoredSettings.GetInt("GEM_COLLECT01");
        private set => StoredSettings.SetInt("GEM_COLLECT01", value);
    }

    /// <summary>1 when it was opened, and before there has been any.</summary>
    public static int BUY_PIGGY
    {
        get => StoredSettings.GetInt("BUY_PIGGY", 1);
        private set => StoredSettings.SetInt("BUY_PIGGY", value);
    }

    /// <summary>1 when it was given more time because it was full.</summary>
    public static int ADDTIME_PIGGY
    {
        get => StoredSettings.GetInt("ADDTIME_PIGGY");
        private set => StoredSettings.SetInt("ADDTIME_PIGGY", value);
    }

    /// <summary>How often it has opened by itself.</summary>
    public static int PIGGY_SHOW
    {
        get => StoredSettings.GetInt("PIGGY_SHOW");
        set => StoredSettings.SetInt("PIGGY_SHOW", value);
    }

    /// <summary>The gems of a piggy bank that has made way for the next one before they were paid out.</summary>
    private static int Owed
    {
        get => StoredSettings.GetInt("PIGGY_OWED");
        set => StoredSettings.SetInt("PIGGY_OWED", value);
    }

    /// <summary>A won level has brought gems that the map hasn't shown yet.</summary>
    public static bool isCollectGem { get; set; }

    /// <summary>The time that is left to fill and open it.</summary>
    public static TimeSpan Left => BUY_PIGGY == 0 ? Period.Left : TimeSpan.Zero;

    /// <summary>Opens by itself when it begins, can be opened, and is full.</summary>
    [MapPopup(MapMoment.DrawnOffer, 3)]
    [MapPopup(MapMoment.Offer, 40)]
    public static bool ShowStage()
    {
        if (!IsUnlocked) return false;
        CheckPiggyData();
        var isReached = PIGGY_SHOW switch { 0 => true, 1 => CanOpen, 2 => IsFull, _ => false };
        if (!isReached || Left <= TimeSpan.Zero) return false;
        PIGGY_SHOW++;
        UIController.Instance?.InitPiggyBank();
        return true;
    }

    // Its time is over, and it could have been opened.
    private static bool IsDue => BUY_PIGGY == 0 && Period.IsOver && CanOpen;

    private static bool IsUnlocked => GameData.OnGetLevel(1) >= GameSetting.LEVEL_UNLOCK_PIGGY_BANK;

    /// <summary>Lets a piggy bank begin when one is due, and gives a full one more time, once.</summary>
    public static void CheckPiggyData()
    {
        if (IsUnlocked && !StoredSettings.Has(PlayerPrefKey.COUNT_DOWN_TIMER_PIGGYBANK)) ResetKeyPiggy();
        if (!StoredSettings.Has(Row) || StoredSettings.GetText(Row).Length == 0)
        {
            StoredSettings.SetText(Row, Json.Write(dicPiggy.GetValueOrDefault(GameSetting.LoadTypeAds()) ?? new PiggyData()));
            row = null;
        }
        if (BUY_PIGGY != 0) return;
        if (Period.End == null) Period.Open(piggyData.TimeCountDown1);
        else if (IsFull && Period.IsOpen && ADDTIME_PIGGY == 0)
        {
            ADDTIME_PIGGY = 1;
            Period.Open(piggyData.TimeCountDown2);
        }
    }

    /// <summary>Puts the gems of a won level into it. The first win in a restaurant brings a new one when the old one is over.</summary>
    public static void AddPiggyBankPoint(int _levelStage)
    {
        if (!IsUnlocked) return;
        var isFirstOfRestaurant = _levelStage == 1 && ResMap.dicRestaurant.GetValueOrDefault(GameSetting.IDRestaurant)?.LevelStart == GameSetting.Num_Levels;
        if (isFirstOfRestaurant && (Period.IsOver || BUY_PIGGY == 1)) ResetKeyPiggy();
        if (Left > TimeSpan.Zero && !IsFull) CollectPiggy();
    }

    /// <summary>Gives what is in a piggy bank whose time is over, and shows it; false when there wasn't enough to open it. That stays for the next one.</summary>
    [MapPopup(MapMoment.Gift, 50)]
    public static bool PayOut()
    {
        if (IsDue) (BUY_PIGGY, Owed) = (1, Owed + gemCollected);
        if (Owed == 0) return false;
        var gems = Owed;
        Owed = 0;
        BoxReward2020.Present(DataSyncUtils.ByItself(() => new RewardGrant("BUY_PIGGY_BANK").Give([(REWARD_TYPE.Gems, gems)]).Given));
        return true;
    }

    private static void CollectPiggy()
    {
        isCollectGem = true;
        gemCollected = Math.Min(piggyData.Rank2, gemCollected + piggyData.GemLevel);
    }

    private static void ResetKeyPiggy()
    {
        // Without a word from the server they come.
        if (StoredSettings.GetInt(PlayerPrefKey.OpenPiggy, 1) == 0) return;
        // Its time may have ended in the very round that brings the next one.
        if (IsDue) (BUY_PIGGY, Owed) = (1, Owed + gemCollected);
        if (BUY_PIGGY == 1) gemCollected = 0;
        BUY_PIGGY = PIGGY_SHOW = ADDTIME_PIGGY = 0;
        StoredSettings.SetText(Row, "");
        Period.Forget();
        row = null;
    }

    [OnGameStart(OfPlayer = true)]
    private static void Reset() => (isCollectGem, row) = (false, null);
}
