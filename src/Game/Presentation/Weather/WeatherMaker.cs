/*
 * Builds the weather of a scene: Make puts the screen passes on the camera, creates the light
 * manager and then hangs the weather manager and the effects on one "Weather" object. Each effect
 * gets the camera and an emitter from a small factory method, and these factories share Particles,
 * which looks up the pictures by the emitter's name. The order matters, because components fetch
 * each other's instances when they wake.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Rendering;

namespace Hearthvale.Weather;

/// <summary>Adds the night and weather effects to a scene's camera.</summary>
internal sealed class WeatherMaker
{
    private const string Pictures = "weatherFilms";

    /// <summary>Over everything in the world.</summary>
    internal const int Order = 2000;

    /// <summary>Chosen so that unlit areas take <see cref="Atmosphere"/>'s night colour.</summary>
    private static readonly Colour s_nightMask = Colour.Parse("#40578F");

    /// <summary>
    /// Particles needs both this object, as the parent of the emitters, and the films, so they are
    /// ready before AddEffects runs.
    /// </summary>
    private readonly SceneObject _sky = new("Weather");
    private readonly Dictionary<string, string[]> _films = ReadFilms();

    /// <summary>
    /// Key must equal the name given to Particles; Frames holds the names by which SpriteCache
    /// finds the sprites.
    /// </summary>
    internal sealed record Film(string Key, string[] Frames);

    public static void Make(Camera camera)
    {
        // This must precede AddEffects, since WeatherManager takes FullScreenFx.Instance when it
        // wakes.
        camera.Owner.Add<FullScreenFx>();
        camera.Owner.Add<LightingPass>();
        new SceneObject("Lights").Add(new LightSourceManager { _nightMaskColor = s_nightMask, _lightFlickerColor = s_nightMask });
        new WeatherMaker().AddEffects(camera);
    }

    private void AddEffects(Camera camera)
    {
        // Comes before the effects, which fetch WeatherManager.Instance in their OnWake.
        _sky.Add<WeatherManager>();
        _sky.Add<Ambience>();
        _sky.Add(new Rain
        {
            _camera = camera,
            _rainParticles = Drops(),
            _dropsParticles = Splashes(),
            _pfxSettingsMax = new Rain.PfxSettings(130, 200),
        });
        // One emitter for two components: Snow runs it, and UIWeatherEffects.SetCloud sets its
        // colour.
        ParticleSystem flakes = Flakes();
        _sky.Add(new Snow { _camera = camera, _snowParticles = flakes });
        _sky.Add(new UIWeatherEffects { _camera = camera, cloudSprite = Clouds(), snowSprite = flakes });
        _sky.Add(new Fog { _camera = camera, _fogParticles = Banks(), _maxParticles = 3 });
        _sky.Add(new Fireflies { _camera = camera, _fireflies = Glowworms() });
        _sky.Add(new Sun { _camera = camera, _sunShafts = [Shafts()] });
    }

    /// <param name="name">Of its pictures.</param>
    /// <param name="fading">The share of its life in which a particle appears, and again in which it vanishes.</param>
    private ParticleSystem Particles(
        string name,
        (float Least, float Most) life,
        (float Least, float Most) size,
        (Vector2 Least, Vector2 Most) velocity = default,
        float fading = 0)
    {
        ParticleSystem particles = new SceneObject(name, _sky.Transform).Add<ParticleSystem>();
        particles.SortingOrder = Scenery.FloorOrder;
        // An unknown name gives an emitter without frames, and OfType drops sprites that weren't
        // found, so missing pictures don't stop the scene from being built.
        particles.Frames = [.. _films.GetValueOrDefault(name, []).Select(SpriteCache.Find).OfType<Sprite>()];
        particles.Life = life;
        particles.Size = size;
        particles.Velocity = velocity;
        particles.Fading = fading;
        return particles;
    }

    private ParticleSystem Drops()
    {
        ParticleSystem drops = Particles("Rain", (0.3f, 0.8f), (1.6f, 2.4f), (new Vector2(160, -1050), new Vector2(200, -1250)));
        // They are drawn for wind from the right.
        drops.Transform.LocalScale = new Vector3(-1, 1, 1);
        return drops;
    }

    private ParticleSystem Splashes()
    {
        ParticleSystem splashes = Particles("Drops", (0.3f, 0.45f), (1, 1.5f));
        splashes.IsFlipbook = true;
        return splashes;
    }

    private ParticleSystem Flakes() =>
        Particles("Snow", (12, 22), (0.7f, 1.5f), (new Vector2(-25, -80), new Vector2(15, -45)), fading: 0.1f);

    private ParticleSystem Clouds()
    {
        // With fading at 0.2, a shadow that lives 20 seconds appears over the first 4 and vanishes
        // over the last 4.
        ParticleSystem clouds = Particles("CloudShadow", (20, 30), (2, 3.5f), (new Vector2(18, -6), new Vector2(30, -2)), fading: 0.2f);
        clouds.StartColour = Colour.White.WithAlpha(0.7f);
        return clouds;
    }

    private ParticleSystem Banks() => Particles("Fog", (7, 11), (1.8f, 3), (new Vector2(8, -2), new Vector2(26, 2)), fading: 0.35f);

    private ParticleSystem Glowworms()
    {
        ParticleSystem worms = Particles("Fireflies", (3, 7), (1, 1.8f), (new Vector2(-9, -5), new Vector2(9, 8)), fading: 0.4f);
        // Lifts the fireflies from the floor order, which Particles gives to the other emitters,
        // to above the world.
        worms.SortingOrder = Order;
        worms.IsSelfLit = true;
        return worms;
    }

    private ParticleSystem Shafts()
    {
        ParticleSystem shafts = Particles("SunShaft", (9, 16), (2, 3.2f), (new Vector2(-8, 0), new Vector2(-3, 0)), fading: 0.4f);
        shafts.SetEmissionRate(0.25f);
        // Sun reads this alpha when it wakes and uses it as the strongest its rays can get, so it
        // must be set before Sun is added.
        shafts.StartColour = Colour.White.WithAlpha(0.9f);
        return shafts;
    }

    /// <summary>
    /// A missing or empty table gives no films, but two films with the same key make ToDictionary
    /// throw.
    /// </summary>
    private static Dictionary<string, string[]> ReadFilms() =>
        AssetBundleManager.ReadJson<Film[]>(Pictures)?.ToDictionary(film => film.Key, film => film.Frames) ?? [];
}
