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

    /// <summary>Opens the window and runs the game until the player closes it; the result is the program's exit code.</summary>
    public static int Run(WindowOptions options)
    {
        var passingData = options.ForgetsData ? Directory.CreateTempSubdirectory("talmoria-") : null;
        if (passingData != null) DataFolder.Path = passingData.FullName;
        if (!SpinWait.SpinUntil(static () => !SettingStore.IsInUse(DataFolder.Path), LongestFarewell))
        {
            Log.Error($"another game uses {DataFolder.Path}");
            Sdl.ShowMessage(options.Title, $"{options.Title} is already running.");
            return 1;
        }
        try
        {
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
