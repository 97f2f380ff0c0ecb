using System.Runtime.InteropServices;
using Engine.Audio;
using Raylib_cs;

namespace Engine.Window.Audio;

/// <summary>
/// Feeds the mix to the audio device on its own thread, so that slow frames and scene loads cause no dropouts, and the game doesn't wait
/// for a sound server that hangs. Does nothing on a machine without a device.
/// </summary>
public sealed partial class SoundCard : IDisposable
{
    /// <summary>Two buffers of 23 ms: short enough for taps, long enough for a garbage collection.</summary>
    private const int BufferLength = 1024;

    private static readonly TimeSpan s_timeToClose = TimeSpan.FromSeconds(0.5);

    private readonly Thread _thread;
    private volatile bool _isClosing;

    public SoundCard()
    {
        AudioClip.FileReader = ReadFile;
        AudioMixer.Open(true);
        _thread = new Thread(Run) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.Highest };
        _thread.Start();
    }

    /// <summary>Closes the device. If its server doesn't answer, the device is left to the end of the program.</summary>
    public void Dispose()
    {
        _isClosing = true;
        _thread.Join(s_timeToClose);
        AudioMixer.Open(false);
    }

    private void Run()
    {
        SilenceSystem();
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
        {
            Feed();
            Raylib.CloseAudioDevice();
            return;
        }

        AudioMixer.Open(false);
        const string Notice = "There is no sound card; the game is silent.";
        Log.Info(Notice);
        Console.WriteLine(Notice);
    }

    /// <summary>The system's sound library prints an error for every missing device, which is of no use to a player.</summary>
    private static unsafe void SilenceSystem()
    {
        try
        {
            _ = SetErrorHandler(&Ignore);
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException)
        {
            // Without the library there are no messages to suppress.
        }
    }

    // The native caller also passes a format string and its arguments, which are ignored.
    [UnmanagedCallersOnly]
    private static void Ignore()
    {
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static unsafe partial int SetErrorHandler(delegate* unmanaged<void> handler);

    private unsafe void Feed()
    {
        Raylib.SetAudioStreamBufferSizeDefault(BufferLength);
        AudioStream stream = Raylib.LoadAudioStream(AudioMixer.Rate, 32, 2);
        float[] samples = new float[BufferLength * 2];
        Raylib.PlayAudioStream(stream);
        while (!_isClosing)
        {
            if (!Raylib.IsAudioStreamProcessed(stream))
            {
                Thread.Sleep(4);
                continue;
            }

            AudioMixer.Fill(samples);
            fixed (float* data = samples)
                Raylib.UpdateAudioStream(stream, data, BufferLength);
        }

        Raylib.UnloadAudioStream(stream);
    }

    private static unsafe (short[] Samples, int Channels, int Rate) ReadFile(string path)
    {
        Wave wave = Raylib.LoadWave(path);
        try
        {
            if (!Raylib.IsWaveValid(wave))
                throw new InvalidDataException($"{Path.GetFileName(path)} is no music file that can be played.");
            Raylib.WaveFormat(ref wave, (int)wave.SampleRate, 16, Math.Min((int)wave.Channels, 2));
            short[] samples = new short[wave.SampleCount * wave.Channels];
            Marshal.Copy((nint)wave.Data, samples, 0, samples.Length);
            return (samples, (int)wave.Channels, (int)wave.SampleRate);
        }
        finally
        {
            Raylib.UnloadWave(wave);
        }
    }
}
