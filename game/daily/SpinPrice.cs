namespace Talmoria;

/// <summary>How a spin of the lucky wheel is paid for.</summary>
internal enum SpinPrice
{
    Free,

    /// <summary>One of the spins that a video has brought.</summary>
    OfVideo,
    Video,
    Gems,
}
