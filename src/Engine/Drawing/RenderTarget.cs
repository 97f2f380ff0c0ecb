using Engine.Assets;

namespace Engine.Drawing;

/// <summary>A picture that a camera draws: for portraits, previews and scenes inside a window.</summary>
public sealed class RenderTarget : IDisposable
{
    private object? _texture;

    /// <param name="pixelsPerUnit">More than one makes a finer picture of the same size.</param>
    public RenderTarget(string name, int width, int height, float pixelsPerUnit = 1)
    {
        Width = width;
        Height = height;
        Picture = new Sprite(name, Sprite.InfoFor(width, height, pixelsPerUnit, default, SpriteFlags.NoMipmaps), () => new byte[width * height * 4])
        {
            IsInMemory = true,
            IsPinned = true,
        };
    }

    /// <summary>Off for a picture that is only read: it then needs no room among the game's other pictures.</summary>
    public bool IsShown { get; init; } = true;

    public int Width { get; }

    public int Height { get; }

    /// <summary>What was drawn last, to be shown like any other sprite.</summary>
    public Sprite Picture { get; }

    /// <summary>The window's own texture, made on first use.</summary>
    public object? Texture => _texture ??= GraphicsDevice.Current?.CreateTarget(Width, Height);

    /// <summary>Premultiplied red, green, blue, alpha; top row first. All clear when there is no window.</summary>
    public byte[] Read() => Texture is { } texture ? GraphicsDevice.Current!.Read(texture, Width, Height) : new byte[Width * Height * 4];

    public void Dispose()
    {
        Picture.Release();
        if (_texture is not null)
            GraphicsDevice.Current?.DeleteTarget(_texture);
        _texture = null;
    }

    /// <summary>Brings what was drawn into the texture pages.</summary>
    internal void Publish()
    {
        if (!IsShown)
            return;
        TexturePages.Find(Picture);
        if (Picture.Cell is { } cell && _texture is not null)
            GraphicsDevice.Current?.Copy(_texture, Width, Height, cell.Page, cell.X + 2, cell.Y + 2);
    }
}
