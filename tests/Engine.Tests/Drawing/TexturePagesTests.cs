using System.Numerics;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public sealed class TexturePagesTests : IDisposable
{
    public TexturePagesTests() => GraphicsDevice.Current = new FakeDevice();

    public void Dispose()
    {
        TexturePages.IsImmediate = false;
        GraphicsDevice.Current = null;
    }

    private static Sprite Stored(int width, int height, SpriteFlags flags = SpriteFlags.None) =>
        new("stored", Sprite.InfoFor(width, height, 1, default, flags), () => new MemoryStream(new byte[width * height * 4]));

    [Fact]
    public void Atlas_cells_never_overlap_and_are_freed_completely()
    {
        var room = new AtlasPacker(512);
        var random = new Random(1);
        var inside = new List<(int X, int Y, int Width, int Height)>();
        for (int i = 0; i < 5000; i++)
        {
            int width = random.Next(1, 90), height = random.Next(1, 90);
            if (random.Next(3) > 0 && room.TryTake(width, height, out int x, out int y))
            {
                Assert.True(x + width <= 512 && y + height <= 512);
                Assert.DoesNotContain(inside, o => x < o.X + o.Width && o.X < x + width && y < o.Y + o.Height && o.Y < y + height);
                inside.Add((x, y, width, height));
            }
            else if (inside.Count > 0)
            {
                int leaving = random.Next(inside.Count);
                room.Give(inside[leaving].X, inside[leaving].Y, inside[leaving].Width);
                inside.RemoveAt(leaving);
            }
        }

        Assert.True(inside.Count > 40);
        foreach ((int X, int Y, int Width, int Height) left in inside)
            room.Give(left.X, left.Y, left.Width);
        Assert.True(room.TryTake(512, 512, out _, out _));
    }

    [Fact]
    public void A_sprite_loads_in_the_background()
    {
        Sprite sprite = Stored(30, 20);
        Assert.True(TexturePages.Find(sprite).IsEmpty);
        Assert.True(TexturePages.IsLoading);
        for (int i = 0; i < 500 && !TexturePages.Request(sprite); i++)
        {
            Thread.Sleep(1);
            TexturePages.BeginFrame();
        }

        PageRegion region = TexturePages.Find(sprite);
        Assert.Equal(30, (region.U1 - region.U0) * TexturePages.PageSize, 0.01);
        Assert.Equal(20, (region.V1 - region.V0) * TexturePages.PageSize, 0.01);
        Assert.False(TexturePages.IsLoading);
    }

    [Fact]
    public void Nothing_waits_for_the_sprites_of_a_closed_window()
    {
        TexturePages.Find(Stored(30, 20));
        GraphicsDevice.Current = null;
        Assert.False(TexturePages.IsLoading);
    }

    [Fact]
    public void The_least_recently_drawn_sprite_is_evicted()
    {
        TexturePages.IsImmediate = true;
        Sprite[] sprites = Enumerable.Range(0, TexturePages.MaxPages * 4 + 4).Select(_ => Stored(1000, 1000)).ToArray();
        foreach (Sprite sprite in sprites)
        {
            TexturePages.BeginFrame();
            TexturePages.Find(sprites[0]);
            Assert.False(TexturePages.Find(sprite).IsEmpty);
        }

        Assert.Equal(TexturePages.MaxPages, TexturePages.PagesInUse);
        Assert.False(sprites[0].Region.IsEmpty);
        Assert.True(sprites[1].Region.IsEmpty);
        Assert.False(sprites[^20].Region.IsEmpty);

        // The UI needs a page with different mip levels, and takes over the least recently used one.
        TexturePages.BeginFrame();
        TexturePages.BeginFrame();
        Assert.False(TexturePages.Find(Stored(1500, 1500, SpriteFlags.NoMipmaps)).IsEmpty);
    }

    [Theory]
    [InlineData(8, 4000)] // a minute in a small house
    [InlineData(36, 400)] // some seconds in a house that fills the usual pages
    public void Sprites_long_unseen_leave_before_a_page_is_added(int count, int framesUnseen)
    {
        TexturePages.IsImmediate = true;
        foreach (Sprite old in Enumerable.Range(0, count).Select(_ => Stored(1000, 1000)))
            TexturePages.Find(old);
        int before = TexturePages.PagesInUse;
        for (int frame = 0; frame < framesUnseen; frame++)
            TexturePages.BeginFrame();
        foreach (Sprite seen in Enumerable.Range(0, count).Select(_ => Stored(1000, 1000)))
            Assert.False(TexturePages.Find(seen).IsEmpty);

        Assert.Equal(before, TexturePages.PagesInUse);
    }

    [Fact]
    public void Large_sprites_get_a_page_when_each_holds_a_small_one_in_view()
    {
        TexturePages.IsImmediate = true;
        Sprite[] sprites = Enumerable.Range(0, (TexturePages.MaxPages - 1) * 4).Select(_ => Stored(1000, 1000)).ToArray();
        Sprite[] seen = sprites.Where((_, i) => i % 4 == 0).ToArray();
        Sprite[] large = [Stored(1900, 1900), .. Enumerable.Range(0, 3).Select(_ => Stored(1900, 1900, SpriteFlags.NoMipmaps))];
        foreach (Sprite sprite in sprites)
            TexturePages.Find(sprite);

        for (int frame = 0; frame < 5; frame++)
        {
            TexturePages.BeginFrame();
            Assert.DoesNotContain(seen, sprite => TexturePages.Find(sprite).IsEmpty);
            Array.ForEach(large, sprite => TexturePages.Find(sprite));
        }

        Assert.DoesNotContain(large, sprite => sprite.Region.IsEmpty);
    }

    [Fact]
    public void A_sprite_larger_than_a_page_is_downscaled()
    {
        TexturePages.IsImmediate = true;
        Assert.False(TexturePages.Find(Stored(5001, 300)).IsEmpty);
    }

    [Fact]
    public void An_unreadable_sprite_is_reported_once_and_stays_invisible()
    {
        TexturePages.IsImmediate = true;
        int reads = 0;
        var broken = new Sprite("broken", Sprite.InfoFor(
            8,
            8,
            1,
            default,
            SpriteFlags.None), () => throw new InvalidDataException($"{++reads}"));
        Assert.True(TexturePages.Find(broken).IsEmpty);
        Assert.True(TexturePages.Find(broken).IsEmpty);
        Assert.Equal(1, reads);
    }

    [Fact]
    public void A_sub_sprite_is_clamped_to_the_stored_pixels()
    {
        // 100 x 100 units, of which the lower 80 hold pixels.
        SpriteInfo info = Sprite.InfoFor(200, 160, 2, default, SpriteFlags.None);
        info.FullSize = new Vector2(100, 100);
        var whole = new Sprite("person", info, () => new MemoryStream(new byte[200 * 160 * 4]));
        Sprite part = whole.Part(new Rect(0, 20, 100, 75), new Vector2(0.5f, 0.5f), pixelsPerUnit: 1);
        Assert.Equal(new Rect(-100, -75, 200, 150), part.Full);
        Assert.Equal(new Rect(-100, -75, 200, 120), part.Drawn);

        TexturePages.IsImmediate = true;
        PageRegion all = TexturePages.Find(whole), some = TexturePages.Find(part);
        Assert.Equal(all.V0, some.V0, 5);
        Assert.Equal(0.75f, (some.V1 - some.V0) / (all.V1 - all.V0), 3);
    }
}
