using Engine;
using Engine.Drawing;

namespace Hearthvale.House;

/// <summary>The full-screen night and weather overlay for the camera on this object.</summary>
public sealed class FullScreenFx : Singleton<FullScreenFx>
{
    internal static FullScreenFx? Present => instance.Ref();

    public Camera Camera { get; private set; } = null!;

    public Atmosphere ScreenMaterial { get; } = new() { Veil = Colour.Parse("#44588C") };

    protected override void OnWake()
    {
        instance = this;
        Camera = Owner.Get<Camera>()!;
        Camera.Atmosphere = ScreenMaterial;
    }

    protected override void OnRemoved() => instance = null;
}
