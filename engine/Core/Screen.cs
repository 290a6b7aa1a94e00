namespace Talmoria.Engine;

/// <summary>The visible part of the canvas: 720 units high, origin in the middle, y upwards.</summary>
public static class Screen
{
    /// <summary>Canvas units in one world unit.</summary>
    public const float UnitsPerWorld = 72;

    /// <summary>Height of the canvas in canvas units.</summary>
    public const float Height = 720;

    /// <summary>Width of the canvas at 16:9.</summary>
    public const float NormalWidth = 1280;

    private const float LeastWidth = 960;

    /// <summary>The visible canvas in canvas units.</summary>
    public static Vector2 Size { get; private set; }

    /// <summary>The window in pixels.</summary>
    public static Vector2 Pixels { get; private set; }

    /// <summary>The part of the window that shows the canvas, in whole pixels with y downwards: all of it, but for bars below 4:3.</summary>
    public static Rect Viewport { get; private set; }

    /// <summary>Pixels of the window in one canvas unit.</summary>
    public static float Scale => Viewport.Height / Height;

    /// <summary>Width divided by height of the window.</summary>
    public static float Proportion => Pixels.X / Pixels.Y;

    /// <summary>Raised after the window has taken another shape.</summary>
    public static event Action? Resized;

    [OnGameStart]
    private static void Reset()
    {
        Resized = null;
        Resize(1280, 720);
    }

    /// <summary>Fits the canvas into a window of this many pixels.</summary>
    public static void Resize(int width, int height)
    {
        Pixels = new Vector2(Math.Max(1, width), Math.Max(1, height));
        var viewHeight = Math.Min(Pixels.Y, MathF.Round(Pixels.X / LeastWidth * Height));
        Viewport = new Rect(0, MathF.Floor((Pixels.Y - viewHeight) / 2), Pixels.X, viewHeight);
        Size = new Vector2(Math.Max(LeastWidth, Height * Proportion), Height);
        Scenes.ScreenChanged();
        Resized?.Invoke();
    }

    /// <summary>From a pixel of the window (y downwards) to a point on the canvas.</summary>
    public static Vector2 FromPixel(Vector2 pixel) =>
        new((pixel.X - Viewport.X) / Scale - Size.X / 2, Size.Y / 2 - (pixel.Y - Viewport.Y) / Scale);

    /// <summary>From a point on the canvas to a pixel of the window (y downwards).</summary>
    public static Vector2 ToPixel(Vector2 point) =>
        new(Viewport.X + (point.X + Size.X / 2) * Scale, Viewport.Y + (Size.Y / 2 - point.Y) * Scale);
}
