using System.Net.NetworkInformation;

namespace Talmoria.Engine;

/// <summary>Asks the machine's network interfaces and a given address.</summary>
public sealed class NetworkReachability : IReachability
{
    private const int NoContent = 204;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    private WebCall? question;

    public event Action<ReachabilityStatus>? Changed;

    public ReachabilityStatus Status { get; private set; } = ReachabilityStatus.PendingVerification;

    public bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();

    public void Verify(string address)
    {
        if (address.Length == 0)
        {
            Set(HasNetwork ? ReachabilityStatus.Verified : ReachabilityStatus.Offline);
            return;
        }
        if (question is { IsDone: false }) return;
        question = Services.Web.Send(new WebRequest(address) { Timeout = Patience }, reply => Set(reply switch
        {
            { Status: NoContent } => ReachabilityStatus.Verified,
            { Status: > 0 } => ReachabilityStatus.Mismatch,
            _ when !HasNetwork => ReachabilityStatus.Offline,
            _ => ReachabilityStatus.Error,
        }));
    }

    private void Set(ReachabilityStatus status)
    {
        if (Status == status) return;
        Status = status;
        Changed?.Invoke(status);
    }
}
