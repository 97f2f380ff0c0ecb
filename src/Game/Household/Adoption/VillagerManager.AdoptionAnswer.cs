using Metadata;

// The answer to an application comes by e-mail, once its time is up.
public partial class VillagerManager
{
    public void CheckAdoptionTimer()
    {
        if (!GameController.IsMainHouse() || DataStorage.AdoptionEmailSent || !GameSave.AdoptionPending
            || GameSystem.GetGameDateTime() <= GameSave.AdoptionTimer)
            return;
        DataStorage.AddEmailMessage(DecideAdoption());
    }

    private EmailMessage DecideAdoption()
    {
        int beds = HouseJoys.CountFurniture("KidsBedFurn") + 2 * HouseJoys.CountFurniture("AdultBedFurn");
        if (beds < FamilyMemberCount() + 1)
            return EmailMessage.AdoptKidFailureBeds;

        Villager[] earners = [.. villagers.Where(person => person.IsHere() && person.IsAdult() && !person.IsHired())];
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
