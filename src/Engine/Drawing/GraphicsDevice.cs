namespace Engine.Drawing;

/// <summary>Renders draw lists. Without a window there is no device, and nothing is drawn.</summary>
public abstract class GraphicsDevice
{
    private static GraphicsDevice? s_current;

    public static GraphicsDevice? Current
    {
        get => s_current;
        set
        {
            s_current = value;
            TexturePages.Restart();
            Palette.WriteAll();
        }
    }

    /// <summary>Copies pixels into a mip level of a texture page. Level 0 is full size.</summary>
    public abstract void Upload(int page, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>Sets the 256 colours that the greys of a figure are mapped to.</summary>
    public abstract void WritePalette(int row, ReadOnlySpan<uint> colours);

    public abstract void Clear(in View view, Colour colour);

    public abstract void Draw(DrawList list, in View view);

    /// <summary>Applies the atmosphere to what has been drawn in the view so far.</summary>
    public abstract void Draw(Atmosphere atmosphere, in View view);

    /// <summary>Creates the texture of a render target and returns the handle that the other methods take.</summary>
    public abstract object CreateTarget(int width, int height);

    public abstract void DeleteTarget(object target);

    /// <summary>Premultiplied pixels, top row first.</summary>
    public abstract byte[] Read(object? target, int width, int height);

    /// <summary>Copies a render target's contents into a texture page.</summary>
    public abstract void Copy(object target, int width, int height, int page, int x, int y);
}
