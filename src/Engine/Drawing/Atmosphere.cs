namespace Engine.Drawing;

/// <summary>What time of day and weather do to the colours of a camera's picture.</summary>
public sealed class Atmosphere
{
    private readonly List<LightSpot> _lights = [];

    /// <summary>The world's colours are multiplied with this; alpha says how strongly, 0 by day.</summary>
    public Colour Night { get; set; } = Colour.White.WithAlpha(0);

    /// <summary>The same for places that lamps light.</summary>
    public Colour Lamp { get; set; } = Colour.Parse("#FFE3A8");

    /// <summary>The colour that lit places fall back to while <see cref="IsFlickering"/>.</summary>
    public Colour Flicker { get; set; } = Colour.Parse("#7480C6");

    public bool IsFlickering { get; set; }

    /// <summary>A veil over everything: 0 is none, 1 hides it.</summary>
    public float Dullness { get; set; }

    /// <summary>The colour of the veil.</summary>
    public Colour Veil { get; set; } = new(0.45f, 0.45f, 0.45f);

    /// <summary>Laid over everything; alpha says how strongly.</summary>
    public Colour Flash { get; set; } = Colour.Clear;

    public IReadOnlyList<LightSpot> Lights => _lights;

    /// <summary>Grows with each change of the lights, whose buffer is only drawn anew when it must.</summary>
    public int LightsVersion { get; private set; }

    public bool IsClear => Night.A <= 0 && Dullness <= 0 && Flash.A <= 0;

    public void SetLights(IEnumerable<LightSpot> lights)
    {
        _lights.Clear();
        _lights.AddRange(lights);
        LightsVersion++;
    }
}
