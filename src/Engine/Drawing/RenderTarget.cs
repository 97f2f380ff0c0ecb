using Engine.Assets;

namespace Engine.Drawing;

/// <summary>An off-screen texture that a camera draws into: for portraits, previews and scenes inside a window.</summary>
public sealed class RenderTarget : IDisposable
{
    private object? _texture;

    /// <param name="pixelsPerUnit">Values above 1 give a higher resolution at the same size.</param>
    public RenderTarget(string name, int width, int height, float pixelsPerUnit = 1)
    {
        Width = width;
        Height = height;
        Picture = new Sprite(
            name,
            Sprite.InfoFor(width, height, pixelsPerUnit, default, SpriteFlags.NoMipmaps),
            () => new MemoryStream(new byte[width * height * 4]))
        {
            IsInMemory = true,
            IsPinned = true,
        };
    }

    /// <summary>Set to false if the pixels are only read back: the target then takes no space in the texture pages.</summary>
    public bool IsShown { get; init; } = true;

    public int Width { get; }

    public int Height { get; }

    /// <summary>The last rendered frame, as a sprite.</summary>
    public Sprite Picture { get; }

    /// <summary>The device's texture handle, created on first use.</summary>
    public object? Texture => _texture ??= GraphicsDevice.Current?.CreateTarget(Width, Height);

    /// <summary>Premultiplied red, green, blue, alpha; top row first. Fully transparent when there is no window.</summary>
    public byte[] Read() => Texture is { } texture ? GraphicsDevice.Current!.Read(texture, Width, Height) : new byte[Width * Height * 4];

    public void Dispose()
    {
        Picture.Release();
        if (_texture is not null)
            GraphicsDevice.Current?.DeleteTarget(_texture);
        _texture = null;
    }

    /// <summary>Copies the rendered frame into the texture pages.</summary>
    internal void Publish()
    {
        if (!IsShown)
            return;
        TexturePages.Find(Picture);
        if (Picture.Cell is { } cell && _texture is not null)
            GraphicsDevice.Current?.Copy(_texture, Width, Height, cell.Page, cell.X + 2, cell.Y + 2);
    }
}
