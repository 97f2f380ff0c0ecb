using System.Numerics;

// Being dragged by the player.
public abstract partial class AbstractVillager
{
    public bool Dragging { get; set; }

    /// <summary>How far it swings, in degrees.</summary>
    public float DragDeltaX;

    public Vector3 DragOffset;

    /// <summary>Where it was in the last frame.</summary>
    public Vector3 OldPosition;
}
