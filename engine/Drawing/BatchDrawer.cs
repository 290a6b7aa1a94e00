using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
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

    /// <summary>How many times an atlas page is halved for small views.</summary>
    public const int AtlasLevels = 2;

    private readonly GraphicsDevice device;
    private readonly SpriteEffect effect;
    private readonly Dictionary<(Painter.MaskUse, byte), DepthStencilState> masks = [];
    private DynamicVertexBuffer? vertexBuffer;
    private DynamicIndexBuffer? indexBuffer;
    private ushort[] order = [];

    public BatchDrawer(GraphicsDevice device)
    {
        this.device = device;
        effect = new SpriteEffect(device);
    }

    /// <summary>Draws all batches into the present viewport, which shows the whole canvas. With groups among them, everything drawn there before is lost.</summary>
    public void Draw(Painter painter)
    {
        if (painter.VertexCount == 0) return;
        Upload(painter);
        if (painter.UsedGroupPages > 0) DrawGroups(painter);
        Draw(painter, -1);
    }

    private void DrawGroups(Painter painter)
    {
        var (shown, view) = (device.GetRenderTargets(), device.Viewport);
        for (var i = 0; i < painter.UsedGroupPages; i++)
        {
            var page = painter.GroupPages[i];
            if (page.Texture is not RenderTarget2D target || target.Width != view.Width || target.Height != view.Height)
            {
                page.Texture?.Dispose();
                page.Texture = target = new RenderTarget2D(device, view.Width, view.Height);
            }
            device.SetRenderTarget(target);
            device.Clear(Xna.Color.Transparent);
            Draw(painter, i);
        }
        device.SetRenderTargets(shown);
        device.Viewport = view;
        device.Clear(ClearOptions.Target | ClearOptions.Stencil, Xna.Color.Black, 1, 0);
    }

    private void Draw(Painter painter, int groupPage)
    {
        var view = device.Viewport;
        var scale = view.Height / Screen.Size.Y;
        effect.TransformMatrix = Xna.Matrix.CreateScale(scale, -scale, 1) * Xna.Matrix.CreateTranslation(view.Width / 2f, view.Height / 2f, 0);
        effect.CurrentTechnique.Passes[0].Apply();
        device.SamplerStates[0] = Smooth;
        device.SetVertexBuffer(vertexBuffer);
        device.Indices = indexBuffer;
        var start = 0;
        foreach (ref readonly var batch in painter.Batches)
        {
            if (painter.PageOf(batch) == groupPage && batch.Page.Texture is { } texture)
            {
                device.Textures[0] = texture;
                device.BlendState = batch.MaskUse == Painter.MaskUse.Mark ? Invisible : BlendState.AlphaBlend;
                device.DepthStencilState = batch.MaskUse == Painter.MaskUse.None ? DepthStencilState.None : Mask(batch.MaskUse, batch.MaskNumber);
                device.RasterizerState = batch.Clip == null ? Whole : Clipped;
                if (batch.Clip is { } clip) device.ScissorRectangle = ToPixels(clip, view, scale);
                device.DrawIndexedPrimitives(PrimitiveType.TriangleList, batch.FirstVertex, start, batch.IndexCount / 3);
            }
            start += batch.IndexCount;
        }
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
            for (var i = batch.FirstPiece; i >= 0; i = pieces[i].Next)
            {
                indices.Slice(pieces[i].FirstIndex, pieces[i].IndexCount).CopyTo(order.AsSpan(at));
                at += pieces[i].IndexCount;
            }
        }
        if (vertexBuffer == null || vertexBuffer.VertexCount < painter.VertexCount)
        {
            vertexBuffer?.Dispose();
            vertexBuffer = new DynamicVertexBuffer(device, Layout, painter.Vertices.Length, BufferUsage.WriteOnly);
        }
        if (indexBuffer == null || indexBuffer.IndexCount < at)
        {
            indexBuffer?.Dispose();
            indexBuffer = new DynamicIndexBuffer(device, IndexElementSize.SixteenBits, order.Length, BufferUsage.WriteOnly);
        }
        vertexBuffer.SetData(painter.Vertices, 0, painter.VertexCount, SetDataOptions.Discard);
        indexBuffer.SetData(order, 0, at, SetDataOptions.Discard);
    }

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
