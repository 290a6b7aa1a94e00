using System.Runtime.Intrinsics;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>
/// What a filter step gives, as premultiplied floats: four numbers for each pixel, or one number that a tint is multiplied with,
/// or none where the tint fills everything.
/// </summary>
internal readonly record struct FilterImage(float[] Data, Vector128<float>? Tint)
{
    public static FilterImage Flood(Vector128<float> color) => new([], color);

    public bool IsFlood => Data.Length == 0;

    public bool IsMask => Tint != null;

    public int Channels => IsMask ? 1 : 4;
}
