using Newtonsoft.Json;

/// <summary>
/// The family over its generations. The records themselves are in <see cref="GameSave.FamilyRecords"/>, the current generation last.
/// </summary>
public partial class FamilyTreeSave
{
    public int evictionCount;

    /// <summary>Generations ever started; the next record's id.</summary>
    public int uniqueTreeId;
    public bool canStartNewGeneration;
    public bool needNewGenerationNotify;

    [JsonIgnore]
    public int CurrentGeneration => GameSave.FamilyRecords.Count;

    public FamilyRecord? GetCurrentFamily() => GameSave.FamilyRecords.GetObjects().LastOrDefault();

    public bool CanMarry() =>
        GetCurrentFamily() is { } family && ((family.parent1 is not null && family.parent2 is null) || !family.married);

    /// <summary>Marks the current generation for the next upload.</summary>
    public void SetCurrentFamilyToSave() => GameSave.FamilyRecords.SetObject(GetCurrentFamily());

    /// <returns>False when there is no family, or no slot for another child.</returns>
    public bool AddOffspring(VillagerSave offspring)
    {
        if (GetCurrentFamily() is not { } family || family.children.Count >= GameSettings.maxChildren)
            return false;

        var child = new VillagerRecord();
        child.Init(offspring);
        family.children.Add(child);
        GameSave.UpdateFamilyTreeSave();
        return true;
    }

    /// <summary>Brings a record up to date with the person's save.</summary>
    public VillagerRecord? UpdatePeepRecord(VillagerRecord? villRecord, VillagerSave? villager)
    {
        if (villRecord is null || villager is null)
            return villRecord;

        villRecord.age = villager.age;
        if (villager.career?.careerObject is { } career)
            villRecord.career = Utils.Localize($"eString_{career.name}".ToUpperInvariant());
        villRecord.likes = villager.likes;
        villRecord.dislikes = villager.dislikes;
        villRecord.textureGuid = villager.textureGuid;
        villRecord.uniqueID = villager.uniqueId;
        return villRecord;
    }
}
