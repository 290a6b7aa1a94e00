namespace Talmoria;

/// <summary>Asks the server about the player's team, one thing at a time: until its answer is there, further taps count for nothing.</summary>
internal sealed class TeamRequest
{
    public bool IsOpen { get; private set; }

    /// <summary>Shows why the server refuses something, if it says so.</summary>
    public static void TellWhyNot(APIResultBase reply)
    {
        if (reply.Text("msg") is { Length: > 0 } reason) TipText.Create(null, TipDirection.Up, reason);
    }

    public void Send(string protocol, IEnumerable<(string, object)> fields, Action<APIResultBase> answered, Action? failed = null)
    {
        if (IsOpen || APIServerManager.Instance is not { } server) return;
        IsOpen = true;
        server.SendPostAPI(protocol, fields, reply =>
        {
            IsOpen = false;
            answered(reply);
        }, _ =>
        {
            IsOpen = false;
            failed?.Invoke();
        });
    }
}
