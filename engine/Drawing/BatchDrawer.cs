using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Blends = Microsoft.Xna.Framework.Graphics.Blend;
using Xna = Microsoft.Xna.Framework;

namespace Talmoria.Engine;

/// <summary>Draws what a painter has collected with the GPU.</summary>
internal sealed class BatchDrawer : IDisposable
{
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    // Pictures are made for a larger screen than most windows; the bias keeps them crisp where the middle between two sizes would blur.
    private static readonly SamplerState Smooth = new()
    {
        Filter = TextureFilter.Linear,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MipMapLevelOfDetailBias = -0.6f,
        MaxMipLevel = AtlasLevels,
    };

    private static readonly RasterizerState Whole = new() { CullMode = CullMode.None };
    private static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private static readonly BlendState Invisible = new() { ColorWriteChannels = ColorWriteChannels.None };

    private static readonly BlendState Cover = Mix(ColorWriteChannels.Alpha, Blends.Zero, Blends.Zero, Blends.Zero, Blends.InverseSourceAlpha);
    private static readonly BlendState Fade = Mix(ColorWriteChannels.Alpha, Blends.Zero, Blends.Zero, Blends.One, Blends.InverseSourceAlpha);
    private static readonly BlendState Darken = Mix(ColorWriteChannels.All, Blends.Zero, Blends.DestinationAlpha, Blends.One, Blends.Zero);
    private static readonly BlendState Fill = Mix(ColorWriteChannels.All, Blends.DestinationAlpha, Blends.One, Blends.Zero, Blends.InverseSourceAlpha);
    private static readonly BlendState Restore = Mix(ColorWriteChannels.Alpha, Blends.Zero, Blends.Zero, Blends.One, Blends.Zero);

    /// <summary>How many times an atlas page is halved for small views.</summary>
    public const int AtlasLevels = 2;

    private readonly GraphicsDevice device;
    private readonly SpriteEffect effect;
    private readonly Dictionary<(Painter.MaskUse, byte), DepthStencilState> masks = [];
    private DynamicVertexBuffer? vertexBuffer;
    private DynamicIndexBuffer? indexBuffer;
    private ushort[] order = [];
    private Viewport view;
    private float scale;

    public BatchDrawer(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
    }

    /// <summary>Draws all batches into the present viewport, which shows the whole canvas and must be opaque.</summary>
    public void Draw(Painter painter)
    {
        if (painter.VertexCount == 0) return;
        Upload(painter);
        view = device.Viewport;
        scale = view.Height / Screen.Size.Y;
        effect.TransformMatrix = Xna.Matrix.CreateScale(scale, -scale, 1) * Xna.Matrix.CreateTranslation(view.Width / 2f, view.Height / 2f, 0);
        effect.CurrentTechnique.Passes[0].Apply();
        device.SamplerStates[0] = Smooth;
        device.SetVertexBuffer(vertexBuffer);
        device.Indices = indexBuffer;
        var batches = painter.Batches;
        var start = 0;
        for (var i = 0; i < batches.Length; i++)
        {
            if (batches[i].ClosesGroup) DrawGroup(batches[..(i + 1)], start);
            else if (batches[i].Group == 0) Draw(batches[i], start, batches[i].IndexCount, BlendState.AlphaBlend);
            start += batches[i].IndexCount;
        }
    }

    // While a group fades, nobody should see through one part of it what lies below. So the alpha of the screen, which is full everywhere else, notes how much of the
    // background is left. The background gets darker by what the group will cover, and then its parts are added from front to back, each where those before it left room.
    private void DrawGroup(ReadOnlySpan<Painter.Batch> batches, int end)
    {
        var area = batches[^1];
        var half = area.IndexCount / 2;
        DrawParts(batches, end, Cover);
        Draw(area, end, half, Fade);
        Draw(area, end + half, half, Darken);
        DrawParts(batches, end, Fill);
        Draw(area, end + half, half, Restore);
    }

    private void DrawParts(ReadOnlySpan<Painter.Batch> batches, int end, BlendState blend)
    {
        for (var i = batches.Length - 2; i >= 0 && batches[i].Group == batches[^1].Group; i--)
        {
            end -= batches[i].IndexCount;
            Draw(batches[i], end, batches[i].IndexCount, blend);
        }
    }

    private void Draw(in Painter.Batch batch, int start, int count, BlendState blend)
    {
        if (batch.Page.Texture is not { } texture) return;
        device.Textures[0] = texture;
        device.BlendState = batch.MaskUse == Painter.MaskUse.Mark ? Invisible : blend;
        device.DepthStencilState = batch.MaskUse == Painter.MaskUse.None ? DepthStencilState.None : Mask(batch.MaskUse, batch.MaskNumber);
        device.RasterizerState = batch.Clip == null ? Whole : Clipped;
        if (batch.Clip is { } clip) device.ScissorRectangle = ToPixels(clip, view, scale);
        device.DrawIndexedPrimitives(PrimitiveType.TriangleList, batch.FirstVertex, start, count / 3);
    }

    public void Dispose()
    {
        vertexBuffer?.Dispose();
        indexBuffer?.Dispose();
        effect.Dispose();
    }

    private void Upload(Painter painter)
    {
        var indices = painter.Indices;
        if (order.Length < indices.Length) order = new ushort[Math.Max(24576, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)indices.Length))];
        var pieces = painter.Pieces;
        var at = 0;
        foreach (ref readonly var batch in painter.Batches)
        {
            var first = at;
            for (var i = batch.FirstPiece; i >= 0; i = pieces[i].Next)
            {
                indices.Slice(pieces[i].FirstIndex, pieces[i].IndexCount).CopyTo(order.AsSpan(at));
                at += pieces[i].IndexCount;
            }
            // Groups are drawn from front to back.
            if (batch.Group != 0 && !batch.ClosesGroup) order.AsSpan(first, at - first).Reverse();
        }
        // The driver takes new memory for the whole buffer in every frame, so none is larger than it needs to be.
        if (vertexBuffer == null || vertexBuffer.VertexCount < painter.VertexCount)
        {
            vertexBuffer?.Dispose();
            vertexBuffer = new DynamicVertexBuffer(device, Layout, WithReserve(painter.VertexCount), BufferUsage.WriteOnly);
        }
        if (indexBuffer == null || indexBuffer.IndexCount < at)
        {
            indexBuffer?.Dispose();
            indexBuffer = new DynamicIndexBuffer(device, IndexElementSize.SixteenBits, WithReserve(at), BufferUsage.WriteOnly);
        }
        vertexBuffer.SetData(painter.Vertices, 0, painter.VertexCount, SetDataOptions.Discard);
        indexBuffer.SetData(order, 0, at, SetDataOptions.Discard);
    }

    private static int WithReserve(int count) => count + count / 4;

    private static BlendState Mix(ColorWriteChannels written, Blends source, Blends shown, Blends sourceAlpha, Blends shownAlpha) => new()
    {
        ColorWriteChannels = written,
        ColorSourceBlend = source,
        ColorDestinationBlend = shown,
        AlphaSourceBlend = sourceAlpha,
        AlphaDestinationBlend = shownAlpha,
    };

    private DepthStencilState Mask(Painter.MaskUse use, byte number)
    {
        ref var state = ref CollectionsMarshal.GetValueRefOrAddDefault(masks, (use, number), out _);
        return state ??= new DepthStencilState
        {
            DepthBufferEnable = false,
            StencilEnable = true,
            ReferenceStencil = number,
            StencilFunction = use == Painter.MaskUse.Mark ? CompareFunction.Always : CompareFunction.NotEqual,
            StencilPass = use == Painter.MaskUse.Mark ? StencilOperation.Replace : StencilOperation.Keep,
        };
    }

    private static Xna.Rectangle ToPixels(Rect clip, Viewport view, float scale)
    {
        var left = (int)MathF.Round(view.X + view.Width / 2f + clip.X * scale);
        var right = (int)MathF.Round(view.X + view.Width / 2f + clip.Right * scale);
        var top = (int)MathF.Round(view.Y + view.Height / 2f - clip.Top * scale);
        var bottom = (int)MathF.Round(view.Y + view.Height / 2f - clip.Y * scale);
        return Xna.Rectangle.Intersect(new(left, top, right - left, bottom - top), view.Bounds);
    }
}
