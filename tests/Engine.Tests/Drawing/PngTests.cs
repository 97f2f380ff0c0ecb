using Engine.Drawing;

namespace Engine.Tests.Drawing;

public sealed class PngTests
{
    [Fact]
    public void Pixels_survive_a_png_round_trip()
    {
        byte[] pixels = new byte[37 * 23 * 4];
        new Random(3).NextBytes(pixels);
        for (int i = 0; i < pixels.Length; i += 4)
            for (int c = 0; c < 3; c++)
                pixels[i + c] = (byte)(pixels[i + c] * pixels[i + 3] / 255);
        byte[] file = Png.Encode(37, 23, pixels);
        byte[] read = Png.Decode(file, out int width, out int height);
        Assert.Equal((37, 23), (width, height));
        Assert.All(pixels.Zip(read), p => Assert.InRange(p.First - p.Second, -1, 1));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(50)]
    [InlineData(-20)]
    public void A_truncated_file_is_refused(int length)
    {
        byte[] file = Png.Encode(8, 8, new byte[256]);
        Assert.Throws<InvalidDataException>(() => Png.Decode(file[..(length < 0 ? file.Length + length : length)], out _, out _));
    }

    [Theory]
    [InlineData(17)] // the width
    [InlineData(41)] // the start of the compressed pixels
    public void A_damaged_file_is_refused(int position)
    {
        byte[] file = Png.Encode(8, 8, new byte[256]);
        file[position] ^= 1;
        Assert.Throws<InvalidDataException>(() => Png.Decode(file, out _, out _));
    }
}
