namespace Talmoria;

/// <summary>Two people who come to see what was just built, cheer and go again.</summary>
internal static class Neighbours
{
    /// <summary>So long the moment belongs to what was built.</summary>
    public const float CheerTime = 2;

    /// <summary>What they need at each side.</summary>
    public const float Room = 120;

    private const float Size = 1.15f;
    private const float Distance = 115;
    private const float Nearer = 45;
    private const float ComeTime = 0.35f;
    private const float Hop = 60;
    private const float Before = 12;
    private const float HalfWidth = 45;

    /// <summary>Lets them come to both sides of what was built.</summary>
    public static void Cheer(GameObject area, itemDecorate built)
    {
        var (part, mission) = (built.Seen, built.ID);
        var others = DecorateController.Instance!.lstClone.Where(other => other != built).Select(static other => other.Seen).ToArray();
        for (var i = 0; i < 2; i++)
        {
            var side = 2 * i - 1;
            var foot = new Vector2(i == 0 ? part.X : part.Right, part.Y) * Screen.UnitsPerWorld + new Vector2(side * Distance, -Nearer);
            // Nobody stands in a fountain or on what is still broken, but before it.
            foreach (var other in others.Where(other => IsIn(other, foot))) foot.Y = other.Y * Screen.UnitsPerWorld - Before;
            var person = area.Area("Neighbour", 0, 0, 1, 1);
            person.LocalPosition = foot;
            person.Add<Rig>(figure => (figure.DataName, figure.StartingAnimation, figure.TakesTaps) = (People.Regular(2 * mission + i), "happy", false));
            person.LocalScale = Vector2.Zero;
            person.TweenSequence()
                .Wait(0.15f * i)
                .Then(person.TweenScale(new Vector2(-side * Size, Size), ComeTime).Ease(Ease.OutBack))
                .Wait(CheerTime - 2 * ComeTime)
                .Then(person.TweenScale(0, ComeTime).Ease(Ease.InBack))
                .Call(person.Destroy);
            person.TweenSequence()
                .Wait(ComeTime + 0.15f * i)
                .Then(person.TweenLocalY(foot.Y + Hop, 0.18f))
                .Then(person.TweenLocalY(foot.Y, 0.18f).Ease(Ease.InQuad))
                .Then(person.TweenLocalY(foot.Y + Hop, 0.18f))
                .Then(person.TweenLocalY(foot.Y, 0.18f).Ease(Ease.InQuad));
        }
    }

    private static bool IsIn(Rect part, Vector2 foot) =>
        foot.X + HalfWidth > part.X * Screen.UnitsPerWorld && foot.X - HalfWidth < part.Right * Screen.UnitsPerWorld && foot.Y > part.Y * Screen.UnitsPerWorld
            && foot.Y < part.Top * Screen.UnitsPerWorld;
}
