using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Talmoria.GameServer;

/// <summary>Counts who is new here, so that nobody fills the disk by coming as somebody else each time.</summary>
internal sealed class Newcomers
{
    private const int MostInAnHour = 1000;

    private readonly Dictionary<string, int> counts = [];
    private long hour;

    /// <summary>Whether one more may come from an address in this hour.</summary>
    public bool MayCome(IPAddress? address, DateTime now)
    {
        if (hour != now.Ticks / TimeSpan.TicksPerHour) counts.Clear();
        hour = now.Ticks / TimeSpan.TicksPerHour;
        ref var count = ref CollectionsMarshal.GetValueRefOrAddDefault(counts, HouseOf(address ?? IPAddress.None), out _);
        return ++count <= MostInAnHour;
    }

    // Whoever has one of the longer addresses has all with the same first half.
    private static string HouseOf(IPAddress address) =>
        address.AddressFamily == AddressFamily.InterNetworkV6 && !address.IsIPv4MappedToIPv6
            ? Convert.ToHexString(address.GetAddressBytes().AsSpan(0, 8))
            : $"{address.MapToIPv4()}";
}
