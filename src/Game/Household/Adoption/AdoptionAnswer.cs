using Metadata;

/// <summary>What the children's office thinks of the household.</summary>
internal static class AdoptionAnswer
{
    public static EmailMessage Decide()
    {
        VillagerManager household = VillagerManager.Instance;
        int beds = HouseJoys.CountFurniture("KidsBedFurn") + 2 * HouseJoys.CountFurniture("AdultBedFurn");
        if (beds < household.FamilyMemberCount() + 1)
            return EmailMessage.AdoptKidFailureBeds;

        Villager[] earners = [.. household.villagers.Where(person => person.IsHere() && person.IsAdult() && !person.IsHired())];
        FamilyTreeSave family = GameSave.FamilyTree;
        bool hasChanged = GameSave.AdoptionPendingQueue is not { } queue
            || queue.CurrentGen != family.CurrentGenNoCap || queue.ParentCount != family.GetParentCount();
        if (hasChanged || Array.Exists(earners, person => person.IsCaringForBaby()))
            return EmailMessage.AdoptKidFailureSituation;
        if (family.EmptyOffspringSlots() <= 0)
            return EmailMessage.AdoptKidFailureMaxKids;
        return earners.Sum(person => person.Salary) < GameSave.TitleFlagAdoptionInfo().SalaryThreshold
            ? EmailMessage.AdoptKidFailureSalary
            : EmailMessage.AdoptKidSuccess;
    }
}
