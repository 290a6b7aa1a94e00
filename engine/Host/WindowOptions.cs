using System.Globalization;

namespace Talmoria.Engine;

/// <summary>How the game's window starts.</summary>
public sealed class WindowOptions
{
    public string Title { get; set; } = "Talmoria";

    /// <summary>The name of the picture that becomes the window's icon.</summary>
    public string Icon { get; set; } = "";

    /// <summary>Width of the window, or of the picture to take, in pixels.</summary>
    public int Width { get; set; } = 1280;

    /// <summary>Height of the window, or of the picture to take, in pixels.</summary>
    public int Height { get; set; } = 720;

    /// <summary>Whether somebody has asked for this size; else it grows with the screen.</summary>
    public bool HasSize { get; private set; }

    /// <summary>Runs once the game has started: the place to load the first scene.</summary>
    public Action? Started { get; set; }

    /// <summary>With a path, the game runs by itself in fixed steps, writes one picture (PNG) there and ends.</summary>
    public string? PicturePath { get; set; }

    /// <summary>The moment of that picture, in seconds since the start.</summary>
    public float PictureTime { get; set; } = 1;

    /// <summary>With a step, pictures are taken from the start on until <see cref="PictureTime"/>, one every so many seconds.</summary>
    public float FilmStep { get; set; }

    /// <summary>Whether the game begins with an empty data folder and leaves nothing behind.</summary>
    public bool ForgetsData { get; set; }

    /// <summary>Takes the options "--size 1280x960", "--data folder", "--picture out.png" and "--at 1.5" over and returns all other arguments.</summary>
    public string[] Read(string[] arguments)
    {
        var others = new List<string>();
        var hasFolder = false;
        for (var i = 0; i < arguments.Length; i++)
        {
            var value = i + 1 < arguments.Length ? arguments[i + 1] : "";
            switch (arguments[i])
            {
                case "--size" when value.Split('x') is [var width, var height] && int.TryParse(width, out var pixels) && int.TryParse(height, out var rows) && pixels > 0 && rows > 0:
                    (Width, Height, HasSize) = (pixels, rows, true);
                    break;
                case "--at" when float.TryParse(value, CultureInfo.InvariantCulture, out var time):
                    PictureTime = time;
                    break;
                case "--film" when float.TryParse(value, CultureInfo.InvariantCulture, out var step) && step > 0:
                    FilmStep = step;
                    break;
                case "--data" when value.Length > 0:
                    DataFolder.Path = value;
                    hasFolder = true;
                    ForgetsData = false;
                    break;
                case "--picture" when value.Length > 0:
                    PicturePath = value;
                    ForgetsData = !hasFolder;
                    break;
                default:
                    others.Add(arguments[i]);
                    continue;
            }
            i++;
        }
        return [.. others];
    }
}
