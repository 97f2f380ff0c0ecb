using Newtonsoft.Json;

/// <summary>
/// The family over its generations. The records themselves are in <see cref="GameSave.FamilyRecords"/>, the current generation last.
/// </summary>
public partial class FamilyTreeSave
{
    public int evictionCount;

    /// <summary>Generations ever started; the next record's id.</summary>
    public int uniqueTreeId;

    /// <summary>The id of this family's first record; null if an earlier version evicted the one before it.</summary>
    public int? firstId;

    /// <summary>A parent has died and left children.</summary>
    public bool canStartNewGeneration;

    /// <summary>The player is to be told that a new generation can or must start.</summary>
    public bool needNewGenerationNotify;

    /// <summary>A death was announced; the next generation is offered once its screen is closed.</summary>
    public bool isNextGenerationDue;

    /// <summary>The number of records: it stops growing when the tree is full and is 0 after an eviction.</summary>
    [JsonIgnore]
    public int CurrentGeneration => Records.Count;

    [JsonIgnore]
    public int CurrentGenNoCap => uniqueTreeId;

    /// <summary>The number of the oldest record, 1 until a full tree drops its first.</summary>
    [JsonIgnore]
    public int OldestGeneration => Math.Max(1, (GetFamilyRecord(0)?.id ?? 0) + 1 - (firstId ?? evictionCount));

    private static List<FamilyRecord> Records => GameSave.FamilyRecords.GetObjects();

    public FamilyRecord? GetCurrentFamily() => GetFamilyRecord(Records.Count - 1);

    public FamilyRecord? GetPreviousFamily() => GetFamilyRecord(Records.Count - 2);

    public int GetCurrentFamilyIndex() => Records.Count - 1;

    /// <param name="generation">0 is the oldest record.</param>
    public FamilyRecord? GetFamilyRecord(int generation) => Records.ElementAtOrDefault(generation);

    public bool TreeIsFull() => Records.Count >= GameSettings.maxGenerations;

    /// <summary>Marks the current generation for the next upload.</summary>
    public void SetCurrentFamilyToSave() => GameSave.FamilyRecords.SetObject(GetCurrentFamily());

    public void SetPreviousFamilyToSave() => GameSave.FamilyRecords.SetObject(GetPreviousFamily());

    private static bool Lives(VillagerRecord? record) => record is { isDead: false };

    private static Villager? PersonOf(VillagerRecord? record) =>
        record is null ? null : VillagerManager.Present?.GetVillagerByUniqueId(record.uniqueID);
}
