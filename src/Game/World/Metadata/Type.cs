namespace Metadata;

/// <summary>What a <see cref="Value"/> holds. Stored as a number.</summary>
public enum Type
{
    None = -1,
    String,
    Int,
    Float,
    Bool,
    Color,
}
