using Engine;

// Pets that wait outside until somebody has time for them.
public partial class VillagerManager
{
    private const int SecondsBetweenTrips = 5;

    private readonly Queue<Pet> retrievePetQueue = [];

    /// <summary>Uses the system clock; zero ticks while no pet is waiting.</summary>
    private DateTime retrievePetTimer;

    public void QueueRetrievePet(Pet? pet)
    {
        if (pet == null)
            return;
        retrievePetQueue.Enqueue(pet!);
        WaitForNextTrip();
    }

    protected override void OnFrame()
    {
        if (retrievePetTimer != default && Clock.UtcNow > retrievePetTimer)
            SendForPet();
    }

    private void SendForPet()
    {
        // A pet waits until it is in the house: whoever went for it may have died or been called away.
        while (retrievePetQueue.TryPeek(out Pet? next) && (next == null || next.Owner.ActiveSelf || next.LeftHome()))
            retrievePetQueue.Dequeue();
        retrievePetTimer = default;
        if (!retrievePetQueue.TryPeek(out Pet? pet))
            return;
        WaitForNextTrip();
        // Nobody leaves the dead for a new pet.
        if (!IsMourning() && !villagers.Exists(person => person.GetCurrentPlanId() == "RetrievePet" && person.IsHere()))
            GetRandomAdultVillagerBusyOrNot()?.SetIdlePlanWithObject("RetrievePet", pet, forgetPlans: true, triggerAbort: true);
    }

    private void WaitForNextTrip() => retrievePetTimer = Clock.UtcNow.AddSeconds(SecondsBetweenTrips);
}
