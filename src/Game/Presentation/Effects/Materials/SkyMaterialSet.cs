using Engine;
using Engine.Drawing;

/// <summary>Turns the time of day and the weather into the weights of a <see cref="Material.Sky"/> material.</summary>
public sealed class SkyMaterialSet : Component
{
    /// <summary>0 and 1 are midnight, 0.5 is noon.</summary>
    public float timeOfDay;
    public float rainAmount, volcanoAmount, horizontalOffset, horizontalSkew, waveCount, waveIntensity, waveOffset;

    private Inputs _applied;
    private Renderer? meshRenderer;

    private readonly record struct Inputs(
        float TimeOfDay, float Rain, float Volcano, float Offset, float Skew, float WaveCount, float WaveIntensity, float WaveOffset);

    public float TimeOfDay { get => timeOfDay; set => timeOfDay = value; }

    public float RainAmount { get => rainAmount; set => rainAmount = value; }

    public float VolcanoAmount { get => volcanoAmount; set => volcanoAmount = value; }

    public float HorizontalOffset { get => horizontalOffset; set => horizontalOffset = value; }

    public float HorizontalSkew { get => horizontalSkew; set => horizontalSkew = value; }

    public float WaveCount { get => waveCount; set => waveCount = value; }

    public float WaveIntensity { get => waveIntensity; set => waveIntensity = value; }

    public float WaveOffset { get => waveOffset; set => waveOffset = value; }

    public float ActualNight { get; private set; }

    public float ActualDay { get; private set; }

    public float ActualSunset { get; private set; }

    public float ActualRain { get; private set; }

    private Inputs Current =>
        new(timeOfDay, rainAmount, volcanoAmount, horizontalOffset, horizontalSkew, waveCount, waveIntensity, waveOffset);

    protected override void OnEnabled() => UpdateMaterial();

    protected override void OnFrame()
    {
        if (_applied != Current)
            UpdateMaterial();
    }

    private void UpdateMaterial()
    {
        meshRenderer = meshRenderer.Ref() ?? Owner.GetInChildren<Renderer>();
        if (meshRenderer?.Material is not { } material)
            return;
        Weigh();
        material.SetFloat("_NightAmount", ActualNight);
        material.SetFloat("_RainAmount", ActualRain);
        material.SetFloat("_SunAmount", ActualDay);
        material.SetFloat("_SetAmount", ActualSunset);
        material.SetFloat("_VolcanoAmount", VolcanoAmount);
        material.SetFloat("_HorizontalOffset", HorizontalOffset);
        material.SetFloat("_HorizontalSkew", HorizontalSkew);
        material.SetFloat("_WaveCount", WaveCount);
        material.SetFloat("_WaveIntensity", WaveIntensity);
        material.SetFloat("_WaveOffset", WaveOffset);
        _applied = Current;
    }

    private void Weigh()
    {
        float clear = 1 - VolcanoAmount, fromNoon = MathF.Abs(1 - 2 * TimeOfDay), day = MathF.Max(1 - fromNoon, 0);
        float twilight = MathF.Min(5 * day, 1) - day, night = fromNoon - twilight;
        ActualRain = clear * MathF.Max(RainAmount - night, 0);
        ActualSunset = clear * MathF.Max(twilight - 0.5f * ActualRain, 0);
        ActualNight = clear * night;
        ActualDay = clear * MathF.Max(day - ActualRain, 0);
    }
}
