namespace Engine.Audio;

/// <summary>A sound that sources can play. It stays compressed in memory and is decoded during playback.</summary>
public sealed class AudioClip
{
    private readonly Func<byte[]>? _read;

    private AudioClip(string name) => Name = name;

    /// <param name="read">Returns the <see cref="QoaCodec"/> data. Called now and on each <see cref="Reload"/>.</param>
    public AudioClip(string name, Func<byte[]> read) : this(name, read()) => _read = read;

    /// <param name="packed">See <see cref="QoaCodec"/>.</param>
    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public AudioClip(string name, byte[] packed) : this(name) => Take(packed);

    /// <summary>Decodes the user's own music files; set by the window layer. Called on a worker thread.</summary>
    /// <remarks>Returns interleaved samples, or throws with a readable message.</remarks>
    public static Func<string, (short[] Samples, int Channels, int Rate)>? FileReader { get; set; }

    public string Name { get; }

    /// <summary>Seconds at normal pitch; 0 until the clip is loaded.</summary>
    public float Length => Format.Seconds;

    public bool IsLoaded => Packed is not null;

    /// <summary>Why the file failed to load, or null.</summary>
    public string? Error { get; private set; }

    internal byte[]? Packed { get; private set; }

    internal QoaCodec.Format Format { get; private set; }

    /// <summary>Starts loading a music file in the background. The clip can be played once it has loaded.</summary>
    public static AudioClip FromFile(string path)
    {
        var clip = new AudioClip(Path.GetFileNameWithoutExtension(path));
        _ = clip.Load(path);
        return clip;
    }

    /// <summary>Frees the audio data. Playback in progress continues.</summary>
    public void Unload() => Packed = null;

    /// <summary>Loads the data again after <see cref="Unload"/>.</summary>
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
        catch (Exception error)
        {
            Error = error.Message;
        }
    }

    private void Take(byte[] packed)
    {
        Format = QoaCodec.Read(packed);
        Packed = packed;
    }
}
