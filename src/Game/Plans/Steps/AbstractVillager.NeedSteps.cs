// Steps that raise or lower a need, and the damped changes that the rest of the game uses.
public abstract partial class AbstractVillager
{
    public void AdjustEnergy(int amount) => Energy += Damped(amount, Energy, low: 10, high: 80, chanceOfNone: 0);

    public void AdjustHealth(int amount) => Health += Damped(amount, Health, low: 15, high: 90, chanceOfNone: 20);

    public void AdjustHunger(int amount) => Hunger += Damped(amount, Hunger, low: 10, high: 80, chanceOfNone: 50);

    public void AdjustDirtiness(int amount) => Dirtiness += amount;

    public void AdjustPoo(int amount) => Poo += amount;

    public void AdjustHappiness(int amount) => Happiness += amount;

    public void AdjustHappinessTrend(int amount) => HappinessTrend += amount;

    [PlanStep("increase energy")]
    public void UpdateIncreaseEnergy() => ChangeNeed(amount => AdjustEnergy(OrSome(amount, 100 - Energy)));

    [PlanStep("decrease energy")]
    public void UpdateDecreaseEnergy() => ChangeNeed(amount => AdjustEnergy(-OrSome(amount, Energy)));

    [PlanStep("increase health")]
    public void UpdateIncreaseHealth() => ChangeNeed(amount => AdjustHealth(OrSome(amount, 100 - Health)));

    [PlanStep("decrease health")]
    public void UpdateDecreaseHealth() => ChangeNeed(amount =>
    {
        AdjustHealth(-OrSome(amount, Health));
        if (Health < 1 && SaveData is { } data)
            data.CauseOfDeath = $"plan step death {GetBev()}";
    });

    [PlanStep("increase hunger")]
    public void UpdateIncreaseHunger() => ChangeNeed(amount => AdjustHunger(OrSome(amount, 100 - Hunger)));

    [PlanStep("decrease hunger")]
    public void UpdateDecreaseHunger() => ChangeNeed(amount =>
    {
        amount = OrSome(amount, Hunger);
        if (CurrentStep!.data.miscBool && amount > 0)
            PayWithFood(amount / 2);
        AdjustHunger(-amount);
    });

    [PlanStep("increase dirtiness")]
    public void UpdateIncreaseDirtiness() => ChangeNeed(AdjustDirtiness);

    [PlanStep("decrease dirtiness")]
    public void UpdateDecreaseDirtiness() => ChangeNeed(amount => AdjustDirtiness(-amount));

    [PlanStep("increase poo")]
    public void UpdateIncreasePoo() => ChangeNeed(AdjustPoo);

    [PlanStep("decrease poo")]
    public void UpdateDecreasePoo() => ChangeNeed(amount => AdjustPoo(-amount));

    [PlanStep("increase happiness trend")]
    public void UpdateIncreaseHappinessTrend() => ChangeNeed(AdjustHappinessTrend);

    [PlanStep("decrease happiness trend")]
    public void UpdateDecreaseHappinessTrend() => ChangeNeed(amount => AdjustHappinessTrend(-amount));

    [PlanStep("decrease happiness")]
    public void UpdateDecreaseHappiness() => ChangeNeed(amount => AdjustHappiness(-amount));

    /// <summary>Rolls the step's amount, changes the need and refreshes the panel.</summary>
    /// <param name="extra">Added to the upper bound of the random part.</param>
    protected void ChangeNeed(Action<int> change, int extra = 0)
    {
        PlanStepsData data = CurrentStep!.data;
        change(data.miscInt + RandomController.GetInt(data.miscInt2 + extra, 0));
        StepFinished();
        RefreshPanel();
    }

    /// <summary>Reselects the character so that the panel shows its current state.</summary>
    protected internal void RefreshPanel()
    {
        if (VillagerSelectionAndReportController.SelectedAbstractVillager == this)
            VillagerSelectionAndReportController.SelectedAbstractVillager = this;
    }

    /// <summary>Needs change more slowly near their limits.</summary>
    private static int Damped(int amount, int value, int low, int high, int chanceOfNone)
    {
        if (amount < 0)
            return value < low ? amount / 2 : amount;
        if (amount == 0 || value <= high)
            return amount;
        if (amount > 1 || chanceOfNone == 0)
            return amount / 2;
        return RandomController.Chance(chanceOfNone) ? 0 : 1;
    }

    /// <returns>The amount, or a tenth of <paramref name="room"/> (at least 1) if it is 0.</returns>
    private static int OrSome(int amount, int room) => amount != 0 ? amount : Math.Max(1, room / 10);

    private void PayWithFood(int price)
    {
        string food = this is Pet ? Currency.PetFood : Currency.Food;
        GameSave.UseCurrency(food, Math.Min(price, GameSave.GetCurrency(food)), "decreaseHunger");
    }
}
