/// <summary>Medicine for a person.</summary>
public sealed class Meds : ClickableItem
{
    public VillagerDisease diseaseToCure = new();

    /// <returns>Null if the item is no medicine.</returns>
    public static ClickableItem? For(string itemId)
    {
        if (DataStorage.GetVillagerItem(itemId)?.customData.cures is not { Length: > 0 } illness)
            return null;
        var cure = new VillagerDisease { hasInfection = illness == "Infection", hasSevereInfection = illness == "SevereInfection" };
        if (VillagerDisease.GetSymptomFromString(illness) is >= 0 and var symptom)
            cure.symptoms[symptom] = true;
        return new Meds { diseaseToCure = cure };
    }

    protected override void OnWake() => status = "Medicine";
}
