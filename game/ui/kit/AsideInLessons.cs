namespace Talmoria;

/// <summary>Lets a window make room for the cook on screens that are too narrow for both. It stays there until it closes, so that nothing gets away from under a finger.</summary>
public sealed class AsideInLessons : Component
{
    private const float Speed = 12;

    private bool isAside;

    /// <summary>The room that the window needs itself.</summary>
    public float Width { get; set; }

    private float Goal => isAside ? -Math.Clamp(Width / 2 + BubbleShape.UsualWidth - Screen.Size.X / 2, 0, Math.Max(0, (Screen.Size.X - Width) / 2)) : 0;

    protected override void OnEnable()
    {
        isAside = TutorialManage.Instance is { isTutorial: true };
        GameObject.AnchoredPosition = GameObject.AnchoredPosition with { X = Goal };
    }

    protected override void OnFrame()
    {
        isAside |= TutorialManage.Instance is { isTutorial: true };
        var place = GameObject.AnchoredPosition;
        var way = Goal - place.X;
        if (way != 0) GameObject.AnchoredPosition = place with { X = Math.Abs(way) < 1 ? Goal : place.X + way * Math.Min(1, Speed * Clock.UnscaledDelta) };
    }
}
