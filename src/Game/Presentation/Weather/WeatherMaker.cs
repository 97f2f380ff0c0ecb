using System.Numerics;
using Engine;
using Engine.Drawing;
using Newtonsoft.Json;
using Rendering;

namespace Hearthvale.Weather;

/// <summary>Adds the night and weather effects to a scene's camera.</summary>
internal sealed class WeatherMaker
{
    private const string Pictures = "weather";

    /// <summary>Over everything in the world.</summary>
    internal const int Order = 2000;

    /// <summary>Chosen so that unlit areas take <see cref="Atmosphere"/>'s night colour.</summary>
    private static readonly Colour s_nightMask = Colour.Parse("#5A68BB");

    private readonly SceneObject _sky = new("Weather");
    private readonly ILookup<string, Sprite> _pictures = ReadPictures();

    private sealed record Film(string Key, string[] Frames);

    public static void Make(Camera camera)
    {
        camera.Owner.Add<FullScreenFx>();
        camera.Owner.Add<LightingPass>();
        new SceneObject("Lights").Add(new LightSourceManager { _nightMaskColor = s_nightMask, _lightFlickerColor = s_nightMask });
        new WeatherMaker().AddEffects(camera);
    }

    private void AddEffects(Camera camera)
    {
        _sky.Add<WeatherManager>();
        _sky.Add<Ambience>();
        _sky.Add(new Rain
        {
            _camera = camera,
            _rainParticles = Drops(),
            _dropsParticles = Splashes(),
            _pfxSettingsMax = new Rain.PfxSettings(130, 200),
        });
        ParticleSystem flakes = Flakes();
        _sky.Add(new Snow { _camera = camera, _snowParticles = flakes });
        _sky.Add(new UIWeatherEffects { _camera = camera, cloudSprite = Clouds(), snowSprite = flakes });
        _sky.Add(new Fog { _camera = camera, _fogParticles = Banks(), _maxParticles = 3 });
        _sky.Add(new Fireflies { _camera = camera, _fireflies = Glowworms() });
        _sky.Add(new Sun { _camera = camera, _sunShafts = [Shafts()] });
    }

    private ParticleSystem Particles(string name)
    {
        var particles = new SceneObject(name, _sky.Transform).Add<ParticleSystem>();
        particles.SortingOrder = Scenery.FloorOrder;
        particles.Frames = [.. _pictures[name]];
        return particles;
    }

    private ParticleSystem Drops()
    {
        ParticleSystem drops = Particles("Rain");
        // They are drawn for wind from the right.
        drops.Transform.LocalScale = new Vector3(-1, 1, 1);
        drops.Velocity = (new Vector2(160, -1050), new Vector2(200, -1250));
        drops.Life = (0.3f, 0.8f);
        drops.Size = (1.6f, 2.4f);
        return drops;
    }

    private ParticleSystem Splashes()
    {
        ParticleSystem splashes = Particles("Drops");
        splashes.IsFlipbook = true;
        splashes.Life = (0.3f, 0.45f);
        splashes.Size = (1, 1.5f);
        return splashes;
    }

    private ParticleSystem Flakes()
    {
        ParticleSystem flakes = Particles("Snow");
        flakes.Velocity = (new Vector2(-25, -80), new Vector2(15, -45));
        flakes.Life = (12, 22);
        flakes.Size = (0.7f, 1.5f);
        flakes.Fading = 0.1f;
        return flakes;
    }

    private ParticleSystem Clouds()
    {
        ParticleSystem clouds = Particles("CloudShadow");
        clouds.StartColour = Colour.White.WithAlpha(0.7f);
        clouds.Velocity = (new Vector2(18, -6), new Vector2(30, -2));
        clouds.Life = (20, 30);
        clouds.Size = (2, 3.5f);
        clouds.Fading = 0.2f;
        return clouds;
    }

    private ParticleSystem Banks()
    {
        ParticleSystem banks = Particles("Fog");
        banks.Velocity = (new Vector2(8, -2), new Vector2(26, 2));
        banks.Life = (7, 11);
        banks.Size = (1.8f, 3);
        banks.Fading = 0.35f;
        return banks;
    }

    private ParticleSystem Glowworms()
    {
        ParticleSystem worms = Particles("Fireflies");
        worms.SortingOrder = Order;
        worms.IsSelfLit = true;
        worms.Velocity = (new Vector2(-9, -5), new Vector2(9, 8));
        worms.Life = (3, 7);
        worms.Size = (1, 1.8f);
        worms.Fading = 0.4f;
        return worms;
    }

    private ParticleSystem Shafts()
    {
        ParticleSystem shafts = Particles("SunShaft");
        shafts.Velocity = (new Vector2(-8, 0), new Vector2(-3, 0));
        shafts.Life = (9, 16);
        shafts.Size = (2, 3.2f);
        shafts.Fading = 0.4f;
        shafts.SetEmissionRate(0.25f);
        shafts.StartColour = Colour.White.WithAlpha(0.9f);
        return shafts;
    }

    private static ILookup<string, Sprite> ReadPictures()
    {
        if (AssetBundleManager.GetAsset(Pictures, typeof(string)) is not string json)
            return Array.Empty<(string Key, Sprite Frame)>().ToLookup(pair => pair.Key, pair => pair.Frame);
        return JsonConvert.DeserializeObject<Film[]>(json)!
            .SelectMany(film => film.Frames.Select(SpriteCache.Find).OfType<Sprite>(), (film, frame) => (film.Key, Frame: frame))
            .ToLookup(pair => pair.Key, pair => pair.Frame);
    }
}
