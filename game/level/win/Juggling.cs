namespace Talmoria;

/// <summary>Keeps things in the air: each flies in a high arc to the other hand and comes back behind the figure.</summary>
public sealed class Juggling : Component
{
    private const float RoundTime = 1.5f;
    private const float PartInAir = 0.86f;
    private const float Reach = 190;
    private const float Height = 300;
    private const float Swing = 24;
    private const float Growing = 7;

    private double start;

    protected override void OnEnable() => start = Clock.UnscaledTime;

    protected override void OnFrame()
    {
        var things = GameObject.Children;
        for (var i = 0; i < things.Count; i++)
        {
            var way = (float)((Clock.UnscaledTime - start) / RoundTime + (float)i / things.Count) % 1;
            var part = Math.Min(1, way / PartInAir);
            var side = 2 * part - 1;
            things[i].LocalPosition = new Vector2(side * Reach, 4 * part * (1 - part) * Height);
            things[i].LocalRotation = -side * Swing;
            things[i].LocalScale = new Vector2(Math.Min(1, Growing * Math.Min(part, 1 - part)));
        }
    }
}
