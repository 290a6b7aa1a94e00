namespace Talmoria.Engine;

// The triangles of a group lie in batches of their own, side by side, and one more batch closes them. Together they tell the drawer how to show the group as one picture.
public sealed partial class Painter
{
    private const float Margin = 1;

    private int groupCount;
    private int group;
    private int groupVertex;
    private bool isClosing;
    private Vector2 groupLow;
    private Vector2 groupHigh;

    /// <summary>From now on triangles belong to one picture. Groups don't hold other groups.</summary>
    public void BeginGroup()
    {
        group = ++groupCount;
        groupVertex = vertexCount;
        (groupLow, groupHigh) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
    }

    /// <summary>Shows what was drawn since the group began, with one alpha for all of it.</summary>
    public void EndGroup(float alpha)
    {
        alpha = Math.Clamp(alpha * GroupAlpha, 0, 1);
        if (vertexCount > groupVertex)
        {
            foreach (ref var corner in vertices.AsSpan(groupVertex, vertexCount - groupVertex)) corner = corner with { Color = Darken(corner.Color, alpha) };
            Close(groupLow - new Vector2(Margin), groupHigh + new Vector2(Margin), 1 - alpha);
        }
        group = 0;
    }

    // Two areas, of which the first lets as much of the background through as the group leaves of it, and the second all.
    private void Close(Vector2 low, Vector2 high, float rest)
    {
        isClosing = true;
        if (Reserve(White.Page, low, high, 8, 12, out var corners, out var order, out var first))
        {
            for (var i = 0; i < corners.Length; i++)
            {
                var place = new Vector2(i % 4 is 0 or 3 ? low.X : high.X, i % 4 < 2 ? high.Y : low.Y);
                corners[i] = new Vertex(place, new Vector2(0.5f), Part(i < 4 ? rest : 1) << 24);
            }
            for (var i = 0; i < order.Length; i++) order[i] = (ushort)(first + i / 6 * 4 + QuadOrder[i % 6]);
        }
        isClosing = false;
    }

    private static ReadOnlySpan<byte> QuadOrder => [0, 1, 2, 0, 2, 3];

    // The alpha stays: it tells what the corner covers of the group's other parts.
    private static uint Darken(uint color, float factor) =>
        color & 0xff000000 | (uint)((color & 0xff) * factor + 0.5f) | (uint)((color >> 8 & 0xff) * factor + 0.5f) << 8 | (uint)((color >> 16 & 0xff) * factor + 0.5f) << 16;
}
