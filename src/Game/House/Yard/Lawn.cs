using Engine;

namespace Hearthvale.GardenAndLawn;

/// <summary>A lawn of tiles that grow, dry and want mowing.</summary>
public partial class Lawn : Component
{
    /// <summary>Somebody is at it, so it doesn't grow.</summary>
    public bool isBeingMowed;

    public bool LawnNeedsMowing() => false;

    public void LogicUpdate()
    {
    }
}
