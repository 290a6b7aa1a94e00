/*
 * Shows the win that was just counted: it takes the score as already raised, starts one below it
 * and runs up to it. OnEnable sets the old state and slides the plate in. Then Count fills the
 * bar, tells of the gift if a box was reached, and slides the plate out again.
 */
namespace Talmoria;

/// <summary>Comes down beside the star of a won level, where nothing is celebrated, and counts its point for the food fest.</summary>
public sealed class FoodFestNotice : Component
{
    private const float ShownHeight = -50;
    private const float HiddenHeight = 60;
    private const float Right = -170;
    private const float NewsStay = 2.2f;

    private ProgressBar Process = null!;
    private Label Score = null!;
    private Localize title = null!;
    private Image picture = null!;

    protected override void OnEnable()
    {
        var (score, target) = Target;
        // With boxes at 5, 12 and 20 a score of 5 writes 4/5 here, because Target compares with <=
        // and so keeps the box that was just reached. A score of 6 writes 5/12.
        Show(score - 1, score - 1, target);
        (title.Term, picture.PictureName) = (EventSign.FoodFest.Title, EventSign.FoodFest.Picture);
        GameObject.AnchoredPosition = new Vector2(Right, HiddenHeight);
        GameObject.TweenAnchoredY(ShownHeight, 0.4f).Delay(1).Ease(Ease.Linear).RealTime().OnDone(() => StartRoutine(Count(score, target)));
    }

    // The next box, or the one that was just reached.
    private static (int Score, int Target) Target =>
        FoodFestController.ScoreEventFoodFest is var score
            ? (score, ConnectDB.FoodFestData.Points.FirstOrDefault(point => score <= point, ConnectDB.FoodFestData.Point3))
            : default;

    [Template("Prefab/FoodFestNotice")]
    private static GameObject Build()
    {
        var root = new GameObject("FoodFestNotice") { Anchor = Vector2.One };
        return root.Add<FoodFestNotice>(notice =>
        {
            var plate = root.Fill("ui/panel/popup", 0, 0, 324, 84, 0.7f).GameObject;
            notice.picture = plate.Icon(EventSign.FoodFest.Picture, -118, 2, 74, 74);
            notice.title = plate.Term(EventSign.FoodFest.Title, 34, 18, 218, 28, 21).GameObject.Get<Localize>()!;
            var bar = plate.Progress(34, -13, 218);
            (notice.Process, notice.Score) = (bar.Bar, bar.Text);
        }).GameObject;
    }

    private IEnumerator<Wait> Count(int score, int target)
    {
        yield return Wait.Real(0.1f);
        GameObject.TweenFloat(score - 1, score, 0.5f, value => Show(score, value, target)).RealTime();
        // Lasts as long as the filling above, so the news of the gift comes when the bar is full.
        yield return Wait.Real(0.5f);
        if (score == target) yield return TellOfGift();
        else yield return Wait.Real(1);
        GameObject.TweenAnchoredY(HiddenHeight, 0.35f).Ease(Ease.Linear).RealTime();
    }

    // Where the gift waits is said at the moment in which it was won.
    private Wait TellOfGift()
    {
        (title.Term, picture.PictureName) = ("FoodFest/Reached", "ui/gift");
        picture.Bounce(1.3f);
        AudioManage.instance.PlayCollectCream();
        return Wait.Real(NewsStay);
    }

    /// <summary>
    /// The text gets the new score at once while the bar glides through the values between, hence
    /// the two numbers.
    /// </summary>
    private void Show(int score, float filled, int target)
    {
        Score.Text = $"{score}/{target}";
        Process.Value = filled / target;
    }
}
