using System.Numerics;
using Engine;
using Tessel.Extensions;

/// <summary>What people do with pets. The pets' own decisions are on <see cref="Pet"/>.</summary>
internal static class PetCareDecisions
{
    /// <summary>The label and item of the medicine, which is of use only to a sick pet.</summary>
    internal const string Medicine = "PetMedicine";

    /// <summary>Where a new pet is put down, seen from whoever has fetched it.</summary>
    private static readonly Vector2 s_beforeFeet = new(0, -24);

    private static readonly (string Label, string Item)[] s_petCare =
    [
        ("PetSoap", "Soap"), ("PetTreat", "Treat"), (Medicine, "Medicine"), ("PetBrush", "Brush"),
        ("DeluxePetSoap", "Soap"), ("DeluxePetTreat", "Treat"),
    ];

    public static IEnumerable<Decision> Table() =>
    [
        new("CleanTerrarium", person => person.UseNearest("TurtleTerrarium")),
        new("AdmiringPet", person =>
        {
            if (ChoosePet(person) != null)
                person.Insert("Sub-AdmiringPet-0");
        }),
        new("ChasingAfterPet", person => ChoosePet(person)?.TakeUp("TriggerPetRun")),
        new("CheckPet", CheckPet),
        new("ConnectWithPet", person => person.ConnectToPet(null)),
        new("PlayWithPetOnGround", person =>
        {
            // It may have left for day care meanwhile, or have been given something.
            if (person.planObject is not Pet { Owner.ActiveSelf: true } pet || !pet.CanJoin())
                return;
            pet.StartPlan("Sub-PlayWithPeep-0");
            person.Insert("Sub-PlayWithPet-0");
        }),
        .. s_petCare.Select(care => new Decision(care.Label, person => CareForPet(person, care.Label, care.Item))),
        new("CelebratePet", CelebratePet),
    ];

    public static List<Pet> SickPets(Villager person) =>
        VillagerManager.Instance.GetOtherAvailablePets(person).FindAll(static pet => pet.IsSick());

    /// <summary>No pet is called away from what the player gave it.</summary>
    private static List<Pet> Free(List<Pet> pets) => pets.FindAll(static pet => pet.CanJoin());

    private static void CareForPet(Villager person, string label, string item)
    {
        List<Pet> patients = label == Medicine ? SickPets(person) : VillagerManager.Instance.GetOtherAvailablePets(person);
        List<Pet> free = Free(patients);
        if (free.Count > 0)
        {
            Pet patient = item == "Soap" ? free.MaxBy(static pet => pet.Dirtiness)! : free.Random()!;
            person.PetItemHandler(item, $"Sub-{label}Villager", $"Sub-{label}Pet", patient);
        }
        else if (patients.Count > 0)
        {
            // It first finishes what it was given.
            person.Insert("Use" + label);
            person.InsertPlanStepIntoCurrent(new PlanSteps { action = "wait", data = new PlanStepsData { time = 1 } });
        }
        else
        {
            // It has left or got well since the item was given, so that is kept.
            person.GiveUp();
        }
    }

    /// <summary>Makes a random available pet the plan object, or gives up and returns null.</summary>
    public static Pet? ChoosePet(Villager person)
    {
        // Nobody calls one away from somebody else who is with it, unless the player asks for it.
        Pet? pet = Free(VillagerManager.Instance.GetOtherAvailablePets(person))
            .FindAll(pet => !VillagerManager.Instance.Everybody.Any(other => other != person && other.planObject == pet))
            .Random().Ref();
        if (pet is null)
            person.GiveUp();
        else
            person.currentObject = person.planObject = pet;
        return pet;
    }

    private static void CheckPet(Villager person)
    {
        if (VillagerManager.Instance.PetsAtHome.Random().Ref() is not { } pet)
        {
            person.GiveUp();
            return;
        }

        person.currentObject = pet;
        person.InsertLabel("LookingForTarget");
    }

    private static void CelebratePet(Villager person)
    {
        if (person.planObject is not Pet pet)
            return;
        // Another one may have just come and still be there.
        pet.SetPosition(new Vector3(StandingRoom.Find(pet, person.Position.AsVector2() + s_beforeFeet, target: null), 0));
        pet.Owner.SetActive(true);
        pet.StartPlan("ExploreBackyard");
        AnalyticSystem.ReportEvent("PET.Recieved", new Dictionary<string, object> { ["id"] = pet.Breed, ["type"] = pet.Type.ToString() });
        foreach (Villager other in VillagerManager.Instance.villagers.ToArray())
            if (other != person && other.CanJoin() && other.HasTimeFor("Celebrate"))
                other.StartPlan("Celebrate");
        person.Append("Celebrate");
    }
}
