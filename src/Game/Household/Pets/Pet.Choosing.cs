using Engine;

// What a pet without a plan does next.
public partial class Pet
{
    private const int Urgent = 3;

    private static readonly PetRequirement[] s_requirements =
    [
        new("Is Pet Behaviour", _ => true, (_, plan) => plan.mustBePet || plan.canBePet),
        new("Has minimum training", plan => plan.minTraining != 0, (pet, plan) => pet.Training >= plan.minTraining),
        new("Has maximum training", plan => plan.maxTraining != 0, (pet, plan) => pet.Training <= plan.maxTraining),
        new("Is Required Pet Type", plan => !string.IsNullOrEmpty(plan.reqPetType), (pet, plan) => pet.IsOfKindFor(plan)),
        new("Is Required Pet Breed", plan => !string.IsNullOrEmpty(plan.reqPetBreed), (pet, plan) => Names(plan.reqPetBreed, pet.Breed)),
    ];

    public override void DecideWhatToDo(string testId)
    {
        bool isTest = testId.Length > 0 || showDebug;
        SetCurrentThought("eSayNothing", Identifier, null);
        string counts = FillPool(DataStorage.IdlePlans, testId, isTest);
        if (isTest)
            Log.Warning(counts);
        if (s_pool.Count > 0)
            StartPlan(StartNewBehavior(Draw("idle")));
    }

    public override bool CanDoBehaviour(BehaviorRequirements required, string planID)
    {
        foreach (PetRequirement requirement in s_requirements)
            if (requirement.IsAsked(required) && !requirement.Holds(this, required))
                return false;
        return base.CanDoBehaviour(required, planID);
    }

    public override void ForgetPlans(bool triggerAbort, bool ignoreCarrying, bool clearCurrentOject, bool hasNewPlan)
    {
        if (!Exists(checkLeftHome: true))
            return;
        base.ForgetPlans(triggerAbort, ignoreCarrying, clearCurrentOject, hasNewPlan);
        EndBehaviorCleanUp();
    }

    /// <summary>Whether a plan is for animals like it: no cat fetches a stick.</summary>
    internal bool IsOfKindFor(BehaviorRequirements plan) =>
        string.IsNullOrEmpty(plan.reqPetType) || Names(plan.reqPetType, Type.Name());

    public override string ShowBehaviorRequirementsAlert(BehaviorRequirements required, string planID) =>
        ShowReport(base.ShowBehaviorRequirementsAlert(required, planID), s_requirements
            .Where(requirement => requirement.IsAsked(required))
            .Select(requirement => $"{requirement.Label} : {(requirement.Holds(this, required) ? "Pass" : "Fail")}"));

    /// <summary>Away from home pets only idle.</summary>
    protected override int Weight(VillagerPlan plan)
    {
        if (!GameController.IsMainHouse())
            return 0;
        BehaviorRequirements required = plan.requirements;
        int weight = Liklihood.TryGetValue(plan.uniqueId, out int learned) ? learned : required.likelihood;
        return IsUrgent(required) || AsksForSymptom(required) ? weight * Urgent : weight;
    }

    private static bool Names(string? list, string name) => list?.Contains(name, StringComparison.OrdinalIgnoreCase) == true;

    private sealed record PetRequirement(
        string Label, Func<BehaviorRequirements, bool> IsAsked, Func<Pet, BehaviorRequirements, bool> Holds);
}
