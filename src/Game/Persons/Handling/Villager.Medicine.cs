using System.Numerics;
using PluginIntegration.AdNetworks;

/// <content>Medicine helps against what it is made for, and sends the weak to bed.</content>
public partial class Villager
{
    /// <summary>The text key of what they say if no medicine makes a baby of theirs more likely; else null.</summary>
    internal string? ReasonAgainstBabies =>
        !IsBreedableAdult() ? "eSayTooYoung"
        : GameSave.FamilyTree.EmptyOffspringSlots() <= 0 ? "eSayTooManyKids"
        : VillagerManager.Instance.CoupleIsSameSex() ? "eSayBetterAdopt"
        : VillagerManager.Instance.GetParentVillagers().Append(this).Any(Conception.IsTooOld) ? "eSayTooOld"
        : FertilityGain <= 0 ? "eSayEnoughPills"
        : null;

    private int FertilityGain => (102 - status!.fertility) / 4;

    private VillagerDisease Disease => status!.disease;

    private bool TakeMedicine(Meds medicine)
    {
        VillagerDisease cure = medicine.DiseaseToCure;
        if (cure.GetSymptomsCount() > 0 && KeepUnless(!Disease.IsWell(), "NotIll") == ItemUse.Kept)
            return true;
        if (IsForBabies(medicine) && ReasonAgainstBabies is { } reason)
            return KeepUnless(isOfUse: false, reason) == ItemUse.Kept;
        usedMeds = medicine;
        if (CureSymptoms(cure))
            Respond(medicine);
        else if (cure.hasInfection)
            CureInfection(medicine, Disease.hasInfection, "NotVirus", CureMild);
        else if (cure.hasSevereInfection)
            CureInfection(medicine, Disease.hasSevereInfection, "GravelyIll", CureSevere);
        else
            TakeSpecial(medicine);

        medicine.Consume();
        usedMeds = null;
        RefreshPanel();
        AdNetworkController.TryShowInterstitial();
        return true;
    }

    private bool CureSymptoms(VillagerDisease cure)
    {
        bool helped = false;
        for (int i = 0; i < cure.symptoms.Length; i++)
        {
            if (!cure.symptoms[i] || !Disease.symptoms[i])
                continue;
            Disease.symptoms[i] = false;
            if (!helped)
                AchievementManager.UpdateAchievement("SpoonSugar", 1);
            if (i == (int)VillagerSymptom.hiccup)
                AchievementManager.UpdateAchievement("Hic", 1);
            helped = true;
        }

        return helped;
    }

    private void Respond(Meds medicine)
    {
        if (!this.HasGhostToy() && medicine.SuccessBehaviour.Length > 0)
            UseThen(medicine.SuccessBehaviour);
        medicine.ReportUse(this);
    }

    private void CureInfection(Meds medicine, bool isIll, string achievement, Action cure)
    {
        if (isIll)
        {
            GiveUp();
            Respond(medicine);
            AchievementManager.UpdateAchievement(achievement, 1);
        }
        else if (!Disease.hasInfection)
        {
            this.Remark(Disease.IsWell() ? "NeededNoMedicine" : "WrongMedicine");
        }

        cure();
        Afterwards(IsAdult() ? "SleepAdult" : "SleepKids");
    }

    private void CureMild()
    {
        Disease.hasInfection = false;
        Energy = 15;
        if (Health >= 11)
            Health -= 3;
    }

    private void CureSevere()
    {
        Disease.hasInfection = Disease.hasSevereInfection = false;
        Energy = 5;
        Poo = 80;
        if (Health >= 13)
            Health -= 10;
    }

    private void TakeSpecial(Meds medicine)
    {
        if (medicine.itemID == "Meds10")
        {
            DoctorsNote.Show(this);
            return;
        }

        if (IsForBabies(medicine))
            BoostFertility(medicine.itemID == "SuperBabyBoost");
        else
            this.Remark("WrongMedicine");
        if (medicine.FailBehaviour.Length > 0 && !this.HasGhostToy())
            UseThen(medicine.FailBehaviour);
    }

    private static bool IsForBabies(Meds medicine) => medicine.itemID is "Meds9" or "SuperBabyBoost";

    private void BoostFertility(bool isDouble)
    {
        if (isDouble)
            status!.fertility += Math.Max(0, 51 - status.fertility) / 4;
        status!.fertility += FertilityGain;
        EffectsController.Spawn("Rainbow", Position + new Vector3(0, 70, -0.1f), EFloatingAnimEffect.eFloatingAnimEffect_Rising);
        SoundController.Play("Msg_gratz");
        TakeTimeFor("Meds9");
    }
}
