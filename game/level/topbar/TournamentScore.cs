namespace Talmoria;

/// <summary>The points for a tournament that the player has joined: each served dish sends one to their counter.</summary>
public sealed class TournamentScore : Component
{
    private const string Way = "tournament";
    private const float PointSize = 30;
    private const float PopTime = 0.25f;
    private const float Width = 106;
    private const float IconX = -34;

    /// <summary>In the row of the combo; where the board leaves no room for it, below the combo.</summary>
    private static readonly Vector2 BesideCombo = new(312, -40);
    private static readonly Vector2 BelowCombo = new(62, -112);

    private static readonly Vector2[] WayToCounter = [new(20, -90), Vector2.Zero];

    public GameObject objEvents = null!;
    public Label txtEvent = null!;

    private GameObject icon = null!;
    private GameObject body = null!;

    /// <summary>Holds the points that are on their way; they count when they arrive.</summary>
    private GameObject points = null!;

    private bool isInRow;
    private int shownScore;

    /// <summary>It fills the room between the combo and the board.</summary>
    public bool IsBesideCombo => isInRow && objEvents.ActiveSelf;

    private int ArrivedScore => GameSetting.ScorePlus - points.Children.Count;

    public static TournamentScore AddTo(GameObject corner) => corner.Add<TournamentScore>(score =>
    {
        score.objEvents = corner.Area("Tournament", 0, 0, Width, 44);
        score.body = score.objEvents.Area("Score", 0, 0, 0, 0);
        score.body.Fill("ui/pill", 8, 0, 90, 42, 0.8f);
        score.icon = score.body.Icon(EventSign.Tournament.Picture, IconX, 0, 44, 44).GameObject;
        score.txtEvent = score.body.Text("0", 17, 2, 56, 34, 22, "Plum");
        score.points = corner.Area("Points", 0, 0, 0, 0);
        score.points.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 4));
        score.objEvents.Area(Way, IconX, 0, 0, 0).Add<ScenePath>(static path => path.Points = WayToCounter);
    });

    /// <summary>Begins at 0 where dishes count for a tournament.</summary>
    public void Show()
    {
        objEvents.SetActive(Tournament.CountsDishes);
        shownScore = 0;
        txtEvent.Text = "0";
    }

    /// <summary>Takes a place before a big board that begins there. The guests' heads stay free.</summary>
    public void Place(float boardEdge)
    {
        isInRow = (BesideCombo.X + Width / 2) * GameObject.LocalScale.X <= boardEdge;
        objEvents.AnchoredPosition = isInRow ? BesideCombo : BelowCombo;
    }

    /// <summary>Lets a point fly to the counter. It starts above the order, which stays free.</summary>
    public void SendPoint(Vector2 start)
    {
        if (!objEvents.ActiveSelf) return;
        var point = points.Icon(EventSign.Tournament.Picture, 0, 0, PointSize, PointSize).GameObject;
        point.Position = start;
        point.LocalScale = Vector2.Zero;
        point.TweenScale(1, PopTime).Ease(Ease.OutBack);
        point.Add<DestroyObject>(flight => (flight.path, flight._target) = (Way, icon));
    }

    /// <summary>The points go while something else hangs beside the combo.</summary>
    public void MakeRoom(bool isNeeded) => body.SetActive(!isInRow || !isNeeded);

    protected override void OnFrame()
    {
        if (shownScore == ArrivedScore) return;
        shownScore = ArrivedScore;
        txtEvent.Text = $"{shownScore}";
    }
}
