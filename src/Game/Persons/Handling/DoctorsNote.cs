using System.Text;
using UI.Store;

/// <summary>What a doctor finds, and the way to the medicine that the note names.</summary>
internal static class DoctorsNote
{
    private const string Id = "DiagnosisHeader";
    private const int Width = 1000;

    // In the order in which a doctor names them.
    private static readonly (VillagerSymptom Symptom, string Text)[] s_findings =
    [
        (VillagerSymptom.throat, "DiagnosisThroatSymptom"), (VillagerSymptom.stomach, "DiagnosisStomachSymptom"),
        (VillagerSymptom.head, "DiagnosisHeadSymptom"), (VillagerSymptom.lung, "DiagnosisLungSymptom"),
        (VillagerSymptom.skin, "DiagnosisSkinSymptom"), (VillagerSymptom.nose, "DiagnosisNoseSymptom"),
        (VillagerSymptom.hiccup, "DiagnosisHiccupSymptom"),
    ];

    public static void Show(Villager patient)
    {
        string title = Utils.Localize(Id), text = Write(patient);
        string[] medicines = [.. MedicinesFor(patient.status!.disease).OfType<string>()];
        if (medicines.Length == 0)
        {
            AlertPop.ShowAlert(Id, title, text, null, priority: false, Width);
            return;
        }

        string[] buttons = [Utils.Localize("uiStoreNotNow"), Utils.Localize("DiagnosisMedicine")];
        AlertPop.Show(Id, title, text, buttons, HandleAnswer, priority: false, Width, wayOut: 0);

        void HandleAnswer(string id, int button)
        {
            if (button == 1)
                new Prescription(medicines).Fetch();
        }
    }

    /// <summary>The medicine for each illness, in the order of the note. Hiccups have none.</summary>
    private static IEnumerable<string?> MedicinesFor(VillagerDisease illness)
    {
        if (illness.hasSevereInfection)
            yield return MedicineAgainst("SevereInfection");
        else if (illness.hasInfection)
            yield return MedicineAgainst("Infection");
        foreach ((VillagerSymptom symptom, _) in s_findings)
            if (symptom != VillagerSymptom.hiccup && illness.SymptomActive(symptom))
                yield return MedicineAgainst(VillagerDisease.NameOf(symptom));
    }

    private static string? MedicineAgainst(string illness) =>
        DataStorage.VillagerItems.Find(item => item.customData.cures == illness)?.storeItem.Id;

    private static string Write(Villager patient)
    {
        VillagerDisease illness = patient.status!.disease;
        StringBuilder text = new StringBuilder(Utils.Localize("DiagnosisIntro").Replace("[name]", patient.FirstName))
            .Append(Utils.Localize(illness.hasSevereInfection ? "DiagonsisSevereInfection"
                : illness.hasInfection ? "DiagnosisMildInfection" : "DiagnosisNoInfection"));
        foreach ((VillagerSymptom symptom, string key) in s_findings)
            if (illness.SymptomActive(symptom))
                text.Append("\n\n").Append(Utils.Localize(key));
        if (patient.ReasonAgainstBabies is null && patient.status.fertility < GameSettings.doctorsFertilityWarning)
            text.Append("\n\n").Append(Utils.Localize("DiagnosisLowFertility"));
        return text.ToString();
    }
}
