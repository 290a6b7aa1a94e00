namespace Talmoria.Engine;

/// <summary>Requests to web servers.</summary>
public interface IWeb
{
    /// <summary>Sends a request; the answer comes on the game's own thread in a later frame.</summary>
    WebCall Send(WebRequest request, Action<WebReply>? done = null);
}
