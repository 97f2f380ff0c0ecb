namespace Engine.Drawing;

/// <summary>What turns lists of quads into a picture. Without a window there is none, and nothing is drawn.</summary>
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

    /// <summary>Copies pixels into a texture page. Level 0 is the picture itself, each further level half as large.</summary>
    public abstract void Upload(int page, int level, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>Sets the 256 colours that the greys of a figure turn into.</summary>
    public abstract void WritePalette(int row, ReadOnlySpan<uint> colours);

    public abstract void Clear(in View view, Colour colour);

    public abstract void Draw(DrawList list, in View view);

    /// <summary>Tints what the view shows so far.</summary>
    public abstract void Draw(Atmosphere atmosphere, in View view);

    /// <summary>Makes the texture behind a render target; the result is kept for the other calls.</summary>
    public abstract object CreateTarget(int width, int height);

    public abstract void DeleteTarget(object target);

    /// <summary>Premultiplied pixels, top row first.</summary>
    public abstract byte[] Read(object? target, int width, int height);

    /// <summary>Copies what a target shows into a texture page.</summary>
    public abstract void Copy(object target, int width, int height, int page, int x, int y);
}
