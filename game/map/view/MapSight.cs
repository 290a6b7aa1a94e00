namespace Talmoria;

/// <summary>Something on the map whose look follows the player's progress.</summary>
public abstract class MapSight : Component
{
    private const float DreamSize = 216;
    private const float DreamHeight = 222;

    private Rig figure = null!;
    private Image still = null!;
    private GameObject? dream;

    /// <summary>What a tap does.</summary>
    public Action? Clicked { get; set; }

    /// <summary>The moving figure, if one is shown.</summary>
    public Rig Figure => figure;

    /// <summary>It is just opening, and what that brings comes next.</summary>
    public virtual bool IsOpening => false;

    /// <summary>The key that has just landed changes it; that happens before the player's eyes.</summary>
    public virtual bool IsWaking => false;

    /// <summary>Shows how things stand now.</summary>
    public abstract void Refresh();

    /// <summary>Counts the keys that have landed; nothing else changes yet.</summary>
    public virtual void ShowKeys() { }

    /// <summary>Shows in a bubble what it will be, until the dream is over.</summary>
    public virtual void Foresee() { }

    /// <summary>Ends the dream and shows how things stand.</summary>
    public void WakeUp()
    {
        dream?.Destroy();
        dream = null;
        Refresh();
    }

    /// <summary>Plays an animation of the figure once, then the one that it rests in; returns the seconds that it takes.</summary>
    public float Play(string animation)
    {
        if (!figure.SetAnimation(animation, false)) return 0;
        figure.Completed = _ =>
        {
            figure.Completed = null;
            figure.SetAnimation("idle");
        };
        return figure.Length(animation);
    }

    /// <summary>Makes a sight with its foot at a place; the area that takes taps stands on it.</summary>
    protected static T Create<T>(GameObject parent, string name, Vector2 place, float scale, Vector2 area, Action<T> prepare) where T : MapSight, new() =>
        new GameObject(name, parent) { LocalPosition = place, LocalScale = new Vector2(scale), Size = area, Pivot = new Vector2(0.5f, 0.06f) }.Add<T>(sight =>
        {
            sight.figure = sight.GameObject.Add<Rig>();
            var picture = new GameObject("Still", sight.GameObject);
            sight.still = picture.Add<Image>(static image => image.TakesTaps = false);
            sight.GameObject.Add<Button>(button => (button.Image, button.Click) = (sight.still, sight.Click));
            prepare(sight);
        });

    protected void Dream(string picture)
    {
        dream = GameObject.Area("Dream", 0, 0, 0, 0);
        dream.LocalPosition = new Vector2(0, DreamHeight);
        dream.Fill("ui/bubble", 0, 0, DreamSize, DreamSize);
        dream.Icon(picture, 0, 8, DreamSize - 50, DreamSize - 50);
        dream.LocalScale = Vector2.Zero;
        dream.TweenScale(1, 0.35f).Ease(Ease.OutBack);
    }

    protected void ShowFigure(string file)
    {
        still.GameObject.SetActive(false);
        figure.StartingAnimation = "idle";
        figure.DataName = MapThing.NameOf(file);
    }

    /// <summary>Shows a picture whose foot is in the middle, at this height from its lower edge.</summary>
    protected void ShowPicture(string file, float foot)
    {
        figure.Data = null;
        still.PictureName = MapThing.NameOf(file);
        still.SetNativeSize();
        still.GameObject.Pivot = new Vector2(0.5f, foot);
        still.GameObject.LocalPosition = Vector2.Zero;
        still.GameObject.SetActive(true);
    }

    protected override void OnEnable() => Refresh();

    protected void Click()
    {
        AudioManage.instance.PlayButtonNormalClick();
        Clicked?.Invoke();
    }
}
