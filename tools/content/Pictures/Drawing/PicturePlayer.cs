using ShimSkiaSharp;
using Svg.Skia;
using Canvas = SkiaSharp.SKCanvas;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>Draws the commands of a picture, with filters of our own.</summary>
internal static class PicturePlayer
{
    public static void Draw(SKSvg svg, Canvas canvas)
    {
        var commands = svg.Model!.Commands!;
        var start = canvas.TotalMatrix;
        for (var i = 0; i < commands.Count; i++)
        {
            switch (commands[i])
            {
                case SetMatrixCanvasCommand change:
                    canvas.SetMatrix(start.PreConcat(svg.SkiaModel.ToSKMatrix(change.TotalMatrix)));
                    break;
                case SaveLayerCanvasCommand { Paint.ImageFilter: { } filter } layer when FilterGraph.TryDraw(filter, svg.SkiaModel, canvas):
                    // The filter has the shapes itself; those that follow are the same again.
                    while (commands[++i] is not RestoreCanvasCommand restore || restore.Count != layer.Count)
                    {
                    }
                    break;
                case SaveLayerCanvasCommand { Paint: { ImageFilter: null, ColorFilter: null, BlendMode: SKBlendMode.SrcOver, Color: { } veil } }
                    when commands[i + 1] is DrawPathCanvasCommand shape && commands[i + 2] is RestoreCanvasCommand:
                    DrawTransparent(svg.SkiaModel, canvas, shape, veil.Alpha);
                    i += 2;
                    break;
                case var command:
                    svg.SkiaModel.Draw(command, canvas, false);
                    break;
            }
        }
    }

    // A single shape needs no layer as large as the picture to become transparent.
    private static void DrawTransparent(SkiaModel model, Canvas canvas, DrawPathCanvasCommand shape, byte alpha)
    {
        using var path = model.ToSKPath(shape.Path!);
        using var paint = model.ToSKPaint(shape.Paint!);
        paint!.Color = paint.Color.WithAlpha((byte)((paint.Color.Alpha * alpha) / 255));
        canvas.DrawPath(path, paint);
    }
}
