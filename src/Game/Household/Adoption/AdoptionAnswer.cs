/*
 * Works out the reply to an application for a child. Give repeats an approval already stored for
 * the current generation; otherwise Decide tests beds, family, free child slots and salary in that
 * order, and the first test that fails picks the letter. The verdict goes back into the pending
 * queue, so a refusal is judged afresh at the next call.
 */
using Metadata;

/// <summary>What the children's office thinks of the household.</summary>
internal static class AdoptionAnswer
{
    /// <summary>An approval holds for this generation, whatever changes until the letter is read.</summary>
    public static EmailMessage Give()
    {
        AdoptionQueue? queue = GameSave.AdoptionPendingQueue;
        if (queue is { IsApproved: true } && queue.CurrentGen == GameSave.FamilyTree.CurrentGenNoCap)
            return EmailMessage.AdoptKidSuccess;

        EmailMessage answer = Decide();
        if (queue is not null)
        {
            queue.IsApproved = answer == EmailMessage.AdoptKidSuccess;
            GameSave.AdoptionPendingQueue = queue;
        }

        return answer;
    }

    /// <summary>Whether the parents are others than those who applied.</summary>
    private static bool HasFamilyChanged() => GameSave.AdoptionPendingQueue is not { } queue
        || queue.CurrentGen != GameSave.FamilyTree.CurrentGenNoCap || queue.ParentCount != GameSave.FamilyTree.GetParentCount();

    private static EmailMessage Decide()
    {
        VillagerManager household = VillagerManager.Instance;
        // An adult bed sleeps two: one bed of each kind gives 3 places, just enough for a family
        // of two and the newcomer.
        int beds = HouseJoys.CountFurniture("KidsBedFurn") + 2 * HouseJoys.CountFurniture("AdultBedFurn");
        if (beds < household.FamilyMemberCount() + 1)
            return EmailMessage.AdoptKidFailureBeds;

        Villager[] earners = [.. household.villagers.Where(person => person.IsHere() && person.IsAdult() && !person.IsHired())];
        // With no pending queue HasFamilyChanged is true, so approval needs one.
        if (HasFamilyChanged() || Array.Exists(earners, person => person.IsCaringForBaby()))
            return EmailMessage.AdoptKidFailureSituation;
        if (GameSave.FamilyTree.EmptyOffspringSlots() <= 0)
            return EmailMessage.AdoptKidFailureMaxKids;
        return earners.Sum(person => person.Salary) < GameSave.TitleFlagAdoptionInfo().SalaryThreshold
            ? EmailMessage.AdoptKidFailureSalary
            : EmailMessage.AdoptKidSuccess;
    }
}
