namespace Talmoria.Engine;

/// <summary>Tells whether the network can be reached.</summary>
public interface IReachability
{
    ReachabilityStatus Status { get; }

    /// <summary>Whether the machine is connected to any network, wherever that leads.</summary>
    bool HasNetwork { get; }

    /// <summary>Raised when the status has changed.</summary>
    event Action<ReachabilityStatus>? Changed;

    /// <summary>Asks again, with a request to an address that answers with status 204; without one, a connected network is good enough.</summary>
    void Verify(string address);
}
