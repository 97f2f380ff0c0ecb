namespace Engine.Audio;

/// <summary>A sound that sources can play. It stays packed in memory and is unpacked bit by bit while it is heard.</summary>
public sealed class AudioClip
{
    private readonly Func<byte[]>? _read;

    private AudioClip(string name) => Name = name;

    /// <param name="read">Gives what <see cref="QoaCodec"/> made: now, and for each <see cref="Reload"/>.</param>
    public AudioClip(string name, Func<byte[]> read) : this(name, read()) => _read = read;

    /// <param name="packed">See <see cref="QoaCodec"/>.</param>
    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public AudioClip(string name, byte[] packed) : this(name) => Take(packed);

    /// <summary>Reads the user's own music files; the window side knows how. Called on a worker thread.</summary>
    /// <remarks>Gives samples with the channels side by side, and throws with a readable reason.</remarks>
    public static Func<string, (short[] Samples, int Channels, int Rate)>? FileReader { get; set; }

    public string Name { get; }

    /// <summary>Seconds at normal pitch; 0 until the clip is loaded.</summary>
    public float Length => Format.Seconds;

    public bool IsLoaded => Packed is not null;

    /// <summary>Why a file could not be loaded; none while all is well.</summary>
    public string? Error { get; private set; }

    internal byte[]? Packed { get; private set; }

    internal QoaCodec.Format Format { get; private set; }

    /// <summary>Starts to load a music file. The clip is there at once and can be played when it is loaded.</summary>
    public static AudioClip FromFile(string path)
    {
        var clip = new AudioClip(Path.GetFileNameWithoutExtension(path));
        _ = clip.Load(path);
        return clip;
    }

    /// <summary>Gives the memory back. What plays now plays on.</summary>
    public void Unload() => Packed = null;

    /// <summary>Brings back what <see cref="Unload"/> gave up.</summary>
    public void Reload()
    {
        if (!IsLoaded && _read is not null)
            Take(_read());
    }

    private async Task Load(string path)
    {
        try
        {
            Func<string, (short[], int, int)> read = FileReader ?? throw new NotSupportedException("Nothing here can read music files.");
            byte[] packed = await Task.Run(() =>
            {
                (short[] samples, int channels, int rate) = read(path);
                return QoaCodec.Pack(samples, channels, rate);
            });
            Take(packed);
        }
        catch (Exception e)
        {
            Error = e.Message;
        }
    }

    private void Take(byte[] packed)
    {
        Format = QoaCodec.Read(packed);
        Packed = packed;
    }
}
