namespace Talmoria.Engine;

/// <summary>What is known about the way into the network.</summary>
public enum ReachabilityStatus
{
    Offline,
    PendingVerification,

    /// <summary>The asked address can't be reached.</summary>
    Error,

    /// <summary>Somebody else answers in its place.</summary>
    Mismatch,
    Verified,
}
