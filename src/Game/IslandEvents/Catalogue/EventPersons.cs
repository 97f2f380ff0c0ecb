/// <summary>Chooses the persons that events are about.</summary>
internal static class EventPersons
{
    public static readonly EventTarget
        Target_Random = _ => Household.GetRandom(),
        Target_RandomAdult = _ => Household.GetRandomWorkingAdultBusyOrNot(),
        Target_RandomAdultOrTeen = _ => Household.GetRandomVillagerOfAgeBusyOrNot(13, 0, null),
        Target_RandomChild = _ => Household.GetRandomChildVillagerBusyOrNot(),
        Target_RandomSchoolAgeChild = _ => Household.GetRandomVillagerOfAgeBusyOrNot(6, 18, null),
        Target_RandomTeen = _ => Household.GetRandomTeenVillager(null),
        Target_RandomToddler = _ => Household.GetRandomToddler(null),
        Target_RandomYoungChild = _ => Household.GetRandomYoungChild(null),
        Target_Caregiver = _ => Household.CurrentCareGiver(),
        Target_UsingPhone = _ => Doing("UsingPhone"),
        Target_ReadingEmail = ev => ev.reader.IfHere() ?? Doing("ReadingEmail"),
        Target_Celebrating = _ => Doing("Celebrate");

    public static VillagerManager Household => VillagerManager.Instance;

    /// <summary>An adult whom the event suits. If that is nobody any more, a letter that was sent is about any adult.</summary>
    public static EventTarget Target_AdultWho(Predicate<Villager> suits) => ev =>
        Household.villagers.FindAll(person => person.WorksHere() && suits(person)).GetRandom()
        ?? Target_RandomAdult(ev);

    public static Villager? Doing(string plan) => Household.GetVillagerDoing(plan, includeTempWorkers: false, isRandom: false, default);

    /// <summary>Null for a person or pet who has died, left or been removed.</summary>
    public static T? IfHere<T>(this T? one) where T : AbstractVillager => one != null && one.IsHere() ? one : null;

    /// <summary>Stays with the event's person for as long as that person is here.</summary>
    public static EventTarget Kept(EventTarget choose) => ev => ev.villager = ev.villager.IfHere() ?? choose(ev);
}
