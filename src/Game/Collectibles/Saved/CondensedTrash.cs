using System.Numerics;

/// <summary>A piece of trash lying in a house.</summary>
public class CondensedTrash
{
    public Vector3 place;

    /// <summary>The pickup's identifier; it begins with the kind of trash.</summary>
    public string type = "";
}
