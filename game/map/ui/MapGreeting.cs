namespace Talmoria;

/// <summary>A small bubble in which something new on the map says what it is. It takes no taps, and goes as soon as something opens.</summary>
public sealed class MapGreeting : Component
{
    private const float LookAround = 1;
    private const float ReadTime = 3;
    private const float LeaveTime = 0.2f;
    private const float Height = 52;
    private const float LongestText = 230;
    private const float SideRoom = 22;
    private const float Gap = 6;

    private string name = "";
    private GameObject shown = null!;
    private Vector2 side;

    /// <summary>Lets a new thing say its name beside itself, once the player has time to look; one at a time.</summary>
    public static void Offer(string name, GameObject shown, string term, Vector2 side)
    {
        if (term.Length == 0 || !MapNewcomers.IsUnread(name) || !IsQuiet || GameLoop.Find<MapGreeting>() != null || ButtonMap.Instance is not { } buttons) return;
        var bubble = buttons.GameObject.Fill("ui/panel/tooltip", 0, 0, 0, Height, 0.5f).GameObject;
        var text = bubble.Term(term, 0, 1, LongestText, Height - 14, 25, "Plain");
        bubble.Size = new Vector2(Math.Min(LongestText, text.Measure().X) + 2 * SideRoom, Height);
        bubble.Add<MapGreeting>(greeting => (greeting.name, greeting.shown, greeting.side) = (name, shown, side));
        bubble.LocalScale = Vector2.Zero;
        bubble.TweenSequence()
            .Then(bubble.TweenScale(1, 0.3f).Delay(LookAround).Ease(Ease.OutBack))
            .Then(bubble.TweenScale(0, LeaveTime).Delay(ReadTime));
        shown.TweenSequence().Then(shown.TweenScale(1.25f, 0.15f).Delay(LookAround)).Then(shown.TweenScale(0.92f, 0.12f)).Then(shown.TweenScale(1, 0.12f));
    }

    protected override void OnEnable() => Delay(Leave, LookAround + ReadTime);

    protected override void OnFrame()
    {
        if (!IsQuiet) GameObject.Destroy();
    }

    // The buttons may still be on their way into view.
    protected override void OnLateFrame()
    {
        if (Alive(shown)) GameObject.Position = shown.Position + side * (shown.Size * shown.WorldScale / 2 + GameObject.Size / 2 + new Vector2(Gap));
    }

    private static bool IsQuiet => MapCourse.IsFree && !achievementNotice.Showing && UIMapHandle.Instance?.imgOvelay is not { ActiveInHierarchy: true } && TutorialManage.Instance is not { isTutorial: true } && ButtonMap.Instance is { Showing: true };

    private void Leave()
    {
        MapNewcomers.Read(name);
        Delay(GameObject.Destroy, 0.3f + LeaveTime);
    }
}
