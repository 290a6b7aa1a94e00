/*
 * Draws a round portrait from an account number and returns it as PNG bytes. Draw turns the number
 * into a row of choices, then paints ovals from back to front, so each covers what came before.
 * Oval works out how far each pixel is covered, and Mix blends the colour into a shared buffer of
 * four bytes per pixel. Write packs that buffer into the file format.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Talmoria.GameServer;

/// <summary>Draws the pictures of accounts: a face for each, always the same one.</summary>
internal static class Portraits
{
    private const int Side = 256;

    /// <summary>Everything is measured in 160 parts of a side.</summary>
    private const float Unit = Side / 160f;

    /// <summary>
    /// With the outline this makes 76 of the 80 parts from centre to edge, so a margin stays
    /// transparent.
    /// </summary>
    private const float Radius = 73;
    private const float Line = 3;
    private const int Ink = 0x4A2218;

    private static readonly int[] Grounds = [0x3FA9E8, 0xF9A63A, 0x7CC43C, 0xF27BA5, 0xA06BE0, 0x36BFA4, 0xF7C53A, 0xEE6A58];
    /// <summary>
    /// The order counts: Draw compares with the second entry as a number, so the first two skins
    /// can get any hair and the later ones only dark hair.
    /// </summary>
    private static readonly int[] Skins = [0xFFD9BC, 0xFFC799, 0xD99A68, 0xB87042, 0x8A5232];
    private static readonly int[] DarkHairs = [0x6B321C, 0x3A2A4C, 0xB9B3C4];
    private static readonly int[] Hairs = [.. DarkHairs, 0x9A5530, 0xE08A2B, 0xF5C64E];
    private static readonly int[] Shirts = [0xF0568A, 0x3E95E0, 0x52BD62, 0xF58E2C, 0x9360DA, 0xF4EEF6];

    /// <summary>The picture of an account as a PNG file.</summary>
    public static byte[] Draw(long account)
    {
        var pixels = new byte[Side * Side * 4];
        // Take uses this up like digits, so changing a list or the order of draws changes faces.
        // Account 1 gives 10368889: modulo 5 is 4, the last skin; divided by 5 it leaves 2073777,
        // which modulo 3 is 0, the first dark hair.
        var choice = (uint)(account * 2654435761 >> 8);
        var skin = Take(Skins);
        var hair = Take(skin < Skins[1] ? DarkHairs : Hairs);
        var rim = Radius + Line;
        Oval(80, 80, Radius, Radius, Take(Grounds), Line);
        // The ground needed room for its outline; from here on everything is cut off inside it, so
        // the ring stays whole.
        rim = Radius;
        foreach (var (x, y, size) in new[] { (34, 46, 8), (60, 22, 5), (112, 26, 7), (132, 56, 6), (24, 84, 5), (138, 92, 8) }) Oval(x, y, size, size, 0xFFFFFF, opacity: 0.22f);
        // Drawn before shirt and neck, so long hair falls behind them.
        if (Take([0, 1]) == 1) Oval(80, 106, 49, 50, hair, Line);
        Oval(80, 172, 54, 44, Take(Shirts), Line);
        Oval(80, 126, 15, 16, skin, 2);
        foreach (var side in new[] { -1, 1 }) Oval(80 + 43 * side, 90, 8, 10, skin, 2);
        Oval(80, 73, 48, 47, hair, Line);
        Oval(80, 87, 41, 40, skin, 2);
        Oval(80, 52, 41, 21, hair);
        Oval(62, 42, 15, 5, 0xFFFFFF, opacity: 0.3f);
        foreach (var side in new[] { -1, 1 })
        {
            // Hair with a red part below 0x80 is dark enough to colour the brows; lighter hair
            // gets ink.
            Oval(80 + 18 * side, 73, 8, 2.5f, hair < 0x800000 ? hair : Ink);
            Oval(80 + 17 * side, 88, 8, 10, 0x2B1420);
            Oval(80 + 17 * side, 92, 6, 5, 0x9A5530);
            // Not mirrored like the rest: the light falls on the left of both eyes.
            Oval(77 + 17 * side, 84, 3.5f, 4, 0xFFFFFF);
            Oval(83 + 17 * side, 93, 1.8f, 1.8f, 0xFFFFFF);
            Oval(80 + 29 * side, 103, 7, 5, 0xFF5070, opacity: 0.4f);
        }
        Oval(80, 98, 4, 2.5f, Ink, opacity: 0.25f);
        // Cutting off all above 105 leaves the lower half of the oval, an open mouth.
        Oval(80, 105, 14, 14, Ink, from: 105);
        Oval(80, 114, 8, 4, 0xF0647E);
        Oval(80, 105, 11, 4, 0xFFFFFF, from: 105);
        return Write(pixels);

        int Take(int[] choices)
        {
            var taken = choices[choice % choices.Length];
            choice /= (uint)choices.Length;
            return taken;
        }

        // The light comes from above, a little from the left. Nothing reaches beyond the round ground.
        void Oval(float x, float y, float width, float height, int color, float outline = 0, float opacity = 1, float from = 0)
        {
            // The outline is the same oval, larger and in ink, painted first. It has no outline of
            // its own, so this ends after one call.
            if (outline > 0) Oval(x, y, width + outline, height + outline, Ink);
            var (first, last) = (At(x - width), At(x + width + 1));
            for (var row = At(y - height); row < At(y + height + 1); row++)
            {
                for (var column = first; column < last; column++)
                {
                    var (left, top) = ((column + 0.5f) / Unit, (row + 0.5f) / Unit);
                    var covered = opacity * Inside(
                        (left - x) / width, (top - y) / height,
                        MathF.Min(width, height)) * Math.Clamp((top - from) * Unit, 0, 1) * Inside((left - 80) / rim, (top - 80) / rim, rim);
                    // Zero in the middle; straight up at the edge it is 0.35 * 0.8 = 0.28, which
                    // takes the colour 28 percent of the way to white, and at the bottom as far to
                    // black.
                    Mix(pixels.AsSpan((row * Side + column) * 4, 4), color, covered, 0.35f * (0.4f * (x - left) / width + 0.8f * (y - top) / height));
                }
            }
        }

        static int At(float place) => Math.Clamp((int)(place * Unit), 0, Side);

        // Half covered exactly on the edge, and full or nothing half a pixel to either side of a
        // circle, which smooths it.
        static float Inside(float across, float down, float size) => Math.Clamp((1 - MathF.Sqrt(across * across + down * down)) * size * Unit + 0.5f, 0, 1);
    }

    private static void Mix(Span<byte> pixel, int color, float covered, float light)
    {
        for (var part = 0; part < 3; part++)
        {
            float full = color >> 16 - part * 8 & 255;
            full += light > 0 ? (255 - full) * light : full * light;
            pixel[part] += (byte)MathF.Round(covered * (full - pixel[part]));
        }
        // The larger value stays, so a faint oval doesn't make the ground under it transparent.
        pixel[3] = Math.Max(pixel[3], (byte)MathF.Round(covered * 255));
    }

    private static byte[] Write(byte[] pixels)
    {
        using var file = new MemoryStream();
        file.Write([0x89, .. "PNG\r\n"u8, 0x1A, (byte)'\n']);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, Side);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), Side);
        // Eight bits for each of red, green, blue and what is seen of them.
        (head[8], head[9]) = (8, 6);
        Chunk("IHDR"u8, head);
        using var packed = new MemoryStream();
        // Has to be closed before the bytes are taken, since closing writes the rest of the packed
        // data.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            // Each row begins with its filter type, 0 for none.
            for (var row = 0; row < Side; row++) packer.Write([0, .. pixels.AsSpan(row * Side * 4, Side * 4)]);
        }
        Chunk("IDAT"u8, packed.ToArray());
        Chunk("IEND"u8, []);
        return file.ToArray();

        // The length counts the content alone, while the checksum covers the name too.
        void Chunk(ReadOnlySpan<byte> name, ReadOnlySpan<byte> content)
        {
            Span<byte> number = stackalloc byte[4];
            BinaryPrimitives.WriteInt32BigEndian(number, content.Length);
            file.Write(number);
            byte[] body = [.. name, .. content];
            file.Write(body);
            BinaryPrimitives.WriteUInt32BigEndian(number, Checksum(body));
            file.Write(number);
        }
    }

    /// <summary>
    /// The CRC-32 that PNG asks for, worked out bit by bit from the lowest.
    /// </summary>
    private static uint Checksum(byte[] body)
    {
        var sum = uint.MaxValue;
        foreach (var part in body)
        {
            sum ^= part;
            for (var bit = 0; bit < 8; bit++) sum = (sum & 1) == 0 ? sum >> 1 : sum >> 1 ^ 0xEDB88320;
        }
        return ~sum;
    }
}
