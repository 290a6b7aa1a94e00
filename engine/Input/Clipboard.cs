namespace Talmoria.Engine;

/// <summary>The text that other programs share; runs without a window have their own.</summary>
public static class Clipboard
{
    private static string ownText = null!;

    public static string Text
    {
        get => (GameWindow.IsOpen ? Sdl.ClipboardText : null) ?? ownText;
        set
        {
            ownText = value;
            if (GameWindow.IsOpen) Sdl.ClipboardText = value;
        }
    }

    [OnGameStart]
    private static void Reset() => ownText = "";
}
