// Caring for babies.
public static partial class Decisions
{
    private static readonly (string Room, string Plan)[] s_babyWalks =
    [
        ("", "GoToYardGeneral1"), ("", "GoToYardGeneral2"), ("", "GoToYardGeneral3"), ("", "GoToYardGeneral4"),
        ("13_NE_RaisedBedGarden", "GoToNE_Lawn_Spigot"), ("13_NE_CactusGarden", "GoToNE_Lawn_Spigot"),
        ("14_NW_RaisedBedGarden", "GoToNW_Lawn_Spigot"), ("14_NW_CactusGarden", "GoToNW_Lawn_Spigot"),
        ("15_W_RaisedBedGarden", "GoToW_Lawn_Spigot"), ("15_W_CactusGarden", "GoToW_Lawn_Spigot"),
        ("16_SE_RaisedBedGarden", "GoToSE_Lawn_Spigot"), ("16_SE_CactusGarden", "GoToSE_Lawn_Spigot"),
    ];

    private static IEnumerable<(string Label, Action<Villager> Decide)> Babies() =>
    [
        ("ShowingBabyGarden", person =>
        {
            person.InsertAnyOrGiveUp(PlansOf(s_babyWalks));
            person.Append("Sub-ShowingBabyGarden-End");
        }),
        ("ChangingDiapers", person => person.ChangeDiapers()),
        ("SwitchBaby", person => person.SwitchBaby()),
        ("DoBabyExchange", person => person.HandOverBaby()),
        ("MoveToTheLeft", person => person.SetMeetingPoint("leftBaby", -20)),
        ("MoveToTheRight", person => person.SetMeetingPoint("rightBaby", 20)),
        ("GiggleIfChild", person =>
        {
            if (!person.IsAdult())
                person.Insert("ChildrenGiggle");
        }),
        ("OhOrChildrensGiggle", person => person.Insert(
            !person.IsAdult() ? "ChildrenGiggle" : person.Gender == VillagerGender.male ? "MaleOh" : "FemalOh")),
    ];
}
