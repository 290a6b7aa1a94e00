namespace Talmoria.Engine;

public sealed partial class Label
{
    private const int FramesUntilSharper = 8;
    private const int FramesUntilSmaller = 60;
    private const float SharpnessSteps = 4;
    private const float LargestStretch = 1.5f;

    private const int MostQuads = 1024;

    private static readonly ushort[] Order = QuadOrder(MostQuads);
    private static readonly Vertex[] Corners = new Vertex[MostQuads * 4];

    // What the glyphs look like in the atlas, as far as they have been looked up for the present layout, size and style; the size is 0 before that.
    [NotCloned] private GlyphImage[] faces = [];
    [NotCloned] private GlyphImage[] edges = [];
    [NotCloned] private int imageVersion;
    [NotCloned] private float imageSize;
    [NotCloned] private float sharpness;
    [NotCloned] private Matrix3x2 lastPlace;
    [NotCloned] private int framesAtScale;

    protected internal override void Draw(Painter painter)
    {
        if (text.Length == 0 || Color.A <= 0) return;
        if (Arranged.Glyphs.IsEmpty) return;
        var place = GameObject.World;
        var scale = MathF.Sqrt(place.M21 * place.M21 + place.M22 * place.M22);
        if (scale <= 0) return;
        ChooseSharpness(scale);
        var pixels = fittedSize * sharpness * Screen.Scale;
        if (pixels != imageSize || imageVersion != GlyphAtlas.Version) FindImages(pixels);

        var isStill = place == lastPlace && place.M12 == 0 && place.M21 == 0;
        lastPlace = place;
        if (style.Shadow.A > 0) DrawLayer(painter, place, isStill, edges.Length > 0 ? edges : faces, new Layer(style.Shadow, style.Shadow, false, style.ShadowOffset * fittedSize));
        if (edges.Length > 0) DrawLayer(painter, place, isStill, edges, new Layer(style.Edge, style.Edge, false, default));
        DrawLayer(painter, place, isStill, faces, new Layer(style.Top, style.Bottom, true, default));
    }

    private readonly record struct Layer(Color Top, Color Bottom, bool IsFace, Vector2 Offset);

    // Letters are redrawn for another scale only when it lasts, or when they would look coarse: not in every frame of a movement. Too large ones can wait.
    private void ChooseSharpness(float scale)
    {
        framesAtScale = MathF.Abs(scale - ScaleOf(lastPlace)) < 0.001f ? framesAtScale + 1 : 0;
        if (sharpness == 0) sharpness = Math.Max(1, SharpnessFor(scale));
        else if (scale > sharpness * LargestStretch || framesAtScale == (scale > sharpness ? FramesUntilSharper : FramesUntilSmaller)) sharpness = SharpnessFor(scale);
    }

    private static float ScaleOf(in Matrix3x2 place) => MathF.Sqrt(place.M21 * place.M21 + place.M22 * place.M22);

    // The next larger of a few scales between which letters look the same.
    private static float SharpnessFor(float scale) => MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * SharpnessSteps - 0.02f) / SharpnessSteps);

    private void FindImages(float pixels)
    {
        imageSize = pixels;
        imageVersion = GlyphAtlas.Version;
        var glyphs = layout.Glyphs;
        var hasEdge = style.Edge.A > 0 && style.EdgeWidth > 0;
        if (faces.Length < glyphs.Length) faces = new GlyphImage[glyphs.Length + 4];
        if (!hasEdge) edges = [];
        else if (edges.Length < glyphs.Length) edges = new GlyphImage[glyphs.Length + 4];
        var face = new GlyphShape(style.Rounding, false, 0);
        var edge = new GlyphShape(style.Rounding + style.EdgeWidth, true, style.EdgeDrop);
        if (IsOnePicture && !hasEdge && GlyphAtlas.Join(layout, fittedSize, GlyphAtlas.Step(pixels), face) is { } whole)
        {
            faces.AsSpan().Fill(GlyphImage.Empty);
            faces[0] = whole;
            return;
        }
        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if (LineBreaks.IsSpace(layout.Characters[glyph.Character]))
            {
                faces[i] = GlyphImage.Empty;
                if (hasEdge) edges[i] = GlyphImage.Empty;
                continue;
            }
            var size = GlyphAtlas.Step(pixels * glyph.Scale);
            if (TextSigns.Find(layout.Characters[glyph.Character], size, pixels * glyph.Advance) is { } sign)
            {
                faces[i] = sign;
                if (hasEdge) edges[i] = GlyphImage.Empty;
                continue;
            }
            faces[i] = GlyphAtlas.Get(glyph.Face, glyph.Id, size, face);
            if (hasEdge) edges[i] = GlyphAtlas.Get(glyph.Face, glyph.Id, size, edge);
        }
    }

    private void DrawLayer(Painter painter, in Matrix3x2 place, bool isStill, GlyphImage[] images, in Layer layer)
    {
        var glyphs = layout.Glyphs;
        TexturePage? page = null;
        var count = 0;
        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            var image = images[i];
            if (ReferenceEquals(image, GlyphImage.Empty) || glyph.Letter >= VisibleLetters) continue;
            if (!ReferenceEquals(page, image.Page) || count == Corners.Length)
            {
                Flush(painter, page, ref count);
                page = image.Page;
            }
            AddQuad(place, isStill, glyph, image, layer, painter, ref count);
        }
        Flush(painter, page, ref count);
    }

    private void AddQuad(in Matrix3x2 place, bool isStill, in TextGlyph glyph, GlyphImage image, in Layer layer, Painter painter, ref int count)
    {
        var letterSize = fittedSize * glyph.Scale;
        var unit = letterSize / GlyphAtlas.Step(imageSize * glyph.Scale);
        var pen = Vector2.Transform(glyph.Place + layer.Offset, place);
        if (isStill) pen = OnPixel(pen);
        pen += Vector2.TransformNormal(glyph.Offset * fittedSize, place);
        var box = image.Box;
        var corner = pen + Vector2.TransformNormal(new Vector2(box.X, box.Y) * unit, place);
        var right = new Vector2(place.M11, place.M12) * (box.Width * unit);
        var up = new Vector2(place.M21, place.M22) * (box.Height * unit);

        var own = glyph.Letter < letterAlphas.Length ? letterAlphas[glyph.Letter] : 1;
        uint top, bottom;
        if (!layer.IsFace)
        {
            top = bottom = painter.Pack(layer.Top.WithAlpha(layer.Top.A * Color.A * own));
        }
        else if (image.IsColored)
        {
            top = bottom = painter.Pack(Color.White.WithAlpha(Color.A * own));
        }
        else if (layout.Look(glyph.Look).Color is { } tagged)
        {
            top = bottom = painter.Pack((tagged * Color).WithAlpha(tagged.A * Color.A * own));
        }
        else
        {
            top = painter.Pack(Blend(layer, (box.Y + box.Height) * unit / letterSize, own));
            bottom = layer.Top == layer.Bottom ? top : painter.Pack(Blend(layer, box.Y * unit / letterSize, own));
        }

        var uv = image.Uv;
        Corners[count++] = new Vertex(corner + up, new Vector2(uv.X, uv.Y), top);
        Corners[count++] = new Vertex(corner + up + right, new Vector2(uv.X + uv.Width, uv.Y), top);
        Corners[count++] = new Vertex(corner + right, new Vector2(uv.X + uv.Width, uv.Y + uv.Height), bottom);
        Corners[count++] = new Vertex(corner, new Vector2(uv.X, uv.Y + uv.Height), bottom);
    }

    private Color Blend(in Layer layer, float height, float alpha)
    {
        var color = Color.Lerp(layer.Bottom, layer.Top, Math.Clamp(height / Fonts.CapHeight, 0, 1)) * Color;
        return color.WithAlpha(color.A * alpha);
    }

    private static Vector2 OnPixel(Vector2 point)
    {
        var pixel = Screen.ToPixel(point);
        return Screen.FromPixel(new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)));
    }

    private static void Flush(Painter painter, TexturePage? page, ref int count)
    {
        if (page != null && count > 0) painter.Draw(page, Corners.AsSpan(0, count), Order.AsSpan(0, count / 4 * 6));
        count = 0;
    }

    private static ushort[] QuadOrder(int quads)
    {
        var order = new ushort[quads * 6];
        for (var i = 0; i < quads; i++)
        {
            ReadOnlySpan<int> quad = [0, 1, 2, 0, 2, 3];
            for (var k = 0; k < 6; k++) order[i * 6 + k] = (ushort)(i * 4 + quad[k]);
        }
        return order;
    }
}
