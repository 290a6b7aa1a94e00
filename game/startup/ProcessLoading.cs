namespace Talmoria;

/// <summary>The title while the game starts: its bar tells how much is loaded, and the first scene follows when it is full.</summary>
public sealed class ProcessLoading : PopupBase
{
    private const float FillTime = 1;
    private const float PartOfPictures = 0.8f;

    private static Instance<ProcessLoading> instance;

    private SceneLoad? loadingScene;
    private bool isAsked;
    private float fill;
    private int rand;

    public static ProcessLoading? Instance => instance.Value;

    /// <summary>The title's bar and texts.</summary>
    public LoadingLook Look { get; private set; } = null!;

    // The scene itself is the last part of the way. More pictures may be asked for at any time, which makes the loaded part smaller.
    private float Loaded => loadingScene == null ? PartOfPictures * Pictures.LoadedPart : Math.Max(PartOfPictures, loadingScene.Progress >= 0.9f ? 1 : loadingScene.Progress);

    public static ProcessLoading Create(GameObject root)
    {
        var look = LoadingLook.Build(root);
        root.Add<ControlLoading>(tips => tips.tip = look.Tip);
        LoadingCover.AddTo(root);
        return root.Add<ProcessLoading>(loading => loading.Look = look);
    }

    public override NamePopups GetNamePopup() => NamePopups.ProcessLoading;

    /// <summary>Goes to a scene by its number, unless the way to one has begun.</summary>
    public void StartLoading(int nextScene) => Start(() => Scenes.Load(nextScene), GameConstan.getSceneName(nextScene));

    /// <summary>Goes to a scene by its name, unless the way to one has begun.</summary>
    public void StartLoadingByName(string nextScene) => Start(() => Scenes.Load(nextScene), nextScene);

    protected override void OnEnable()
    {
        instance.Set(this);
        rand = Chance.Range(15, 30);
        ShowProgress();
    }

    protected override void OnFrame()
    {
        if (fill >= 1) return;
        fill = Math.Max(fill, Math.Min(Loaded, fill + Clock.UnscaledDelta / FillTime));
        ShowProgress();
        if (fill >= 1) loadingScene!.AllowActivation = true;
    }

    private void Start(Func<SceneLoad?> load, string name)
    {
        if (isAsked) return;
        isAsked = true;
        MyFirebaseTracking.TrackLoadSceneStart(GameConstan.getSceneName(Scenes.Current.Index), name);
        StartRoutine(LoadNewScene(load));
    }

    private IEnumerator<Wait> LoadNewScene(Func<SceneLoad?> load)
    {
        yield return Wait.Real(0.1f);
        SeasonPassControl.LoadStatusRewardSSP();
        loadingScene = load();
        if (loadingScene == null) yield break;
        loadingScene.AllowActivation = false;
        yield return Wait.Until(() => loadingScene.Progress >= 0.9f);
        MyFirebaseTracking.TrackDownloadScene_Done();
        Get<LoadingCover>()!.Keep();
    }

    // The bar never stands below its first value.
    private void ShowProgress()
    {
        var shown = Math.Max(rand, (int)(fill * 100));
        Look.Bar.Value = shown / 100f;
        Look.Text.Text = $"{Localization.Translate("Loading")} {shown}%";
    }
}
