namespace Talmoria;

/// <summary>The way to another world: the title picture with a bar that fills in three steps. Content that the world lacks is fetched first.</summary>
public sealed class LoadingController : DownloadHandle
{
    private const float CloseTime = 0.4f;

    private static readonly (float Fill, float Seconds)[] Stages = [(0.6f, 1.5f), (0.85f, 1), (1, 0.5f)];

    private static Instance<LoadingController> instance;

    private LoadingLook look = null!;
    private LoadingCover cover = null!;
    private SceneLoad? loadingScene;
    private bool isClickLoadScene;
    private float fill;
    private int IndexDownload;

    /// <summary>The panel while a world is on its way.</summary>
    public static LoadingController? Instance => instance.Value;

    /// <summary>Goes to a world.</summary>
    public void Download(int idMap)
    {
        IndexDownload = idMap;
        if (ContentPack.OfWorld(idMap) is { IsThere: false } missing)
        {
            ShowSize(null);
            look.OfferWayOut(CloseDownload);
            DownloadFile(missing, "LoadingControl");
        }
        else
        {
            look.OfferWayOut(null);
            LoadScene($"SceneMap{idMap}");
        }
    }

    public override void Reload() => Download(IndexDownload);

    /// <summary>Stays on the map from which the player wanted to leave.</summary>
    public override void CloseDownload()
    {
        Stop();
        instance.Clear(this);
        if (GameSetting.IDWorldMap == IndexDownload)
        {
            // The save of another device was taken, which goes on there: the map below still shows the former one.
            LoadingNew.LoadingDataByName("SceneMap1");
            return;
        }
        LoadingCover.ClearAway();
        ObjectMap.Instance?.ResetClickNextWorld();
    }

    /// <summary>Loads a scene while the bar fills; once is enough.</summary>
    public void LoadScene(string idScene)
    {
        if (isClickLoadScene) return;
        isClickLoadScene = true;
        Hurry.While(StartRoutine(Fill(idScene)));
    }

    protected override void OnWake()
    {
        instance.Set(this);
        cover.Close(CloseTime);
        look.Tip.Text = Localization.Translate("Tips_LoadMap");
        ShowFill();
    }

    protected override void OnProgress(WebCall call) => ShowSize(call);

    protected override void OnSavedToDisk() => Download(IndexDownload);

    protected override void OnDownloadError() => ShowNoInternet();

    // The scene is made behind the first step and takes its place after the last one.
    private IEnumerator<Wait> Fill(string scene)
    {
        foreach (var (end, seconds) in Stages)
        {
            var (start, passed) = (fill, 0f);
            while (passed < seconds)
            {
                yield return Wait.Frame;
                passed = Math.Min(seconds, passed + Clock.UnscaledDelta);
                var left = 1 - passed / seconds;
                fill = end + (start - end) * left * left;
                ShowFill();
            }
            if (loadingScene == null)
            {
                loadingScene = Scenes.Load(scene);
                if (loadingScene == null) break;
                loadingScene.AllowActivation = false;
                loadingScene.Completed = Finish;
            }
            if (end == Stages[1].Fill) yield return Wait.Until(() => loadingScene.Progress >= 0.9f);
        }
        if (loadingScene != null) loadingScene.AllowActivation = true;
        else LoadingCover.ClearAway();
    }

    // While this cover still fades, the next way gets its own.
    private void Finish()
    {
        instance.Clear(this);
        GameSetting.ClearCacheMap2();
    }

    private void ShowSize(WebCall? call) => (look.Text.Text, look.Bar.Value) = (SizeOf(call), call?.Progress ?? 0);

    private void ShowFill()
    {
        look.Bar.Value = fill;
        look.Text.Text = $"{Localization.Translate("Loading")} {(int)(fill * 100)}%";
    }

    [Template("Map/Loading")]
    private static GameObject Build()
    {
        Bundles.Load("start");
        var root = new GameObject("Loading");
        root.Stretch();
        var look = LoadingLook.Build(root);
        var cover = LoadingCover.AddTo(root);
        return root.Add<LoadingController>(loading => (loading.look, loading.cover) = (look, cover)).GameObject;
    }
}
