namespace Talmoria.Engine;

/// <summary>A network for tests: it writes all requests down and answers them as the test says, else as if nobody were there.</summary>
public sealed class RecordedWeb : IWeb
{
    public List<WebRequest> Requests { get; } = [];

    /// <summary>Makes the answers; null for a request that nobody answers.</summary>
    public Func<WebRequest, WebReply?>? Answer { get; set; }

    public WebCall Send(WebRequest request, Action<WebReply>? done = null)
    {
        Requests.Add(request);
        var call = new WebCall();
        GameLoop.Post(() =>
        {
            var reply = Answer?.Invoke(request) ?? WebReply.Failure("no network");
            if (request.SaveTo != null && reply.IsSuccess) File.WriteAllBytes(request.SaveTo, reply.Content);
            call.Finish(reply, done);
        });
        return call;
    }
}
