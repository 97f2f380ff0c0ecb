using Engine;
using TinyDictionary;

namespace Tessel.Utility;

/// <summary>Switches its object off for good where it isn't meant to be seen.</summary>
public sealed class VisibleOnPlatform : Component
{
    public PlatformEnumFlags[] _activePlatforms = [];

    protected override void OnWake()
    {
        if (!_activePlatforms.Contains(PlatformGameObject.GetCurrentPlatform()))
            Owner.SetActive(false);
    }
}
