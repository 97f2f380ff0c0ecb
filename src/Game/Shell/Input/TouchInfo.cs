using System.Numerics;
using Engine;

/// <summary>The touch being tracked. Positions are in pixels from the screen's lower left corner.</summary>
public record struct TouchInfo
{
    public Vector3 touchLoc;
    public Vector3 lastLoc;
    public Vector3 lastDelta;

    /// <summary>The finger hasn't left the place where it came down.</summary>
    public bool isTap;

    /// <summary>The touched object; null for the map.</summary>
    public SceneObject? objectHit { get => field.Ref(); set; }
    public bool isActive;

    /// <summary>Whether it began on world-space UI.</summary>
    public bool isUI;

    /// <summary>Whether the object accepted the drag.</summary>
    public bool objectDrag;
}
