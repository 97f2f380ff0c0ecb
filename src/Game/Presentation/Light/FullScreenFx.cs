using Engine;
using Engine.Drawing;

namespace Hearthvale.House;

/// <summary>The full-screen night and weather overlay for the camera on this object.</summary>
public sealed class FullScreenFx : Singleton<FullScreenFx>
{
    public Camera Camera { get; private set; } = null!;

    public Atmosphere ScreenMaterial { get; } = new() { Veil = Colour.Parse("#44588C") };

    protected override void OnWake()
    {
        BecomeInstance();
        Camera = Owner.Get<Camera>()!;
        Camera.Atmosphere = ScreenMaterial;
    }
}
