using StbImageSharp;
using StbImageWriteSharp;

namespace Engine.Drawing;

/// <summary>Converts between PNG files and the engine's pixels: premultiplied red, green, blue, alpha, with the top row first.</summary>
public static class Png
{
    private const int LongestSide = 16384;

    private static ReadOnlySpan<byte> Signature => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    public static byte[] Encode(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width} x {height} pixels need {width * height * 4} bytes, not {pixels.Length}.", nameof(pixels));

        byte[] straight = pixels.ToArray();
        Unpremultiply(straight);
        using var file = new MemoryStream();
        new ImageWriter().WritePng(straight, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, file);
        return file.ToArray();
    }

    /// <exception cref="InvalidDataException">The file is not a PNG, or it is damaged.</exception>
    public static byte[] Decode(byte[] file, out int width, out int height)
    {
        // The library would also try other formats, and allocate whatever size a damaged header names.
        if (!file.AsSpan().StartsWith(Signature)
            || ImageInfo.FromStream(new MemoryStream(file)) is not { Width: <= LongestSide, Height: <= LongestSide })
            throw new InvalidDataException("The file has no valid PNG header.");

        try
        {
            var image = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha);
            Premultiply(image.Data);
            width = image.Width;
            height = image.Height;
            return image.Data;
        }
        catch (InvalidOperationException error)
        {
            throw new InvalidDataException($"The PNG is damaged: {error.Message}", error);
        }
    }

    private static void Premultiply(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            for (int channel = i; channel < i + 3; channel++)
                pixels[channel] = (byte)((pixels[channel] * pixels[i + 3] + 127) / 255);
    }

    private static void Unpremultiply(byte[] pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
            if (pixels[i + 3] is var alpha and > 0 and < 255)
                for (int channel = i; channel < i + 3; channel++)
                    pixels[channel] = (byte)Math.Min(255, (pixels[channel] * 255 + alpha / 2) / alpha);
    }
}
