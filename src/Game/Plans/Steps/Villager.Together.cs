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

    /// <summary>They come to what this person works with, if anything.</summary>
    [PlanStep("make villagers do")]
    public void UpdateMakeVillagersDo()
    {
        string plan = CurrentStep!.data.miscStr;
        if (planObject is { } thing)
            VillagerManager.Instance.MakeAllVillagersDoIt(plan, thing, 0, int.MaxValue, VillagerGender.none, 0);
        else
            VillagerManager.Instance.MakeAllVillagersDoIt(plan, 0, int.MaxValue, VillagerGender.none, 0);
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
    }

    public void AdjustFertility(int amount) => Fertility += amount;

    public void AdjustProcreationDesire(int amount) => ProcreationDesire += amount;
}
