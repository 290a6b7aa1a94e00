namespace Talmoria.Engine;

// A mask marks places of the screen; later triangles show only outside of them.
public sealed partial class Painter
{
    internal enum MaskUse : byte { None, Mark, Outside }

    private MaskUse maskUse;
    private byte maskNumber;

    /// <summary>Begins a mask: all triangles up to the next call are not seen, but mark where they lie.</summary>
    public void BeginMask()
    {
        maskNumber = (byte)(maskNumber % byte.MaxValue + 1);
        maskUse = MaskUse.Mark;
    }

    /// <summary>From now on triangles show only where the mask was not marked.</summary>
    public void DrawOutsideMask() => maskUse = MaskUse.Outside;

    /// <summary>From now on triangles show everywhere again.</summary>
    public void EndMask() => maskUse = MaskUse.None;
}
