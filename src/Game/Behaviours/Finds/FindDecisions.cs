using Engine;

/// <summary>What persons do with finds, and how workers and the weed bomb remove trash.</summary>
internal static class FindDecisions
{
    public static IEnumerable<Decision> Table() =>
    [
        new("Collectable-plan", CollectablePlan),
        new("ShouldSellCollectible", SellIfOwned),
        new("SellOnEbay", GoToDesk),
        new("SellOnEbay-2", Sell),
        new("DeployWeedBomb", AimAtWeed),
        // If somebody else was quicker, the bomb is kept.
        DecisionRows.Require("AnyWeedsLeft", static () => CollectiblesManager.WeedCount > 0),
        new("DeployWeedBomb-0", _ => CollectiblesManager.UseWeedBomb()),
        new("RemoveTrashMaid", maid => PickupOf(maid)?.Remove(byWorker: true)),
        new("RemoveWeedGardener", PullWeed),
    ];

    private static PickupObject? PickupOf(Villager person) => person.planObject as PickupObject;

    private static bool IsOwned(PickupObject find) => CollectiblesManager.IsCollectibleUnlocked(find.CollectionName, find.CollectionNum);

    private static void CollectablePlan(Villager person)
    {
        if (PickupOf(person) is not { } find)
        {
            Log.Warning($"no plan object to collect {person.Name}");
            person.GiveUp();
            return;
        }

        if (IsOwned(find))
            person.Append(GameController.IsMainHouse() ? "Sub-Collectable-plan-8" : "Sub-Collectable-plan-10");
        else
            Celebrate(person, find);
        // What lies on the map of the resort or a trip isn't saved, so it counts at once.
        if (!GameController.IsMainHouse())
            find.AddToCollection();
    }

    private static void Celebrate(Villager person, PickupObject find)
    {
        person.Append(CollectiblesManager.GetRarity(find.CollectionName, find.CollectionNum) switch
        {
            "Uncommon" => "Sub-Collectable-plan-1",
            "Rare" => "Sub-Collectable-plan-2",
            _ => "Sub-Collectable-plan-0",
        });
        bool needsWashing = find.Identifier.StartsWith("Feathers", StringComparison.Ordinal)
            || find.Identifier.StartsWith("LostToy", StringComparison.Ordinal);
        person.Append(needsWashing ? "Sub-Collectable-plan-4" : "Sub-Collectable-plan-3");
        person.Append(GameController.IsMainHouse() ? "Sub-Collectable-plan-5" : "Sub-Collectable-plan-9");
        if (!person.Dislikes(VillagerLikes.jumping) && RandomController.GetBool(0.5f))
            person.Append("Sub-Collectable-plan-6");
        else if (!person.Dislikes(VillagerLikes.dancing))
            person.Append("Sub-Collectable-plan-7");
    }

    private static void SellIfOwned(Villager person)
    {
        if (PickupOf(person) is not { } find || !IsOwned(find))
            return;
        person.ForgetPlans(triggerAbort: true, ignoreCarrying: true, clearCurrentOject: false, hasNewPlan: true);
        person.planObject = find;
        person.SetIdlePlan("SellOnEbay", forgetPlans: false, triggerAbort: true);
    }

    private static void GoToDesk(Villager person)
    {
        person.SelectOfficeWorkStation();
        person.Append(OfficeDecisions.AtDesk(person, "Sub-SellOnEbay-0-WS1", "Sub-SellOnEbay-0-WS2", "Sub-SellOnEbay-1"));
    }

    private static void Sell(Villager person)
    {
        if (PickupOf(person) is not { IsCarried: true } find)
            return;
        find.Remove();
        CollectiblesManager.SellCollectible(find.CollectionName, find.CollectionNum);
    }

    private static void AimAtWeed(Villager person)
    {
        person.planObject = CollectiblesManager.FindNearestCollectible(person.Position, "Weed");
        if (person.planObject == null)
            person.GiveUp();
    }

    private static void PullWeed(Villager gardener)
    {
        PickupOf(gardener)?.Remove(byWorker: true);
        gardener.Insert("Sub-GardeningService-Pull");
    }
}
