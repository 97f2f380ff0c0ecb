using System.Collections.Concurrent;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <summary>Reads, saves and loads captured portraits.</summary>
internal static class PortraitCapture
{
    private static readonly ConcurrentDictionary<string, Task> s_writing = [];

    public static Sprite Empty(string name, (int Width, int Height) size) =>
        Sprite.FromPixels(name, size.Width, size.Height, new byte[size.Width * size.Height * 4]);

    /// <summary>Copies the render target into a sprite of the same size; encodes and writes the file on another thread.</summary>
    /// <param name="filePath">Null for a picture that isn't kept.</param>
    public static void Take(RenderTarget from, Sprite into, string? filePath)
    {
        // Nothing is rendered without a window, and a blank file would hide the face permanently.
        if (GraphicsDevice.Current is null)
            return;
        byte[] pixels = from.Read();
        into.Update(pixels);
        if (filePath is null)
            return;
        Task before = WhenWritten(filePath);
        s_writing[filePath] = Task.Run(async () =>
        {
            await before.ConfigureAwait(continueOnCapturedContext: false);
            Write(filePath, into.Info.Width, into.Info.Height, pixels);
        });
    }

    /// <summary>Completes when no write to the file is pending.</summary>
    public static Task WhenWritten(string? filePath) =>
        filePath is null ? Task.CompletedTask : s_writing.GetValueOrDefault(filePath, Task.CompletedTask);

    /// <summary>Completes when no write to any file is pending.</summary>
    public static Task WhenAllWritten() => Task.WhenAll(s_writing.Values);

    /// <summary>Null if the file is missing or corrupt; the portrait is then captured again.</summary>
    public static Sprite? Load(string filePath)
    {
        if (!File.Exists(filePath))
            return null;
        try
        {
            byte[] pixels = Png.Decode(File.ReadAllBytes(filePath), out int width, out int height);
            return Sprite.FromPixels("avatar_" + Path.GetFileNameWithoutExtension(filePath), width, height, pixels);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"The portrait {filePath} can't be read and is made again: {error.Message}");
            return null;
        }
    }

    private static void Write(string filePath, int width, int height, byte[] pixels)
    {
        try
        {
            SafeFile.WriteAllBytes(filePath, Png.Encode(width, height, pixels));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CrashReporter.Log(error.Message);
        }
    }
}
