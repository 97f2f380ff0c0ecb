// How the household as a whole is doing.
public partial class VillagerManager
{
    private static readonly string[] s_kitchenSeats = ["Seat0", "Seat1", "Seat2", "Seat3", "Seat4"];

    private bool allDead;

    /// <summary>First name of the child that was found at boarding school.</summary>
    public string? VillageInBoardingSchoolName { get; private set; }

    public bool VillagerInBoardingSchool
    {
        get
        {
            Villager? pupil = villagers.Find(static person => person.IsAtBoardingSchool());
            VillageInBoardingSchoolName = pupil?.FirstName ?? VillageInBoardingSchoolName;
            return pupil != null;
        }
    }

    /// <summary>False when the last person has died. This is reported only once.</summary>
    public bool VillagersAliveCheck()
    {
        if (villagers.Count == 0)
            return false;
        if (allDead || !AllVillagersDead())
            return true;
        allDead = true;
        return false;
    }

    public bool AllVillagersDead() => !GameSave.IsNewVillage && !villagers.Exists(person => person.IsAlive());

    /// <summary>Whether a slot is free for a person, who then has it.</summary>
    /// <param name="listStart">"KitchenSeating0", "Shower", "Toilet" or "Sink".</param>
    /// <param name="id">The id of the person asking.</param>
    public bool IsRoomEmpty(string listStart, string id) => listStart switch
    {
        "KitchenSeating0" => Island.instance?.GetTarget("KitchenTable") is { } table
            && Array.Exists(s_kitchenSeats, seat => table.IsSemaphoreFree(seat, id)),
        "Shower" or "Toilet" or "Sink" => RoomManager.IsBathroomSemaphoreAvailable(listStart, id),
        _ => false,
    };

    /// <summary>The comfort that a family of this generation takes for granted.</summary>
    public int ExpectedLux()
    {
        Dictionary<string, int> levels = GameSave.TitleFlagObject<Dictionary<string, int>>("LuxuryStat", []);
        for (int generation = GameSave.FamilyTree.CurrentGeneration; generation > 0; generation--)
            if (levels.TryGetValue($"{generation}", out int level))
                return level;
        return 0;
    }

    public void CheckVillageStatus()
    {
        List<Villager> living = villagers.FindAll(person => person.IsAlive());
        bool hasMen = living.Exists(person => person.Gender == VillagerGender.male);
        bool hasWomen = living.Exists(person => person.Gender == VillagerGender.female);
        if (living.Count == 1)
            AnalyticSystem.ReportEvent("VILLAGE.ONE_VILLAGER_LEFT", new() { ["villagerSex"] = hasWomen ? "female" : "male" });
        else if (!hasMen || !hasWomen)
            AnalyticSystem.ReportEvent(hasMen ? "VILLAGE.ALL_VILLAGERS_MALE" : "VILLAGE.ALL_VILLAGERS_FEMALE");
    }
}
