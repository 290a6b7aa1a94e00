namespace Talmoria;

/// <summary>Lets a window make room for the cook on screens that are too narrow for both. It stays there until it closes, so that nothing gets away from under a finger.</summary>
public sealed class AsideInLessons : Component
{
    private const float Speed = 12;

    private bool isAside;

    /// <summary>The room that the window needs itself, if she can stand beside it.</summary>
    public float Width { get; set; }

    /// <summary>Whether it leaves the room below it that it has won by getting smaller; she stands there.</summary>
    public bool Rises { get; set; }

    private Vector2 Goal => isAside
        ? new Vector2(-Math.Clamp(Width / 2 + BubbleShape.UsualWidth - Screen.Size.X / 2, 0, Math.Max(0, (Screen.Size.X - Width) / 2)), Rises ? (1 - GameObject.LocalScale.Y) * Screen.Height / 2 : 0)
        : Vector2.Zero;

    protected override void OnEnable()
    {
        isAside = TutorialManage.Instance is { ComesAlong: true };
        GameObject.AnchoredPosition = Goal;
    }

    protected override void OnFrame()
    {
        isAside |= TutorialManage.Instance?.SpeaksIn(GameObject) == true;
        var place = GameObject.AnchoredPosition;
        var way = Goal - place;
        if (way != Vector2.Zero) GameObject.AnchoredPosition = way.Length() < 1 ? Goal : place + way * Math.Min(1, Speed * Clock.UnscaledDelta);
    }
}
