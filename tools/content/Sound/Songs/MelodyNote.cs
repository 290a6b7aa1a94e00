namespace Talmoria.ContentTool.Sound;

/// <summary>A written note or several at once; time in eighths from the beginning of the section.</summary>
internal sealed record MelodyNote(double Start, double Length, int[] Keys, bool IsShort, bool IsAccented, bool HasGrace, bool IsRolled)
{
    public double End => Start + Length;
}
