using Engine.Audio;

namespace Engine.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    private readonly ManualClock _clock = new();

    public AudioTests() => Clock.Source = _clock;

    public void Dispose()
    {
        AudioMixer.Open(false);
        World.Clear();
        Clock.Source = new DeviceClock();
    }

    private static short[] Tone(double hertz, int length, int rate = AudioMixer.Rate) =>
        [.. Enumerable.Range(0, length).Select(i => (short)(12000 * Math.Sin(Math.Tau * hertz * i / rate)))];

    private static AudioClip Clip(double hertz = 441, int length = AudioMixer.Rate) =>
        new("tone", QoaCodec.Pack(Tone(hertz, length), 1, AudioMixer.Rate));

    private static AudioSource Source(AudioClip clip)
    {
        AudioSource source = new SceneObject("source").Add<AudioSource>();
        source.Clip = clip;
        return source;
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(1, 5120)]
    [InlineData(2, 12345)]
    public void Encoded_sounds_keep_their_length_and_approximate_their_samples(int channels, int length)
    {
        short[] samples =
            [.. Tone(440, length).Zip(Tone(700, length)).SelectMany(p => channels == 1 ? new[] { p.First } : [p.First, p.Second])];
        byte[] packed = QoaCodec.Pack(samples, channels, 22050);
        QoaCodec.Format format = QoaCodec.Read(packed);
        Assert.Equal(new QoaCodec.Format(length, channels, 22050), format);

        short[] part = new short[QoaCodec.PartLength * channels];
        int done = 0;
        for (int i = 0; done < length; i++)
        {
            int count = QoaCodec.Unpack(packed, format, i, part);
            for (int j = 0; j < count * channels; j++)
                Assert.InRange(part[j] - samples[done * channels + j], -250, 250);
            done += count;
        }

        Assert.Throws<InvalidDataException>(() => QoaCodec.Read(packed.AsSpan(..^8)));
    }

    [Fact]
    public void Playing_follows_the_clock_through_pauses_and_pitch()
    {
        AudioSource source = Source(Clip());
        source.Play();
        _clock.Advance(0.6);
        Assert.True(source.IsPlaying);
        source.Pause();
        Assert.False(source.IsPlaying);
        _clock.Advance(5);
        source.Resume();
        Assert.True(source.IsPlaying);
        source.Pitch = 2;
        _clock.Advance(0.19);
        Assert.True(source.IsPlaying);
        _clock.Advance(0.02);
        Assert.False(source.IsPlaying);

        source.Loop = true;
        source.Play();
        _clock.Advance(100);
        Assert.True(source.IsPlaying);
        source.Owner.SetActive(false);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_plays_seamlessly_and_ends_without_a_click()
    {
        AudioMixer.Open(true);
        AudioSource source = Source(Clip(441, 100 * 52)); // ends inside its second part
        source.Loop = true;
        source.Pan = 1;
        source.Play();
        float[] heard = new float[512 * 2];
        float before = 0, step = 0;
        for (int i = 0; i < 40; i++)
        {
            if (i == 35)
                source.Stop();
            AudioMixer.Fill(heard);
            for (int j = 0; j < heard.Length; j += 2)
            {
                Assert.Equal(0, heard[j]);
                step = Math.Max(step, Math.Abs(heard[j + 1] - before));
                before = heard[j + 1];
            }
        }

        Assert.InRange(step, 0.01f, 0.03f);
        Assert.Equal(0, before);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.4, 0.2f)]
    public void What_is_stopped_fades_out_unless_it_has_just_begun(double played, float loudness)
    {
        AudioMixer.Open(true);
        AudioSource source = Source(Clip());
        source.FadeOut = 0.4f;
        source.Play();
        _clock.Advance(played);
        source.Stop();
        float[] heard = new float[AudioMixer.Rate / 5 * 2];
        AudioMixer.Fill(heard);
        Assert.Equal(loudness, heard[^400..].Max(), 0.02f);
        AudioMixer.Fill(heard);
        AudioMixer.Fill(heard);
        Assert.Equal(0, heard.Max());
    }

    [Fact]
    public void Equal_loops_that_begin_together_do_not_add_up_in_step()
    {
        RandomSource.SeedAll(1);
        AudioMixer.Open(true);
        for (int i = 0; i < 13; i++)
        {
            AudioSource source = Source(Clip());
            source.Volume = 0.1f;
            source.Loop = true;
            source.Play();
        }

        float[] heard = new float[2048];
        AudioMixer.Fill(heard);
        AudioMixer.Fill(heard);
        // In step they would reach 0.48.
        Assert.InRange(heard.Max(), 0.01f, 0.25f);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0.37f)]
    public void After_a_pause_of_the_device_only_what_still_plays_is_heard(bool isLoop, float loudness)
    {
        AudioMixer.Open(true);
        for (int i = 0; i < 10; i++)
        {
            AudioSource source = Source(Clip());
            source.Loop = isLoop && i == 0;
            source.Play();
            _clock.Advance(2);
        }

        float[] heard = new float[2048];
        AudioMixer.Fill(heard);
        AudioMixer.Fill(heard);
        Assert.Equal(loudness, heard.Max(), 0.02f);
    }

    [Fact]
    public void Master_volume_scales_the_mix_and_many_sounds_stay_in_range()
    {
        AudioMixer.Open(true);
        for (int i = 0; i < 10; i++)
            Source(Clip()).Play();
        float[] heard = new float[2048];
        AudioMixer.Fill(heard);
        Assert.InRange(heard.Max(), 0.9f, 1f);
        AudioMixer.Volume = 0;
        AudioMixer.Fill(heard);
        AudioMixer.Fill(heard);
        Assert.All(heard, v => Assert.Equal(0, v));
        AudioMixer.Volume = 1;
    }

    [Fact]
    public void A_music_file_loads_in_the_background_or_reports_an_error()
    {
        AudioClip.FileReader = path => path == "song.ogg" ? (Tone(440, 22050), 1, 44100) : throw new InvalidDataException("no song");
        AudioClip song = AudioClip.FromFile("song.ogg"), wrong = AudioClip.FromFile("letter.txt");
        Assert.True(SpinWait.SpinUntil(() => song.IsLoaded && wrong.Error is not null, 5000));
        Assert.Equal(0.5f, song.Length);
        Assert.Equal("no song", wrong.Error);
        Assert.False(wrong.IsLoaded);
    }
}
