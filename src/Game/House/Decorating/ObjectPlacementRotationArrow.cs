using Engine;

/// <summary>One of the arrows that turn furniture.</summary>
public sealed class ObjectPlacementRotationArrow : Component
{
    public ObjectPlacementRotation parent = null!;

    /// <summary>Turns clockwise.</summary>
    public bool isRight;

    public void Tap()
    {
        if (isRight)
            parent.RotateRight();
        else
            parent.RotateLeft();
    }
}
