using System.Numerics;
using Engine;

// Interrupting everyone's plans at once.
public partial class VillagerManager
{
    private const int TooWeakToRun = 25;

    /// <param name="newBehavior">"idle" only ends the old plan.</param>
    /// <param name="newObject">The object for the new plan, if any.</param>
    /// <param name="whom">Null for everybody.</param>
    public void ChangeAllBehaviors(
        string targetBehavior, string newBehavior, bool forgetObject, InteractiveObject? newObject, Predicate<Villager>? whom = null)
    {
        foreach (Villager person in villagers.ToList())
        {
            if (person.GetCurrentPlanId() != targetBehavior || !person.IsHere() || whom?.Invoke(person) == false)
                continue;
            person.ForgetPlans(triggerAbort: true, ignoreCarrying: true, forgetObject, hasNewPlan: false);
            if (newObject != null)
                person.SetCurrentObject(newObject!, forgetPlans: false, triggerAbort: true, doPlan: false, ignoreCarrying: true);
            if (newBehavior != "idle")
                person.SetIdlePlan(newBehavior, forgetPlans: false, triggerAbort: true);
        }
    }

    public void FreakOutVillagerUsingComputer(string malfunctionProp) =>
        FreakOut(
            person => person.IsDoingPlanOfType(PlanType.computer),
            malfunctionProp.Equals(Breakdowns.Internet.Sign, StringComparison.OrdinalIgnoreCase)
                ? Breakdowns.Internet.Reaction
                : Breakdowns.Computer.Reaction);

    public void FreakOutVillagerWatchingTV() =>
        FreakOut(person => person.GetCurrentPlanId() == "WatchTVDispatch", Breakdowns.Cable.Reaction);

    public void GatherChildrenForStory()
    {
        foreach (Villager person in villagers.ToList())
            if (person.IsHere() && person.IsNotAdult() && !person.IsSick() && person.HasEmptyHands()
                && RandomController.Chance(GameSettings.chanceOfListeningStory))
                person.StartPlan("listenStory");
    }

    /// <param name="target">Identifier or type of an object, or a person.</param>
    public void MakeAllVillagersRunTo(string target)
    {
        if (Island.instance?.GetTarget(target) is not { } goal)
        {
            Log.Error("target id is invalid! missing point? " + target);
            return;
        }

        foreach (Villager person in villagers.ToList())
        {
            if (!person.IsHere() || person.HasGhostToy())
                continue;
            person.GiveUp();
            person.SetCurrentObject(goal, forgetPlans: true, triggerAbort: true, doPlan: false, ignoreCarrying: true);
            person.SetIdlePlan(
                person.IsSick() || person.Health <= TooWeakToRun ? "crawlTo" : "runTo",
                forgetPlans: false,
                triggerAbort: true);
        }
    }

    public void TeleportAllVillagersTo(Vector2 pos, AgeSelecter ageSelector, VillagerGender gender) =>
        TeleportAllVillagersTo(pos, Vector2.Zero, ageSelector, gender);

    /// <param name="random">How far they are spread to each side.</param>
    public void TeleportAllVillagersTo(Vector2 pos, Vector2 random, AgeSelecter ageSelector, VillagerGender gender)
    {
        List<Villager> chosen = villagers.FindAll(person =>
            person.IsHere() && !person.LeavingHome() && person.Is(gender) && person.Is(ageSelector) && !person.HasGhostToy());
        foreach (Villager person in chosen)
        {
            person.GiveUp();
            Vector2 place = StandingRoom.Find(person, pos + RandomController.GetVec2(random, -random), target: null);
            person.SetPosition(new Vector3(place, 0));
            person.UpdateCurrentNode();
        }
    }

    public void TriggerPetInteraction(Villager villagerToPet, Pet? pet)
    {
        if (pet != null)
            villagerToPet.InteractWithPet(pet!);
    }

    private void FreakOut(Predicate<Villager> isConcerned, string plan)
    {
        foreach (Villager person in villagers.ToList())
        {
            if (!person.IsHere() || !isConcerned(person))
                continue;
            person.ForgetPlans(triggerAbort: false, ignoreCarrying: true, clearCurrentOject: false, hasNewPlan: false);
            person.SetIdlePlan(plan, forgetPlans: false, triggerAbort: true);
        }
    }
}
