// Changes of needs. Near its ends a need moves only half as fast.
public abstract partial class AbstractVillager
{
    public void AdjustEnergy(int amount) => Energy += Damp(amount, isLow: Energy < 10, isHigh: Energy > 80, chanceOfNothing: 0);

    public void AdjustHealth(int amount) => Health += Damp(amount, isLow: Health < 15, isHigh: Health > 90, chanceOfNothing: 20);

    public void AdjustHunger(int amount) => Hunger += Damp(amount, isLow: Hunger < 10, isHigh: Hunger > 80, chanceOfNothing: 50);

    public void AdjustDirtiness(int amount) => Dirtiness += amount;

    public void AdjustPoo(int amount) => Poo += amount;

    public void AdjustHappiness(int amount) => Happiness += amount;

    public void AdjustHappinessTrend(int amount) => HappinessTrend += amount;

    /// <param name="chanceOfNothing">A single point can't be halved: percent chance that it is lost. 0 halves it to nothing.</param>
    private static int Damp(int amount, bool isLow, bool isHigh, int chanceOfNothing)
    {
        if (amount == 0 || !(amount < 0 ? isLow : isHigh))
            return amount;
        if (amount == 1 && chanceOfNothing > 0)
            return RandomController.GetInt(100, 0) < chanceOfNothing ? 0 : 1;
        return amount / 2;
    }
}
