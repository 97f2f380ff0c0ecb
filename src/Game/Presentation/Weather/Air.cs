using Engine;

namespace Hearthvale.Weather;

/// <summary>The haze of a weather, so that each is known by its light.</summary>
/// <param name="Density">Multiplies the dullness, which is the same in every weather.</param>
internal readonly record struct Air(Colour Veil, float Density)
{
    public static Air Of(EWeather weather) => weather switch
    {
        EWeather.Cloudy => new(Colour.Parse("#8FA3C8"), 0.7f),
        EWeather.Raining => new(Colour.Parse("#3F5F96"), 1.5f),
        EWeather.Stormy => new(Colour.Parse("#1E2C66"), 2.2f),
        EWeather.Foggy => new(Colour.Parse("#EDF1F4"), 1.6f),
        EWeather.Snowing => new(Colour.Parse("#D5DEEE"), 0.8f),
        _ => new(Colour.White, 0),
    };

    public static Air Lerp(Air from, Air to, float way) =>
        new(Colour.Lerp(from.Veil, to.Veil, way), float.Lerp(from.Density, to.Density, way));
}
