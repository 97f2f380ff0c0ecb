// Parties, pets, and children who look for company.
public static partial class Decisions
{
    /// <summary>
    /// KidSpaz and LookingForAdult both pass these pairs through PlansOf and walk to one of the
    /// results, so a pair added here widens the choice for both.
    /// </summary>
    private static readonly (string Room, string Place)[] s_roomCentres =
    [
        ("", "OfficeRug"), ("Room0_BasicUpgrade_Top_Room", "Room4_Center"), ("Room2_BasicUpgrade_Entrance", "Room6_Center"),
        ("Room3_SE_Inside_Basic", "Room7_Center"), ("Room5_NW_BasicUpgrade", "Room9_Center"), ("Room6_SE_Outside_Split", "Room10_Center"),
    ];

    /// <summary>
    /// PlansOf may yield nothing for these pairs; PlayInGrassGo tests for that and then walks to
    /// "NE_Lawn_Spigot" instead.
    /// </summary>
    private static readonly (string Room, string Place)[] s_lawns =
        [("Garden10_NE_Lawn", "LawnPlot13"), ("Garden13_NW_Lawn", "LawnPlot14"), ("Garden12_W_Lawn", "LawnPlot15"), ("Garden11_E_Lawn", "LawnPlot16")];

    /// <summary>
    /// JumpingStairs compares the chosen name with the first two places to set the dive direction,
    /// so a renamed place, or a new one that needs "Southeast", must be changed in that test too.
    /// </summary>
    private static readonly (string Room, string Place)[] s_stairs =
    [
        ("", "DepressedWanderStairs"), ("", "Room6Stairs"), ("Room5_BasicUpgrade", "WallHallway"), ("11A_Front_Deck_Small", "FrontDeckStairs"),
        ("FrontDeck", "FrontDeckStairs2"),
    ];

    /// <summary>
    /// Label is used three times: as the decision's own label and inside the names of the
    /// villager's and the pet's plan. "DeluxePetSoap", for example, asks for the item "Soap" but
    /// runs "Sub-DeluxePetSoapVillager" and "Sub-DeluxePetSoapPet", so plans with both names have
    /// to exist.
    /// </summary>
    private static readonly (string Label, string Item)[] s_petCare =
        [("PetSoap", "Soap"), ("PetTreat", "Treat"), ("PetMedicine", "Medicine"), ("DeluxePetSoap", "Soap"), ("DeluxePetTreat", "Treat")];

    /// <summary>
    /// Building the list runs no decision; it only pairs labels with delegates that act on the
    /// villager handed to them later. The pet care entries are generated from s_petCare while the
    /// list is built.
    /// </summary>
    private static IEnumerable<(string Label, Action<Villager> Decide)> Company() =>
    [
        ("AllPeepsCelebratingBirthday", person => person.CelebrateBirthdays()),
        ("CelebratingBirthday", person => person.CelebrateBirthday()),
        ("CleanTerrarium", person => person.TakePiece("TurtleTerrarium")),
        ("AdmiringPet", person =>
        {
            // Only whether a pet was found matters here: the plan goes to the person, whereas
            // ChasingAfterPet puts its plan into the pet.
            if (person.ChoosePet() != null)
                person.Insert("Sub-AdmiringPet-0");
        }),
        ("ChasingAfterPet", person => person.ChoosePet()?.InsertPlanIntoCurrent("TriggerPetRun")),
        ("CheckPet", person => person.CheckPet()),
        ("ConnectWithPet", person => person.ConnectToPet(null)),
        ("PlayWithPetOnGround", person =>
        {
            // The pattern also fails when planObject is null, and then neither side gets a plan.
            if (person.planObject is not Pet pet)
                return;
            // Pet and person each get their own half of the game, and both halves are set off here
            // so that they go together.
            pet.StartPlan("Sub-PlayWithPeep-0");
            person.Insert("Sub-PlayWithPet-0");
        }),
        .. s_petCare.Select(care => (care.Label, (Action<Villager>)(person =>
            person.PetItemHandler(care.Item, $"Sub-{care.Label}Villager", $"Sub-{care.Label}Pet", null)))),
        ("CelebratePet", person => person.CelebratePet()),
        ("KidSpaz", person => person.InsertWalk(Villager.AnyOf([.. PlansOf(s_roomCentres)]))),
        ("JumpingStairs", person =>
        {
            // The choice is kept in a local because the walk and the dive direction must refer to
            // the same stairs.
            string stairs = Villager.AnyOf([.. PlansOf(s_stairs)]);
            person.InsertWalk(stairs);
            // "Room6Stairs" gives "Southeast", while "WallHallway" and both front deck stairs fall
            // through to "Southwest".
            person.SetDiveStepDirection(stairs is "DepressedWanderStairs" or "Room6Stairs" ? "Southeast" : "Southwest");
        }),
        ("PlayInGrassGo", person => person.InsertWalk(
            PlansOf(s_lawns).ToArray() is { Length: > 0 } lawns ? Villager.AnyOf(lawns) : "NE_Lawn_Spigot", spread: 45)),
        ("HuntMosquito", person => person.Insert(Villager.AnyOf("Sub-HuntMosquito-0", "Sub-HuntMosquito-1", "Sub-HuntMosquito-2"))),
        ("LookingForAttention", person =>
        {
            // The search may leave piece null; it is handed on as it is, which leaves that case to
            // UseOrGiveUp.
            FurnitureOnMapManager.Instance.FindPeepOnFurniture(out PlaceableInteractiveObject? piece, needAdult: false, "");
            person.UseOrGiveUp(piece);
        }),
        ("LookingForAdult", person => person.InsertWalk(Villager.AnyOf([.. PlansOf(s_roomCentres)]))),
        ("CheckAdults", person => person.MissParents()),
        ("TearingBook", person => person.TearBook()),
        ("LeavingHouseForSchool", person => person.Insert("Sub-LeavingHouseForSchool-0")),
        ("LeftHouse", person => person.LeftHouse()),
        ("HavingTantrum", person => person.HaveTantrum()),
    ];
}
