using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Reads pixels of one kind of <see cref="FilterImage"/>, so that each loop is compiled for its kinds.</summary>
internal interface IPixels
{
    Vector128<float> this[int index] { get; }

    float Alpha(int index);
}

internal readonly struct ColorPixels(float[] data) : IPixels
{
    public Vector128<float> this[int index] => Vector128.LoadUnsafe(ref MemoryMarshal.GetArrayDataReference(data), (nuint)index * 4);

    public float Alpha(int index) => data[(index * 4) + 3];
}

internal readonly struct MaskPixels(float[] data, Vector128<float> tint) : IPixels
{
    private readonly float alpha = tint[3];

    public Vector128<float> this[int index] => tint * data[index];

    public float Alpha(int index) => alpha * data[index];
}
