namespace Talmoria;

/// <summary>An object of a decoration area. The mission of its number builds it, in one of three looks; a tap on it then lets the player change the look.</summary>
public sealed partial class itemDecorate : Component, IPressTarget
{
    /// <summary>The longest press that still counts as a tap. Calm clicks of a mouse last a quarter of a second.</summary>
    public const float PRESS_TIME = 0.4f;

    private const int Looks = 3;
    private const float ArrowHeight = 34;
    private const float ArrowHop = 16;

    private readonly List<(int Look, GameObject Thing)> after = [];
    private readonly List<GameObject> before = [];
    private int area;
    private Image spriterenderer = null!;
    private double pressedAt;

    /// <summary>The number of the mission.</summary>
    public int ID { get; private set; }

    /// <summary>The look that is shown, from 1 to 3; 0 for the plan of what isn't built yet.</summary>
    public int option { get; set; }

    /// <summary>The object is the one that is being decorated.</summary>
    public bool Selecting { get; set; }

    /// <summary>Carries the picture and what moves with it.</summary>
    public GameObject body { get; private set; } = null!;

    /// <summary>What its looks fill of the area, in world units. Their pictures have wide transparent edges.</summary>
    public Rect Seen
    {
        get
        {
            var looks = Enumerable.Range(1, Looks).Select(look => Pictures.Get(DecorateLand.PictureOf(area, ID, look)).Solid).ToArray();
            var low = PlaceInArea(new Vector2(looks.Min(static look => look.X), looks.Min(static look => look.Y)));
            var high = PlaceInArea(new Vector2(looks.Max(static look => look.Right), looks.Max(static look => look.Top)));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <summary>The same on the canvas.</summary>
    public Rect SeenOnCanvas
    {
        get
        {
            var (part, land) = (Seen, GameObject.Parent!);
            var (low, high) = (land.ToCanvas(new Vector2(part.X, part.Y) * Screen.UnitsPerWorld), land.ToCanvas(new Vector2(part.Right, part.Top) * Screen.UnitsPerWorld));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    private ProcessMission Progress => MissionController.processMissions.First(mission => mission.ID == ID);

    /// <summary>Shows the picture of the look, and what belongs to it.</summary>
    public void UpdateUI()
    {
        var isBuilt = Progress.Builted;
        spriterenderer.PictureName = DecorateLand.PictureOf(area, ID, option);
        spriterenderer.TakesTaps = isBuilt;
        foreach (var (look, thing) in after) thing.SetActive(isBuilt && (look == 0 || look == option));
        // The plan takes the place of what stands there.
        ShowBefore(!isBuilt && !GameObject.ActiveSelf);
        if (Selecting) StartHighlight();
    }

    /// <summary>Lets an arrow hop above the object.</summary>
    public GameObject Point()
    {
        var arrow = GameObject.Picture("ui/button/guide_arrow", 0, body.Rect.Top + ArrowHeight).GameObject;
        arrow.TweenLocalY(body.Rect.Top + ArrowHeight + ArrowHop, 0.4f).Forever(true);
        return arrow;
    }

    void IPressTarget.PointerDown(Vector2 point) => pressedAt = Clock.Time;

    // A longer press was meant to hold or to drag.
    void IPressTarget.PointerUp(Vector2 point, bool isClick)
    {
        if (!isClick || Clock.Time - pressedAt > PRESS_TIME || SelectOptionController.Instance != null) return;
        SelectOptionController.Open(ID);
    }

    protected override void OnWake()
    {
        EventDispatcher.Instance.AddListener(EventName.ChangeOptionItemDecorate, SetOption);
        EventDispatcher.Instance.AddListener(EventName.ChooseOptionItemDecorate, SetOption);
    }

    protected override void OnEnable() => UpdateUI();

    protected override void OnDestroy()
    {
        EventDispatcher.Instance.RemoveListener(EventName.ChangeOptionItemDecorate, SetOption);
        EventDispatcher.Instance.RemoveListener(EventName.ChooseOptionItemDecorate, SetOption);
    }

    private Vector2 PlaceInArea(Vector2 fraction) => (GameObject.LocalPosition + body.Rect.At(fraction) * GameObject.LocalScale) / Screen.UnitsPerWorld;

    private void ShowBefore(bool isShown)
    {
        foreach (var thing in before) thing.SetActive(isShown);
    }

    /// <summary>Makes the object of a mission, still hidden. What stands in its place until it is built lies beside it, since other things may stand between them.</summary>
    public static itemDecorate Create(GameObject parent, int area, DecorateObject data, IEnumerable<GameObject> before)
    {
        var root = new GameObject($"Object{data.mission}", parent) { LocalPosition = new Vector2(data.x, data.y), LocalScale = new Vector2(data.s) };
        root.SetActive(false);
        return root.Add<itemDecorate>(item =>
        {
            (item.ID, item.area) = (data.mission, area);
            item.before.AddRange(before);
            item.body = new GameObject("Body", root);
            item.spriterenderer = data.Show(item.body, DecorateLand.PictureOf(area, data.mission, 0));
            item.spriterenderer.TapsPictureOnly = true;
            foreach (var thing in data.after) item.after.Add((thing.look, thing.Create(item.body)));
        });
    }
}
