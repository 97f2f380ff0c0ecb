using Engine;
using Engine.Drawing;
using Engine.Window;

namespace Window.Tests;

/// <summary>What the window shows.</summary>
internal sealed class Shot(int width, int height, byte[] pixels)
{
    /// <summary>A window of 1280 x 720 in which textures appear at once.</summary>
    public static GameWindow OpenWindow()
    {
        var window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem);
        TexturePages.IsImmediate = true;
        return window ?? throw new InvalidOperationException(problem);
    }

    public static Shot Take(GameWindow window) => new((int)Screen.Width, (int)Screen.Height, window.Capture());

    /// <summary>The colour at a place counted from the lower left corner.</summary>
    public Colour At(float x, float y)
    {
        int at = ((height - 1 - (int)y) * width + (int)x) * 4;
        return new Colour(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f);
    }

    /// <summary>Pixels of one row, counted from the upper left corner.</summary>
    public ReadOnlySpan<byte> Row(int x, int y, int length) => pixels.AsSpan((y * width + x) * 4, length * 4);

    public void Shows(string expected, float x, float y, int tolerance = 3)
    {
        Colour wanted = Colour.Parse(expected), seen = At(x, y);
        float away = MathF.Max(MathF.Abs(wanted.R - seen.R), MathF.Max(MathF.Abs(wanted.G - seen.G), MathF.Abs(wanted.B - seen.B)));
        Assert.True(away * 255 <= tolerance, $"({x}, {y}) is {seen}, not {expected}.");
    }

    /// <summary>Keeps the picture for a person to look at.</summary>
    public void Save(string path) => File.WriteAllBytes(path, Png.Encode(width, height, pixels));

    /// <summary>Saves it in "built/shots", for whoever wants to see what the player sees.</summary>
    public void Keep(string name)
    {
        string folder = Directory.CreateDirectory(Path.Combine(HeadlessGame.ContentFolder, "..", "shots")).FullName;
        Save(Path.Combine(folder, name + ".png"));
    }
}
