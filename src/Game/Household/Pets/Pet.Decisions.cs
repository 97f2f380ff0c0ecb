using Tessel.Extensions;

// The decision labels of pets.
public partial class Pet
{
    private const int AgeForWorry = 5;

    private static readonly string[] s_goals =
        ["GoToOfficeEntrance", "GoToKitchenEntrance", "GoToHallwayEntrance", "GoToKitchenCenter", "GoToOfficeRug"];

    private static readonly List<string> s_beds = ["PetSleepLoc", "PetBed_Small", "PetBed_Medium", "PetBed_Large"];

    private static readonly Dictionary<string, Action<AbstractVillager>> s_decisions = new()
    {
        ["TriggerNearestVil"] = pet => ((Pet)pet).CallNearestPerson(),
        ["TriggerWorriedPetSick"] = pet => ((Pet)pet).TriggerWorriedPetSick(),
        ["PetBedtime"] = pet => ((Pet)pet).GoToBed(),
        ["PetRun"] = pet => pet.InsertPlanAtEnd(s_goals.Random()!),
        ["LeftHouse"] = pet => pet.LeftHouse(),
    };

    static Pet()
    {
        foreach (string care in new[] { "DeluxePetSoap", "DeluxePetTreat", "PetTreat", "PetSoap", "PetMedicine", "PetBrush" })
            s_decisions[care] = pet => pet.InsertPlanIntoCurrent($"Sub-{care}Pet");
    }

    public static bool Decides(string label) => s_decisions.ContainsKey(label);

    public override void SetUpDecisionDictionary() => _decisions = s_decisions;

    /// <summary>Chooses the nearest bed that no other pet has, or else the floor.</summary>
    private void GoToBed()
    {
        InteractiveObject? free = Island.instance?.GetNearestObjectFromList(s_beds, Position, bed =>
            !Shelter.IsExposed(bed) && !VillagerManager.Instance.Pets.Exists(other => other != this && other.planObject == bed));
        if (IsBeingMoved(free))
        {
            // It will soon stand somewhere else.
            StartPlan("idle");
            return;
        }

        planObject = free;
        InsertPlanIntoCurrent(free is null ? "Sub-PetBedtime-Floor" : "Sub-PetBedtime-Bed");
    }

    private void TriggerWorriedPetSick()
    {
        const string plan = "WorriedPetSick";
        if (VillagerManager.Instance.villagers
            .FindAll(static person => person.DisplayAge() >= AgeForWorry && person.CanJoin(plan) && person.HasTimeFor(plan))
            .GetRandom() is not { } person)
            return;
        // The rest of another plan would take the pet for its own object, and sit down on it or wash its hands there.
        person.StartPlan(plan);
        person.planObject = this;
    }
}
