namespace Talmoria.Engine;

public sealed partial class Painter
{
    private Vertex[] vertices = new Vertex[4096];
    private ushort[] indices = new ushort[6144];
    private int vertexCount;
    private int indexCount;

    /// <summary>Draws triangles with a texture; the places are on the canvas.</summary>
    public void Draw(TexturePage page, ReadOnlySpan<Vertex> corners, ReadOnlySpan<ushort> order)
    {
        if (vertexCount + corners.Length > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (indexCount + order.Length > indices.Length) Array.Resize(ref indices, indices.Length * 2);
        corners.CopyTo(vertices.AsSpan(vertexCount));
        foreach (var index in order) indices[indexCount++] = (ushort)(vertexCount + index);
        vertexCount += corners.Length;
    }
}
