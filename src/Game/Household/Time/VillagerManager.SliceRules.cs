// Per-slice rules shared by persons and pets.
public partial class VillagerManager
{
    private static void Relieve(AbstractVillager one)
    {
        if (one.Poo < FullBladder)
            return;
        one.Poo = RandomController.GetInt(25, 50);
        one.AdjustDirtiness(10);
    }

    /// <param name="isFamily">The food club keeps families from starving, and plenty makes them eat more.</param>
    private void Eat(AbstractVillager one, string food, bool isFamily)
    {
        SimLoopInfo.LoopFoodStoreData larder = _foodStoreData;
        int stock = GameSave.GetCurrency(food);
        if (stock < 1 || (stock <= larder.lowFoodThreshold && !RandomController.Chance(larder.lowFoodOdds)))
        {
            if (isFamily)
                FillLarder();
            if (RandomController.Chance(_healthData.lowFoodChanceToDamage))
                Hurt(one, _healthData.lowFoodDamage, "not enough food");
        }
        else if (one.Hunger > larder.hungerMinThreshold)
        {
            if (stock >= larder.foodConsumptionRate)
                GameSave.UseCurrency(food, larder.foodConsumptionRate, "sim_eat");
            if (isFamily)
                FillLarder();
            one.AdjustHunger(larder.foodHungerAdjust);
        }

        if (isFamily
            && GameSave.GetCurrency(food) is var left
            && left >= larder.foodAbundantLevel
            && Roll() <= larder.foodAbundantConsumptionOdds
            && one.Hunger > larder.hungerMinThreshold
            && left >= larder.foodAbundantConsumptionRate)
            GameSave.UseCurrency(food, larder.foodAbundantConsumptionRate, "sim_eat_extra");
    }

    private void FillLarder()
    {
        if (GameSave.GetCurrency(Currency.Food) < _foodStoreData.foodClubMinThreshold)
            GameSave.GainCurrency(Currency.Food, _foodStoreData.foodClubMinThreshold, "foodclub");
    }

    /// <param name="isFragile">Whether it suffers regardless of the random roll.</param>
    /// <param name="isRobust">May regain a little when it is weak.</param>
    private void Starve(AbstractVillager one, string food, bool isFragile, bool isRobust)
    {
        int stock = GameSave.GetCurrency(food);
        if (stock > 0)
            return;
        if (stock < 0)
            GameSave.SetCurrency(food, 0);
        if (Roll() > _healthData.chanceOfStarvationDamage && !isFragile)
            return;
        Hurt(one, _healthData.starvationDamage, "StarvationDamage");
        if (isRobust && one.Health <= _healthData.healthMercyLevel && RandomController.Chance(_healthData.chanceOfMercy))
            one.AdjustHealth(_healthData.mercyRestore);
    }

    private void Suffer(AbstractVillager one)
    {
        if (Roll() > _healthData.chanceOfDiseaseDamage
            || (one.Health <= _healthData.healthMercyLevel && Roll() > _healthData.chanceOfMercy))
            return;
        Hurt(one, _healthData.diseaseDamage, "sickness");
        if (one is Pet)
            DebugTool.Log($"villager lost health due to being sick {one.Name} {one.Health}");
    }

    private void Recover(AbstractVillager one, string food, int oldAge)
    {
        if (GameSave.GetCurrency(food) < 1 || !RandomController.Chance(_healthData.chanceOfRecuperating))
            return;
        if (one.DisplayAge() < oldAge || RandomController.Chance(_healthData.oldAgechanceOfRecuperating))
            one.AdjustHealth(_healthData.recuperateRestore);
    }

    // On each birthday beyond the usual span the risk grows.
    private static void FeelAge(AbstractVillager one, int slice, int slicesInYear, int span)
    {
        if (slicesInYear < 1 || slice % slicesInYear != 0 || slice <= span)
            return;
        int yearsBeyond = slice / slicesInYear - span / slicesInYear;
        if (RandomController.Chance(SimLoopInfo.GetMortalityData().chanceToSurviveMultiplier * yearsBeyond))
        {
            one.Health = 0;
            NoteDeath(one, "old age");
        }
    }

    private static void Hurt(AbstractVillager one, int damage, string cause)
    {
        one.AdjustHealth(damage);
        NoteDeath(one, cause);
    }

    private static void NoteDeath(AbstractVillager one, string cause)
    {
        if (one.Health <= 0)
            one.SaveData!.CauseOfDeath = cause;
    }
}
