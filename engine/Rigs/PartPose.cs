namespace Talmoria.Engine;

/// <summary>How a part stands against its rest: offset in canvas units with y upwards, turn counterclockwise in degrees, factors of scale and alpha.</summary>
internal record struct PartPose(Vector2 Offset, float Rotation, Vector2 Scale, float Alpha)
{
    public static readonly PartPose Rest = new(Vector2.Zero, 0, Vector2.One, 1);

    public static PartPose Blend(in PartPose from, in PartPose to, float part) => new(
        Vector2.Lerp(from.Offset, to.Offset, part),
        to.Rotation - MathF.IEEERemainder(to.Rotation - from.Rotation, 360) * (1 - part),
        Vector2.Lerp(from.Scale, to.Scale, part),
        from.Alpha + (to.Alpha - from.Alpha) * part);
}
