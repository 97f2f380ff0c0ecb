using System.Numerics;
using Engine;

/// <summary>The touch that is being followed. Places are pixels from the screen's lower left corner.</summary>
public record struct TouchInfo
{
    public Vector3 touchLoc;
    public Vector3 lastLoc;
    public Vector3 lastDelta;

    /// <summary>The finger hasn't left the place where it came down.</summary>
    public bool isTap;

    /// <summary>What the touch belongs to; none for the map.</summary>
    public SceneObject? objectHit;
    public bool isActive;

    /// <summary>It began on a part of the interface that stands in the world.</summary>
    public bool isUI;

    /// <summary>The object wants to be dragged.</summary>
    public bool objectDrag;
}
