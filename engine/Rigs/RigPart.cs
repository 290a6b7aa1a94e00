namespace Talmoria.Engine;

/// <summary>A part of a figure at rest; places in canvas units with y upwards, turns counterclockwise.</summary>
internal sealed class RigPart
{
    public required string Name { get; init; }

    /// <summary>The number of the part that carries this one; -1 for none. It is always smaller than the part's own.</summary>
    public required int Parent { get; init; }

    /// <summary>Place of the pivot, from the pivot of the parent.</summary>
    public required Vector2 Place { get; init; }

    public required float Rotation { get; init; }

    public required Vector2 Scale { get; init; }

    public required float Alpha { get; init; }

    /// <summary>The pivot in the picture, from its upper left corner.</summary>
    public required Vector2 Pivot { get; init; }

    public required float Order { get; init; }

    public required PictureSlot? Picture { get; init; }

    /// <summary>Shows nothing, whatever an animation says.</summary>
    public required bool IsHidden { get; init; }

    /// <summary>Takes the figure's dye.</summary>
    public required bool IsDyed { get; init; }

    /// <summary>The place in the parent's space when the part stands in a pose.</summary>
    public Matrix3x2 At(in PartPose pose)
    {
        var place = Matrix3x2.CreateScale(Scale * pose.Scale);
        var angle = Rotation + pose.Rotation;
        if (angle != 0) place *= Matrix3x2.CreateRotation(angle * MathF.PI / 180);
        place.Translation = Place + pose.Offset;
        return place;
    }
}
