namespace Talmoria;

/// <summary>Brings the game up: settings of this run, language, the terms; then the first destination.</summary>
public sealed class EasyDownloaderExample : Component
{
    private const float TitleTime = 1;

    // On a server that is shared with others a new player may already be known from another device, and the terms lead there. Where they can't be read, they only greet new players,
    // whom nobody asks who plays.
    private static bool AsksForTerms => !StoredSettings.Has(PolycyControl.Accepted)
        && (GameSetting.Polycy_remote == 1 || GameSetting.NamedServer.Length > 0 && DataController.IsNewPlayer)
        && (PolycyControl.HasPage || DataController.IsNewPlayer && !WhoPlays.IsDue);

    /// <summary>Leads out of the start; what it waits for runs in the background, and nothing of it needs a network.</summary>
    public void OnNextScene()
    {
        if (AsksForTerms) ShowTerms();
        else StartRoutine(PlesseNextScene());
    }

    protected override void OnEnable()
    {
        StoredSettings.SetInt("MaxAdsEndgameTemp", 0);
        GameSetting.GoTo(StoredSettings.GetInt("WorldMap", 1));
        if (!StoredSettings.Has("ThanksVersion")) StoredSettings.SetText("ThanksVersion", Services.Device.AppVersion);
        StoredSettings.Delete("CheckUpdatAvailable");
    }

    protected override void OnStart()
    {
        // When another player has signed in or out, a cover would hide what the title asks and what it waits for.
        LoadingNew.Instance?.Get<LoadingCover>()?.Leave();
        ConnectDB.LoadVersionBundle();
        // Whoever is asked first may be a player whom the server knows.
        if (!WhoPlays.IsDue) APIServerManager.Instance?.BeginLogin();
        if (AsksForTerms) MyFirebaseTracking.TrackDownloadScene_First();
        else MyFirebaseTracking.TrackDownloadScene();
        OnNextScene();
    }

    private static void ShowTerms() => Scenes.Current.Add(Templates.Create<PolycyControl>().GameObject).SetActive(true);

    // The version file may arrive while the title is shown, and ask for the terms.
    private static IEnumerator<Wait> PlesseNextScene()
    {
        yield return Wait.Seconds(TitleTime);
        if (AsksForTerms) ShowTerms();
        else DataController.Instance?.CheckUpdateVersion();
    }
}
