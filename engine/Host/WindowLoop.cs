using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Engine;

/// <summary>Runs the game loop and its drawing inside the framework's window.</summary>
internal sealed class WindowLoop : Xna.Game
{
    private const double PictureStep = 1.0 / 60;
    private const float UsualScreenHeight = 1080;
    private const float TitleBarHeight = 40;
    private static readonly TimeSpan ShortestFrame = TimeSpan.FromMilliseconds(4);
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan BackgroundFrame = TimeSpan.FromSeconds(1);

    private readonly WindowOptions options;
    private readonly Xna.GraphicsDeviceManager graphics;
    private readonly SteppedTime? pictureTime;
    private readonly Painter painter = new();
    private readonly WindowIcon icon;
    private readonly PosixSignalRegistration[] endSignals;
    private readonly ManualResetEventSlim hasLeft = new();
    private BatchDrawer? drawer;
    private long frameStart;
    private long lastPicture;
    private bool inBackground;
    private bool hasStarted;
    private bool isUpdating;
    private int filmed;

    public WindowLoop(WindowOptions options)
    {
        this.options = options;
        graphics = new Xna.GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = options.Width,
            PreferredBackBufferHeight = options.Height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
            SynchronizeWithVerticalRetrace = options.PicturePath == null,
            HardwareModeSwitch = false,
        };
        GameStart.Prepare();
        IsFixedTimeStep = false;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
        Window.Title = options.Title;
        icon = new WindowIcon(options.Icon);
        endSignals = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGQUIT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, EndOn));
        if (options.PicturePath == null) return;
        pictureTime = new SteppedTime(DateTime.UtcNow);
        InactiveSleepTime = TimeSpan.Zero;
    }

    /// <summary>The program's result: 1 when the picture it was started for shows nothing.</summary>
    public int ExitCode { get; private set; }

    public string? ScreenshotPath { get; set; }

    protected override void Initialize()
    {
        base.Initialize();
        if (options is { PicturePath: null, HasSize: false }) FitWindow();
        TexturePage.Device = GraphicsDevice;
        drawer = new BatchDrawer(GraphicsDevice);
        Painter.White.Page.Write(0, 0, 4, 4, [.. Enumerable.Repeat(uint.MaxValue, 16)]);
        Pictures.Missing.Page.Write(0, 0, 2, 2, [0xffff00ff, 0xff000000, 0xff000000, 0xffff00ff]);
        GameLoop.Start(pictureTime ?? (ITimeSource)new DeviceTime());
        StoredSettings.Open();
        hasStarted = true;
        FitScreen();
        if (pictureTime == null)
        {
            ListenToPlayer();
            Speakers.Open();
            CodeWarmer.Start();
        }
        else
        {
            Chance.Seed(1);
        }
        options.Started?.Invoke();
    }

    protected override void Update(Xna.GameTime gameTime)
    {
        if (!hasStarted) return;
        isUpdating = true;
        Advance();
        isUpdating = false;
    }

    private void Advance()
    {
        FitScreen();
        if (pictureTime != null)
        {
            StepToPicture(pictureTime);
            return;
        }
        RestIfTooFast();
        if (inBackground)
        {
            // The picture stands still; now and then it is drawn for a part of the window that was covered.
            if (!Pictures.IsLoading && Stopwatch.GetElapsedTime(lastPicture) < BackgroundFrame) SuppressDraw();
            if (!GameLoop.WorksUnseen) return;
        }
        GameLoop.Step();
        Sdl.TakeText(InputField.Focused?.CaretPlace);
        if (Keys.IsPressed(Key.F11)) Sdl.ToggleFullScreen(Window.Handle);
    }

    protected override void Draw(Xna.GameTime gameTime)
    {
        lastPicture = Stopwatch.GetTimestamp();
        PageLoader.Step();
        icon.Step(GraphicsDevice, drawer!, Window.Handle);
        painter.Begin();
        Renderer.Draw(painter);
        GraphicsDevice.Clear(ClearOptions.Target | ClearOptions.Stencil, Xna.Color.Black, 1, 0);
        var view = Screen.Viewport;
        GraphicsDevice.Viewport = new Viewport((int)view.X, (int)view.Y, (int)view.Width, (int)view.Height);
        drawer!.Draw(painter);
        // What was drawn for the first time may have asked for pictures that are still on their way.
        if (ScreenshotPath is not { } path || pictureTime != null && Pictures.IsLoading) return;
        ScreenshotPath = null;
        var isGood = SavePicture(path);
        if (pictureTime == null || path != options.PicturePath) return;
        ExitCode = isGood ? 0 : 1;
        Exit();
    }

    protected override void OnActivated(object sender, EventArgs args)
    {
        base.OnActivated(sender, args);
        SetBackground(false);
    }

    protected override void OnDeactivated(object sender, EventArgs args)
    {
        base.OnDeactivated(sender, args);
        SetBackground(true);
    }

    protected override void OnExiting(object sender, Xna.ExitingEventArgs args)
    {
        base.OnExiting(sender, args);
        Leave();
    }

    protected override void Dispose(bool disposing)
    {
        foreach (var signal in endSignals) signal.Dispose();
        TexturePage.Device = null;
        drawer?.Dispose();
        base.Dispose(disposing);
    }

    // Windows ends the process as soon as this returns.
    private void EndOn(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Exit();
        hasLeft.Wait(LongestFarewell);
    }

    private void Leave()
    {
        if (hasStarted)
        {
            hasStarted = false;
            Sdl.StopWatching();
            GameLoop.Quit();
        }
        hasLeft.Set();
    }

    private void ListenToPlayer()
    {
        Sdl.WatchWindow(GoOnWhileHeld);
        Sdl.WatchSession(() =>
        {
            Leave();
            Exit();
        });
        Window.KeyDown += static (_, key) => Keys.Press((Key)key.Key);
        Window.KeyUp += static (_, key) => Keys.Release((Key)key.Key);
    }

    private void SetBackground(bool background)
    {
        if (!hasStarted || pictureTime != null || inBackground == background) return;
        inBackground = background;
        if (background)
        {
            PointerRouter.Cancel();
            Keys.ReleaseAll();
            Pointer.ReleaseAll();
        }
        GameLoop.Pause(background);
    }

    private void FitScreen()
    {
        var shown = GraphicsDevice.PresentationParameters;
        var (width, height) = pictureTime != null ? (options.Width, options.Height) : (shown.BackBufferWidth, shown.BackBufferHeight);
        if (width > 0 && height > 0 && Screen.Pixels != new Vector2(width, height)) Screen.Resize(width, height);
    }

    // A small screen has less room than the window would like, and on one of many small pixels it would be tiny.
    private void FitWindow()
    {
        if (Sdl.RoomFor(Window.Handle) is not { } room) return;
        var density = Math.Max(1, room.ScreenHeight / UsualScreenHeight);
        var titleBar = TitleBarHeight * density;
        var scale = Math.Min(density, Math.Min((float)room.Width / options.Width, (room.Height - titleBar) / options.Height));
        if (scale == 1) return;
        graphics.PreferredBackBufferWidth = (int)(options.Width * scale);
        graphics.PreferredBackBufferHeight = (int)(options.Height * scale);
        graphics.ApplyChanges();
        var (freeWidth, freeHeight) = (room.Width - graphics.PreferredBackBufferWidth, room.Height - titleBar - graphics.PreferredBackBufferHeight);
        Window.Position = new(room.X + freeWidth / 2, room.Y + (int)(freeHeight / 2) + Sdl.FrameAbove(Window.Handle));
    }

    // Windows and macOS keep the program's loop waiting while the user holds the window's border or title.
    private void GoOnWhileHeld(int width, int height)
    {
        if (isUpdating || !hasStarted) return;
        var shown = GraphicsDevice.PresentationParameters;
        (shown.BackBufferWidth, shown.BackBufferHeight) = (width, height);
        Tick();
    }

    // A screen that doesn't hold the frames back would otherwise keep a whole core busy.
    private void RestIfTooFast()
    {
        var rest = ShortestFrame - Stopwatch.GetElapsedTime(frameStart);
        if (rest > TimeSpan.Zero) Thread.Sleep(rest);
        frameStart = Stopwatch.GetTimestamp();
    }

    // Time stands still while pictures load, so that the picture is the same on every machine.
    private void StepToPicture(SteppedTime time)
    {
        do
        {
            if (options.FilmStep > 0 && time.RealTime >= filmed * options.FilmStep && time.RealTime < options.PictureTime && !Pictures.IsLoading)
            {
                ScreenshotPath = Path.ChangeExtension(options.PicturePath, $"{filmed++:000}.png");
                return;
            }
            if (time.RealTime >= options.PictureTime && !Pictures.IsLoading)
            {
                ScreenshotPath = options.PicturePath;
                return;
            }
            if (!Pictures.IsLoading) time.Advance(PictureStep);
            GameLoop.Step();
        }
        while (!Pictures.IsLoading);
    }

    private bool SavePicture(string path)
    {
        var (width, height) = ((int)Screen.Viewport.Width, (int)Screen.Viewport.Height);
        using var target = new RenderTarget2D(GraphicsDevice, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        GraphicsDevice.SetRenderTarget(target);
        GraphicsDevice.Clear(ClearOptions.Target | ClearOptions.Stencil, Xna.Color.Black, 1, 0);
        drawer!.Draw(painter);
        GraphicsDevice.SetRenderTarget(null);
        var pixels = new uint[width * height];
        target.GetData(pixels);
        return PictureFile.Save(path, width, height, pixels);
    }
}
