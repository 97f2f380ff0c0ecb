using Engine;

// Pets that wait outside until somebody has time for them.
public partial class VillagerManager
{
    private const int SecondsBetweenTrips = 5;

    private readonly Queue<Pet> retrievePetQueue = [];

    /// <summary>By <see cref="Clock.SinceStart"/>; null while no pet is waiting.</summary>
    private double? retrievePetTimer;

    public void QueueRetrievePet(Pet? pet)
    {
        if (pet == null)
            return;
        retrievePetQueue.Enqueue(pet!);
        WaitForNextTrip();
    }

    protected override void OnFrame()
    {
        if (Clock.SinceStart > retrievePetTimer)
            SendForPet();
    }

    private void SendForPet()
    {
        // A pet waits until it is in the house: whoever went for it may have died or been called away.
        while (retrievePetQueue.TryPeek(out Pet? next) && (next == null || next.Owner.ActiveSelf || next.LeftHome()))
            retrievePetQueue.Dequeue();
        retrievePetTimer = null;
        if (!retrievePetQueue.TryPeek(out Pet? pet))
            return;
        WaitForNextTrip();
        if (!IsMourning() && !villagers.Exists(person => person.GetCurrentPlanId() == "RetrievePet" && person.IsHere()))
            GetAdultVillagers().Where(static person => person.CanJoin() && person.HasTimeFor("RetrievePet") && !person.IsHired())
                .LeastBusy()?.SetIdlePlanWithObject("RetrievePet", pet, forgetPlans: true, triggerAbort: true);
    }

    private void WaitForNextTrip() => retrievePetTimer = Clock.SinceStart + SecondsBetweenTrips;
}
