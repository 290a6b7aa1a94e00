namespace Talmoria.Engine;

/// <summary>A network that a test switches on and off.</summary>
public sealed class FixedReachability : IReachability
{
    public event Action<ReachabilityStatus>? Changed;

    public ReachabilityStatus Status { get; private set; } = ReachabilityStatus.Verified;

    public bool HasNetwork => Status != ReachabilityStatus.Offline;

    public void Verify(string address) { }

    /// <summary>Lets the network come, go or fail.</summary>
    public void Change(ReachabilityStatus status)
    {
        if (Status == status) return;
        Status = status;
        Changed?.Invoke(status);
    }
}
