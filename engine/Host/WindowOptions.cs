namespace Talmoria.Engine;

/// <summary>How the game's window starts.</summary>
public sealed class WindowOptions
{
    public string Title { get; init; } = "Talmoria";

    /// <summary>Width of the window, or of the picture to take, in pixels.</summary>
    public int Width { get; init; } = 1280;

    /// <summary>Height of the window, or of the picture to take, in pixels.</summary>
    public int Height { get; init; } = 720;

    /// <summary>Runs once the game has started: the place to load the first scene.</summary>
    public Action? Started { get; init; }

    /// <summary>With a path, the game runs by itself in fixed steps, writes one picture (PNG) there and ends.</summary>
    public string? PicturePath { get; init; }

    /// <summary>The moment of that picture, in seconds since the start.</summary>
    public float PictureTime { get; init; } = 1;
}
