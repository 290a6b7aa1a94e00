using System.Buffers.Binary;
using System.IO.Compression;

namespace Talmoria.GameServer;

/// <summary>Draws the pictures of accounts: a face for each, always the same one.</summary>
internal static class Portraits
{
    private const int Side = 160;
    private const int Outline = 0x5A2E1B;

    private static readonly int[] Grounds = [0x8FD3F4, 0xFFC27A, 0xB9E28C, 0xF7A8C4, 0xC9B1F2, 0x7FD8C4, 0xFFE07A, 0xF59B8B];
    private static readonly int[] Skins = [0xFFDCC2, 0xF6C39B, 0xD99A6C, 0xA96D45, 0x7A4A2E];
    private static readonly int[] DarkHairs = [0x4A2A1A, 0x2B2430, 0xB9B3BD];
    private static readonly int[] Hairs = [.. DarkHairs, 0x8A4B25, 0xD9822B, 0xF2C14E];
    private static readonly int[] Shirts = [0xE9507A, 0x3E8FD8, 0x4DB56A, 0xF08A2C, 0x8A5BD0, 0xFFFFFF];

    /// <summary>The picture of an account as a PNG file.</summary>
    public static byte[] Draw(long account)
    {
        var pixels = new byte[Side * Side * 3];
        var choice = (uint)(account * 2654435761 >> 8);
        var skin = Take(Skins);
        var hair = Take(skin < Skins[1] ? DarkHairs : Hairs);
        Fill(Take(Grounds));
        if (Take([0, 1]) == 1) Oval(80, 112, 56, 54, hair);
        Oval(80, 178, 62, 50, Take(Shirts));
        Oval(80, 76, 54, 56, hair);
        Oval(80, 88, 42, 44, skin);
        Oval(80, 50, 44, 24, hair, isOutlined: false);
        foreach (var side in new[] { -1, 1 })
        {
            Oval(80 + 17 * side, 90, 6, 8, Outline, isOutlined: false);
            Oval(82 + 17 * side, 87, 2, 2.5f, 0xFFFFFF, isOutlined: false);
            Oval(80 + 27 * side, 104, 7, 5, 0xF58A8A, isOutlined: false);
        }
        Oval(80, 107, 12, 10, Outline, isOutlined: false);
        Oval(80, 102, 14, 9, skin, isOutlined: false);
        return Write(pixels);

        int Take(int[] choices)
        {
            var taken = choices[choice % choices.Length];
            choice /= (uint)choices.Length;
            return taken;
        }

        void Fill(int color) => Oval(80, 80, 400, 400, color, isOutlined: false);

        void Oval(float x, float y, float width, float height, int color, bool isOutlined = true)
        {
            if (isOutlined) Oval(x, y, width + 4, height + 4, Outline, isOutlined: false);
            for (var at = 0; at < Side * Side; at++)
            {
                var (across, down) = ((at % Side - x) / width, (at / Side - y) / height);
                var covered = Math.Clamp((1 - MathF.Sqrt(across * across + down * down)) * MathF.Min(width, height) + 0.5f, 0, 1);
                for (var part = 0; part < 3; part++) pixels[at * 3 + part] += (byte)MathF.Round(covered * ((color >> 16 - part * 8 & 255) - pixels[at * 3 + part]));
            }
        }
    }

    private static byte[] Write(byte[] pixels)
    {
        using var file = new MemoryStream();
        file.Write([0x89, .. "PNG\r\n"u8, 0x1A, (byte)'\n']);
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, Side);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), Side);
        // Eight bits for each of red, green and blue.
        (head[8], head[9]) = (8, 2);
        Chunk("IHDR"u8, head);
        using var packed = new MemoryStream();
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            for (var row = 0; row < Side; row++) packer.Write([0, .. pixels.AsSpan(row * Side * 3, Side * 3)]);
        }
        Chunk("IDAT"u8, packed.ToArray());
        Chunk("IEND"u8, []);
        return file.ToArray();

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
