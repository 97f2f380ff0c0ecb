using Engine;

// What a pet without a plan does next.
public partial class Pet
{
    private const int Urgent = 3;

    public override void DecideWhatToDo(string testId)
    {
        bool isTest = testId.Length > 0 || showDebug;
        SetCurrentThought("eSayNothing", Identifier, null);
        int refused = 0, untimely = 0, disabled = 0;
        s_pool.Clear();
        foreach (VillagerPlan plan in DataStorage.IdlePlans)
        {
            if (testId.Length > 0 && plan.id != testId)
                continue;
            if (testId.Length > 0)
                ShowBehaviorRequirementsAlert(plan.requirements, plan.id);
            if (!plan.requirements.enabled)
                disabled++;
            else if (!IsBehaviourTimeOfDay(plan.requirements))
                untimely++;
            else if (!CanDoBehaviour(plan.requirements, plan.id))
                refused++;
            else
                s_pool.Add((plan, Weight(plan)));
        }

        if (isTest)
            Log.Warning($"Available Plans: {Identifier} {s_pool.Count} {refused} {untimely} {disabled}");
        if (s_pool.Count > 0)
            StartPlan(StartNewBehavior(Draw("idle")));
    }

    public override bool CanDoBehaviour(BehaviorRequirements required, string planID) =>
        (required.mustBePet || required.canBePet)
        && (required.minTraining == 0 || Training >= required.minTraining)
        && (required.maxTraining == 0 || Training <= required.maxTraining)
        && Names(required.reqPetType, Type.ToString()) && Names(required.reqPetBreed, Breed)
        && base.CanDoBehaviour(required, planID);

    /// <summary>Away from home pets only idle.</summary>
    private int Weight(VillagerPlan plan)
    {
        if (!GameController.IsMainHouse())
            return 0;
        BehaviorRequirements required = plan.requirements;
        int weight = Liklihood.TryGetValue(plan.uniqueId, out int learned) ? learned : required.likelihood;
        return IsUrgent(required) || AsksForSymptom(required) ? weight * Urgent : weight;
    }

    private static bool Names(string? list, string name) =>
        string.IsNullOrEmpty(list) || list.Contains(name, StringComparison.OrdinalIgnoreCase);
}
