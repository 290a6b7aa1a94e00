namespace Talmoria.Engine;

/// <summary>What an animation does with one part.</summary>
internal sealed class RigTrack(int part)
{
    private readonly record struct PictureKey(float Time, PictureSlot? Picture);

    private readonly List<PictureKey> pictures = [];

    /// <summary>The number of the part.</summary>
    public int Part { get; } = part;

    public KeyCurve? X { get; set; }

    public KeyCurve? Y { get; set; }

    public KeyCurve? Rotation { get; set; }

    public KeyCurve? ScaleX { get; set; }

    public KeyCurve? ScaleY { get; set; }

    public KeyCurve? Alpha { get; set; }

    public void AddPicture(float time, PictureSlot? picture) => pictures.Add(new PictureKey(time, picture));

    public PartPose At(float time) => new(
        new Vector2(X?.At(time) ?? 0, -Y?.At(time) ?? 0) / Picture.PixelsPerUnit,
        -Rotation?.At(time) ?? 0,
        new Vector2(ScaleX?.At(time) ?? 1, ScaleY?.At(time) ?? 1),
        Alpha?.At(time) ?? 1);

    /// <summary>The picture that the latest key has brought; the given one before the first of them.</summary>
    public PictureSlot? PictureAt(float time, PictureSlot? own)
    {
        foreach (var key in pictures)
        {
            if (key.Time <= time) own = key.Picture;
        }
        return own;
    }
}
