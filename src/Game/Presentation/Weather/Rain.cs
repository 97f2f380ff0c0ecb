using System.Collections;
using System.Numerics;
using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>Rain with its splashes and its sound, and the lightning of a storm.</summary>
public sealed class Rain : WeatherEffect
{
    /// <summary>Particles per second for a reference area of sky.</summary>
    public readonly record struct PfxSettings(float SplashParticlesRate, float DropParticlesRate)
    {
        public static PfxSettings Lerp(PfxSettings from, PfxSettings to, float t)
        {
            t = Math.Clamp(t, 0, 1);
            return new PfxSettings(
                float.Lerp(from.SplashParticlesRate, to.SplashParticlesRate, t),
                float.Lerp(from.DropParticlesRate, to.DropParticlesRate, t));
        }
    }

    private const float LeastIntensity = 0.01f;

    /// <summary>There is no lightning before the sky is dark.</summary>
    private const float LeastForLightning = 0.5f;

    private const string Sound = "Rain";

    /// <summary>The falling rain, and where it hits the ground.</summary>
    public ParticleSystem _rainParticles = null!, _dropsParticles = null!;

    public PfxSettings _pfxSettingsMin, _pfxSettingsMax = new(100, 100);

    public Colour _flashColor = new(0.88f, 0.94f, 1, 0.6f);

    /// <summary>Seconds.</summary>
    public float _minTimeBetweenFlashes = 5, _maxTimeBetweenFlashes = 15, _flashFadeTime = 0.2f;

    /// <summary>Thunder follows its flash by so many seconds.</summary>
    public float _lightningSoundDelayMin = 0.1f, _lightningSoundDelayMax = 0.3f;

    private SoundSource? _rainSourceSource;
    private double _nextFlashTime;

    private static Atmosphere Screen => FullScreenFx.Instance.ScreenMaterial;

    [Cheat("Lightning", "Weather")]
    public static void FlashCheat() => World.Find<Rain>()?.Flash();

    protected override void OnStart() => Screen.Flash = Colour.Clear;

    protected override void OnFrame()
    {
        float intensity = IntensityIn(EWeather.Raining, EWeather.Stormy);
        if (intensity < LeastIntensity)
        {
            StopRain();
            return;
        }

        PlaySound(Math.Clamp(0.5f * intensity, 0, 1));
        if (WeatherManager.Current == EWeather.Stormy && intensity >= LeastForLightning && Clock.Now > _nextFlashTime)
        {
            _nextFlashTime = Clock.Now + RandomSource.Looks.Range(_minTimeBetweenFlashes, _maxTimeBetweenFlashes);
            Flash();
        }

        var rates = PfxSettings.Lerp(_pfxSettingsMin, _pfxSettingsMax, intensity);
        SetSplashParticlesSettings(rates);
        SetDropParticleSettings(rates);
    }

    protected override void OnDisabled() => StopRain();

    private void Flash()
    {
        StartRoutine(CoLightingFlash());
        if (FindMeadow() is not { } ground)
            return;
        var cloud = new Vector3(ground.X + RandomSource.Looks.Range(-0.2f, 0.2f) * Half.X, Middle.Y + Half.Y * 1.1f, -10);
        if (EffectsController.SpawnLightning(
            cloud,
            new Vector3(ground, -10),
            _flashColor.WithAlpha(1),
            _flashFadeTime,
            0.2f,
            0.4f,
            autoRandomize: true,
            0.05f,
            4,
            Half.Y / 200) is { } bolt)
        {
            bolt.IsSelfLit = true;
            bolt.SortingOrder = WeatherMaker.Order;
        }
    }

    private void SetSplashParticlesSettings(PfxSettings rates)
    {
        Place(_dropsParticles, Vector2.Zero);
        _dropsParticles.Box = 2 * Half;
        _dropsParticles.SetEmissionRate(rates.SplashParticlesRate * (_dropsParticles.Box.X * _dropsParticles.Box.Y / 1e6f));
        _dropsParticles.Play();
    }

    private void SetDropParticleSettings(PfxSettings rates)
    {
        // The wind blows from the left, so the emitter is shifted left.
        Place(_rainParticles, new Vector2(-0.5f * Half.X, Half.Y - 10));
        _rainParticles.Box = new Vector2(2 * Half.X, 0);
        // What misses the view on one side comes in on the other, so that it rains evenly.
        _rainParticles.SpawnArea = new Rect(-0.5f * Half.X, -2 * Half.Y, 2 * Half.X, 2 * Half.Y + 40);
        _rainParticles.SetEmissionRate(rates.DropParticlesRate * (Half.X / 100));
        _rainParticles.Play();
    }

    private void PlaySound(float volume)
    {
        // Its source may have been given to another sound since.
        if (_rainSourceSource.Ref() is { Playing: true, soundInfo.ID: Sound } source)
            source.UpdateVolume(volume);
        else if (SoundController.IsReady)
            _rainSourceSource = SoundController.Play(Sound, volume, 0, 1, out _);
    }

    private void StopRain()
    {
        _rainParticles.Ref()?.Stop();
        _dropsParticles.Ref()?.Stop();
        if (_rainSourceSource.Ref() is { Playing: true, soundInfo.ID: Sound } source)
            source.Stop();
        _rainSourceSource = null;
    }

    private IEnumerator CoLightingFlash()
    {
        for (float elapsed = 0; elapsed < _flashFadeTime; elapsed += Clock.Delta)
        {
            // It lies over the picture, so a colour that turned grey would darken it.
            Screen.Flash = _flashColor.WithAlpha(_flashColor.A * (1 - elapsed / _flashFadeTime));
            yield return null;
        }

        Screen.Flash = Colour.Clear;
        yield return Wait.For(RandomSource.Looks.Range(_lightningSoundDelayMin, _lightningSoundDelayMax));
        string effect = RandomSource.Looks.NextSingle() > 0.5f ? "Lightning" : "Thunder";
        SoundController.PlayEffect(effect, 1, 0.75f, RandomSource.Looks.Range(0.8f, 1.1f));
    }
}
