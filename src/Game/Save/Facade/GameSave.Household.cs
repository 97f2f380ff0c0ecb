public sealed partial class GameSave
{
    /// <summary>
    /// Guest ids are counted from here, and persons' ids from 0.
    /// </summary>
    private const int FirstGuestId = 1000;

    /// <summary>
    /// Starts empty and is replaced by ReadHousehold, so a reference taken before loading does not
    /// see the loaded people. The same holds for pets.
    /// </summary>
    private SaveObjectList<VillagerSave, int> villagers = NewVillagers();
    private SaveObjectList<PetSave, int> pets = NewPets();
    private SaveObjectDictionary<string, InteractiveObjectSave> interactiveObjects = NewObjects();
    /// <summary>
    /// Not filled from the downloaded data, which is why it can be readonly.
    /// </summary>
    private readonly SaveObjectList<StatusReport, string> statusReports = NewReports();
    private List<VillagerSave> pendingKidIndex = [];
    private AdoptionQueue? adoptionPendingQueue;

    /// <summary>
    /// Without a save each call returns a new empty list, and whatever is added to it is lost.
    /// </summary>
    public static SaveObjectList<VillagerSave, int> Villagers => Instance?.villagers ?? NewVillagers();

    public static SaveObjectList<PetSave, int> Pets => Instance?.pets ?? NewPets();

    public static SaveObjectDictionary<string, InteractiveObjectSave> InteractiveObjects => Instance?.interactiveObjects ?? NewObjects();

    /// <summary>Persons' pending status messages. Empty at each start.</summary>
    public static SaveObjectList<StatusReport, string> StatusReports => Instance?.statusReports ?? NewReports();

    /// <summary>Children conceived but not yet born.</summary>
    public static List<VillagerSave> PendingKids => Instance?.pendingKidIndex ?? [];

    /// <summary>The adoption in progress, or null.</summary>
    public static AdoptionQueue? AdoptionPendingQueue
    {
        get => Instance?.adoptionPendingQueue;
        set
        {
            // Without a save the assignment is ignored.
            if (Instance is not { } save)
                return;

            save.adoptionPendingQueue = value;
            // The comparison leaves out null.
            SendRecord("adoptionQueue", value);
        }
    }

    /// <summary>The career tuning's handle.</summary>
    public static VillagerCareerData? VillagerCareerData
    {
        get => Island(island => island.villagerCareerData);
        set => Instance?.islandGenericSave.villagerCareerData = value;
    }

    /// <summary>
    /// Adds to the list in memory and sends nothing. From now on GetFreeVillagerID passes over the
    /// child's id.
    /// </summary>
    public static void AddPendingKid(VillagerSave child) => Instance?.pendingKidIndex.Add(child);

    public static void ClearPendingKids() => Instance?.pendingKidIndex.Clear();

    /// <summary>The lowest id not used by a person or unborn child, or -1.</summary>
    public static int GetFreeVillagerID() =>
        Instance is { } save
            ? FreeId(save.villagers.Select(person => person.id).Concat(save.pendingKidIndex.Select(child => child.id)), 0)
            : -1;

    /// <summary>The lowest id from 1000 up not used by a guest in the scene, or -1.</summary>
    public static int GetFreeGuestID() => Exists() ? FreeId(VillagerManager.GuestIds, FirstGuestId) : -1;

    /// <summary>
    /// The island save supplies this id; it is not searched for with FreeId as the others are.
    /// </summary>
    public static int GetFreeVillagerUniqueID() => Instance?.islandGenericSave.GetFreeVillagerUniqueID() ?? -1;

    /// <summary>
    /// Pets are numbered apart from people, so a pet and a person may share an id.
    /// </summary>
    public static int GetFreePetID() => Instance is { } save ? FreeId(save.pets.Select(pet => pet.Id), 0) : -1;

    /// <summary>A bowl not assigned to any pet, or null.</summary>
    public static string? GetFreePetBowlID() =>
        Instance is { } save ? House.PetBowlIds.Find(bowl => save.pets.All(pet => pet.PetBowlId != bowl)) : null;

    /// <summary>
    /// Returns the first gap from the given start: with 0, 1 and 3 taken the result is 2, and
    /// guests 1000 and 1001 give 1002. The id is not reserved, so a second call gives the same one
    /// until its owner has been added to the list.
    /// </summary>
    private static int FreeId(IEnumerable<int> taken, int first)
    {
        // The sequence is walked once into a set, so testing each candidate does not run through
        // it again.
        HashSet<int> used = [.. taken];
        // Stops before int.MaxValue, so the counter cannot overflow; that id is never handed out.
        for (int id = first; id < int.MaxValue; id++)
        {
            if (!used.Contains(id))
                return id;
        }

        return -1;
    }

    /// <summary>
    /// ReadHousehold uses the same batch size and prefix for stored people; change them together.
    /// </summary>
    private static SaveObjectList<VillagerSave, int> NewVillagers() =>
        new(GameSettings.villagerSaveBatchCount, "villagers");

    private static SaveObjectList<PetSave, int> NewPets() => new(GameSettings.PetSaveBatchCount, "pets");

    private static SaveObjectDictionary<string, InteractiveObjectSave> NewObjects() =>
        new(GameSettings.villagerSaveBatchCount, "intObjects");

    private static SaveObjectList<StatusReport, string> NewReports() => new(GameSettings.villagerSaveBatchCount, "");
}
