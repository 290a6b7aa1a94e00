/*
 * Builds a mood from a template, draws one picture at random on waking, then grows, rises and
 * destroys itself after 1.5 seconds.
 */
namespace Talmoria;

/// <summary>A mood that pops up above a guest and floats away.</summary>
public sealed class ExpressionsController : Component
{
    public const string Path = "Prefab/Expression";

    private const int Moods = 4;
    private const float Start = 244;
    private const float Height = 262;
    private const float Time = 1.5f;
    private const float Size = 0.7f;

    public Image ExpressImage = null!;

    /// <summary>The moods, of which one is drawn.</summary>
    public string[] LstSprHappy = [];

    public void moveUp() => GameObject.TweenLocalY(Height, Time);

    public void disableExpressions() => ExpressImage.GameObject.SetActive(false);

    protected override void OnWake()
    {
        // An empty list leaves the picture that is already set.
        if (LstSprHappy.Length > 0) ExpressImage.PictureName = LstSprHappy[Chance.Range(0, LstSprHappy.Length)];
    }

    protected override void OnStart()
    {
        GameObject.TweenScale(Size, 1).Ease(Ease.OutElastic).AtSpeed(1);
        moveUp();
        // The rise takes the same time, so the mood goes as it reaches its height, 18 units above
        // its start.
        Delay(GameObject.Destroy, Time);
    }

    [Template(Path)]
    private static GameObject Build()
    {
        // The scale starts at zero because OnStart lets the mood spring from there to 0.7.
        var root = new GameObject("Expression") { LocalPosition = new Vector2(0, Start), LocalScale = Vector2.Zero };
        root.Area("Hearts", 0, 0, 0, 0).Add<Effect>(static hearts => hearts.DataName = "like");
        return root.Add<ExpressionsController>(mood =>
        {
            // Gives joy_1 to joy_4, so Moods must match the number of pictures.
            mood.LstSprHappy = [.. Enumerable.Range(1, Moods).Select(static number => $"ui/level/joy_{number}")];
            mood.ExpressImage = root.Picture(mood.LstSprHappy[0], 0, 0);
        }).GameObject;
    }
}
