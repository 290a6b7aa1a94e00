namespace Talmoria;

/// <summary>The curves on which things fly, by the part of the way from 0 to 1.</summary>
public static class FlyPath
{
    private const float Sweep = MathF.PI / 3;
    private const float Below = 90;

    /// <summary>A sixth of a circle that swings out to the left of the way.</summary>
    public static Vector2 Arc(Vector2 start, Vector2 end, float part)
    {
        var way = end - start;
        var centre = start + way / 2 + new Vector2(way.Y, -way.X) * (MathF.Sqrt(3) / 2);
        return centre + Vector2.Transform(start - centre, Matrix3x2.CreateRotation(-Sweep * part));
    }

    /// <summary>Comes to its end from below, so that it passes over nothing beside it.</summary>
    public static Vector2 Rise(Vector2 start, Vector2 end, float part)
    {
        var turn = end - new Vector2(0, Below);
        return Vector2.Lerp(Vector2.Lerp(start, turn, part), Vector2.Lerp(turn, end, part), part);
    }

    /// <summary>A parabola that is so much higher than the straight way in its middle, or lower; a way straight up or down stays straight.</summary>
    public static Vector2 Parabola(Vector2 start, Vector2 end, float height, float part)
    {
        var place = Vector2.Lerp(start, end, part);
        return start.X == end.X ? place : place + new Vector2(0, 4 * height * part * (1 - part));
    }
}
