using Backend;

/// <summary>Something that the player gives to a person.</summary>
public class VillagerItemDefinition : StoreItemKind<VillagerItemDefinition.CustomData>
{
    public VillagerItemDefinition()
    {
    }

    public VillagerItemDefinition(CatalogItem item) : base(item)
    {
    }

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        /// <summary>The plan that the person starts, and the fallback when the item has no effect.</summary>
        public string behavior = "";
        public string failBehavior = "";

        /// <summary>The plan brings the effect, and uses up the item with its step "use up".</summary>
        public bool isUsedUpByPlan;

        /// <summary>How many praises and scoldings it counts for.</summary>
        public int rewardTimes, scoldTimes;

        // What is added to the person's values, and the range of a random extra
        public int energyBonus, energyRandBonus;
        public int hungerBonus, hungerRandBonus;
        public int happinessBonus, happinessRandBonus;
        public int healthBonus, healthRandBonus;
        public int happinessTrendBonus, happinessTrendRandBonus;
        public int dirtinessBonus, dirtinessRandBonus;

        /// <summary>Marks medicine: a symptom ("Head"), "Infection", "SevereInfection" or "Nothing".</summary>
        public string cures = "";

        public int advanceCareerTimes;
        public string itemFunction = "";

        /// <summary>The career that the person must have.</summary>
        public string reqCareerType = "";
    }
}
