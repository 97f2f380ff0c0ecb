using Engine;
using TinyDictionary;

namespace Tessel.Utility;

/// <summary>Deactivates its object on platforms where it shouldn't be visible.</summary>
public sealed class VisibleOnPlatform : Component
{
    public PlatformEnumFlags[] _activePlatforms = [];

    protected override void OnWake()
    {
        if (!_activePlatforms.Contains(PlatformGameObject.GetCurrentPlatform()))
            Owner.SetActive(false);
    }
}
