/*
 * Treats one sick family member at a time with the first medicine that matches their illness,
 * bought if it isn't in stock, and leaves whatever is still wrong with them to the next time.
 */
namespace Harness.Generations;

/// <summary>Gives the sick the medicine that helps.</summary>
internal sealed class Care(FamilyPlay play) : Chore(play)
{
    private static readonly string[] s_medicines = [.. Enumerable.Range(1, 15).Select(number => $"Meds{number}")];

    public override double Every => 2;

    public override void Do()
    {
        if (Money.Balance < 100 || Family.Find(one => one.Health > 0 && !one.IsHidden() && one.IsSick()) is not { } patient)
            return;
        if (Array.Find(s_medicines, id => Helps(id, patient)) is not { } cure)
            return;
        if (!Owns(cure))
            Buy("uiStoreFood", cure);
        // Waits until this medicine has nothing left to cure, not until the patient is well, who
        // may have further symptoms.
        Use(cure, patient, () => !Helps(cure, patient));
        Note($"{patient.FirstName} takes {cure}{(patient.IsSick() ? " and is still sick" : "")}");
    }

    private static bool Helps(string medicine, Villager patient)
    {
        if (Meds.For(medicine) is not Meds { DiseaseToCure: var cure })
            return false;
        VillagerDisease illness = patient.status!.disease;
        // Symptoms pair up by position: {false, true} against {true, true} helps through the
        // second pair.
        return (cure.hasInfection && illness.hasInfection) || (cure.hasSevereInfection && illness.hasSevereInfection)
            || cure.symptoms.Zip(illness.symptoms).Any(pair => pair.First && pair.Second);
    }
}
