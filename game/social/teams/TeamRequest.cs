namespace Talmoria;

/// <summary>Asks the server about the player's team, one thing at a time: until its answer is there, further taps count for nothing.</summary>
internal sealed class TeamRequest
{
    public bool IsOpen { get; private set; }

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
