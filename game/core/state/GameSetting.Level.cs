namespace Talmoria;

// Where the player is, and how the running level stands.
public static partial class GameSetting
{
    /// <summary>The world in which the player is. Whoever means another one passes its number.</summary>
    public static int IDWorldMap { get; private set; }

    /// <summary>The restaurant in which the player is, or was last; 0 before the first.</summary>
    public static int IDRestaurant { get; private set; }

    /// <summary>The chosen level, counted within its world.</summary>
    public static int Num_Levels { get; set; }

    /// <summary>The level that what follows a level is about.</summary>
    public static int Num_LevelsTmp { get; set; }

    /// <summary>Stars already earned on the chosen level; 4 for an extra job.</summary>
    public static int Tier_Level { get; set; }

    /// <summary>Coins earned in the level: dishes, tips and combos.</summary>
    public static int Current_Coins { get; set; }

    public static int Current_Dishes { get; set; }

    public static int Current_Likes { get; set; }

    public static int Coins_Combo { get; set; }

    public static int Coins_Tip { get; set; }

    /// <summary>What the dishes alone have brought; the win screen can double it.</summary>
    public static int Coin_New_DW { get; set; }

    /// <summary>How far the running level has come; <see cref="EnterLevelState"/> alone changes it.</summary>
    public static LevelState LevelState { get; private set; }

    /// <summary>The level isn't decided yet: whoever leaves it now loses its heart.</summary>
    public static bool IsLevelPlayed => LevelState is LevelState.Opening or LevelState.Playing;

    /// <summary>The kitchen works.</summary>
    public static bool isStartGame => LevelState is LevelState.Playing or LevelState.Won or LevelState.Lost;

    public static bool isGamewin => LevelState == LevelState.Won;

    public static bool isGameLose => LevelState == LevelState.Lost;

    /// <summary>The level stands still.</summary>
    public static bool isOnPause { get; private set; }

    /// <summary>The player has paused the level: the pause panel is open, or the question whether to leave.</summary>
    public static bool isPauseGame { get; private set; }

    /// <summary>The time has run out and more of it is offered.</summary>
    public static bool isNeedTimer { get; set; }

    /// <summary>No guests are left and more of them are offered.</summary>
    public static bool isNeedCus { get; set; }

    /// <summary>The second chance is offered, and comes back when the shop closes.</summary>
    public static bool isNeedBoostChance { get; set; }

    /// <summary>The second chance was offered in this level.</summary>
    public static bool isShowChane { get; set; }

    public static bool isUsedChanceBoost { get; set; }

    /// <summary>A guest has left hungry.</summary>
    public static bool isHungry { get; set; }

    /// <summary>The guests who got all that they had ordered, and those who left without it.</summary>
    public static int ServedGuests { get; set; }

    public static int LostGuests { get; set; }

    /// <summary>The figures of all who were served, and of those who left hungry.</summary>
    public static HashSet<string> HappyPeople { get; } = [];

    public static HashSet<string> HungryPeople { get; } = [];

    /// <summary>The dishes that guests had ordered and left without.</summary>
    public static List<int> MissedDishes { get; } = [];

    /// <summary>Every guest of the level has given a like.</summary>
    public static bool IsEveryoneHappy => LostGuests == 0 && ServedGuests > 0 && Current_Likes >= ServedGuests;

    /// <summary>Food has burnt in this level.</summary>
    public static bool isItemFire { get; set; }

    /// <summary>Food was thrown away in this level.</summary>
    public static bool isItemRecebin { get; set; }

    /// <summary>A heart is held back while the game is in the background.</summary>
    public static bool isTruHeart { get; set; }

    /// <summary>The map was entered straight from the start of the game.</summary>
    public static bool isPlayGame { get; set; }

    /// <summary>The guests who are in the level now, in the order in which they came.</summary>
    public static List<CustomerObject> LstCustomerCreate { get; set; } = null!;

    /// <summary>The guests whose waiting is over, in that order.</summary>
    public static List<int> LstCusID { get; set; } = null!;

    /// <summary>Takes the player to a restaurant of a world; nothing else changes where the player is.</summary>
    public static void GoTo(int world, int restaurant = 0) => (IDWorldMap, IDRestaurant) = (world, restaurant);

    /// <summary>Takes the level a step further. Where it opens, and where it ends with its scene, nothing stands still; a decided level teaches nothing more.</summary>
    public static void EnterLevelState(LevelState state)
    {
        LevelState = state;
        if (state is LevelState.None or LevelState.Opening) isOnPause = isPauseGame = isNeedTimer = isNeedCus = false;
        if (state is LevelState.Won or LevelState.Lost or LevelState.Left) TutorialManage.Instance?.EndLesson();
    }

    /// <summary>Forgets what the last level still wanted.</summary>
    public static void ResetGP()
    {
        isNeedTimer = isNeedCus = false;
        ResetAddScoreBoost();
    }

    /// <summary>Lets the level stand still for the player, or ends that.</summary>
    public static void PauseByPlayer(bool isPaused)
    {
        isPauseGame = isPaused;
        if (isPaused) OnPauseGame();
        else UnPauseGame();
    }

    /// <summary>Lets all counters of the level begin at 0.</summary>
    public static void ResetDataGameplay()
    {
        isHungry = isItemFire = isItemRecebin = false;
        Current_Coins = Current_Dishes = Current_Likes = Coins_Combo = Coins_Tip = Coin_New_DW = 0;
        ServedGuests = LostGuests = 0;
        HappyPeople.Clear();
        HungryPeople.Clear();
        MissedDishes.Clear();
    }

    public static void OnPauseGame()
    {
        if (isOnPause) return;
        isOnPause = true;
        foreach (var guest in LstCustomerCreate)
        {
            if (Alive(guest)) guest.OnPauseAnimation();
        }
    }

    public static void UnPauseGame()
    {
        if (!isOnPause) return;
        isOnPause = false;
        foreach (var guest in LstCustomerCreate)
        {
            if (Alive(guest)) guest.UnPauseAnimation();
        }
    }

    /// <summary>Sends all guests away at once.</summary>
    public static void DestroyAllCus()
    {
        foreach (var guest in LstCustomerCreate.ToArray())
        {
            if (Alive(guest)) guest.GameObject.SetActive(false);
        }
        LstCustomerCreate.Clear();
    }

    /// <summary>What a level asks for, in words; null for a kind that has none.</summary>
    public static string? OnGetGoalDescription(LEVEL_TYPE type) => type switch
    {
        LEVEL_TYPE.COIN => Localization.Translate("Levscreen5"),
        LEVEL_TYPE.LIKE => Localization.Translate("Levscreen3"),
        LEVEL_TYPE.DISH => Localization.Translate("Levscreen6"),
        LEVEL_TYPE.NO_BURN => Localization.Translate("Levscreen9"),
        LEVEL_TYPE.NO_RECYLE => Localization.Translate("Levscreen7"),
        LEVEL_TYPE.NO_CUSTOMER_LEAVE => Localization.Translate("Levscreen8"),
        _ => null,
    };

    /// <summary>A level as the analytics name it.</summary>
    public static string GetLevelTrackingFormat(int level) => $"{level}";

    [OnGameStart]
    private static void ResetLevel()
    {
        GoTo(0);
        Num_Levels = Tier_Level = 0;
        ResetDataGameplay();
        EnterLevelState(LevelState.None);
        isNeedBoostChance = isShowChane = isUsedChanceBoost = isTruHeart = isPlayGame = false;
        LstCustomerCreate = [];
        LstCusID = [];
    }
}
