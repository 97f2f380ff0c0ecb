// Couches, chairs and beds, and a game for two.
public static partial class Decisions
{
    /// <summary>
    /// Tickler and tickled run the same method and differ only in the flag. The couch nap gives two
    /// ways, so NW and SW both lead to the NW plan.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Seats() =>
    [
        ("NappingCouch", person => person.NappingCouch()),
        Facing("NappingCouchOrient", "Sub-NappingCouch-NW", "Sub-NappingCouch-NE", "NW", "SW"),
        ("UseCouch", person => person.SitDown("CouchFurn")),
        ("UseChair", person => person.SitDown("ChairFurn")),
        ("SleepAdult", person => person.SleepAdult()),
        ("SleepKids", person => person.SleepKids()),
        ("Tickeling", person => person.PlayTickling(isTickler: true)),
        ("BeingTickeled", person => person.PlayTickling(isTickler: false)),
        ByGender("CelebratingBaby", "Sub-CelebratingBaby", (person, plan) => person.Append(plan)),
        ByGender("CelebratingMarriage", "Sub-Celebrating", (person, plan) => person.Insert(plan)),
    ];

    /// <summary>
    /// The caller passes how the plan is added: the baby's is appended, the marriage's inserted.
    /// </summary>
    private static (string Label, Action<Villager> Decide) ByGender(string label, string basePlan, Action<Villager, string> run)
    {
        return (label, RunFitting);

        void RunFitting(Villager person)
        {
            // With no gender nothing is run. Otherwise the ending completes the name:
            // Sub-Celebrating becomes Sub-Celebrating-Female or Sub-Celebrating-Male.
            if (person.Gender != VillagerGender.none)
                run(person, basePlan + (person.Gender == VillagerGender.female ? "-Female" : "-Male"));
        }
    }
}
