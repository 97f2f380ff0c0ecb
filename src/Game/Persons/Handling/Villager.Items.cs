using Engine;
using UI;

/// <content>An item from the bar is used on this person.</content>
public partial class Villager
{
    /// <summary>The medicine that is being given.</summary>
    public Meds? usedMeds;

    /// <returns>Whether the touch was consumed; otherwise it selects the person.</returns>
    public virtual bool DispatchRotatingSundry()
    {
        ClickableItem item = InventoryBar.SelectedClickable!;
        string thoughtBefore = GetCurrentThought();
        switch (item)
        {
            case PraiseButton:
                InvokeReward(addBehavior: true);
                return true;
            case ScoldButton:
                InvokeScolding();
                return true;
            case ClothingTabItem clothes:
                clothes.Apply(this);
                return true;
            case Groceries food:
                this.Remark(food.type == FoodGroups.petFood ? "PetFoodToTable" : "GroceriesToTable");
                return true;
        }

        if (DataStorage.GetVillagerItem(item.itemID)?.customData is not { } effect)
        {
            Log.Error($"Item {item.itemID} isn't in the design data; it does nothing and stays");
            return true;
        }

        if (item is Meds medicine)
            return TakeMedicine(medicine);
        if (item is Firework firework && !this.HasGhostToy() && !CanLight(firework))
            return false;
        item.ReportUse(this);
        CountTreats(item.itemID);
        return Use(item, effect, thoughtBefore);
    }

    private bool CanLight(Firework firework)
    {
        if (FindPlan(firework.SuccessBehaviour) is not { } plan || CanDoBehaviour(plan.requirements, plan.id))
            return true;
        // What they did can't go on after another plan, which gives up their seat.
        StartPlan(firework.FailBehaviour);
        this.Remark("eSayTooYoung");
        return false;
    }

    private bool Use(ClickableItem item, VillagerItemDefinition.CustomData effect, string thoughtBefore)
    {
        if (item.itemID == "EnergyDrink")
        {
            AdjustEnergy(effect.energyBonus + Roll(effect.energyRandBonus));
            AdjustHunger(effect.hungerBonus);
            StartUsing(effect.behavior);
            item.Consume();
            return true;
        }

        switch (ApplyFunction(effect))
        {
            case ItemUse.UsedUp:
                item.Consume();
                return true;
            case ItemUse.Kept:
                return true;
            case ItemUse.Refused:
                return false;
        }

        if (effect.isUsedUpByPlan)
            return CarryOut(item.itemID, effect.behavior);
        ChangeNeeds(effect);
        Praise(effect);
        StartBehaviourOf(effect, thoughtBefore);
        item.Consume();
        RefreshPanel();
        return true;
    }

    private bool CarryOut(string itemId, string plan)
    {
        if (this.HasGhostToy())
            return true;
        UseThen(plan);
        // Whoever lies in bed ill, or is about to leave, keeps the plan that they have.
        if (GetBev() == "ItemUse")
            Reserve(itemId);
        return true;
    }

    protected override bool UseUp(string itemId)
    {
        if (!base.UseUp(itemId))
            return false;
        if (DataStorage.GetVillagerItem(itemId)?.customData is { } effect)
            ChangeNeeds(effect);
        return true;
    }

    private void ChangeNeeds(VillagerItemDefinition.CustomData effect)
    {
        Change(AdjustEnergy, effect.energyBonus, effect.energyRandBonus);
        Change(AdjustHunger, effect.hungerBonus, effect.hungerRandBonus);
        Change(AdjustHappiness, effect.happinessBonus, effect.happinessRandBonus);
        Change(AdjustHappinessTrend, effect.happinessTrendBonus, effect.happinessTrendRandBonus);
        Change(AdjustHealth, effect.healthBonus, effect.healthRandBonus);
        Change(AdjustDirtiness, effect.dirtinessBonus, effect.dirtinessRandBonus);
    }

    // The random extra has the same sign as the bonus.
    private static void Change(Action<int> adjust, int bonus, int extra)
    {
        if (bonus != 0 || extra != 0)
            adjust(bonus < 0 ? bonus - Roll(extra) : bonus + Roll(extra));
    }

    private void Praise(VillagerItemDefinition.CustomData effect)
    {
        for (int i = 0; i < effect.rewardTimes; i++)
        {
            lastPraisedCount = 0;
            lastBehaviorPraised = "Idle";
            InvokeReward(i == 0);
        }

        for (int i = 0; i < effect.scoldTimes; i++)
            InvokeScolding();
    }

    private void StartBehaviourOf(VillagerItemDefinition.CustomData effect, string thoughtBefore)
    {
        if (this.HasGhostToy())
            return;
        if (effect.rewardTimes >= 1 && Plans.Count > 0)
        {
            if (!HasFirmGround)
                return;
            InsertBehaviorLabelStepIntoCurrent(thoughtBefore);
            if (effect.behavior.Length > 0)
                InsertPlanIntoCurrentStep(effect.behavior);
            InsertPlanIntoCurrentStep("ItemUse");
        }
        else if (effect.scoldTimes <= 0)
        {
            UseThen(effect.behavior);
        }
    }

    /// <summary>Plays the hand movement, then the item's behaviour.</summary>
    private void UseThen(string behaviour)
    {
        TakeTimeFor("ItemUse");
        if (behaviour.Length > 0)
            InsertPlanAtEnd(behaviour);
    }

    private void StartUsing(string behaviour)
    {
        TakeTimeFor(behaviour);
        InsertPlanIntoCurrentStep("ItemUse");
    }

    private static int Roll(int range) => RandomController.GetInt(range, 0);

    private void CountTreats(string itemId)
    {
        if (itemId is "FruitCandy" or "MintCandy" or "AniceCandy" or "Candy" or "CinnamonCandy")
            AchievementManager.UpdateAchievement("Treat", 1);
        if (itemId != "SaltyCandy")
            return;
        AchievementManager.UpdateAchievement("Trick", 1);
        PlaySound("Eating", ignoreLoc: false);
    }
}
