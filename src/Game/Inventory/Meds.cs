/// <summary>Medicine for a person.</summary>
public sealed class Meds : ClickableItem
{
    /// <summary>
    /// Starts as an empty disease, which makes Hint fall back to the base hint if IsWell holds for
    /// it.
    /// </summary>
    public VillagerDisease DiseaseToCure { get; init; } = new();

    /// <summary>The plan for a person whom it helps.</summary>
    public string SuccessBehaviour { get; init; } = "";

    /// <summary>
    /// Comes from the item's failBehavior, as SuccessBehaviour does from its behavior.
    /// </summary>
    public string FailBehaviour { get; init; } = "";

    public override bool IsForSomebody => true;

    protected override string Hint => DiseaseToCure.IsWell() ? base.Hint : "MedicineOnlyForPatients";

    /// <returns>Null if the item is no medicine.</returns>
    public static ClickableItem? For(string itemId)
    {
        // An unknown item, one without custom data and one whose cures text is null or empty all
        // end here.
        if (DataStorage.GetVillagerItem(itemId)?.customData is not { cures: { Length: > 0 } illness } effect)
            return null;
        // The two infections are flags and are matched by exact name; other illnesses go through
        // the symptom lookup below.
        var cure = new VillagerDisease { hasInfection = illness == "Infection", hasSevereInfection = illness == "SevereInfection" };
        // A negative result means no such symptom, so it must not be used as an index.
        if (VillagerDisease.GetSymptomFromString(illness) is >= 0 and var symptom)
            cure.symptoms[symptom] = true;
        return new Meds { DiseaseToCure = cure, SuccessBehaviour = effect.behavior, FailBehaviour = effect.failBehavior };
    }

    protected override void OnWake() => status = "Medicine";
}
