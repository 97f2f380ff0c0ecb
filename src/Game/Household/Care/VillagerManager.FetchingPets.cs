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
        if (retrievePetTimer == default || Clock.UtcNow <= retrievePetTimer)
            return;
        if (villagers.Exists(person => person.GetCurrentPlanId() == "RetrievePet" && person.IsHere()))
            WaitForNextTrip();
        else
            SendForPet();
    }

    private void SendForPet()
    {
        retrievePetTimer = default;
        if (GetRandomAdultVillagerBusyOrNot() is not { } adult)
        {
            Log.Error("Houston we have a problem");
            return;
        }

        if (!retrievePetQueue.TryDequeue(out Pet? pet))
            return;
        if (retrievePetQueue.Count > 0)
            WaitForNextTrip();
        if (pet != null && !pet.Owner.ActiveSelf)
            adult.SetIdlePlanWithObject("RetrievePet", pet, forgetPlans: true, triggerAbort: true);
    }

    private void WaitForNextTrip() => retrievePetTimer = Clock.UtcNow.AddSeconds(SecondsBetweenTrips);
}
