using Xunit.Abstractions;

namespace Talmoria.Tests;

/// <summary>
/// Somebody taps, drags, turns the wheel, presses Escape and pulls at the window, mostly when something has just changed on the screen. After each burst of such deeds a
/// patient player gets on within a minute. Each visit has its own seed: TALMORIA_LONG=SEED begins with that one, and processes with seeds far apart search side by side.
/// <code>TALMORIA_LONG=7000 dotnet test tests/journeys -c Release --filter DisplayName~Garden --logger "console;verbosity=detailed"</code>
/// </summary>
public sealed class RandomPlayerTests(ITestOutputHelper output)
{
    private const int MostFaults = 10;

    private static int Visits => LongRun.IsOn ? 5000 : 5;

    [Theory]
    [InlineData(Beginning.Map)]
    [InlineData(Beginning.Level)]
    [InlineData(Beginning.Garden)]
    [InlineData(Beginning.Title)]
    [InlineData(Beginning.Hub)]
    [InlineData(Beginning.Event)]
    public void Whatever_is_done_it_goes_on(Beginning beginning)
    {
        var (faults, bursts) = (new List<string>(), 0);
        for (var seed = LongRun.Seed; seed < LongRun.Seed + Visits && faults.Count < MostFaults; seed++)
        {
            using var visit = new RandomVisit(seed, beginning);
            try
            {
                visit.Play();
            }
            catch (Exception fault)
            {
                faults.Add($"seed {seed}: {fault.Message}\n{visit.Story}");
                if (LongRun.IsOn) Console.WriteLine(faults[^1]);
            }
            bursts += visit.Count;
            if (LongRun.IsOn && seed % 100 == 0) Console.WriteLine($"{bursts} bursts up to seed {seed}");
        }
        output.WriteLine($"{bursts} bursts from seed {LongRun.Seed} on");
        Assert.True(faults.Count == 0, string.Join("\n\n", faults));
    }
}
