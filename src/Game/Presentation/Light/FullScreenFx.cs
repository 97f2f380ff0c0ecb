using Engine;
using Engine.Drawing;

namespace Hearthvale.House;

/// <summary>What night and weather lay over the whole picture of the camera on its object.</summary>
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
