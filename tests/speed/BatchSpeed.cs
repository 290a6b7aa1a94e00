using System.Diagnostics;
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Talmoria.Engine;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Speed;

/// <summary>Draws the same sprites with the engine's painter and with the framework's own sprite drawing, frame by frame in turn.</summary>
internal sealed class BatchSpeed : IMeasurement
{
    private const int SpriteCount = 5000;
    private const int SpriteSize = 6;
    private const int PageSize = 64;
    private const int WarmUpFrames = 120;
    private const int MeasuredFrames = 600;

    private readonly List<double> ownTimes = [];
    private readonly List<double> plainTimes = [];
    private readonly Vector2[] places = new Vector2[SpriteCount];
    private readonly Painter painter = new();
    private BatchDrawer drawer = null!;
    private SpriteBatch plain = null!;
    private Picture picture = null!;
    private int frame;

    public void Start(GraphicsDevice device)
    {
        Screen.Resize(1280, 720);
        drawer = new BatchDrawer(device);
        plain = new SpriteBatch(device);
        var page = new TexturePage(PageSize, PageSize);
        page.Write(0, 0, PageSize, PageSize, [.. Enumerable.Repeat(uint.MaxValue, PageSize * PageSize)]);
        picture = new Picture { Name = "sprite", Page = page, Size = new Vector2(SpriteSize), Solid = new Rect(0, 0, 1, 1), Uv = new Rect(0, 0, 1, 1) };
        var random = new Random(1);
        for (var i = 0; i < SpriteCount; i++) places[i] = new Vector2(random.Next(-620, 620), random.Next(-340, 340));
    }

    public bool Frame()
    {
        plain.GraphicsDevice.Clear(Xna.Color.Black);
        var isOwn = frame % 2 == 0;
        var start = Stopwatch.GetTimestamp();
        if (isOwn) DrawOwn();
        else DrawPlain();
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (frame >= WarmUpFrames) (isOwn ? ownTimes : plainTimes).Add(time);
        return ++frame < WarmUpFrames + MeasuredFrames;
    }

    public void Report()
    {
        var (own, plain) = (Figures.Quantile(ownTimes, 0.5), Figures.Quantile(plainTimes, 0.5));
        Figures.Print("batch_own", own, "ms");
        Figures.Print("batch_plain", plain, "ms");
        Figures.Print("batch_ratio", own / plain, "times");
    }

    private void DrawOwn()
    {
        painter.Begin();
        var rect = new Rect(-SpriteSize / 2f, -SpriteSize / 2f, SpriteSize, SpriteSize);
        foreach (var place in places) painter.Draw(picture, Matrix3x2.CreateTranslation(place), rect, Color.White);
        drawer.Draw(painter);
    }

    private void DrawPlain()
    {
        var texture = picture.Page.Texture!;
        var scale = new Xna.Vector2((float)SpriteSize / PageSize);
        var middle = new Xna.Vector2(PageSize / 2f);
        plain.Begin();
        foreach (var place in places) plain.Draw(texture, new Xna.Vector2(place.X + 640, 360 - place.Y), null, Xna.Color.White, 0, middle, scale, SpriteEffects.None, 0);
        plain.End();
    }
}
