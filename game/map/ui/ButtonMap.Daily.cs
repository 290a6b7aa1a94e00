/*
 * Describes buttons for the right edge of the map, from videos and bonuses to tasks and the
 * backpack. Every method here builds a MapButton with edge, order, name and tap action, and
 * Described finds it by its return type, so no further list names it. Values that change are
 * lambdas, read when asked; Title and Level are fixed when the description is made.
 */
namespace Talmoria;

// What is new every day.
public sealed partial class ButtonMap
{
    /// <summary>From here on coins can be had for videos from the map.</summary>
    private const int LevelOfMovies = 6;

    /// <summary>
    /// Amount switches from a number to a clock: with 3 videos left it reads "3", with none the
    /// time until new ones.
    /// </summary>
    public static MapButton Balloons() => new(MapEdge.Right, 5, "balloons", static () => UIController.Instance?.InitWatchAd())
    {
        Title = "WatchAd/Title",
        Level = GameSetting.LEVEL_UNLOCK_WATCH_ADS,
        IsOn = static () => ManageAdsButtonMap.OpenAdsButton != 0,
        Amount = static () => GameSetting.LeftWatchAds is > 0 and var left ? $"{left}" : TimeLeft.ShortClock(GameSetting.TimeToNewWatchAds),
        AmountIcon = "ui/icon/video",
    };

    public static MapButton SpinWheel() => new(MapEdge.Right, 10, "spin_wheel", static () => UIController.Instance?.InitPopupSpinWheel())
    {
        Title = "SpinWheel/Title",
        HasNews = static () => WheelSpins.IsFresh,
    };

    public static MapButton DailyBonus() => new(MapEdge.Right, 20, "daily_bonus", static () => UIController.Instance?.InitDailyBonus())
    {
        Title = "DailyBonus/Title",
        Level = GameSetting.LEVEL_UNLOCK_DAILYBONUS,
        HasNews = static () => DailyBonusController.IsDue,
    };

    public static MapButton DailyTasks() => new(MapEdge.Right, 30, "tasks", static () => UIController.Instance?.InitDailyTask())
    {
        Title = "DailyTask/Title",
        Level = GameSetting.LevelUnlockDailyTask,
        HasNews = static () => DailyTaskController.HasNews,
    };

    public static MapButton Backpack() => new(MapEdge.Right, 60, "backpack", static () => EventDispatcher.Instance.Dispatch(EventName.ClickBtnBackpack, null))
    {
        Title = "Backpack/Title",
    };

    /// <summary>
    /// Both conditions must hold for the button, and Open_Button_AdsMap is set back to 0 at game
    /// start. A tap calls BeginAnew before the popup is opened.
    /// </summary>
    public static MapButton MovieTime() => new(MapEdge.Right, 50, "video", static () =>
    {
        PopupWatchAds.BeginAnew();
        UIController.Instance?.InitRewardAdsMap();
    })
    {
        Title = "PopupWatchAds/Title",
        Level = LevelOfMovies,
        IsOn = static () => Open_Button_AdsMap != 0 && PopupWatchAds.IsOn,
    };

    /// <summary>
    /// The namespace is written out in IsOn because inside this class the bare name FreeCoins means
    /// this method.
    /// </summary>
    public static MapButton FreeCoins() => new(MapEdge.Right, 52, "free_coins", static () => UIController.Instance?.InitFreeCoins())
    {
        Title = "FreeCoins/Title",
        Level = LevelOfMovies,
        IsOn = static () => Talmoria.FreeCoins.Free.IsOpen,
    };
}
