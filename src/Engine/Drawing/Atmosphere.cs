namespace Engine.Drawing;

/// <summary>The time-of-day and weather colour effects applied to a camera's output.</summary>
public sealed class Atmosphere
{
    private readonly List<LightSpot> _lights = [];

    /// <summary>The world's colours are multiplied with this; alpha says how strongly, 0 by day.</summary>
    public Colour Night { get; set; } = Colour.White.WithAlpha(0);

    /// <summary>The same for lamp-lit areas.</summary>
    public Colour Lamp { get; set; } = Colour.Parse("#FFE3A8");

    /// <summary>The colour that lit areas fall back to while <see cref="IsFlickering"/>.</summary>
    public Colour Flicker { get; set; } = Colour.Parse("#7480C6");

    public bool IsFlickering { get; set; }

    /// <summary>Opacity of a full-screen haze, from 0 to 1.</summary>
    public float Dullness { get; set; }

    /// <summary>The colour of the haze.</summary>
    public Colour Veil { get; set; } = new(0.45f, 0.45f, 0.45f);

    /// <summary>A full-screen overlay colour; alpha is its strength.</summary>
    public Colour Flash { get; set; } = Colour.Clear;

    public IReadOnlyList<LightSpot> Lights => _lights;

    /// <summary>Incremented when the lights change, so that the light buffer is redrawn only when needed.</summary>
    public int LightsVersion { get; private set; }

    public bool IsClear => Night.A <= 0 && Dullness <= 0 && Flash.A <= 0;

    public void SetLights(IEnumerable<LightSpot> lights)
    {
        _lights.Clear();
        _lights.AddRange(lights);
        LightsVersion++;
    }
}
