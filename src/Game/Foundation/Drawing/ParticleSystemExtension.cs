/*
 * Switches a particle system's emission and reads or sets its rate. These are separate properties,
 * so no method here changes the rate in order to stop emission.
 */
using Engine.Drawing;

public static class ParticleSystemExtension
{
    public static void EnableEmission(this ParticleSystem particleSystem, bool enabled) => particleSystem.IsEmitting = enabled;

    /// <summary>Particles a second.</summary>
    public static float GetEmissionRate(this ParticleSystem particleSystem) => particleSystem.Rate;

    public static void SetEmissionRate(this ParticleSystem particleSystem, float emissionRate) => particleSystem.Rate = emissionRate;

    /// <param name="includeChildren">Also the systems below its object, active or not.</param>
    public static void SetEmit(this ParticleSystem particleSystem, bool emit, bool includeChildren)
    {
        if (includeChildren)
            particleSystem.Owner.GetAllInChildren<ParticleSystem>(includeInactive: true).ForEach(system => system.EnableEmission(emit));
        // Runs for either value of includeChildren; if the search already returned this system, it
        // just gets the same value again.
        particleSystem.EnableEmission(emit);
    }
}
