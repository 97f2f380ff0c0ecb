using Engine;

/// <summary>A wall of the house that gives way to a room built behind it.</summary>
public sealed class OutsideWall : Component
{
    public string identifier = "";

    /// <summary>A wall without a name of its own takes that of its object.</summary>
    public void Setup()
    {
        if (identifier.Length == 0)
            identifier = Name;
    }
}
