public partial class Villager
{
    private const int HealthyFrom = 20;

    public VillagerCondition Condition => status?.condition ?? VillagerCondition.normal;

    public VillagerNutrition? Nutrients => status?.nutrition;

    public bool IsHealthy() => Health >= HealthyFrom;

    /// <summary>
    /// Infections don't count here; callers that care about them must use the overload.
    /// </summary>
    public override bool IsSick() => IsSick(includeInfection: false);

    /// <summary>A hiccup is no sickness.</summary>
    public bool IsSick(bool includeInfection)
    {
        // Both bounds are included, so values 1 to 6 are asked and hiccup, 0, is not. A symptom
        // numbered after nose would go unnoticed until the upper bound moves.
        for (VillagerSymptom symptom = VillagerSymptom.throat; symptom <= VillagerSymptom.nose; symptom++)
            if (HasSymptoms(symptom))
                return true;
        return includeInfection && (HasInfection() || HasSevereInfection());
    }

    public bool HasSymptoms(VillagerSymptom symptom) => status?.disease.SymptomActive(symptom) ?? false;

    public bool HasInfection() => status?.disease.hasInfection ?? false;

    public bool HasSevereInfection() => status?.disease.hasSevereInfection ?? false;

    public void SetSymptom(VillagerSymptom symptom) => status?.disease.SetSymptom(symptom, SliceTime());

    public string CauseOfSickness
    {
        get => status?.causeOfSickness ?? "";
        set => status?.causeOfSickness = value;
    }

    public int JumpHeight
    {
        // A stored height below 1 reads as 30, so setting 0 gives 30 back; only a person without a
        // status has a height of 0.
        get => status switch { null => 0, { jumpHeight: < 1 } => 30, _ => status.jumpHeight };
        set => status?.jumpHeight = value;
    }
}
