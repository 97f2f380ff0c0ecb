using Engine;
using Engine.Drawing;

/// <summary>Turns the time of day and the weather into the weights of a <see cref="Material.Sky"/> material.</summary>
public sealed class SkyMaterialSet : Component
{
    private (float, float, float, float, float, float, float, float) _applied;

    /// <summary>0 and 1 are midnight, 0.5 is noon.</summary>
    public float TimeOfDay { get; set; }

    public float RainAmount { get; set; }

    public float VolcanoAmount { get; set; }

    public float HorizontalOffset { get; set; }

    public float HorizontalSkew { get; set; }

    public float WaveCount { get; set; }

    public float WaveIntensity { get; set; }

    public float WaveOffset { get; set; }

    public float ActualNight { get; private set; }

    public float ActualDay { get; private set; }

    public float ActualSunset { get; private set; }

    public float ActualRain { get; private set; }

    private (float, float, float, float, float, float, float, float) Inputs =>
        (TimeOfDay, RainAmount, VolcanoAmount, HorizontalOffset, HorizontalSkew, WaveCount, WaveIntensity, WaveOffset);

    protected override void OnEnabled() => UpdateMaterial();

    protected override void OnFrame()
    {
        if (Inputs != _applied)
            UpdateMaterial();
    }

    private void UpdateMaterial()
    {
        if (Owner.GetInChildren<Renderer>()?.Material is not { } material)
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
        _applied = Inputs;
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
