// The rules shared by persons and pets.
internal sealed partial class SliceSimulation
{
    private const int FullBladder = 90;

    private static void Relieve(AbstractVillager one)
    {
        // Below 90 nothing happens. From 90 on, the value falls back to somewhere from 25 to 49,
        // at the price of more dirt.
        if (one.Poo < FullBladder)
            return;
        one.Poo = RandomController.GetInt(25, 50);
        one.AdjustDirtiness(10);
    }

    /// <param name="isFamily">The food club keeps families from starving, and plenty makes them eat more.</param>
    private void Eat(AbstractVillager one, string food, bool isFamily)
    {
        int stock = GameSave.GetCurrency(food);
        // With no stock the meal is always missed. From 1 up to the low threshold, lowFoodOdds
        // decides whether there is one, and above it food is no obstacle.
        if (stock < 1 || (stock <= larder.lowFoodThreshold && !RandomController.Chance(larder.lowFoodOdds)))
        {
            if (isFamily)
                FillLarder();
            // The refill only helps later meals; this one is still missed and may hurt.
            if (RandomController.Chance(health.lowFoodChanceToDamage))
                Hurt(one, health.lowFoodDamage, "not enough food");
        }
        else if (one.Hunger > larder.hungerMinThreshold)
        {
            if (stock >= larder.foodConsumptionRate)
                GameSave.UseCurrency(food, larder.foodConsumptionRate, "sim_eat");
            if (isFamily)
                FillLarder();
            one.AdjustHunger(larder.foodHungerAdjust);
        }

        // The stock is read again because the meal and the food club may have changed it. Hunger
        // is tested again too, so only one who is still hungry after the meal takes an extra
        // portion.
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
        // The gain is the whole minimum, not the difference: with a minimum of 10 and 4 left, the
        // stock becomes 14. Only Currency.Food is filled, whatever food the caller named.
        if (GameSave.GetCurrency(Currency.Food) < larder.foodClubMinThreshold)
            GameSave.GainCurrency(Currency.Food, larder.foodClubMinThreshold, "foodclub");
    }

    /// <param name="isFragile">Whether it suffers regardless of the random roll.</param>
    /// <param name="isRobust">May regain a little when it is weak.</param>
    private void Starve(AbstractVillager one, string food, bool isFragile, bool isRobust)
    {
        int stock = GameSave.GetCurrency(food);
        if (stock > 0)
            return;
        // A debt is cleared before the roll, so it is wiped out even if nobody is hurt.
        if (stock < 0)
            GameSave.SetCurrency(food, 0);
        if (Roll() > health.chanceOfStarvationDamage && !isFragile)
            return;
        Hurt(one, health.starvationDamage, "StarvationDamage");
        // Mercy looks at the health left after the damage, so the blow itself can bring it about.
        if (isRobust && one.Health <= health.healthMercyLevel && RandomController.Chance(health.chanceOfMercy))
            one.AdjustHealth(health.mercyRestore);
    }

    private void Suffer(AbstractVillager one)
    {
        // Someone at or below the mercy level must also get through a second roll before being
        // hurt, so the weak suffer less often.
        if (Roll() > health.chanceOfDiseaseDamage
            || (one.Health <= health.healthMercyLevel && Roll() > health.chanceOfMercy))
            return;
        Hurt(one, health.diseaseDamage, "sickness");
        if (one is Pet)
            DebugTool.Log($"villager lost health due to being sick {one.Name} {one.Health}");
    }

    private void Recover(AbstractVillager one, string food, int oldAge)
    {
        // Recovery needs at least one unit of food in stock, though none is used up. From oldAge
        // on, a second chance must succeed as well.
        if (GameSave.GetCurrency(food) < 1 || !RandomController.Chance(health.chanceOfRecuperating))
            return;
        if (one.DisplayAge() < oldAge || RandomController.Chance(health.oldAgechanceOfRecuperating))
            one.AdjustHealth(health.recuperateRestore);
    }

    // On each birthday beyond the usual span the risk grows.
    private static void FeelAge(AbstractVillager one, int slice, int slicesInYear, int span)
    {
        // The first test also keeps the remainder from dividing by zero. Only slices that complete
        // a year and lie beyond the span go on.
        if (slicesInYear < 1 || slice % slicesInYear != 0 || slice <= span)
            return;
        // Both divisions drop fractions. With 4 slices a year and a span of 320, slice 328 gives
        // 82 - 80 = 2 years, which doubles the multiplier. Despite its name, the multiplier feeds
        // the chance of dying.
        int yearsBeyond = slice / slicesInYear - span / slicesInYear;
        if (RandomController.Chance(SimLoopInfo.GetMortalityData().chanceToSurviveMultiplier * yearsBeyond))
        {
            one.Health = 0;
            NoteDeath(one, "old age");
        }
    }

    private static void Hurt(AbstractVillager one, int damage, string cause)
    {
        // The amount is passed on with its sign unchanged, as the restoring amounts are. The cause
        // is noted afterwards because NoteDeath judges by the new health.
        one.AdjustHealth(damage);
        NoteDeath(one, cause);
    }

    private static void NoteDeath(AbstractVillager one, string cause)
    {
        // Survivors get no cause, so callers may report every injury. Save data must exist once
        // health is gone.
        if (one.Health <= 0)
            one.SaveData!.CauseOfDeath = cause;
    }

    /// <summary>0 to 99.</summary>
    private static int Roll() => RandomController.GetInt(0, 100);
}
