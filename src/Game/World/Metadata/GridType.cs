namespace Metadata;

/// <summary>Stored as a number.</summary>
public enum GridType
{
    Square,
    Isometric,
}
