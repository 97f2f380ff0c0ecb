using CheatsMenu.Attributes;

public partial class VillagerManager
{
    [Cheat("SetupVillagers")]
    public static void SetupVillagersCheat() => Instance.SetupVillagers(saveNewVillage: false, firstLoad: false);

    [Cheat("Setup Pets")]
    public static void SetupPetsCheat() => Instance.SetupPets();

    [Cheat("Change Dirtiness", "Villager")]
    public static int CheatDirtiness
    {
        get => VillagerSelectionAndReportController.SelectedVillager?.Dirtiness ?? 0;
        set
        {
            if (VillagerSelectionAndReportController.SelectedVillager is { } person)
                person.Dirtiness = value;
        }
    }

    [Cheat("All Villager's Behaviours", "Behaviours")]
    public static void MakeAllVillagersDoItCheat(string behaviour) =>
        Instance.MakeAllVillagersDoIt(behaviour, withinRect: default, 0, int.MaxValue, VillagerGender.none);

    [Cheat("Clear All Villager's Plans", "Behaviours")]
    public static void ClearAllVillagersPlansCheat()
    {
        foreach (Villager person in Instance.villagers.ToList())
            person.GiveUp();
    }

    [Cheat("Queue Life Event", "Life Event")]
    public static void CheatQueueLifeEvent(string ev)
    {
        Villager? first = Instance.GetRandomAliveVillager();
        (ELifeEventId what, ISaveData? who, ISaveData? with) = ev switch
        {
            "death" => (ELifeEventId.eLifeEvent_Death, first?.SaveData, null),
            "college" => (ELifeEventId.eLifeEvent_College, first?.SaveData, null),
            "birth" => (ELifeEventId.eLifeEvent_Birth, first?.SaveData, null),
            "promotion" => (ELifeEventId.eLifeEvent_Promotion, first?.SaveData, null),
            "wedding" => (ELifeEventId.eLifeEvent_Wedding, first?.SaveData, Instance.GetRandomAliveVillager()?.SaveData),
            _ => (ELifeEventId.eLifeEvent_HomeRenovation, null, null),
        };
        if (first != null)
            GameSave.LifeEvents.QueueLifeEventPending(what, who, with);
    }

    [Cheat("Show Life Event", "Life Event")]
    public static void CheatPopLifeEvent() => GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);

    [Cheat("Generate Daily Email", "Life Event")]
    public static void CheatDailyEmailContent()
    {
        if (Instance.GetRandomAliveVillager() is { } writer)
            GameSave.DailyEmail.Show(writer);
    }

    [Cheat("Generate College Email", "Life Event")]
    public static void CheatCollegeEmailContent() => DailyEmailSave.ShowCollege(forceShow: true);

    [Cheat("Start new generation from kids", "Life Event")]
    public static void AdoptionFromKidsCheat() =>
        Instance.TriggerAdoptionMenu(isChild: false, fromChildren: true, vil: null, fromCloning: false);
}
