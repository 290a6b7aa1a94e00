namespace Talmoria;

/// <summary>Leads from one scene to the next below a picture that covers both.</summary>
public sealed class LoadingNew : Component
{
    private const float CloseTime = 0.3f;

    /// <summary>Most ways are over by then, and a tip would be gone before anybody has read it.</summary>
    private const float TimeToTip = 3;

    private const float CookScale = 0.58f;
    private const float CookY = -36;

    private static readonly AnimStep[] Hop =
    [
        new(0.12f) { ScaleX = 1.05f, ScaleY = 0.93f, Ease = Ease.OutQuad },
        new(0.2f) { ScaleX = 0.97f, ScaleY = 1.05f, Offset = new Vector2(0, 16), Ease = Ease.OutQuad },
        new(0.18f) { ScaleX = 1, ScaleY = 1, Offset = Vector2.Zero, Ease = Ease.InQuad },
        new(0.1f) { ScaleX = 1.04f, ScaleY = 0.95f, Ease = Ease.OutQuad },
        new(0.14f) { ScaleX = 1, ScaleY = 1, Ease = Ease.InOutQuad },
        new(0.3f),
    ];

    private static readonly string[] Backs = ["#FFB8D2", "#A9E3D6", "#FFD58A", "#B9D0FF", "#D9BDF6"];

    private static Instance<LoadingNew> instance;
    private static int shown;

    private LoadingCover cover = null!;
    private GameObject cook = null!;
    private Image dish = null!;
    private GameObject note = null!;
    private bool hasArrived;

    public static LoadingNew? Instance => instance.Value;

    /// <summary>A change is under way; until it is over no other one begins.</summary>
    public bool isStartLoading { get; private set; }

    /// <summary>Goes to a scene by its number.</summary>
    public static void LoadingData(int idScene) => Begin(() => Scenes.Load(idScene));

    /// <summary>Goes to a scene by its name.</summary>
    public static void LoadingDataByName(string nameScene) => Begin(() => Scenes.Load(nameScene));

    protected override void OnWake()
    {
        instance.Set(this);
        cover.Close(CloseTime);
        StartRoutine(ShowTip());
        StartRoutine(ShowCook());
    }

    private static void Begin(Func<SceneLoad?> load)
    {
        if (Instance is { isStartLoading: true }) return;
        var change = Templates.Create<LoadingNew>();
        change.isStartLoading = true;
        change.cover.Keep();
        change.GameObject.SetActive(true);
        change.StartRoutine(change.LoadNewScene(load));
        Hurry.While(change, () => change.isStartLoading);
    }

    // The dish hides that there is only half of her, so she waits for its picture.
    private IEnumerator<Wait> ShowCook()
    {
        yield return Wait.Real(CloseTime * 0.3f);
        yield return Wait.Until(() => dish.Picture is { Page.IsThere: true });
        cook.TweenScale(1, CloseTime * 0.6f).Ease(Ease.OutBack).RealTime();
    }

    private IEnumerator<Wait> ShowTip()
    {
        yield return Wait.Real(TimeToTip);
        note.SetActive(!hasArrived);
    }

    // The next scene is made while the cover closes. What the old one has left behind is swept away by another thread.
    private IEnumerator<Wait> LoadNewScene(Func<SceneLoad?> load)
    {
        var loading = load();
        if (loading != null) (loading.AllowActivation, loading.Completed) = (false, LoadingSceneCompleted);
        SeasonPassControl.LoadStatusRewardSSP();
        yield return Wait.Real(CloseTime);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        if (loading != null)
        {
            loading.AllowActivation = true;
        }
        else
        {
            isStartLoading = false;
            LoadingCover.ClearAway();
        }
    }

    private void LoadingSceneCompleted()
    {
        isStartLoading = false;
        hasArrived = true;
        var isLevel = Scenes.Current.Index == GameConstan.id_MainScene;
        if (isLevel) GameSetting.ClearCachePopups();
        if (DecorateController.Instance != null) return;
        GameSetting.ClearCacheResort();
        // The first world stays for the way back from a level, and each for the way back from the decoration.
        if (!isLevel || GameSetting.IDWorldMap != 1) GameSetting.ClearCacheMap2();
    }

    [OnGameStart]
    private static void Reset() => shown = 0;

    [Template("Prefab/LoadingNew")]
    private static GameObject Build()
    {
        var root = new GameObject("LoadingNew");
        root.Stretch(-10);
        var cover = LoadingCover.AddTo(root);
        root.Add<Image>(static image => image.Color = Color.Parse(Backs[shown % Backs.Length]));
        var light = root.Picture("ui/panel/light_burst", 0, 40, 1900);
        light.Alpha = 0.6f;
        light.GameObject.Add<Turning>();
        var cook = root.Area("Behind", 0, CookY, 0, 0);
        cook.LocalScale = Vector2.Zero;
        cook.Figure("characters/cook", "character_loop", CookScale);
        var dish = root.Icon("dish/donuts", 0, -80, 420, 306);
        dish.GameObject.Add<RandomFoodLoading>(food => food.icon = dish);
        dish.GameObject.Add<StepAnim>(static hop => (hop.Steps, hop.Loops, hop.RealTime) = (Hop, true, true));
        var note = root.Fill("ui/panel/letter", 0, -280, 820, 108).GameObject;
        note.Picture("ui/icon/cook", -392, 24, 108).GameObject.LocalRotation = 8;
        note.Add<ControlLoading>(tips => tips.tip = note.Text("", 20, 0, 660, 80, 32));
        note.SetActive(false);
        shown++;
        return root.Add<LoadingNew>(loading => (loading.cover, loading.cook, loading.dish, loading.note) = (cover, cook, dish, note)).GameObject;
    }
}
