namespace Talmoria;

/// <summary>The ways on from a win stand in a row: on, in the middle, and at its sides the coins once more and the next star, where there are any.</summary>
public sealed class WaysOn : Component
{
    private const float PopTime = 0.25f;
    private const float GlideTime = 0.3f;
    private const float DistanceOfTwo = 24;
    private const float DistanceOfThree = 6;

    private CanvasGroup row = null!;

    public Button Continue { get; private set; } = null!;

    public DoubleCoinsButton DoubleCoins { get; private set; } = null!;

    public NextStarButton NextStar { get; private set; } = null!;

    public static WaysOn AddTo(GameObject panel, Action goOn)
    {
        var place = panel.Area("WaysOn", 0, -125, 0, 0);
        return place.Add<WaysOn>(ways =>
        {
            ways.row = place.Add<CanvasGroup>();
            ways.DoubleCoins = DoubleCoinsButton.AddTo(place, ways.Watch);
            ways.NextStar = NextStarButton.AddTo(place, goOn);
            ways.Continue = place.WideButton("Result/Continue", 0, 0, 232, height: 84, click: goOn);
            ways.Continue.GameObject.Add<BackButton>();
            ways.Continue.GameObject.SetActive(false);
            HandController.AddTo(ways.Continue.GameObject, new Vector2(92, -34));
        });
    }

    /// <summary>Finds out what there is beside going on after this star. All of it waits to be shown.</summary>
    public void Prepare(int star)
    {
        DoubleCoins.Offer();
        NextStar.Offer(star);
        Center(0);
        foreach (var way in GameObject.Children) way.LocalScale = Vector2.Zero;
    }

    public void Show()
    {
        Continue.GameObject.SetActive(true);
        Pop(Continue);
        Pop(DoubleCoins).Delay(PopTime);
        Pop(NextStar).Delay(PopTime);

        static Tween Pop(Component way) => way.GameObject.TweenScale(1, PopTime).Ease(Ease.OutBack).RealTime();
    }

    /// <summary>A hand shows new players the way on, unless there is something to choose.</summary>
    public void PointOut()
    {
        if (DoubleCoins.GameObject.ActiveSelf) EventDispatcher.Instance.Dispatch(EventName.DestroyHand, null);
        else EventDispatcher.Instance.Dispatch(EventName.ShowHand, 0.5f);
    }

    /// <summary>Shows the video for the coins. Until it ends nobody can leave without its reward.</summary>
    public void Watch()
    {
        row.Interactable = false;
        DoubleCoins.Watch(() =>
        {
            row.Interactable = true;
            Center(GlideTime);
        });
    }

    // The way on comes last, but has its place in the row from the beginning.
    private void Center(float seconds)
    {
        var ways = new Component[] { DoubleCoins, Continue, NextStar }.Where(way => way.GameObject.ActiveSelf || way == Continue).Select(static way => way.GameObject).ToArray();
        var distance = ways.Length > 2 ? DistanceOfThree : DistanceOfTwo;
        var left = -(ways.Sum(static way => way.Size.X) + (ways.Length - 1) * distance) / 2;
        foreach (var way in ways)
        {
            way.TweenAnchoredPosition(new Vector2(left + way.Size.X / 2, 0), seconds).RealTime();
            left += way.Size.X + distance;
        }
    }
}
