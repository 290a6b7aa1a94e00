namespace Talmoria;

/// <summary>Whether tests run at their full length, which the environment variable TALMORIA_LONG asks for. It may hold the seed of random players.</summary>
internal static class LongRun
{
    private static readonly string? asked = Environment.GetEnvironmentVariable("TALMORIA_LONG");

    public static bool IsOn => asked != null;

    public static int Seed => int.TryParse(asked, out var seed) ? seed : 1;
}
