/*
 * Keeps the cloud emitter centred on the camera and lets it emit in cloudy weather if the hq
 * setting is on. SetCloud reaches the scene's instance statically to tint the clouds and the snow,
 * whose emitter the Snow effect shares. In the late frame, a changed camera size is passed on to
 * the sounds.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Hearthvale.Weather;

/// <summary>Drifting cloud shadows, on machines fast enough for them. Also scales the range of sounds to the camera's view.</summary>
public sealed class UIWeatherEffects : WeatherEffect
{
    private const float SnowShare = 0.4f, CloudsASecond = 0.3f;

    private static readonly SceneInstance<UIWeatherEffects> s_instance = new();

    private static UIWeatherEffects? Instance => s_instance.Value;

    public ParticleSystem cloudSprite = null!, snowSprite = null!;

    private float cameraLastSize = -1;

    /// <param name="color">The cloud colour.</param>
    /// <param name="snow">How thick the snow is, from 0 to 1.</param>
    public static void SetCloud(Colour color, float snow)
    {
        if (Instance is not { } effects)
            return;
        effects.cloudSprite.StartColour = color;
        effects.snowSprite.StartColour = color.WithAlpha(snow * SnowShare);
    }

    protected override void OnWake()
    {
        base.OnWake();
        s_instance.Set(this);
    }

    protected override void OnStart() => cloudSprite.Play();

    protected override void OnFrame()
    {
        bool isShown = GameSave.Settings?.hq == true;
        Place(cloudSprite, Vector2.Zero);
        cloudSprite.Box = 3 * Half;
        // Centred on the camera: with Half at (400, 300) it starts at (-600, -450) and measures
        // 1200 by 900.
        cloudSprite.SpawnArea = new Rect(-1.5f * Half.X, -1.5f * Half.Y, 3 * Half.X, 3 * Half.Y);
        cloudSprite.SetEmissionRate(isShown ? CloudsASecond * IntensityIn(EWeather.Cloudy) : 0);
    }

    protected override void OnLateFrame()
    {
        float size = _camera.OrthographicSize;
        // The size is remembered after this check, so a change made elsewhere is still applied on
        // return to the main house.
        if (size == cameraLastSize || !GameController.IsMainHouse())
            return;
        cameraLastSize = size;
        SoundController.FitToView(size);
    }
}
