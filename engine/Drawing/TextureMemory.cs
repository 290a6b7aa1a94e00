using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Talmoria.Engine;

/// <summary>
/// Room in the heap for one texture. Machines that draw without a graphics card keep textures there, and the first touch of so much fresh memory takes
/// many frames. So another thread touches it before the texture is made in its place.
/// </summary>
internal sealed unsafe partial class TextureMemory
{
    private const int MappedBlocks = -4;
    private const int KeptAtTop = -1;
    private const int Page = 4096;
    private const int Spare = 1 << 20;

    private static bool? isNeeded;

    private readonly nuint size;
    private readonly Lock touching = new();
    private byte* block;
    private bool isTouched;

    private TextureMemory(nuint size)
    {
        this.size = size;
        block = (byte*)NativeMemory.Alloc(size);
    }

    /// <summary>Makes room on the main thread; null where textures have their own memory.</summary>
    public static TextureMemory? Reserve(int width, int height) =>
        (isNeeded ??= Prepare()) ? new TextureMemory((nuint)(width * (long)height * 4 * 4 / 3) + Spare) : null;

    /// <summary>Touches everything, on any thread; once is enough.</summary>
    public void Touch()
    {
        lock (touching)
        {
            if (isTouched) return;
            isTouched = true;
            for (nuint at = 0; at < size; at += Page) block[at] = 0;
        }
    }

    /// <summary>Leaves the room to the texture that is made next; once is enough.</summary>
    public void Free()
    {
        NativeMemory.Free(block);
        block = null;
    }

    // Large blocks would otherwise come from the system anew each time, and go back to it.
    private static bool Prepare() =>
        OperatingSystem.IsLinux()
        && GraphicsAdapter.DefaultAdapter.Description.Contains("llvmpipe", StringComparison.Ordinal)
        && SetHeapOption(MappedBlocks, 0) == 1
        && SetHeapOption(KeptAtTop, int.MaxValue) == 1;

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetHeapOption(int option, int value);
}
