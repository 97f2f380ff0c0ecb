/// <content>The members of earlier generations who are still alive.</content>
public partial class FamilyTreeSave
{
    private const int YearsPerGeneration = 20;
    private const int YoungestRelative = 21;
    private const int OldestRelative = 79;
    private const int MortalRelative = 68;
    private const int DeathPercent = 10;

    /// <summary>
    /// Leaves out the current generation, which is last; with one record or none this is empty.
    /// </summary>
    private static IEnumerable<FamilyRecord> EarlierRecords => Records.SkipLast(1);

    /// <summary>Copies of the records of living adults, with estimates of their present ages.</summary>
    public List<VillagerRecord> GetLivingFamilyMembers()
    {
        List<VillagerRecord> living = [];
        foreach ((int position, FamilyRecord family) in Records.Index())
        {
            // With three records the oldest is 2 generations ago. Its parents gain 2 * 20 = 40
            // years and its children 3 * 20 = 60, while the children of the current generation
            // gain nothing.
            int generationsAgo = Records.Count - 1 - position;
            living.AddRange(Aged(family.Parents(), generationsAgo));
            living.AddRange(Aged(family.children, generationsAgo == 0 ? 0 : generationsAgo + 1)
                .Where(child => child.DisplayAge >= YoungestRelative));
        }

        // Both age limits are inclusive, but the lower one was applied to children only.
        return living.FindAll(person => person.DisplayAge <= OldestRelative);
    }

    /// <summary>
    /// Oldest by position in the tree, not by age: the first earlier record with anyone alive.
    /// </summary>
    public List<VillagerRecord> GetOldestLivingGeneration() =>
        EarlierRecords.Select(family => family.Persons().Where(Lives).ToList()).FirstOrDefault(living => living.Count > 0) ?? [];

    /// <summary>Searches the earlier generations only.</summary>
    public VillagerRecord? GetRecordByUniqueId(int id) =>
        EarlierRecords.SelectMany(family => family.Persons()).FirstOrDefault(person => person.uniqueID == id);

    /// <summary>Ages the living members of earlier generations; the old ones may die.</summary>
    public void AgeFamilyTree(int years)
    {
        foreach (VillagerRecord person in EarlierRecords.SelectMany(family => family.Persons()).Where(Lives))
        {
            // The filter lets only the living through, so assigning false revives nobody. The roll
            // is made once per call, however many years pass, and on the age before they are
            // added: someone who reaches 68 now is first at risk in the next call.
            person.isDead = person.DisplayAge >= MortalRelative && RandomController.Chance(DeathPercent);
            person.age += years * VillagerInfo.GetAgeData().ageSlices;
        }
    }

    /// <summary>
    /// Works on copies, so the estimated ages never get into the tree.
    /// </summary>
    private static IEnumerable<VillagerRecord> Aged(IEnumerable<VillagerRecord> persons, int generations) =>
        persons.Where(Lives).Select(person => new VillagerRecord(person)
        {
            age = person.age + generations * YearsPerGeneration * VillagerInfo.GetAgeData().ageSlices,
        });
}
