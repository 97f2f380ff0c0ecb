using Engine;

namespace Hearthvale.GardenAndLawn;

/// <summary>A lawn of tiles that grow, dry and need mowing.</summary>
public partial class Lawn : Component
{
    /// <summary>It doesn't grow while being mowed.</summary>
    public bool isBeingMowed;

    public bool LawnNeedsMowing() => false;

    public void LogicUpdate()
    {
    }
}
