using System.Numerics;
using TileMap;

// Steps for rewards, finds, pets and cooldowns.
public abstract partial class AbstractVillager
{
    /// <summary>Gives one of the step's items by weight.</summary>
    [PlanStep("reward random")]
    public void UpdateWeightedReward()
    {
        string item = FamilyTripGatchaRewardController.RandomReward(RewardRoll.Read(CurrentStep!.data));
        var report = new Dictionary<string, object> { ["ItemId"] = item, ["Behavior"] = GetBev(), ["itemCost"] = RewardRoll.CostOf(item) };
        if (FamilyTripController.Instance is not null && GameSave.FamilyTripFundsEnabled)
            report["remainingbudget"] = GameSave.GetCurrency(Currency.TravelFunds);
        AnalyticSystem.ReportEvent("ITEM.RandomRewardStep", report);
        StepFinished();
    }

    /// <summary>Gives one item from a pool, which is refilled when empty.</summary>
    [PlanStep("reward pool")]
    public void UpdateWeightedRewardPool()
    {
        string key = GetBev().Contains("ItemUse", StringComparison.Ordinal) ? GetSubBev() : GetBev();
        if (GameSave.IsGatchaPoolEmpty(key))
            GameSave.SetGatchaPoolLevel(RewardRoll.Read(CurrentStep!.data), key);
        string item = FamilyTripGatchaRewardController.RandomReward(GameSave.GatchaPools[key]);
        GameSave.RemoveGatchaPoolLevel(key, item);
        AnalyticSystem.ReportEvent("ITEM.PoolRewardStep", new Dictionary<string, object>
        {
            ["ItemId"] = item,
            ["Behavior"] = GetBev(),
            ["PoolRolls"] = GameSave.GetTotalPoolRolls(key),
        });
        StepFinished();
    }

    [PlanStep("spawn collectible nearby")]
    public void SpawnCollectibleNearby()
    {
        List<string> finds = [];
        List<int> weights = [];
        foreach (string entry in CurrentStep!.data.miscStr.Split(','))
        {
            string[] parts = entry.Split(':');
            List<string> collection = CollectiblesManager.GetCollectionCollectibles(parts[0].Trim());
            finds.AddRange(collection.Count > 0 ? collection : [parts[0].Trim()]);
            while (weights.Count < finds.Count)
                weights.Add(parts.Length > 1 && int.TryParse(parts[1], out int weight) ? weight : 1);
        }

        if (weights.Sum() > 0)
            CollectiblesManager.SpawnCollectibleAt(finds.GetRandomWeighted(weights), CurrentNode);
        StepFinished();
    }

    [PlanStep("spawn sock")]
    public void UpdateSpawnSock()
    {
        // Guests take theirs with them. Otherwise a full resort would be littered within the hour, and they would complain.
        if (!IsGuest() && !CollectiblesManager.IsHouseFull)
            CollectiblesManager.SpawnTrash("Sock", FMapMaterial.Interior);
        StepFinished();
    }

    /// <summary>Sends the nearest pet off, if one is neither too near nor too far.</summary>
    [PlanStep("trigger nearest pet")]
    public void TriggerNearestPet()
    {
        PlanStepsData data = CurrentStep!.data;
        Pet? nearest = VillagerManager.Instance.PetsAtHome.Where(static pet => pet.CanJoin()).Where(IsInRange).MinBy(Distance);
        nearest?.GiveUp();
        nearest?.SetIdlePlan(data.miscStr, forgetPlans: true, triggerAbort: false);
        StepFinished();

        float Distance(Pet pet) => Vector3.Distance(pet.Position, Position);
        bool IsInRange(Pet pet) =>
            (data.miscInt == 0 || Distance(pet) >= data.miscInt) && (data.miscInt2 == 0 || Distance(pet) <= data.miscInt2);
    }

    /// <summary>Starts the cooldown during which this character can't repeat the plan.</summary>
    [PlanStep("start cooldown")]
    public void UpdateStartCooldown()
    {
        string plan = GetBev(), part = GetSubBev();
        if (IsGuest() && DataStorage.GetIdlePlan(plan) is null && DataStorage.GetGuestPlan(plan) is { } own)
        {
            VillagerPlan? timed = own.requirements.cooldown >= 1 ? own : DataStorage.GetGuestPlan(part) ?? FindPlan(part);
            if (timed is not null)
                VillagerManager.AddBehaviourGuestCooldown(Name, timed.id, timed.requirements.cooldown);
        }
        else if (FindPlan(plan) is { } idle)
        {
            int pause = idle.requirements.cooldown >= 1 ? idle.requirements.cooldown : FindPlan(part)?.requirements.cooldown ?? 0;
            if (IsGuest())
                VillagerManager.AddBehaviourGuestCooldown(Name, idle.id, pause);
            else
                GameSave.AddBehaviourCooldown($"{UniqueId}", idle.id, pause);
        }

        StepFinished();
    }
}
