/*
 * Keeps one generation as two parent slots, a list of children and a list of pets. Order goes by
 * id, while listIndex is the position handed in through SetIndex. Parents and Persons leave out
 * empty slots, so callers can walk them without null checks.
 */
using Newtonsoft.Json;

/// <summary>One generation of the family tree.</summary>
public class FamilyRecord : ISaveObjectListObject, IComparable<FamilyRecord>, IComparable<int>
{
    public int listIndex = -1;
    public bool isValid;
    public bool married;
    public int id = -1;
    public VillagerRecord? parent1;
    public VillagerRecord? parent2;
    public List<VillagerRecord> children = [];
    public List<PetRecord> pets = [];

    [JsonIgnore]
    public int index => listIndex;

    public void SetIndex(int index) => listIndex = index;

    /// <summary>
    /// A null record sorts before this one, hence the 1.
    /// </summary>
    public int CompareTo(FamilyRecord? other) => other is null ? 1 : id.CompareTo(other.id);

    public int CompareTo(int other) => id.CompareTo(other);

    public IEnumerable<VillagerRecord> Parents() => new[] { parent1, parent2 }.OfType<VillagerRecord>();

    /// <summary>The parents, then the children.</summary>
    public IEnumerable<VillagerRecord> Persons() => Parents().Concat(children.OfType<VillagerRecord>());

    public VillagerRecord? FindChild(int uniqueId) => children.Find(child => child?.uniqueID == uniqueId);

    /// <summary>
    /// Compares objects, not ids: a copy of a parent's record does not match.
    /// </summary>
    public bool ContainsParents(VillagerRecord record) => ReferenceEquals(parent1, record) || ReferenceEquals(parent2, record);

    public bool ContainsChildren(VillagerRecord record) => children.Any(child => ReferenceEquals(child, record));
}
