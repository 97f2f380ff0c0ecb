/*
 * Keeps a count per person and compares by id, against another record or a bare id, so a lookup
 * needs no dummy record.
 */
using Newtonsoft.Json;

/// <summary>How often a person has come back from the dead.</summary>
public class ReincarnationTracking : ISaveObjectListObject, IComparable<ReincarnationTracking>, IComparable<int>
{
    /// <summary>
    /// Stays -1 until SetIndex assigns a slot.
    /// </summary>
    public int listIndex = -1;
    public int id;
    public int reincarnationCount;

    [JsonIgnore]
    public int index => listIndex;

    public void SetIndex(int index) => listIndex = index;

    /// <summary>
    /// Null sorts before a record.
    /// </summary>
    public int CompareTo(ReincarnationTracking? other) => other is null ? 1 : id.CompareTo(other.id);

    public int CompareTo(int other) => id.CompareTo(other);
}
