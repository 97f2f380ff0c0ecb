using Engine;

// Steps that involve other family members.
public partial class Villager
{
    private const int ShoutReach = 400;
    private const int OldestAdult = 200;

    [PlanStep("increase happiness")]
    public void UpdateIncreaseHappiness()
    {
        bool enjoysStory = GetBev() is "TellStory" or "ListenStory" && Likes(VillagerLikes.stories);
        ChangeNeed(AdjustHappiness, enjoysStory ? SimLoopInfo.GetSimLoopHappyData().hap_like_stories : 0);
    }

    [PlanStep("clear symptom")]
    public void UpdateClearSympton()
    {
        string name = CurrentStep!.data.miscStr;
        if (VillagerDisease.GetSymptomFromString(name) is >= 0 and var symptom)
            status?.disease.ClearSymptoms((VillagerSymptom)symptom);
        else
            Log.Error($"{GetBev()} can't clear the symptom '{name}'");
        Save();
        StepFinished();
        RefreshPanel();
    }

    [PlanStep("make children")]
    public void UpdateMakeChildren()
    {
        PlanStepsData data = CurrentStep!.data;
        VillagerManager.Instance.MakeAllChildrensDoIt(data.miscStr, data.miscInt);
        StepFinished();
    }

    [PlanStep("make villagers do")]
    public void UpdateMakeVillagersDo()
    {
        VillagerManager.Instance.MakeAllVillagersDoIt(CurrentStep!.data.miscStr, 0, int.MaxValue, VillagerGender.none, 0);
        StepFinished();
    }

    [PlanStep("disrupt adults")]
    public void UpdateDisruptAdults()
    {
        var near = new Rect(Position.X - ShoutReach, Position.Y - ShoutReach, 2 * ShoutReach, 2 * ShoutReach);
        VillagerManager.Instance.MakeAllVillagersDoIt("Disrupted", near, _ageData.ageAdult, OldestAdult, VillagerGender.none);
        StepFinished();
    }

    [PlanStep("exchange baby")]
    public void UpdateExchangeBaby()
    {
        if (currentObject is Villager other)
            ExchangeBaby(other);
        else
            Log.Warning($"{FirstName} keeps the baby: nobody is there to take it");
        ForceSave();
        StepFinished();
    }

    /// <summary>Hands the expected children to another caregiver, keeping the time already elapsed.</summary>
    public void ExchangeBaby(Villager newCaregiver)
    {
        if (status is not { isPregnant: true } own || newCaregiver.status is not { } other)
            return;
        newCaregiver.SetCarryingBaby(own.twins, destroy: false);
        SetCarryingBaby(own.twins, destroy: true);
        other.isPregnant = true;
        own.isPregnant = false;
        other.twins = own.twins;
        own.twins = 0;
        other.impregnated = own.impregnated + other.age - own.age;
        own.impregnated = 0;
        own.careGiverChangeTime = other.careGiverChangeTime = GameSystem.GetGameDateTime().AddMinutes(Pregnancy.MinutesWithBaby);
        newCaregiver.Save();
        Save();
    }

    public void AdjustFertility(int amount) => AdjustWish(amount, status => status.fertility, (status, value) => status.fertility = value);

    public void AdjustProcreationDesire(int amount) =>
        AdjustWish(amount, status => status.procreationDesire, (status, value) => status.procreationDesire = value);

    private void AdjustWish(int amount, Func<VillagerSave, int> read, Action<VillagerSave, int> write)
    {
        if (status is null || Need(read(status) + amount) is var value && value == read(status))
            return;
        write(status, value);
        Save();
    }
}
