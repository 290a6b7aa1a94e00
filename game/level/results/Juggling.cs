namespace Talmoria;

/// <summary>Keeps things in the air: they fly in a high arc from hand to hand and go back low and quickly.</summary>
public sealed class Juggling : Component
{
    private const float RoundTime = 1.5f;
    private const float PartInAir = 0.78f;
    private const float Reach = 176;
    private const float Height = 300;
    private const float Dip = 40;
    private const float Swing = 24;

    private double start;

    protected override void OnEnable() => start = Clock.UnscaledTime;

    protected override void OnFrame()
    {
        var things = GameObject.Children;
        for (var i = 0; i < things.Count; i++)
        {
            var way = (float)((Clock.UnscaledTime - start) / RoundTime + (float)i / things.Count) % 1;
            var isHigh = way < PartInAir;
            var part = isHigh ? way / PartInAir : (way - PartInAir) / (1 - PartInAir);
            var side = isHigh ? 2 * part - 1 : 1 - 2 * part;
            things[i].LocalPosition = new Vector2(side * Reach, 4 * part * (1 - part) * (isHigh ? Height : -Dip));
            things[i].LocalRotation = -side * Swing;
        }
    }
}
