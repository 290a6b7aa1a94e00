using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>The native window that shows the game.</summary>
public static class GameWindow
{
    // A game that was just closed may need a moment to go; whoever starts it again at once doesn't have to know.
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(3);

    private static WindowLoop? loop;

    /// <summary>Whether the game runs in a window.</summary>
    public static bool IsOpen => loop != null;

    /// <summary>Tells why the game doesn't open, also to those who have started it without a terminal; the result is the program's exit code.</summary>
    public static int Refuse(WindowOptions options, string reason)
    {
        Log.Error(reason);
        Sdl.ShowMessage(options.Title, reason);
        return 1;
    }

    /// <summary>Opens the window and runs the game until the player closes it; the result is the program's exit code.</summary>
    public static int Run(WindowOptions options)
    {
        var passingData = options.ForgetsData ? Directory.CreateTempSubdirectory("talmoria-") : null;
        if (passingData != null) DataFolder.Path = passingData.FullName;
        else if (!SpinWait.SpinUntil(DataFolder.TryClaim, LongestFarewell)) return Refuse(options, $"{options.Title} is already running.");
        try
        {
            if (passingData == null) Log.KeepIn(DataFolder.Path);
            loop = new WindowLoop(options);
            if (options.PicturePath == null && !Sdl.HasScreen)
            {
                Log.Error("there is no screen to open a window on");
                return 1;
            }
            loop.Run();
            return loop.ExitCode;
        }
        catch (NoSuitableGraphicsDeviceException exception)
        {
            Log.Error("the game needs a screen with OpenGL", exception);
            return 1;
        }
        finally
        {
            loop?.Dispose();
            loop = null;
            passingData?.Delete(true);
        }
    }
}
