using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using ShimSkiaSharp;
using Svg.Skia;
using Canvas = SkiaSharp.SKCanvas;
using Matrix = SkiaSharp.SKMatrix;
using RectI = SkiaSharp.SKRectI;

namespace Talmoria.ContentTool.Pictures.Drawing;

/// <summary>
/// Evaluates the steps of a filter. The renderer can do it too, but draws the filtered shape anew for each step that looks at it and takes many times as long.
/// </summary>
internal sealed class FilterGraph : IDisposable
{
    private readonly SkiaModel model;
    private readonly Matrix matrix;
    private readonly float scale;
    private readonly RectI area;
    private readonly Dictionary<SKImageFilter, FilterImage> done = new(ReferenceEqualityComparer.Instance);
    private readonly List<float[]> rented = [];

    private FilterGraph(SkiaModel model, Matrix matrix, RectI area)
    {
        this.model = model;
        this.matrix = matrix;
        this.area = area;
        scale = MathF.Sqrt(Math.Abs((matrix.ScaleX * matrix.ScaleY) - (matrix.SkewX * matrix.SkewY)));
    }

    private int Pixels => area.Width * area.Height;

    /// <summary>Draws what a filter gives; false when it has steps that only the renderer knows.</summary>
    public static bool TryDraw(SKImageFilter filter, SkiaModel model, Canvas canvas)
    {
        var matrix = canvas.TotalMatrix;
        if (!KeepsShapes(matrix) || !IsKnown(filter) || RegionOf(filter) is not { } region) return false;
        var area = RectI.Ceiling(matrix.MapRect(model.ToSKRect(region)), true);
        var visible = canvas.DeviceClipBounds;
        var reach = (int)MathF.Ceiling(ReachOf(filter) * MathF.Max(matrix.MapRadius(1), 1));
        visible.Inflate(reach, reach);
        if (!area.IntersectsWith(visible)) return true;
        area.Intersect(visible);
        using var graph = new FilterGraph(model, matrix, area);
        graph.Draw(graph.Evaluate(filter), canvas);
        return true;
    }

    public void Dispose()
    {
        foreach (var array in rented) ArrayPool<float>.Shared.Return(array);
    }

    // Blurs and shifts are only simple while circles stay circles.
    private static bool KeepsShapes(Matrix m)
    {
        var (across, down) = ((m.ScaleX * m.ScaleX) + (m.SkewY * m.SkewY), (m.ScaleY * m.ScaleY) + (m.SkewX * m.SkewX));
        return Math.Abs(across - down) < .01f * across && Math.Abs((m.ScaleX * m.SkewX) + (m.SkewY * m.ScaleY)) < .01f * across;
    }

    private static bool IsKnown(SKImageFilter? filter) => filter switch
    {
        PictureImageFilter => true,
        BlurImageFilter blur => blur.SigmaX == blur.SigmaY && IsKnown(blur.Input),
        OffsetImageFilter offset => IsKnown(offset.Input),
        ColorFilterImageFilter { ColorFilter: ColorMatrixColorFilter alpha } step => IsAlphaOnly(alpha.Matrix!) && IsKnown(step.Input),
        ColorFilterImageFilter { ColorFilter: TableColorFilter table } step => LinesOf(table) != null && IsKnown(step.Input),
        BlendModeImageFilter { Mode: SKBlendMode.SrcIn or SKBlendMode.SrcOut } cut => IsKnown(cut.Background) && IsMask(cut.Foreground),
        BlendModeImageFilter { Mode: SKBlendMode.Multiply or SKBlendMode.Overlay } blend => IsKnown(blend.Background) && IsKnown(blend.Foreground),
        MergeImageFilter merge => merge.Filters!.All(IsKnown),
        _ => false,
    };

    // A colour or a shape of one colour: all that filters cut out.
    private static bool IsMask(SKImageFilter? filter) =>
        (filter is PictureImageFilter source && IsFlood(source)) || (filter is ColorFilterImageFilter { ColorFilter: ColorMatrixColorFilter } && IsKnown(filter));

    private static bool IsFlood(PictureImageFilter source) =>
        source.Picture!.Commands is [DrawPathCanvasCommand { Paint.Shader: null, Path.Commands: [AddRectPathCommand rectangle] }] && rectangle.Rect.Equals(source.Clip);

    private static bool IsAlphaOnly(float[] matrix) => matrix.Take(18).All(factor => factor == 0) && matrix[18] == 1 && matrix[19] == 0;

    private static LinearTable[]? LinesOf(TableColorFilter table)
    {
        LinearTable?[] lines = [LinearTable.Of(table.TableR), LinearTable.Of(table.TableG), LinearTable.Of(table.TableB), LinearTable.Of(table.TableA)];
        return lines.Contains(null) ? null : [.. lines.Select(line => line!.Value)];
    }

    private static IEnumerable<SKImageFilter?> InputsOf(SKImageFilter? filter) => filter switch
    {
        BlurImageFilter blur => [blur.Input],
        OffsetImageFilter offset => [offset.Input],
        ColorFilterImageFilter color => [color.Input],
        BlendModeImageFilter blend => [blend.Background, blend.Foreground],
        MergeImageFilter merge => [.. merge.Filters!],
        _ => [],
    };

    private static SKRect? RegionOf(SKImageFilter? filter) => filter switch
    {
        MergeImageFilter { Clip: { } clip } => clip,
        BlendModeImageFilter { Clip: { } clip } => clip,
        BlurImageFilter { Clip: { } clip } => clip,
        ColorFilterImageFilter { Clip: { } clip } => clip,
        OffsetImageFilter { Clip: { } clip } => clip,
        PictureImageFilter { Clip: { } clip } => clip,
        _ => InputsOf(filter).Select(RegionOf).FirstOrDefault(region => region != null),
    };

    private static float ReachOf(SKImageFilter? filter)
    {
        var own = filter switch
        {
            BlurImageFilter blur => 3 * blur.SigmaX,
            OffsetImageFilter offset => MathF.Max(MathF.Abs(offset.Dx), MathF.Abs(offset.Dy)) * 1.5f,
            _ => 0,
        };
        return own + InputsOf(filter).Select(ReachOf).DefaultIfEmpty().Max();
    }

    private FilterImage Evaluate(SKImageFilter? filter)
    {
        if (done.TryGetValue(filter!, out var known)) return known;
        return done[filter!] = filter switch
        {
            PictureImageFilter source => IsFlood(source) ? Flood(source) : Rasterize(source.Picture!),
            BlurImageFilter blur => Blurred(Evaluate(blur.Input), blur.SigmaX * scale),
            OffsetImageFilter offset => Shifted(Evaluate(offset.Input), matrix.MapVector(offset.Dx, offset.Dy)),
            ColorFilterImageFilter { ColorFilter: TableColorFilter table } step => Recolored(Evaluate(step.Input), LinesOf(table)!),
            ColorFilterImageFilter step => AlphaOf(Evaluate(step.Input)),
            BlendModeImageFilter { Mode: SKBlendMode.SrcIn } blend => Cut(Evaluate(blend.Background), Evaluate(blend.Foreground), true),
            BlendModeImageFilter { Mode: SKBlendMode.SrcOut } blend => Cut(Evaluate(blend.Background), Evaluate(blend.Foreground), false),
            BlendModeImageFilter { Mode: SKBlendMode.Multiply } blend => Mix<Multiply>(Evaluate(blend.Background), Evaluate(blend.Foreground)),
            BlendModeImageFilter blend => Mix<Overlay>(Evaluate(blend.Background), Evaluate(blend.Foreground)),
            MergeImageFilter merge => merge.Filters!.Select(Evaluate).ToArray().Aggregate(Mix<Over>),
            _ => throw new NotSupportedException(filter!.GetType().Name),
        };
    }

    private float[] Rent(int channels)
    {
        var array = ArrayPool<float>.Shared.Rent(Pixels * channels);
        rented.Add(array);
        return array;
    }

    private static FilterImage Flood(PictureImageFilter source)
    {
        var color = ((DrawPathCanvasCommand)source.Picture!.Commands![0]).Paint!.Color!.Value;
        return FilterImage.Flood(Vector128.Create(color.Red, color.Green, color.Blue, 255f) * (color.Alpha / (255f * 255f)));
    }

    private FilterImage Rasterize(SKPicture source)
    {
        using var bitmap = new SkiaSharp.SKBitmap(new SkiaSharp.SKImageInfo(area.Width, area.Height, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Premul));
        using var canvas = new Canvas(bitmap);
        canvas.Clear(SkiaSharp.SKColors.Transparent);
        canvas.SetMatrix(Matrix.CreateTranslation(-area.Left, -area.Top).PreConcat(matrix));
        using var picture = model.ToSKPicture(source);
        canvas.DrawPicture(picture);
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var data = Rent(4);
        for (var i = 0; i < pixels.Length; i++)
        {
            var levels = Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalar(pixels[i]).AsByte()));
            (Vector128.ConvertToSingle(levels) * (1f / 255)).StoreUnsafe(ref data[i * 4]);
        }
        return new FilterImage(data, null);
    }

    private FilterImage AlphaOf(FilterImage image)
    {
        image = Solid(image);
        var data = Rent(1);
        if (image.Tint is { } tint) Fill(data, new MaskPixels(image.Data, tint));
        else Fill(data, new ColorPixels(image.Data));
        return new FilterImage(data, Vector128.Create(0f, 0, 0, 1));

        void Fill<T>(float[] data, T pixels) where T : struct, IPixels
        {
            for (var i = 0; i < Pixels; i++) data[i] = pixels.Alpha(i);
        }
    }

    private FilterImage Blurred(FilterImage image, float deviation)
    {
        image = Solid(image);
        var data = Rent(image.Channels);
        image.Data.AsSpan(0, Pixels * image.Channels).CopyTo(data);
        Blur.Apply(data, Rent(image.Channels), area.Width, area.Height, image.Channels, deviation);
        return image with { Data = data };
    }

    private FilterImage Shifted(FilterImage image, SkiaSharp.SKPoint by)
    {
        image = Solid(image);
        var data = Rent(image.Channels);
        data.AsSpan(0, Pixels * image.Channels).Clear();
        var (right, down) = ((int)MathF.Round(by.X), (int)MathF.Round(by.Y));
        var length = (area.Width - Math.Abs(right)) * image.Channels;
        if (length <= 0) return image with { Data = data };
        for (var y = Math.Max(0, down); y < Math.Min(area.Height, area.Height + down); y++)
        {
            var from = (((y - down) * area.Width) + Math.Max(0, -right)) * image.Channels;
            image.Data.AsSpan(from, length).CopyTo(data.AsSpan(((y * area.Width) + Math.Max(0, right)) * image.Channels));
        }
        return image with { Data = data };
    }

    private FilterImage Recolored(FilterImage image, LinearTable[] lines)
    {
        image = Solid(image);
        var slope = Vector128.Create(lines[0].Slope, lines[1].Slope, lines[2].Slope, lines[3].Slope);
        var start = Vector128.Create(lines[0].Start, lines[1].Start, lines[2].Start, lines[3].Start);
        var data = Rent(4);
        if (image.Tint is { } tint) Fill(new MaskPixels(image.Data, tint));
        else Fill(new ColorPixels(image.Data));
        return new FilterImage(data, null);

        void Fill<T>(T pixels) where T : struct, IPixels
        {
            for (var i = 0; i < Pixels; i++)
            {
                var color = pixels[i];
                var alpha = color[3];
                var plain = alpha > 0 ? (color / alpha).WithElement(3, alpha) : Vector128<float>.Zero;
                var changed = Vector128.Min(Vector128.Max((plain * slope) + start, Vector128<float>.Zero), Vector128<float>.One);
                (changed * IBlend.AlphaOf(changed).WithElement(3, 1)).StoreUnsafe(ref data[i * 4]);
            }
        }
    }

    // The part of the front that lies inside or outside of the back.
    private FilterImage Cut(FilterImage back, FilterImage front, bool isInside)
    {
        if (!back.IsMask) back = AlphaOf(back);
        var alpha = back.Tint!.Value[3];
        if (front.IsFlood && isInside) return back with { Tint = front.Tint * alpha };
        var (start, slope) = isInside ? (0f, alpha) : (1f, -alpha);
        front = Solid(front);
        var data = Rent(1);
        var i = 0;
        for (; i <= Pixels - Vector<float>.Count; i += Vector<float>.Count)
        {
            ((new Vector<float>(back.Data, i) * slope) + new Vector<float>(start)).CopyTo(data, i);
            (new Vector<float>(data, i) * new Vector<float>(front.Data, i)).CopyTo(data, i);
        }
        for (; i < Pixels; i++) data[i] = ((back.Data[i] * slope) + start) * front.Data[i];
        return front with { Data = data };
    }

    private FilterImage Solid(FilterImage image)
    {
        if (!image.IsFlood) return image;
        var data = Rent(1);
        data.AsSpan(0, Pixels).Fill(1);
        return image with { Data = data };
    }

    private FilterImage Mix<TBlend>(FilterImage back, FilterImage front) where TBlend : struct, IBlend
    {
        var data = Rent(4);
        (back, front) = (Solid(back), Solid(front));
        switch (back.Tint, front.Tint)
        {
            case (null, null): Fill(new ColorPixels(back.Data), new ColorPixels(front.Data)); break;
            case (null, { } tint): Fill(new ColorPixels(back.Data), new MaskPixels(front.Data, tint)); break;
            case ({ } tint, null): Fill(new MaskPixels(back.Data, tint), new ColorPixels(front.Data)); break;
            case ({ } below, { } above): Fill(new MaskPixels(back.Data, below), new MaskPixels(front.Data, above)); break;
        }
        return new FilterImage(data, null);

        void Fill<TBack, TFront>(TBack backs, TFront fronts) where TBack : struct, IPixels where TFront : struct, IPixels
        {
            for (var i = 0; i < Pixels; i++) TBlend.Mix(backs[i], fronts[i]).StoreUnsafe(ref data[i * 4]);
        }
    }

    private void Draw(FilterImage image, Canvas canvas)
    {
        var colors = image.IsMask ? Mix<Over>(FilterImage.Flood(Vector128<float>.Zero), image) : image;
        using var bitmap = new SkiaSharp.SKBitmap(new SkiaSharp.SKImageInfo(area.Width, area.Height, SkiaSharp.SKColorType.Rgba8888, SkiaSharp.SKAlphaType.Premul));
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var i = 0; i < pixels.Length; i++)
        {
            var levels = Vector128.ConvertToInt32((new ColorPixels(colors.Data)[i] * 255) + Vector128.Create(.5f));
            var words = Vector128.NarrowWithSaturation(levels, levels);
            pixels[i] = Vector128.NarrowWithSaturation(words.AsUInt16(), words.AsUInt16()).AsUInt32()[0];
        }
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawBitmap(bitmap, area.Left, area.Top, SkiaSharp.SKSamplingOptions.Default);
        canvas.Restore();
    }
}
