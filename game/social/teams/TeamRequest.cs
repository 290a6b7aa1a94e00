namespace Talmoria;

/// <summary>Asks the server about the player's team, one thing at a time: until its answer is there, further taps count for nothing.</summary>
internal sealed class TeamRequest
{
    private bool isOpen;

    public void Send(string protocol, IEnumerable<(string, object)> fields, Action<APIResultBase> answered)
    {
        if (isOpen || APIServerManager.Instance is not { } server) return;
        isOpen = true;
        server.SendPostAPI(protocol, fields, reply =>
        {
            isOpen = false;
            answered(reply);
        }, _ => isOpen = false);
    }
}
