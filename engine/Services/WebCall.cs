namespace Talmoria.Engine;

/// <summary>A request under way.</summary>
public sealed class WebCall
{
    private readonly CancellationTokenSource cancelling = new();
    private long received;
    private long length;

    /// <summary>The answer, once it is there.</summary>
    public WebReply? Reply { get; private set; }

    public bool IsDone => Reply != null;

    /// <summary>Bytes that have arrived.</summary>
    public long Received
    {
        get => Interlocked.Read(ref received);
        internal set => Interlocked.Exchange(ref received, value);
    }

    /// <summary>How much of the answer has arrived, from 0 to 1; 0 while its length is unknown.</summary>
    public float Progress => IsDone ? 1 : Length is > 0 and var all ? Math.Min(1, (float)Received / all) : 0;

    /// <summary>Length of the whole answer in bytes; 0 while it is unknown.</summary>
    public long Length
    {
        get => Interlocked.Read(ref length);
        internal set => Interlocked.Exchange(ref length, value);
    }

    internal CancellationToken Cancelled => cancelling.Token;

    /// <summary>Gives up; the callback isn't called any more.</summary>
    public void Cancel() => cancelling.Cancel();

    internal void Finish(WebReply reply, Action<WebReply>? done)
    {
        if (cancelling.IsCancellationRequested) return;
        Reply = reply;
        done?.Invoke(reply);
    }
}
