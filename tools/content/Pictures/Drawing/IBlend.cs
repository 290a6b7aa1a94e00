using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>A way to put premultiplied colours over each other.</summary>
internal interface IBlend
{
    static abstract Vector128<float> Mix(Vector128<float> back, Vector128<float> front);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector128<float> AlphaOf(Vector128<float> color) => Vector128.Shuffle(color, Vector128.Create(3, 3, 3, 3));
}

internal readonly struct Over : IBlend
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<float> Mix(Vector128<float> back, Vector128<float> front) => front + (back * (Vector128<float>.One - IBlend.AlphaOf(front)));
}

internal readonly struct Multiply : IBlend
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<float> Mix(Vector128<float> back, Vector128<float> front) =>
        front + back + (back * front) - (back * IBlend.AlphaOf(front)) - (front * IBlend.AlphaOf(back));
}

internal readonly struct Overlay : IBlend
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<float> Mix(Vector128<float> back, Vector128<float> front)
    {
        var (backAlpha, frontAlpha) = (IBlend.AlphaOf(back), IBlend.AlphaOf(front));
        var dark = 2 * back * front;
        var light = (frontAlpha * backAlpha) - (2 * (backAlpha - back) * (frontAlpha - front));
        var both = Vector128.ConditionalSelect(Vector128.LessThanOrEqual(2 * back, backAlpha), dark, light);
        return both + (front * (Vector128<float>.One - backAlpha)) + (back * (Vector128<float>.One - frontAlpha));
    }
}
