namespace Talmoria;

/// <summary>Plays effects by their names, and lets things fly over the screen.</summary>
public sealed partial class EffectController : Component
{
    private const string LayerName = "ParentEffect";
    private const string CoinBurst = "EffectCoin";

    private static Instance<EffectController> present;

    /// <summary>Copies that have ended and wait to be used again.</summary>
    private readonly List<GameObject> resting = [];

    /// <summary>The one of this game; it is made when it is first asked for.</summary>
    public static EffectController Instance
    {
        get
        {
            if (present.Value is { } known) return known;
            var made = new GameObject("EffectController");
            present.Set(made.Add<EffectController>());
            Scenes.Kept.Add(made);
            return present.Value!;
        }
    }

    /// <summary>Holds all effects of the present scene.</summary>
    public GameObject? ParentEffect { get; private set; }

    /// <summary>One of each effect; only their copies are shown.</summary>
    public List<GameObject> EffectPool { get; } = [];

    /// <summary>A copy of an effect for the caller to place and show; null when there is no such effect.</summary>
    public GameObject? GetObjectInited(string name) => Find(name)?.Clone(ParentEffect);

    /// <summary>Gives the effects up with the scene that held them.</summary>
    public void ReloadCanvas()
    {
        foreach (var effect in EffectPool.Concat(resting)) effect.Destroy();
        EffectPool.Clear();
        resting.Clear();
        ParentEffect = null;
    }

    public void InitEffect()
    {
        foreach (var name in EffectDatas.Datas.SelectMany(static info => info.Effects)) Pool(new GameObject(name).Add<Effect>(effect => effect.DataName = name == CoinBurst ? OfWorld("coin_burst") : name).GameObject);
    }

    public void InitObjectFly()
    {
        foreach (var flier in EffectDatas.ObjectFly) Pool(flier.Create());
    }

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.SwitchScene, SwitchScene);
        EventDispatcher.Instance.AddListener(EventName.RunEffectGemPiggyBank, RunEffectGemPiggyBank);
    }

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.SwitchScene, SwitchScene);
        EventDispatcher.Instance.RemoveListener(EventName.RunEffectGemPiggyBank, RunEffectGemPiggyBank);
    }

    private void SwitchScene(EventName key, object? data) => LoadCanvas();

    private void LoadCanvas()
    {
        ReloadCanvas();
        if (Scenes.Find("Canvas") is not { } canvas) return;
        ParentEffect = canvas.Find(LayerName) ?? AddLayer(canvas);
        InitEffect();
        InitObjectFly();
    }

    private static GameObject AddLayer(GameObject canvas)
    {
        var layer = canvas.Area(LayerName, 0, 0, 0, 0);
        layer.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 3));
        return layer;
    }

    private void Pool(GameObject effect)
    {
        effect.Name += "(Clone)";
        effect.SetActive(false);
        effect.SetParent(ParentEffect);
        EffectPool.Add(effect);
    }

    // A scene may want effects before it tells that it is there.
    private GameObject? Find(string name)
    {
        if (!Alive(ParentEffect)) LoadCanvas();
        foreach (var effect in EffectPool)
        {
            if (effect.Name == name) return effect;
        }
        return null;
    }

    /// <summary>Shows a copy of an effect, if possible one that has ended.</summary>
    private GameObject? Show(string name, Vector2 place)
    {
        if (Find(name) is not { } pooled) return null;
        var copy = resting.Find(ended => ended.Name.StartsWith(name, StringComparison.Ordinal));
        if (copy == null) copy = pooled.Clone(ParentEffect);
        else resting.Remove(copy);
        copy.LocalScale = Vector2.One;
        if (copy.Get<CanvasGroup>() is { } group) group.Alpha = 1;
        copy.Position = place;
        copy.SetActive(true);
        return copy;
    }

    /// <summary>Lets an effect fade out after some time and keeps it for the next one. Fliers have arrived then and are gone at once.</summary>
    private IEnumerator<Wait> DesTroyEffect(float time, GameObject go)
    {
        yield return Wait.Seconds(time);
        if (!Alive(go)) yield break;
        var effect = go.GetInChildren<Effect>()!;
        effect.Stop();
        if (effect.GameObject != go) go.LocalScale = Vector2.Zero;
        yield return Wait.Until(() => !effect.IsPlaying);
        if (!Alive(go)) yield break;
        go.SetActive(false);
        resting.Add(go);
    }
}
