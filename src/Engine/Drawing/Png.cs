using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Engine.Drawing;

/// <summary>Writes and reads pictures as PNG. Pixels are premultiplied red, green, blue, alpha; the top row comes first.</summary>
public static class Png
{
    private static readonly byte[] s_signature = [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];
    private static readonly uint[] s_crc = MakeCrc();

    public static byte[] Encode(int width, int height, ReadOnlySpan<byte> pixels)
    {
        int row = width * 4;
        if (pixels.Length != row * height)
            throw new ArgumentException($"{width} x {height} pixels need {row * height} bytes, not {pixels.Length}.", nameof(pixels));
        byte[] straight = pixels.ToArray();
        Divide(straight);

        var file = new MemoryStream();
        file.Write(s_signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        header[8] = 8;
        header[9] = 6;
        header[10..].Clear();
        WriteChunk(file, "IHDR", header);

        var data = new MemoryStream();
        using (var packed = new ZLibStream(data, CompressionLevel.Fastest, leaveOpen: true))
        {
            // Each row is stored as its difference to the one above, which packs flat colours well.
            byte[] line = new byte[row + 1];
            line[0] = 2;
            for (int y = 0; y < height; y++)
            {
                for (int x = 0; x < row; x++)
                    line[x + 1] = (byte)(straight[y * row + x] - (y > 0 ? straight[(y - 1) * row + x] : 0));
                packed.Write(line);
            }
        }

        WriteChunk(file, "IDAT", data.GetBuffer().AsSpan(0, (int)data.Length));
        WriteChunk(file, "IEND", []);
        return file.ToArray();
    }

    /// <exception cref="InvalidDataException">It is no PNG with 8 bits a channel, or damaged.</exception>
    public static byte[] Decode(ReadOnlySpan<byte> file, out int width, out int height)
    {
        if (!file.StartsWith(s_signature))
            throw new InvalidDataException("This is no PNG.");
        var data = new MemoryStream();
        int channels = width = height = 0;
        for (ReadOnlySpan<byte> rest = file[8..]; rest.Length >= 12;)
        {
            uint length = BinaryPrimitives.ReadUInt32BigEndian(rest);
            if (length > rest.Length - 12 || BinaryPrimitives.ReadUInt32BigEndian(rest[(int)(8 + length)..]) != Crc(rest.Slice(4, (int)length + 4)))
                throw new InvalidDataException("The PNG is damaged.");
            ReadOnlySpan<byte> content = rest.Slice(8, (int)length);
            switch (Encoding.ASCII.GetString(rest.Slice(4, 4)))
            {
                case "IHDR":
                    (width, height) = (BinaryPrimitives.ReadInt32BigEndian(content), BinaryPrimitives.ReadInt32BigEndian(content[4..]));
                    channels = (content[8], content[9], content[12]) switch { (8, 6, 0) => 4, (8, 2, 0) => 3, _ => 0 };
                    break;
                case "IDAT":
                    data.Write(content);
                    break;
            }

            rest = rest[(int)(12 + length)..];
        }

        if (channels == 0 || width is < 1 or > 16384 || height is < 1 or > 16384)
            throw new InvalidDataException("The PNG has a form that is not supported.");
        data.Position = 0;
        return Unpack(data, width, height, channels);
    }

    private static byte[] Unpack(MemoryStream data, int width, int height, int channels)
    {
        int row = width * channels;
        byte[] line = new byte[row + 1], above = new byte[row + 1], pixels = new byte[width * height * 4];
        using var unpacked = new ZLibStream(data, CompressionMode.Decompress);
        for (int y = 0; y < height; y++)
        {
            try
            {
                unpacked.ReadExactly(line);
            }
            catch (EndOfStreamException e)
            {
                throw new InvalidDataException("The PNG ends too early.", e);
            }

            Restore(line, above, channels);
            for (int x = 0; x < width; x++)
            {
                int from = 1 + x * channels, to = (y * width + x) * 4;
                int alpha = channels == 4 ? line[from + 3] : 255;
                for (int i = 0; i < 3; i++)
                    pixels[to + i] = (byte)((line[from + i] * alpha + 127) / 255);
                pixels[to + 3] = (byte)alpha;
            }

            (line, above) = (above, line);
        }

        return pixels;
    }

    // The first byte says how the row was predicted from its neighbours.
    private static void Restore(byte[] line, byte[] above, int channels)
    {
        for (int x = 1; x < line.Length; x++)
        {
            int left = x > channels ? line[x - channels] : 0, up = above[x], corner = x > channels ? above[x - channels] : 0;
            line[x] += (byte)(line[0] switch
            {
                0 => 0,
                1 => left,
                2 => up,
                3 => (left + up) / 2,
                4 => Nearest(left, up, corner),
                _ => throw new InvalidDataException("The PNG is damaged."),
            });
        }
    }

    private static int Nearest(int left, int up, int corner)
    {
        int guess = left + up - corner;
        int toLeft = Math.Abs(guess - left), toUp = Math.Abs(guess - up), toCorner = Math.Abs(guess - corner);
        return toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner;
    }

    private static void Divide(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            if (pixels[i + 3] is var alpha and > 0 and < 255)
                for (int c = i; c < i + 3; c++)
                    pixels[c] = (byte)Math.Min(255, (pixels[c] * 255 + alpha / 2) / alpha);
    }

    private static void WriteChunk(MemoryStream file, string type, ReadOnlySpan<byte> content)
    {
        byte[] chunk = new byte[content.Length + 12];
        BinaryPrimitives.WriteInt32BigEndian(chunk, content.Length);
        Encoding.ASCII.GetBytes(type, chunk.AsSpan(4));
        content.CopyTo(chunk.AsSpan(8));
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(8 + content.Length), Crc(chunk.AsSpan(4, content.Length + 4)));
        file.Write(chunk);
    }

    private static uint Crc(ReadOnlySpan<byte> bytes)
    {
        uint crc = ~0u;
        foreach (byte b in bytes)
            crc = s_crc[(byte)(crc ^ b)] ^ crc >> 8;
        return ~crc;
    }

    private static uint[] MakeCrc()
    {
        uint[] table = new uint[256];
        for (uint i = 0; i < 256; i++)
        {
            uint value = i;
            for (int bit = 0; bit < 8; bit++)
                value = (value & 1) != 0 ? 0xEDB88320 ^ value >> 1 : value >> 1;
            table[i] = value;
        }

        return table;
    }
}
