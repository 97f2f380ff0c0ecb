using Engine;
using PluginIntegration.AdNetworks;

// Steps that pick up, put down and hand over items.
public partial class Villager
{
    private const string AnyFood = "RandomFoodCarryable";

    /// <summary>Food by group. Only bread is always available; the rest depends on what was eaten recently.</summary>
    private static readonly (FoodGroups Group, string[] Items)[] s_foods =
    [
        (FoodGroups.grains, ["Pie", "DryPasta", "Baguette", "Crackers", "RyeBread"]),
        (FoodGroups.dairy, ["Milk", "Cheese", "Yoghurt"]),
        (FoodGroups.meats, ["Fish", "Crab", "Burger", "Chicken", "Beef", "Patties"]),
        (FoodGroups.veggies, ["BowlOfPeas", "Squash", "BowlOfBeets", "Eggplant", "Lettuce"]),
    ];

    [PlanStep("carry")]
    public void UpdateCarry()
    {
        string things = CurrentStep!.data.miscStr;
        if (things.Length == 0)
        {
            if (currentObject is { } used)
                SetCarrying(used.Identifier, destroy: false, checkForExisting: true, "");
        }
        else if (things != "baby" || IsCaringForBaby())
        {
            string thing = AnyEntryOf(things);
            if (thing == AnyFood)
                RandomFoodCarryable();
            else
                SetCarrying(thing, destroy: false, checkForExisting: false, "");
        }

        StepFinished();
    }

    public void RandomFoodCarryable()
    {
        var groups = s_foods.Where(food => food.Group == FoodGroups.grains || status?.nutrition.NutrientActive(food.Group) == true)
            .ToList();
        SetCarrying(groups.GetRandom().Items.ToList().GetRandom()!, destroy: false, checkForExisting: false, "");
    }

    /// <summary>Chooses what the running plan picks up from here on.</summary>
    public void SetPlanStepCarryId(string carryId) => SetInSteps("carry", carryId);

    [PlanStep("drop")]
    public void UpdateDrop()
    {
        // Other code calls this too, during any step. A plan never puts a baby down.
        bool isStep = CurrentStep?.action == "drop";
        foreach (Holdable carried in carryingObjects.FindAll(carried => !isStep || carried.obj is not VillagerBaby))
            SetCarrying(carried.id, destroy: true, checkForExisting: false, "");
        if (!isStep)
            return;
        if (planForStep == "TakingOutKitchenTrash")
            AdNetworkController.TryShowInterstitial();
        StepFinished();
    }

    [PlanStep("give")]
    public void UpdateGive()
    {
        Holdable? carried = carryingObjects.Find(carried => carried.obj is not VillagerBaby);
        string item = carried?.obj.Identifier ?? "";
        if ((GetStepObject(ignoreCurrent: false) ?? currentObject) is { } receiver)
        {
            SetCarrying(carried?.id ?? "", destroy: true, checkForExisting: false, "");
            receiver.HandleGive(this, item);
            EventManager.Game.OnObjectGiven(receiver.Identifier, TypeOfWork is "MAID" or "GARDENER" ? "WORKER" : Identifier);
        }
        else
        {
            Log.Warning($"{FirstName} keeps {item}: nobody takes it in {GetBev()}");
        }

        StepFinished();
    }

    private void SetInSteps(string action, string value)
    {
        if (Plans.Count == 0)
            return;
        foreach (PlanSteps step in Plans[0].plan!.steps.Skip(Plans[0].step))
            if (step.action == action)
                step.data.miscStr = value;
    }
}
