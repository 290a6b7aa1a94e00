namespace Talmoria.Engine;

// Triangles join an earlier batch of their texture when nothing drawn since then lies below them; so the picture is the same as
// in plain order, with far fewer batches.
public sealed partial class Painter
{
    internal struct Batch
    {
        public TexturePage Page;
        public int State;
        public MaskUse MaskUse;
        public byte MaskNumber;
        public int Group;
        public bool ClosesGroup;
        public Rect? Clip;
        public int FirstVertex;
        public int FirstPiece;
        public int LastPiece;
        public int IndexCount;
        public Vector2 Low;
        public Vector2 High;
    }

    internal struct Piece
    {
        public int FirstIndex;
        public int IndexCount;
        public int Next;
        public Vector2 Low;
        public Vector2 High;
    }

    private const int MostVerticesOfBatch = ushort.MaxValue + 1;
    private const int LongestSearch = 100;

    private readonly List<Rect> clips = [];
    private Vertex[] vertices = new Vertex[16384];
    private ushort[] indices = new ushort[24576];
    private Piece[] pieces = new Piece[4096];
    private Batch[] batches = new Batch[128];
    private int vertexCount;
    private int indexCount;
    private int pieceCount;
    private int batchCount;
    private int blockVertex;
    private int blockBatch;
    private int clipNumber;
    private Vector2 viewLow;
    private Vector2 viewHigh;

    /// <summary>The number of batches of this frame. Each is one draw call, but for those of groups.</summary>
    public int BatchCount => batchCount;

    internal ReadOnlySpan<Batch> Batches => batches.AsSpan(0, batchCount);

    internal ReadOnlySpan<Piece> Pieces => pieces.AsSpan(0, pieceCount);

    internal ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    internal Vertex[] Vertices => vertices;

    internal int VertexCount => vertexCount;

    /// <summary>The upright rectangle of the canvas outside of which nothing shows.</summary>
    internal Rect? Clip
    {
        get => clipNumber == 0 ? null : clips[clipNumber - 1];
        set
        {
            if (value is not { } clip)
            {
                clipNumber = 0;
                SetView(Screen.Size / -2, Screen.Size / 2);
                return;
            }
            if (clipNumber > 0 && clips[clipNumber - 1] == clip) return;
            clipNumber = clips.IndexOf(clip) + 1;
            if (clipNumber == 0)
            {
                clips.Add(clip);
                clipNumber = clips.Count;
            }
            SetView(Vector2.Max(new Vector2(clip.X, clip.Y), Screen.Size / -2), Vector2.Min(new Vector2(clip.Right, clip.Top), Screen.Size / 2));
        }
    }

    /// <summary>Forgets the last frame.</summary>
    internal void Begin()
    {
        vertexCount = indexCount = pieceCount = batchCount = blockVertex = blockBatch = 0;
        maskNumber = 0;
        maskUse = MaskUse.None;
        group = groupCount = 0;
        clips.Clear();
        Clip = null;
        GroupAlpha = 1;
    }

    private void SetView(Vector2 low, Vector2 high)
    {
        viewLow = low;
        viewHigh = high;
    }

    private bool Reserve(TexturePage page, Vector2 low, Vector2 high, int cornerCount, int orderCount, out Span<Vertex> corners, out Span<ushort> order, out ushort first)
    {
        corners = default;
        order = default;
        first = 0;
        if (!(low.X < viewHigh.X && low.Y < viewHigh.Y && high.X > viewLow.X && high.Y > viewLow.Y) || cornerCount > MostVerticesOfBatch) return false;
        if (vertexCount + cornerCount - blockVertex > MostVerticesOfBatch)
        {
            blockVertex = vertexCount;
            blockBatch = batchCount;
        }
        if (vertexCount + cornerCount > vertices.Length) Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + cornerCount));
        if (indexCount + orderCount > indices.Length) Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + orderCount));
        AddPiece(ref BatchFor(page, low, high), low, high, orderCount);
        (groupLow, groupHigh) = (Vector2.Min(groupLow, low), Vector2.Max(groupHigh, high));
        first = (ushort)(vertexCount - blockVertex);
        corners = vertices.AsSpan(vertexCount, cornerCount);
        order = indices.AsSpan(indexCount, orderCount);
        vertexCount += cornerCount;
        indexCount += orderCount;
        return true;
    }

    private void AddPiece(ref Batch batch, Vector2 low, Vector2 high, int orderCount)
    {
        if (pieceCount == pieces.Length) Array.Resize(ref pieces, pieceCount * 2);
        pieces[pieceCount] = new Piece { FirstIndex = indexCount, IndexCount = orderCount, Next = -1, Low = low, High = high };
        if (batch.IndexCount == 0) batch.FirstPiece = pieceCount;
        else pieces[batch.LastPiece].Next = pieceCount;
        batch.LastPiece = pieceCount++;
        batch.IndexCount += orderCount;
        batch.Low = Vector2.Min(batch.Low, low);
        batch.High = Vector2.Max(batch.High, high);
    }

    private ref Batch BatchFor(TexturePage page, Vector2 low, Vector2 high)
    {
        var state = clipNumber << 16 | maskNumber << 8 | (int)maskUse;
        var steps = LongestSearch;
        for (var i = batchCount - 1; i >= blockBatch; i--)
        {
            ref var batch = ref batches[i];
            if (isClosing || group != 0 && batch.Group != group) break;
            if (batch.Group == group && batch.State == state && ReferenceEquals(batch.Page, page)) return ref batch;
            if (batch.MaskUse != MaskUse.None || Covers(batch, low, high, ref steps)) break;
        }
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        batches[batchCount] = new Batch
        {
            Page = page,
            State = state,
            MaskUse = maskUse,
            MaskNumber = maskNumber,
            Group = group,
            ClosesGroup = isClosing,
            Clip = Clip,
            FirstVertex = blockVertex,
            Low = low,
            High = high,
        };
        return ref batches[batchCount++];
    }

    // Whether any triangle of the batch may lie within the bounds; also true when looking closer would take too long.
    private bool Covers(in Batch batch, Vector2 low, Vector2 high, ref int steps)
    {
        if (!Overlap(batch.Low, batch.High, low, high)) return false;
        for (var i = batch.FirstPiece; i >= 0; i = pieces[i].Next)
        {
            if (--steps < 0 || Overlap(pieces[i].Low, pieces[i].High, low, high)) return true;
        }
        return false;
    }

    private static bool Overlap(Vector2 lowA, Vector2 highA, Vector2 lowB, Vector2 highB) =>
        lowA.X < highB.X && lowB.X < highA.X && lowA.Y < highB.Y && lowB.Y < highA.Y;
}
