// Effects on the whole household: food, mood, likes, illnesses.
public partial class VillagerManager
{
    /// <summary>A meal for all who are at home.</summary>
    /// <param name="foodGroup">One, or <see cref="FoodGroups.maxFoodGroups"/> for all of them.</param>
    public void UpdateNutritionAllVillagers(FoodGroups foodGroup, bool organics)
    {
        FoodGroups[] groups = foodGroup == FoodGroups.maxFoodGroups
            ? [FoodGroups.dairy, FoodGroups.meats, FoodGroups.veggies, FoodGroups.grains]
            : [foodGroup];
        DateTime until = GameSystem.GetGameDateTime().AddSeconds(SimLoopInfo.GetFoodData().nutrientTimer);
        SimLoopInfo.LoopHappinessData joy = SimLoopInfo.GetSimLoopHappyData();
        foreach (Villager person in villagers.Where(person => person.IsHere()))
        {
            person.Nutrients!.Eat(groups, until);
            if (!organics)
                continue;
            person.AdjustHappinessTrend(RandomController.Roll(joy.orgFoodHTBase, joy.orgFoodHTRand));
            person.AdjustHappiness(RandomController.Roll(joy.orgFoodHappyBase, joy.orgFoodHappyRand));
            foreach (FoodGroups group in groups)
                GameSave.GetFoodStore().OrganicDelivery(group);
        }
    }

    public void AdjustAllChildrenHappiness(int amount)
    {
        foreach (Villager person in villagers.Where(person => person.IsHere() && person.IsNotAdult()))
            person.AdjustHappiness(amount);
    }

    /// <param name="chance">Percent for each, 1 to 99; other values do nothing.</param>
    public void AddRandomVillagerLike(int chance, VillagerLikes like) => PerChance(chance, person => person.AddLike(like));

    /// <inheritdoc cref="AddRandomVillagerLike"/>
    public void AddRandomVillagerDislike(int chance, VillagerLikes dislike) => PerChance(chance, person => person.AddDislike(dislike));

    /// <param name="chance">Percent for each.</param>
    public void GiveAllVillagersSymptom(int symptom, int chance)
    {
        foreach (Villager person in villagers.Where(person => person.IsHere()))
            if (RandomController.Chance(chance))
                person.SetSymptom((VillagerSymptom)symptom);
    }

    public void AffectAllVillagersEnergy(int amount, bool adultOnly)
    {
        foreach (Villager person in villagers.Where(person => person.IsHere() && (!adultOnly || person.IsAdult())))
            person.AdjustEnergy(amount);
    }

    /// <summary>Changes the happiness trend, not happiness itself.</summary>
    public void AffectAllVillagersHappiness(int amount, bool adultOnly)
    {
        foreach (Villager person in villagers.Where(person => person.IsHere() && (!adultOnly || person.IsAdult())))
            person.AdjustHappinessTrend(amount);
    }

    private void PerChance(int chance, Action<Villager> gift)
    {
        if (chance is < 1 or > 99)
            return;
        foreach (Villager person in villagers.Where(person => person.IsHere()))
            if (RandomController.Chance(chance))
                gift(person);
    }
}
