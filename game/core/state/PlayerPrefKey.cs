/*
 * Holds nothing but compile-time texts, so there is no state and no order of calls; features use a
 * text whole as the name of a stored value, or add a world, a level or a number to it first. The
 * text decides which stored value is found, not the constant's name: OPEN_FOODFEST, for one, reads
 * "OPEN_EVENT". A changed text leaves the old value behind in the save under a name nobody asks
 * for. No two constants share a text, and a new one must also differ from the texts that arise by
 * adding an ending.
 */
namespace Talmoria;

/// <summary>The names under which features store flags, counters and times. Saves hold these texts, so they stay as they are.</summary>
public static class PlayerPrefKey
{
    // Lessons; the first three end with a world and a level, a number or a booster.
    public const string TUTORIAL = "Tutorial";
    /// <summary>
    /// Begins with the whole text of TUTORIAL, as the next three do, so these entries can only be
    /// told apart by their full text, not by how they start.
    /// </summary>
    public const string TUTORIAL_NEED_TIME = "Tutorial_need_time";
    public const string TUTORIAL_NEED_CUS = "Tutorial_need_cus";
    public const string TUTORIAL_NEED_SC = "Tutorial_need_sc";
    public const string TUTORIAL_BURN = "Tutorial_burn";
    public const string TUTORIAL_MAX_COMBO = "TUTORIAL_MAX_COMBO";
    public const string TUTORIAL_TIPS = "TUTORIAL_TIPS";
    public const string TUTORIAL_COOK_AHEAD = "TUTORIAL_COOK_AHEAD";
    public const string TUTORIAL_SHORTEST_BAR = "TUTORIAL_SHORTEST_BAR";
    public const string TUT_NOTRASH = "tut_notrash";
    public const string TUT_NOBURN = "tut_noburn";
    public const string TUT_NOCUSLEAVE = "tut_nocusleave";
    public const string TUTORIAL_COLLECT_KEY = "TUTORIAL_COLLECT_KEY";
    public const string TUTORIAL_REPLAY = "TUTORIAL_REPLAY";
    public const string TUTORIAL_UPGRADE = "TUTORIAL_UPGRADE";
    /// <summary>
    /// This is also what TUTORIAL_UPGRADE gives with a 2 added, so numbering that key without a
    /// separator would land on this entry.
    /// </summary>
    public const string TUTORIAL_UPGRADE2 = "TUTORIAL_UPGRADE2";
    public const string TUTORIAL_UPGRADEDONE = "TUTORIAL_UPGRADEDONE";
    /// <summary>
    /// Ends with an underscore so that a number can follow directly: with 5 added it becomes
    /// "TUTORIAL_BOOST_5", the very text of TUTORIAL_BOOST_5. The built name and the constant then
    /// reach the same entry, so neither can change without the other.
    /// </summary>
    public const string TUTORIAL_BOOST = "TUTORIAL_BOOST_";
    public const string TUTORIAL_BOOST_1 = "TUTORIAL_BOOST_1";
    public const string TUTORIAL_BOOST_2 = "TUTORIAL_BOOST_2";
    public const string TUTORIAL_BOOST_3 = "TUTORIAL_BOOST_3";
    public const string TUTORIAL_BOOST_4 = "TUTORIAL_BOOST_4";
    public const string TUTORIAL_BOOST_5 = "TUTORIAL_BOOST_5";
    public const string TUTORIAL_BOOST_6 = "TUTORIAL_BOOST_6";
    /// <summary>
    /// The numbers jump from 6 to 10 and later from 12 to 26, so they can't be walked through as an
    /// unbroken range.
    /// </summary>
    public const string TUTORIAL_BOOST_10 = "TUTORIAL_BOOST_10";
    public const string TUTORIAL_BOOST_11 = "TUTORIAL_BOOST_11";
    public const string TUTORIAL_BOOST_12 = "TUTORIAL_BOOST_12";
    public const string TUTORIAL_BOOST_26 = "TUTORIAL_BOOST_26";
    /// <summary>
    /// The text ends with a small "s" that the constant's name lacks. It is a different entry from
    /// TUTORIAL_DAILYTASK below, and setting one leaves the other untouched.
    /// </summary>
    public const string TUTORIAL_DAILY_TASK = "TUTORIAL_DAILY_TASKs";
    public const string TUTORIAL_DAILYTASK = "TUTORIAL_DAILYTASK";
    public const string TUTORIAL_NEXT_LEVEL = "TUTORIAL_NEXT_LEVEL";
    public const string TUTORIAL_HEART = "TUTORIAL_HEART";
    public const string TUTORIAL_SOCIAL = "TUTORIAL_SOCIAL";
    public const string TUTORIAL_ASKHEART = "TUTORIAL_ASKHEART";
    public const string TUTORIAL_DECORATE_MAP = "TUTORIAL_DECORATE_MAP";
    public const string TUTORIAL_POPUP_ADS = "TUTORIAL_POPUP_ADS";
    public const string TUTORIAL_DECORATE_BUILD = "TUTORIAL_DECORATE_BUILD";
    public const string TUTORIAL_DECORATE = "TUTORIAL_DECORATE";
    public const string TUTORIAL_LEVEL11 = "TUTORIAL_LEVEL11";
    public const string TUTORIAL_NEW_COIN = "TUTORIAL_NEW_COIN";
    public const string TUTORIAL_DAILY_GIFT = "TUTORIAL_DAILY_GIFT";
    public const string UNLOCKGIFT = "UNLOCKGIFT";
    public const string FREEBOOST_X2_COINS = "FREEBOOST_X2_COINS";
    public const string INSTRUCTION_DISH_TUTORIAL = "INSTRUCTION_DISH_TUTORIAL";

    // What is new every day; some end with the number of a task, a group or a gift.
    public const string DAILY_BONUS = "DailyBonus";
    public const string DONE_DAILY_TASK = "DONE_DAILY_TASK";
    public const string SHOW_DAILY_TASK = "SHOW_DAILY_TASK";
    /// <summary>
    /// The "_1" belongs to the text itself, and a number added by a caller comes after it: adding 3
    /// gives "RANDOM_DAILY_13", not "RANDOM_DAILY_3".
    /// </summary>
    public const string RANDOM_DAILY = "RANDOM_DAILY_1";
    public const string DAILY_TASK_GIFT = "DAILY_TASK_GIFT";
    public const string CLAIM_GIFT_DAILYTASK = "CLAIM_GIFT_DAILYTASK";
    public const string SCORE_TASK = "ScoreTask";
    public const string COUNT_TIME_DAILYTASK = "COUNT_TIME_DAILYTASK_1";
    public const string DAILYTASK_NUM_WATCHED_F5 = "DAILYTASK_NUM_WATCHED_F5";
    public const string FREE_SPIN = "FREE_SPIN";
    public const string FREE_SPIN_ADS = "FREE_SPIN_ADS";
    public const string FREE_SPIN_DAILY = "FREE_SPIN_DAILY";
    public const string ADS_SPIN = "ADS_SPIN";
    public const string ADS_SPIN_QUANTITY = "ADS_SPIN_QUANTITY";
    /// <summary>
    /// Here the text carries a "_1" that the name doesn't show, while TIME_SPIN_WATCH_ADS has none.
    /// Take the constant rather than typing the text by hand.
    /// </summary>
    public const string TIME_SPIN_ADS = "TIME_SPIN_ADS_1";
    public const string TIME_SPIN_WATCH_ADS = "TIME_SPIN_WATCH_ADS";
    public const string TIME_CARD_WATCH_ADS = "TIME_CARD_WATCH_ADS";
    public const string ADS_CARD = "ADS_CARD";
    public const string TIME_INFINITY_HEART = "TIME_INFINITY_HEART";
    public const string ADS_HEART = "ADS_HEART";
    public const string ADS_CUSTOMER = "ADS_CUSTOMER";
    public const string ADS_HEART_TIME = "ADS_HEART_TIME_1";
    public const string WATCH_DAILY_GIFT = "WATCH_DAILY_GIFT";
    public const string WATCH_WEEKLY_GIFT = "WATCH_WEEKLY_GIFT";

    // Ads and how many of them were watched today.
    public const string ADS_FREECOINS = "ADS_FREECOINS";
    public const string ADS_FREECOINS_TIME = "ADS_FREECOINS_TIME_1";
    public const string ADS_GAMEWIN = "ADS_GAMEWIN";
    public const string ADS_GAMEWIN_TIME = "ADS_GAMEWIN_TIME_1";
    /// <summary>
    /// The only text here that starts with an underscore; without it the name would point to
    /// another entry.
    /// </summary>
    public const string NUMBER_WIN_ADS = "_NumberWinAds";
    public const string FREE_NMC_ADS_QUANTITY = "FREE_NMC_ADS_QUANTITY";
    public const string FREE_NMT_ADS_QUANTITY = "FREE_NMT_ADS_QUANTITY";
    public const string FREE_2ND_CHANCE_ADS_QUANTITY = "FREE_2ND_CHANCE_ADS_QUANTITY";
    public const string CONVERT_ADS_QUANTITY = "CONVERT_ADS_QUANTITY";
    public const string ADS_SELECTOPTION_DECO = "ADS_SELECTOPTION_DECO";
    public const string ADSINTER_UPGRADE = "ADSINTER_UPGRADE";
    public const string ADSINTER_GAMEWIN = "ADSINTER_GAMEWIN";
    public const string ADSINTER_GAMELOSE_RETRY = "ADSINTER_GAMELOSE_RETRY";
    public const string ADSINTER_GAMELOSE_CLOSE = "ADSINTER_GAMELOSE_CLOSE";
    public const string Num_IAPAds = "Num_IAPAds";
    public const string DAY_IAPADS = "DAY_IAPADS_1";

    // Offers, the shop and the piggy bank.
    public const string COUNT_DOWN_TIMER = "COUNT_DOWN_TIMER_1";
    /// <summary>
    /// The text spells one word differently from the constant. Saves know that spelling, so tidying
    /// it would make a running countdown look as if it had never been stored.
    /// </summary>
    public const string COUNT_DOWN_TIMER_LIMITED_OFFER = "COUNT_DOWN_TIMER_LIMIDTED_OFFER_1";
    public const string BUY_STARTER_PACK = "BUY_STARTER_PACK";
    public const string BUY_SPECIAL_OFFER = "BUY_SPECIAL_OFFER";
    public const string OPEN_OFFER = "OpenOffer";
    /// <summary>
    /// Name and text are alike here, but only the name may be brought in line with its neighbours.
    /// </summary>
    public const string OpenNoel = "OpenNoel";
    public const string OpenPiggy = "OpenPiggy";
    /// <summary>
    /// Ends with "01" and no underscore, unlike the "_1" of the other two countdowns, so the three
    /// can't be built by one common rule.
    /// </summary>
    public const string COUNT_DOWN_TIMER_PIGGYBANK = "COUNT_DOWN_TIMER_PIGGYBANK01";

    // Events and achievements; some end with a number.
    public const string OPEN_FOODFEST = "OPEN_EVENT";
    public const string TIME_END_FOODFEST = "TIME_END_FOODFEST";
    public const string SCORE_FOODFEST = "SCORE_FOODFEST";
    /// <summary>
    /// The number is part of each of these three constants, and there is no shared beginning to add
    /// it to as with TUTORIAL_BOOST. A further box needs a constant of its own.
    /// </summary>
    public const string CLAIM_BOX_FOODFEST1 = "CLAIM_BOX_FOODFEST1";
    public const string CLAIM_BOX_FOODFEST2 = "CLAIM_BOX_FOODFEST2";
    public const string CLAIM_BOX_FOODFEST3 = "CLAIM_BOX_FOODFEST3";
    public const string ShowFoodFest = "ShowFoodFest";
    public const string ShowAchievementNum = "ShowAchievementNum";

    // The season pass.
    public const string SSP_POINT = "SSP_POINT";
    public const string SSP_PURCHASE = "SSP_PURCHASE";
    public const string SSP_TIME_START = "SSP_TIME_START";
    public const string SSP_LEVEL_WHEN_STARTGAME = "SSP_LEVEL_WHEN_STARTGAME";
    /// <summary>
    /// Kept apart from SSP_CLAIM_FREE, so that a claim noted under one doesn't count for the other.
    /// </summary>
    public const string SSP_CLAIM_BUY = "SSP_CLAIM_BUY";
    public const string SSP_CLAIM_FREE = "SSP_CLAIM_FREE";
    public const string SSP_FIRST_PLAY_LEVEL = "SSP_FIRST_PLAY_LEVEL";
    public const string SSP_SECOND_PLAYER_LEVEL = "SSP_SECOND_PLAYER_LEVEL";
    public const string SSP_PLUS_POINT_LEVEL = "SSP_PLUS_POINT_LEVEL";
    public const string SSP_WIN_FIRST = "SSP_WIN_FIRST";
    public const string SSP_LOSE_FIRST = "SSP_LOSE_FIRST";
    public const string SSP_WIN_SECOND = "SSP_WIN_SECOND";
    public const string SSP_LOSE_SECOND = "SSP_LOSE_SECOND";

    // Start, map and sign-in.
    public const string TIME_PLAY = "TIME_PLAY_1";
    public const string LAST_TIME_LOGIN = "LAST_TIME_LOGIN_1";
    public const string TIMEWELCOMEBACK = "TIMEWELCOMEBACK_1";
    public const string USER_FACEBOOK_EMAIL = "USER_FACEBOOK_EMAIL";

    // Others.
    public const string TYPE_USE_BURGER = "TYPE_USE_BURGER";
    public const string DELTA_CUSTOMER_PATIENCE_BURGER = "DELTA_CUSTOMER_PATIENCE_BURGER";
    /// <summary>
    /// A separate entry from LAST_TIME_LOGIN, whose text is "LAST_TIME_LOGIN_1"; writing one
    /// doesn't update the other.
    /// </summary>
    public const string TIME_LOGIN = "TimeLogin_1";
}
