/*
 * Ties the path of levels to the life of its component. It hears the scroll event from waking to
 * destruction, disabled or not, but is the shared instance only while enabled. On start, friends
 * are placed before the path scrolls to its beginning.
 */
namespace Talmoria;

/// <summary>The path of levels on the map.</summary>
public sealed partial class ManageLevel : Component
{
    private static Instance<ManageLevel> instance;

    public static ManageLevel? Instance => instance.Value;

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.ScrollMap, EventScrollMap);
        GoOnWithVisit();
    }

    protected override void OnEnable()
    {
        instance.Set(this);
        ByteBrewTracking.TrackTimeOpenGameToMap();
        GameSetting.ResetGP();
        GameSetting.PlayAllAudio();
        AudioManage.instance.PlayMusicMap();
    }

    protected override void OnStart()
    {
        MyFirebaseTracking.SetCurrentMap(GameSetting.IDWorldMap);
        LetCookGoOn();
        ShowFriends();
        ScrollToStart();
    }

    protected override void OnDisable()
    {
        // Clears the instance by passing itself, as other classes find the path only through it.
        instance.Clear(this);
        Wanted = 0;
        NoteVisit();
    }

    protected override void OnDestroy() => EventDispatcher.Instance.RemoveListener(EventName.ScrollMap, EventScrollMap);
}
