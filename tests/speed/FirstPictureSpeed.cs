using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>
/// Measures the time from the start of the program to the first picture of the title, with or without the game server that starts beside it. Only a fresh
/// program tells.
/// </summary>
internal sealed class FirstPictureSpeed(bool hasServer) : IMeasurement
{
    private const string Argument = "--first-picture";

    private ScreenDrawer drawer = null!;
    private double time;

    /// <summary>Starts a program of its own for each of the two.</summary>
    public static void Measure()
    {
        foreach (var hasServer in new[] { false, true })
        {
            using var program = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Argument, $"{hasServer}"]))!;
            program.WaitForExit();
        }
    }

    /// <summary>What this program was started for; null when it measures everything.</summary>
    public static FirstPictureSpeed? Of(string[] args) => args is [Argument, var hasServer] ? new(bool.Parse(hasServer)) : null;

    public void Start(GraphicsDevice device)
    {
        drawer = new ScreenDrawer(device);
        GameLoop.Start(new DeviceTime());
        Scenes.Load(0);
        if (hasServer) HomeServer.StartAfterPicture();
    }

    public bool Frame()
    {
        PageLoader.Step();
        GameLoop.Step();
        drawer.Draw();
        if (drawer.Painter.VertexCount == 0) return true;
        time = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        return false;
    }

    public void Report()
    {
        Figures.Print(hasServer ? "first_picture_with_server_ms" : "first_picture_ms", time, "ms");
        HomeServer.Stop();
    }
}
