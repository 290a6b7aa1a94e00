namespace Talmoria;

/// <summary>What lies over a screen while a lesson or a broken rule asks for attention.</summary>
public sealed partial class TutorialManage : Component
{
    private const float Darkness = 0.6f;
    private const float FocusMargin = 1.15f;

    private static Instance<TutorialManage> instance;

    private GameObject panelBlock = null!;
    private Cover cover = null!;
    private Action? callback;

    public static TutorialManage? Instance => instance.Value;

    public bool isTutorial { get; set; }

    /// <summary>The lesson tells about burnt food; all stations wait.</summary>
    public bool TutorialBurn { get; set; }

    /// <summary>Guests may come to the counter during the lesson.</summary>
    public bool CusCanGoToBar { get; set; }

    /// <summary>Guests who have paid stay where they are.</summary>
    public bool DontMoveCus { get; set; }

    /// <summary>Lays the overlay over a scene.</summary>
    public static TutorialManage AddTo(GameObject canvas)
    {
        var root = new GameObject("Tutorial", canvas);
        root.Stretch();
        root.Add<Sorting>(sorting => sorting.Layer = "Tutorial");
        return root.Add<TutorialManage>(overlay =>
        {
            var sheet = new GameObject("Cover", root);
            sheet.Stretch(-10);
            overlay.cover = sheet.Add<Cover>(cover => (cover.Color, cover.LetsTapsThrough) = (Theme.Dark, false));
            overlay.panelBlock = new GameObject("Block", root);
            overlay.panelBlock.Add<Blocker>(blocker => blocker.Click = () => overlay.callback?.Invoke());
            overlay.OnClear();
        });
    }

    /// <summary>Keeps all taps from what lies below, or lets them through again; a tap anywhere runs the callback.</summary>
    public TutorialManage SetBlockInput(bool isBlock, Action? callback)
    {
        panelBlock.SetActive(isBlock);
        this.callback = callback;
        return this;
    }

    /// <summary>Darkens everything but one thing, or all of it.</summary>
    public void ShowFocus(GameObject? thing)
    {
        cover.Holes.Clear();
        if (thing != null) cover.Holes.Add(new Hole(cover.GameObject.ToLocal(thing.ToCanvas(thing.Rect.Center)), new Vector2(Math.Max(thing.Size.X, thing.Size.Y) / 2 * FocusMargin)));
        cover.Alpha = 0;
        cover.GameObject.SetActive(true);
        cover.TweenAlpha(Darkness, 0.3f).RealTime();
    }

    /// <summary>Takes everything away.</summary>
    public void OnClear()
    {
        SetBlockInput(false, null);
        cover.GameObject.SetActive(false);
        isTutorial = false;
    }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
