namespace Talmoria;

// How others reach the map's course.
public sealed partial class UIMapHandle
{
    private const string StartsToday = "NumOpenGameInDay";

    private MapCourse course = null!;
    private MapArrival arrival = null!;

    /// <summary>New levels open, or what the player has asked for is on its way. Until then the map doesn't lead on; taps do what they always do.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>No lesson starts in this scene.</summary>
    public bool isStoptus { get; set; }

    /// <summary>The player comes back from a level.</summary>
    public static bool isPlayGame { get; set; }

    /// <summary>What opens now was asked for by the player.</summary>
    public static bool isClickPopUp => !MapRow.IsOpening;

    /// <summary>Won levels since the last sale.</summary>
    public static int CountGamewin { get; set; }

    /// <summary>The same with lost ones.</summary>
    public static int CountGameLose { get; set; }

    /// <summary>How often the game was started today.</summary>
    public static int NumOpenGameInDay
    {
        get => StoredSettings.GetInt(StartsToday);
        set => StoredSettings.SetInt(StartsToday, value);
    }

    /// <summary>A round was won.</summary>
    public static void CountWin()
    {
        CountGamewin++;
        MapPace.CountWin();
        Tournament.LoadResult();
    }

    /// <summary>Shows the map as it is now, and leads on from there.</summary>
    public void RefreshShowPopup()
    {
        if (IsMap && GameObject.ActiveInHierarchy) course.Arrive(arrival.Show());
    }

    /// <summary>Opens what wants to open by itself, one thing after the other, and at last the next level.</summary>
    public void InitAutoShowPopup()
    {
        if (IsMap) course.GoOn();
    }

    /// <summary>The map is on its way to the next level, and goes on when what lies open is closed.</summary>
    public bool LeadsOn => IsMap && (IsAwaited || course.State != MapState.AtRest);

    /// <summary>The player goes for the next level. True when something has to come before it; then the map leads there afterwards.</summary>
    public bool HasOnWay() => IsMap && course.HasOnWay();

    /// <summary>Starts a lesson.</summary>
    public void ShowTut(TypeMoreTutorial type)
    {
        if (MoreTutorialBase.Begin(type)) MapPace.Note(MapMoment.Lesson);
    }

    [OnGameStart(OfPlayer = true)]
    private static void ResetCourse()
    {
        isPlayGame = false;
        CountGamewin = CountGameLose = 0;
    }
}
