using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Talmoria.Engine;

/// <summary>What the window library offers beyond the framework: every single mouse event, the clipboard, the user's language and plain messages.</summary>
internal static unsafe class Sdl
{
    private const uint SystemMessage = 0x201;
    private const uint WindowChange = 0x200;
    private const uint TextEditing = 0x302;
    private const uint TextInput = 0x303;
    private const uint MouseMotion = 0x400;
    private const uint MouseButtonDown = 0x401;
    private const uint MouseButtonUp = 0x402;
    private const uint MouseWheel = 0x403;
    private const uint Information = 0x40;
    private const uint RgbaPixels = 0x16762004;
    private const byte LeftButton = 1;
    private const byte MiddleButton = 2;
    private const uint SessionEnds = 0x16;
    private const byte Moved = 4;
    private const byte SizeChanged = 6;
    private const uint FullScreen = 0x1001;
    private const uint Maximized = 0x80;

    [StructLayout(LayoutKind.Explicit)]
    private readonly struct MouseEvent
    {
        [FieldOffset(0)] public readonly uint Type;
        [FieldOffset(16)] public readonly byte Button;
        [FieldOffset(20)] public readonly int X;
        [FieldOffset(24)] public readonly int Y;
        [FieldOffset(32)] public readonly float PreciseWheel;
    }

    [StructLayout(LayoutKind.Explicit)]
    private readonly struct WindowEvent
    {
        [FieldOffset(8)] public readonly uint Window;
        [FieldOffset(12)] public readonly byte Change;
    }

    [StructLayout(LayoutKind.Explicit)]
    private readonly struct SystemMessageData
    {
        [FieldOffset(16)] public readonly uint Number;
        [FieldOffset(24)] public readonly nint IsTrue;
    }

    /// <summary>What the library is called on Linux, Windows and macOS.</summary>
    internal static readonly string[] LibraryNames = ["libSDL2-2.0.so.0", "SDL2.dll", "libSDL2-2.0.0.dylib"];

    private static nint library;
    private static bool takesText = true;
    private static bool wasMaximized;
    private static Action? sessionEnded;
    private static Action<int, int>? windowHeld;

    /// <summary>
    /// Reports all mouse events to the pointer, so that even the shortest tap counts at its own place, and calls back with the window's size
    /// whenever the user has moved or stretched it while the system lets nothing else run.
    /// </summary>
    public static void WatchWindow(Action<int, int> held)
    {
        windowHeld = held;
        CallWithWatch("SDL_AddEventWatch");
    }

    public static void StopWatching() => CallWithWatch("SDL_DelEventWatch");

    /// <summary>Hears when the user logs off from Windows, which ends all programs at once.</summary>
    public static void WatchSession(Action ended)
    {
        var set = Find("SDL_EventState");
        if (!OperatingSystem.IsWindows() || set == 0) return;
        sessionEnded = ended;
        ((delegate* unmanaged[Cdecl]<uint, int, byte>)set)(SystemMessage, 1);
    }

    /// <summary>Whether the window can be seen; without a screen the library draws into memory only.</summary>
    public static bool HasScreen
    {
        get
        {
            var get = Find("SDL_GetCurrentVideoDriver");
            return get == 0 || Marshal.PtrToStringUTF8(((delegate* unmanaged[Cdecl]<nint>)get)()) is not ("offscreen" or "dummy");
        }
    }

    /// <summary>Where windows have room on the screen that a window is on, beside panels and the like; null where the system doesn't tell.</summary>
    public static (int X, int Y, int Width, int Height, int ScreenHeight)? RoomFor(nint window)
    {
        var find = Find("SDL_GetWindowDisplayIndex");
        var getRoom = Find("SDL_GetDisplayUsableBounds");
        var getWhole = Find("SDL_GetDisplayBounds");
        if (find == 0 || getRoom == 0 || getWhole == 0) return null;
        var screen = ((delegate* unmanaged[Cdecl]<nint, int>)find)(window);
        (int X, int Y, int Width, int Height) room = default, whole = default;
        var isKnown = ((delegate* unmanaged[Cdecl]<int, void*, int>)getRoom)(screen, &room) == 0 && ((delegate* unmanaged[Cdecl]<int, void*, int>)getWhole)(screen, &whole) == 0;
        return isKnown ? (room.X, room.Y, room.Width, room.Height, whole.Height) : null;
    }

    /// <summary>How much higher a window begins than the place that it is given. A window that nobody has seen yet has no frame on Linux, where the place counts with it.</summary>
    public static int FrameAbove(nint window)
    {
        var get = Find("SDL_GetWindowBordersSize");
        int top = 0, others;
        return get != 0 && ((delegate* unmanaged[Cdecl]<nint, int*, int*, int*, int*, int>)get)(window, &top, &others, &others, &others) == 0 ? top : 0;
    }

    /// <summary>Lets a window fill its screen, or go back to what it was.</summary>
    public static void ToggleFullScreen(nint window)
    {
        var getState = Find("SDL_GetWindowFlags");
        var set = Find("SDL_SetWindowFullscreen");
        var maximize = Find("SDL_MaximizeWindow");
        if (getState == 0 || set == 0 || maximize == 0) return;
        var state = ((delegate* unmanaged[Cdecl]<nint, uint>)getState)(window);
        var isFull = (state & FullScreen) != 0;
        if (!isFull) wasMaximized = (state & Maximized) != 0;
        _ = ((delegate* unmanaged[Cdecl]<nint, uint, int>)set)(window, isFull ? 0 : FullScreen);
        // Linux only remembers the size.
        if (isFull && wasMaximized) ((delegate* unmanaged[Cdecl]<nint, void>)maximize)(window);
    }

    public static string? ClipboardText
    {
        get
        {
            var get = Find("SDL_GetClipboardText");
            var free = Find("SDL_free");
            if (get == 0 || free == 0) return null;
            var text = ((delegate* unmanaged[Cdecl]<nint>)get)();
            var result = Marshal.PtrToStringUTF8(text);
            ((delegate* unmanaged[Cdecl]<nint, void>)free)(text);
            return result;
        }
        set
        {
            var set = Find("SDL_SetClipboardText");
            if (set == 0) return;
            var text = Marshal.StringToCoTaskMemUTF8(value);
            ((delegate* unmanaged[Cdecl]<nint, int>)set)(text);
            Marshal.FreeCoTaskMem(text);
        }
    }

    /// <summary>The codes of the language that the user likes best ("en") and of the country where it is spoken so ("GB"); null where the system doesn't tell.</summary>
    public static (string? Language, string? Country) Locale
    {
        get
        {
            var get = Find("SDL_GetPreferredLocales");
            var free = Find("SDL_free");
            if (get == 0 || free == 0) return default;
            var locales = ((delegate* unmanaged[Cdecl]<nint*>)get)();
            if (locales == null) return default;
            var best = (Marshal.PtrToStringUTF8(locales[0]), Marshal.PtrToStringUTF8(locales[1]));
            ((delegate* unmanaged[Cdecl]<nint, void>)free)((nint)locales);
            return best;
        }
    }

    /// <summary>Lets the user's input method work at a place of the window; without one it leaves all keys to the game.</summary>
    public static void TakeText((int X, int Y, int Width, int Height)? place)
    {
        if (place is { } rect && Find("SDL_SetTextInputRect") is not 0 and var set) ((delegate* unmanaged[Cdecl]<void*, void>)set)(&rect);
        if (takesText == place.HasValue) return;
        takesText = place.HasValue;
        var change = Find(takesText ? "SDL_StartTextInput" : "SDL_StopTextInput");
        if (change != 0) ((delegate* unmanaged[Cdecl]<void>)change)();
    }

    /// <summary>Shows a message in a window of its own and waits until the user has closed it.</summary>
    public static void ShowMessage(string title, string text)
    {
        var show = Find("SDL_ShowSimpleMessageBox");
        if (show == 0) return;
        var (titleText, messageText) = (Marshal.StringToCoTaskMemUTF8(title), Marshal.StringToCoTaskMemUTF8(text));
        _ = ((delegate* unmanaged[Cdecl]<uint, nint, nint, nint, int>)show)(Information, titleText, messageText, 0);
        Marshal.FreeCoTaskMem(titleText);
        Marshal.FreeCoTaskMem(messageText);
    }

    /// <summary>Gives a window a square icon with straight alpha.</summary>
    public static void SetIcon(nint window, int size, Microsoft.Xna.Framework.Color[] pixels)
    {
        var create = Find("SDL_CreateRGBSurfaceWithFormatFrom");
        var set = Find("SDL_SetWindowIcon");
        var free = Find("SDL_FreeSurface");
        if (create == 0 || set == 0 || free == 0) return;
        fixed (void* start = pixels)
        {
            var surface = ((delegate* unmanaged[Cdecl]<void*, int, int, int, int, uint, nint>)create)(start, size, size, 32, size * 4, RgbaPixels);
            if (surface == 0) return;
            ((delegate* unmanaged[Cdecl]<nint, nint, void>)set)(window, surface);
            ((delegate* unmanaged[Cdecl]<nint, void>)free)(surface);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int OnEvent(nint data, MouseEvent* happened)
    {
        if (happened->Type is TextEditing or TextInput)
        {
            var text = Marshal.PtrToStringUTF8((nint)happened + 12) ?? "";
            if (happened->Type == TextInput) Keys.Type(text);
            else Keys.Compose(text);
            return 1;
        }
        if (happened->Type == WindowChange)
        {
            var change = (WindowEvent*)happened;
            if (!OperatingSystem.IsLinux() && change->Change is Moved or SizeChanged) ReportHeld(change->Window);
            return 1;
        }
        if (happened->Type == SystemMessage)
        {
            var message = (SystemMessageData*)((nint*)happened)[1];
            if (message->Number == SessionEnds && message->IsTrue != 0) sessionEnded?.Invoke();
            return 1;
        }
        if (happened->Type is < MouseMotion or > MouseWheel) return 1;
        if (happened->Type == MouseWheel)
        {
            Pointer.Scroll(happened->PreciseWheel);
            return 1;
        }
        var point = Screen.FromPixel(new Vector2(happened->X, happened->Y));
        switch (happened->Type, happened->Button)
        {
            case (MouseMotion, _): Pointer.Move(point); break;
            case (MouseButtonDown, LeftButton): Pointer.Press(point); break;
            case (MouseButtonUp, LeftButton): Pointer.Release(point); break;
            case (MouseButtonDown, MiddleButton): Pointer.PressMiddle(point); break;
            case (MouseButtonUp, MiddleButton): Pointer.ReleaseMiddle(point); break;
        }
        return 1;
    }

    private static void ReportHeld(uint number)
    {
        var find = Find("SDL_GetWindowFromID");
        var getSize = Find("SDL_GetWindowSize");
        if (find == 0 || getSize == 0) return;
        int width, height;
        ((delegate* unmanaged[Cdecl]<nint, int*, int*, void>)getSize)(((delegate* unmanaged[Cdecl]<uint, nint>)find)(number), &width, &height);
        windowHeld?.Invoke(width, height);
    }

    private static void CallWithWatch(string function)
    {
        var call = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, MouseEvent*, int>, nint, void>)Find(function);
        if (call != null) call(&OnEvent, 0);
    }

    private static nint Find(string function)
    {
        if (library == 0 && !LibraryNames.Any(name => NativeLibrary.TryLoad(name, typeof(Microsoft.Xna.Framework.Game).Assembly, null, out library)))
        {
            Log.WarningOnce("the window library is not where it should be: no mouse, no clipboard");
            return 0;
        }
        return NativeLibrary.TryGetExport(library, function, out var address) ? address : 0;
    }
}
