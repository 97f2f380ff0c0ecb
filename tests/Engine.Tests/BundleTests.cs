using System.Numerics;
using Engine.Assets;

namespace Engine.Tests;

public sealed class BundleTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("bundle").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Everything_written_can_be_read_again()
    {
        var writer = new BundleWriter("core");
        byte[] pixels = new byte[3 * 2 * 4];
        pixels[5] = 200;
        var info = new SpriteInfo { Width = 3, Height = 2, PixelsPerUnit = 4, Min = new Vector2(-1, 2), Flags = SpriteFlags.NoMipmaps };
        writer.AddText("plans", "{\"id\": 1}" + new string(' ', 500));
        writer.AddSprite("plans", info, pixels);
        writer.Save(_folder);

        using var bundle = Bundle.Open("core", _folder);
        Assert.StartsWith("{\"id\": 1}", bundle.ReadText("plans"), StringComparison.Ordinal);
        Assert.True(bundle.TryGetSprite("plans", out SpriteInfo read));
        Assert.Equal(info, read);
        Assert.True(bundle.TryRead(AssetTypes.Sprite, "plans", out byte[]? data));
        Assert.Equal(pixels, data);
        Assert.False(bundle.TryGetSprite("missing", out _));
        Assert.Null(bundle.ReadText("missing"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(40)]
    public void The_error_for_a_damaged_file_names_it(int length)
    {
        var writer = new BundleWriter("core");
        writer.AddText("a", new string('x', 100));
        writer.Save(_folder);
        string path = Path.Combine(_folder, BundleWriter.FileName);
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..length]);
        InvalidDataException e = Assert.Throws<InvalidDataException>(() => Bundle.Open("core", _folder));
        Assert.Contains(path, e.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Two_assets_of_one_type_cannot_share_a_name()
    {
        var writer = new BundleWriter("core");
        writer.AddText("a", "1");
        Assert.Throws<InvalidDataException>(() => writer.AddText("a", "2"));
    }
}
