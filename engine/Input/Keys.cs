namespace Talmoria.Engine;

/// <summary>The keyboard. The window reports what happens to it, and tests do the same; the game reads the state of the frame.</summary>
public static class Keys
{
    private const int KeyCount = 256;

    private static readonly List<(Key Key, bool Down)> Reported = [];
    private static readonly List<char> ReportedText = [];
    private static readonly char[] Text = new char[64];
    private static readonly bool[] Down = new bool[KeyCount];
    private static readonly bool[] Held = new bool[KeyCount];
    private static readonly bool[] Pressed = new bool[KeyCount];
    private static readonly bool[] Struck = new bool[KeyCount];

    // Nobody writes a line with the others.
    private static readonly int[] OfWriting =
        [.. Enumerable.Range(0, KeyCount).Where(static key => (Key)key is not (Key.Tab or Key.Up or Key.Down or (>= Key.F1 and <= Key.F12)))];

    private static int textLength;

    /// <summary>Whether the key is down, or was within this frame.</summary>
    public static bool IsHeld(Key key) => Held[(int)key];

    /// <summary>Whether the key went down in this frame.</summary>
    public static bool IsPressed(Key key) => Pressed[(int)key];

    /// <summary>Whether the key went down in this frame or repeated itself because it is held; for moving through text.</summary>
    public static bool IsStruck(Key key) => Struck[(int)key];

    internal static bool IsWriting => Array.Exists(OfWriting, static key => Struck[key]);

    /// <summary>Whether a key that only developers have went down in this frame; never in a release build.</summary>
    public static bool IsDeveloperKeyPressed(Key key) =>
#if DEBUG
        IsPressed(key);
#else
        false;
#endif

    /// <summary>The characters typed in this frame, without control characters.</summary>
    public static ReadOnlySpan<char> Typed => Text.AsSpan(0, textLength);

    /// <summary>The word that the player is still choosing with an input method, as for Japanese or Chinese; it isn't typed yet.</summary>
    public static string Composing { get; private set; } = "";

    /// <summary>Reports that a key went down or repeated itself.</summary>
    public static void Press(Key key) => Reported.Add((key, true));

    /// <summary>Reports that a key came up.</summary>
    public static void Release(Key key) => Reported.Add((key, false));

    /// <summary>Reports typed characters.</summary>
    public static void Type(ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
        {
            if (!char.IsControl(letter)) ReportedText.Add(letter);
        }
    }

    /// <summary>Reports the word that is being chosen; an empty one when that is over.</summary>
    public static void Compose(string word) => Composing = word;

    [OnGameStart]
    private static void Reset()
    {
        Composing = "";
        Reported.Clear();
        ReportedText.Clear();
        Array.Clear(Down);
        Array.Clear(Held);
        Array.Clear(Pressed);
        Array.Clear(Struck);
        textLength = 0;
    }

    /// <summary>Reports that all keys came up, as when the window loses them.</summary>
    internal static void ReleaseAll()
    {
        for (var key = 0; key < KeyCount; key++)
        {
            if (Down[key]) Release((Key)key);
        }
    }

    /// <summary>Keeps what was written in this frame from everyone who asks later.</summary>
    internal static void Swallow()
    {
        foreach (var key in OfWriting) Pressed[key] = Struck[key] = false;
        textLength = 0;
    }

    internal static void Step()
    {
        Array.Clear(Pressed);
        Array.Clear(Struck);
        Down.CopyTo(Held, 0);
        foreach (var (key, down) in Reported)
        {
            var index = (int)key;
            if (index is <= 0 or >= KeyCount) continue;
            Pressed[index] |= down && !Down[index];
            Struck[index] |= down;
            Held[index] |= down;
            Down[index] = down;
        }
        Reported.Clear();
        textLength = Math.Min(ReportedText.Count, Text.Length);
        ReportedText.CopyTo(0, Text, 0, textLength);
        ReportedText.RemoveRange(0, textLength);
    }
}
