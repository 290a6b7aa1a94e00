namespace Talmoria;

// The points for a tournament that the player has joined: each served dish sends one to their counter.
public sealed partial class TopBar
{
    private const string TournamentPath = "tournament";
    private const float PointSize = 30;

    private const float PopTime = 0.25f;

    private const float ScoreWidth = 106;
    private const float IconX = -34;

    /// <summary>In the row of the combo; where the board leaves no room for it, below the combo.</summary>
    private static readonly Vector2 BesideCombo = new(312, -40);
    private static readonly Vector2 BelowCombo = new(62, -112);

    private static readonly Vector2[] WayToCounter = [new(20, -90), Vector2.Zero];

    /// <summary>The points of a tournament.</summary>
    public GameObject objEvents = null!;
    public Label txtEvent = null!;

    private GameObject eventIcon = null!;
    private int shownScore;

    /// <summary>Holds the points that are on their way; they count when they arrive.</summary>
    private GameObject points = null!;

    private GameObject scoreBody = null!;
    private bool isScoreBesideCombo;

    private int ArrivedScore => GameSetting.ScorePlus - points.Children.Count;

    /// <summary>Shows the points of a tournament that the player has joined.</summary>
    public void ShowEvent()
    {
        objEvents.SetActive(Tournament.CountsDishes);
        shownScore = 0;
        txtEvent.Text = "0";
    }

    /// <summary>Lets a point fly to the counter. It starts above the order, which stays free.</summary>
    public void SendPoint(Vector2 start)
    {
        if (!objEvents.ActiveSelf) return;
        var point = points.Icon(EventSign.Tournament.Picture, 0, 0, PointSize, PointSize).GameObject;
        point.Position = start;
        point.LocalScale = Vector2.Zero;
        point.TweenScale(1, PopTime).Ease(Ease.OutBack);
        point.Add<DestroyObject>(flight => (flight.path, flight._target) = (TournamentPath, eventIcon));
    }

    private void BuildTournament(GameObject place)
    {
        objEvents = place.Area("Tournament", 0, 0, ScoreWidth, 44);
        scoreBody = objEvents.Area("Score", 0, 0, 0, 0);
        scoreBody.Fill("ui/pill", 8, 0, 90, 42, 0.8f);
        eventIcon = scoreBody.Icon(EventSign.Tournament.Picture, IconX, 0, 44, 44).GameObject;
        txtEvent = scoreBody.Text("0", 17, 2, 56, 34, 22, "Plum");
        points = place.Area("Points", 0, 0, 0, 0);
        points.Add<Sorting>(static sorting => (sorting.Layer, sorting.Order) = ("Popup", 4));
        objEvents.Area(TournamentPath, IconX, 0, 0, 0).Add<ScenePath>(static path => path.Points = WayToCounter);
    }

    // The guests' heads stay free.
    private void PlaceTournament(float scale)
    {
        var end = (BesideCombo.X + ScoreWidth / 2) * scale;
        isScoreBesideCombo = end <= Screen.Size.X / 2 - Pictures.Get("ui/level/bar_big").Size.X / 2 * scale;
        objEvents.AnchoredPosition = isScoreBesideCombo ? BesideCombo : BelowCombo;
    }

    // The points go while the sign hangs in their place.
    private void MakeRoomForSign()
    {
        var sign = ObjClose.GameObject;
        var isSignHere = sign.ActiveSelf && sign.LocalPosition.Y < SignUp && sign.Parent!.LocalPosition.X < 0;
        scoreBody.SetActive(!isScoreBesideCombo || !isSignHere);
    }

    private void ShowScore()
    {
        shownScore = ArrivedScore;
        txtEvent.Text = $"{shownScore}";
    }
}
