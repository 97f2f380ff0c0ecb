using System.Numerics;
using Engine;

namespace Rendering;

/// <summary>Passes the lit areas to the camera whenever they change.</summary>
public sealed class LightingPass : Component
{
    public void UpdateCommandBuffer()
    {
        FullScreenFx.Present?.ScreenMaterial.SetLights(LightSourceManager.Present?.LightSources.Select(Spot) ?? []);
    }

    protected override void OnEnabled()
    {
        LightSourceManager.OnLightSourceModified += UpdateCommandBuffer;
        UpdateCommandBuffer();
    }

    protected override void OnDisabled()
    {
        LightSourceManager.OnLightSourceModified -= UpdateCommandBuffer;
        FullScreenFx.Present?.ScreenMaterial.SetLights([]);
    }

    private static Engine.Drawing.LightSpot Spot(LightSource light) =>
        new(new Vector2(light.Transform.Position.X, light.Transform.Position.Y), light.Radius, light.Hardness, light._strength);
}
