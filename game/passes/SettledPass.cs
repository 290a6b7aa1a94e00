using System.Globalization;

namespace Talmoria;

/// <summary>What the save still knows of a pass that is over: enough to go on, should a wrong clock have ended it too early, without giving anything twice.</summary>
public readonly record struct SettledPass(int Points, bool HasPremium, ulong Free, ulong Paid)
{
    private const int MostTiers = 64;

    public static SettledPass Parse(string line) =>
        line.Split(' ') is [var points, var premium, var free, var paid]
        && int.TryParse(points, CultureInfo.InvariantCulture, out var earned) && ulong.TryParse(free, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var ofFree)
        && ulong.TryParse(paid, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var ofPaid)
            ? new SettledPass(earned, premium == "1", ofFree, ofPaid) : default;

    /// <summary>The tiers for which something holds, as one number.</summary>
    public static ulong Mark(Func<int, bool> isTaken)
    {
        var marks = 0UL;
        for (var tier = 0; tier < MostTiers; tier++)
        {
            if (isTaken(tier)) marks |= 1UL << tier;
        }
        return marks;
    }

    public static IEnumerable<int> TiersOf(ulong marks) => Enumerable.Range(0, MostTiers).Where(tier => (marks >> tier & 1) != 0);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Points} {(HasPremium ? 1 : 0)} {Free:x} {Paid:x}");
}
