namespace Talmoria.Engine;

/// <summary>All chance in the game; with the same seed a run repeats itself.</summary>
public static class Chance
{
    private static Random random = new();

    /// <summary>Starts a new series of numbers.</summary>
    public static void Seed(int seed) => random = new Random(seed);

    internal static void Start(int? seed) => random = seed is { } given ? new Random(given) : new Random();

    /// <summary>A whole number from min, up to but not including max.</summary>
    public static int Range(int min, int max) => max <= min ? min : random.Next(min, max);

    /// <summary>A number between min and max, both included.</summary>
    public static float Range(float min, float max) => min + (max - min) * random.NextSingle();

    /// <summary>Puts a list into a chance order.</summary>
    public static void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var k = random.Next(i + 1);
            (list[i], list[k]) = (list[k], list[i]);
        }
    }
}
