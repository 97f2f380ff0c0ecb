using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Household;

namespace Game.Tests.Presentation.Sound;

public sealed class SoundControllerTests : IClassFixture<TestHouse>, IDisposable
{
    private readonly TestHouse _house;

    public SoundControllerTests(TestHouse house)
    {
        _house = house;
        SoundController.SetSFXVolume(1);
        SoundController.StopAllSFX();
        _house.Live(0.1);
    }

    public void Dispose()
    {
        SoundController.SetSFXVolume(1);
        SoundController.StopAllSFX();
    }

    [Fact]
    public void A_full_pool_reuses_the_source_that_ends_first_for_a_sound_of_equal_priority()
    {
        for (int i = 0; i < 23; i++)
            Assert.NotNull(SoundController.Play("Fire"));
        SoundSource first = SoundController.Play("Thunder")!;
        _house.Live(0.5);
        SoundSource second = SoundController.Play("Thunder")!;
        SoundInfo thunder = first.soundInfo!;

        Assert.Null(SoundController.Play("StepWood"));
        Assert.Same(first, SoundController.Play("Lightning"));
        Assert.Equal(("Lightning", "Thunder"), (first.soundInfo!.ID, second.soundInfo!.ID));
        Assert.Equal(1, thunder.References);
        SoundController.StopAllSFX();
        _house.Live(0.1);
        Assert.Equal(0, thunder.References);
    }

    [Fact]
    public void Unused_sounds_are_unloaded_and_reloaded_on_demand()
    {
        SoundInfo thunder = SoundController.Play("Thunder")!.soundInfo!;
        _house.Live(70);
        Assert.False(thunder.LoadedInMemory);
        SoundSource source = SoundController.Play("Thunder")!;
        _house.Live(0.1);
        Assert.True(source.audioSource.IsPlaying);
    }

    [Fact]
    public void Without_volume_everything_falls_silent_and_stays_so_after_a_restart()
    {
        SoundSource fire = SoundController.Play("Fire")!;
        SoundController.SetSFXVolume(0);
        _house.Live(0.1);
        Assert.False(fire.Playing);
        Assert.Null(SoundController.PlayEffect("Coin"));
        Assert.Equal(0, GameSave.Settings!.sfx);
    }

    [Fact]
    public void Of_many_torches_the_nearest_are_heard_and_again_when_effects_come_back()
    {
        SceneObject ear = new("Ear") { Tag = "MainCamera" }, street = new("Street");
        ear.Add<Camera>();
        for (int i = 0; i < 30; i++)
        {
            var torch = new SceneObject("Torch", street.Transform);
            torch.Transform.Position = new Vector3(100 * i, 0, 0);
            torch.Add(new LastingSound { EffectCollection = "Fire" });
        }

        int[] Heard() =>
        [
            .. World.FindAll<SoundSource>().Where(source => source.Playing && source.soundInfo!.ID == "Fire")
                .Select(source => (int)source.Transform.Position.X).Order(),
        ];
        _house.Live(1);
        Assert.Equal([0, 100, 200], Heard());

        SoundController.SetSFXVolume(0);
        SoundController.SetSFXVolume(1);
        _house.Live(1);
        Assert.Equal([0, 100, 200], Heard());

        ear.Transform.Position = new Vector3(3000, 0, 0);
        _house.Live(2);
        Assert.Equal([2700, 2800, 2900], Heard());
        EngineObject.DestroyNow(street);
        EngineObject.DestroyNow(ear);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(100, 1, 0.94f)]
    [InlineData(-100000, 0.25f, -1)]
    public void Far_sounds_are_quieter_and_come_from_their_side_but_never_vanish(float x, float volume, float pan)
    {
        SceneObject ear = new("Ear");
        ear.Add<Camera>().OrthographicSize = 400;
        SoundSource source = SoundController.Play("Fire", new Vector3(x, 0, 0), ear, keep_updated: true, ignoreLoc: false, 1, 0, 1, out _)!;
        _house.Live(0.1);
        Assert.Equal(volume, source.audioSource.Volume, 2);
        Assert.Equal(pan, source.audioSource.Pan, 2);
        EngineObject.DestroyNow(ear);
    }

    [Theory]
    [InlineData(256, -0.75)]
    [InlineData(320, -0.6)]
    [InlineData(1024, -0.19)]
    public void What_is_seen_at_the_left_edge_is_heard_more_from_the_left_at_each_zoom(float size, float pan)
    {
        SceneObject ear = new("Ear") { Tag = "MainCamera" };
        Camera camera = ear.Add<Camera>();
        camera.OrthographicSize = size;
        SoundController.FitToView(size);
        Vector3 edge = new(camera.Visible.X, 0, 0);
        SoundSource source = SoundController.Play("Fire", edge, ear, keep_updated: true, ignoreLoc: false, 1, 0, 1, out _)!;
        _house.Live(0.1);
        Assert.Equal(pan, source.audioSource.Pan, 2);
        EngineObject.DestroyNow(ear);
        SoundController.GlobalDropoff = 1;
        SoundController.GlobalDropat = 0;
    }

    [Fact]
    public void Particles_are_heard_from_the_first_to_the_last()
    {
        var sparks = new SceneObject("Sparks");
        ParticleSystem particles = sparks.Add<ParticleSystem>();
        particles.Frames = [Sprite.FromPixels("spark", 1, 1, new byte[4])];
        sparks.Add(new ParticleSoundPlayer { EffectCollection = "Fire" });
        int Heard() => World.FindAll<SoundSource>().Count(source => source.Playing && source.soundInfo!.ID == "Fire");

        _house.Live(0.1);
        particles.Emit(Vector2.Zero);
        particles.Emit(Vector2.Zero);
        _house.Live(0.5);
        Assert.Equal(1, Heard());
        _house.Live(1);
        Assert.Equal(0, Heard());
        EngineObject.DestroyNow(sparks);
    }

    [Fact]
    public void The_players_own_music_takes_over_from_a_tune()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllBytes(Path.Combine(folder, "Our song.wav"),
            [.. "RIFF\x2c\0\0\0WAVEfmt \x10\0\0\0\x01\0\x01\0\x40\x1f\0\0\x40\x1f\0\0\x01\0\x08\0data\x08\0\0\0\0\0\0\0\0\0\0\0"u8]);
        SoundController.DeviceMusicFolder = folder;
        SoundController.AddDeviceMusic();
        SoundController.SetMusicVolume(0.5f);
        MusicController.Instance.PlayMusicByIndex(0);

        string song = SoundController.GetMusicDefs()!.Single(definition => definition.name == "Our song").id;
        MusicController.Instance.PlayMusicById(song);

        Assert.Equal(song, SoundController.GetCurrentMusicID());
        SoundController.StopAllMusic();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void One_tune_follows_another()
    {
        SoundController.SetMusicVolume(0.5f);
        MusicController.Instance.PlayMusicByIndex(0);
        for (int i = 0; i < 5; i++)
        {
            string before = SoundController.GetCurrentMusicID();
            SoundController.StopAllMusic();
            _house.Live(0.1);
            Assert.True(SoundController.IsPlayingMusic());
            Assert.NotEqual(before, SoundController.GetCurrentMusicID());
        }
    }
}
