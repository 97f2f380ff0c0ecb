// Falling ill and recovering.
public partial class Villager
{
    public override void UpdateDisease()
    {
        if (status is null)
            return;
        SimLoopInfo.LoopDiseaseData tuning = SimLoopInfo.GetSimLoopDiseaseData();
        VillagerDisease disease = status.disease;
        if (disease.hasInfection)
        {
            Spread(disease, tuning.infectionMaxSymptomGain, tuning.infectionToSymptomChance);
            disease.hasInfection = !RandomController.Chance(tuning.infectionToClearChance);
        }
        else if (disease.hasSevereInfection)
        {
            Spread(disease, tuning.sevInfectionMaxSymptomGain, tuning.sevInfectionToSymptomChance);
            disease.hasSevereInfection = RandomController.GetInt(tuning.sevInfectionToClearOdds, 0) >= tuning.sevInfectionToClearChance;
        }
        else if (Array.IndexOf(disease.symptoms, true) is >= 0 and var first)
        {
            if (disease.symptomsTimer[first] < SliceTime())
                disease.ClearSymptoms((VillagerSymptom)first);
        }
        else
        {
            CatchSomething(disease, tuning);
        }
    }

    /// <summary>Whether somebody old is ill now.</summary>
    public virtual bool ChanceOfDisease()
    {
        if (IsSick())
            return true;
        if (!IsAdult()
            || DisplayAge() - ExtraLife() <= _ageData.ageElderly
            || RandomController.GetInt(1000, 0) > GameSettings.chanceOfElderlyDisease)
            return false;
        if (!GameSave.IsSimulating)
            AnalyticSystem.ReportEvent("VILLAGE.VILLAGER_SICK", new() { ["reason"] = "old", ["villagerHealth"] = Health });
        return true;
    }

    public void ClearAllSymptoms()
    {
        if (status is null)
            return;
        for (VillagerSymptom symptom = 0; symptom < VillagerSymptom.maxSymptoms; symptom++)
            if (HasSymptoms(symptom))
                status.disease.ClearSymptoms(symptom);
        status.disease.hasInfection = status.disease.hasSevereInfection = false;
    }

    public void GiveInfection(bool severe)
    {
        if (status is null)
            return;
        status.disease.hasSevereInfection |= severe;
        status.disease.hasInfection |= !severe;
    }

    // The symptom ends at the first check after the infection is over.
    private static void Spread(VillagerDisease disease, int most, int chance)
    {
        if (disease.GetSymptomsCount() >= most || !RandomController.Chance(chance))
            return;
        List<int> free = [.. Enumerable.Range(0, disease.symptoms.Length).Where(symptom => !disease.symptoms[symptom])];
        if (free.Count > 0)
            disease.symptoms[free.GetRandom()] = true;
    }

    private void CatchSomething(VillagerDisease disease, SimLoopInfo.LoopDiseaseData tuning)
    {
        VillagerSymptom around = VillagerManager.Instance.CheckVillagersForContageousSymptoms();
        int chance = (around == VillagerSymptom.none ? tuning.chanceOfDisease : tuning.chanceOfDiseaseOtherSick) + ActiveFoodGroups() switch
        {
            1 => tuning.chanceOfDisease1NutrientAdjust,
            2 => tuning.chanceOfDisease2NutrientAdjust,
            3 => tuning.chanceOfDisease3NutrientAdjust,
            4 => tuning.chanceOfDisease4NutrientAdjust,
            _ => 0,
        };
        if (RandomController.GetInt(tuning.chanceOfDiseaseOdds, 0) >= chance)
            return;

        int kind = RandomController.GetInt(tuning.infectionRollOdds, 0);
        if (kind < tuning.infectionRollSevereChance)
            disease.hasSevereInfection = true;
        else if (kind < tuning.infectionRollChance)
            disease.hasInfection = true;
        else
            SetSymptom(
                around != VillagerSymptom.none ? around : (VillagerSymptom)RandomController.GetInt((int)VillagerSymptom.maxSymptoms, 0));
    }
}
