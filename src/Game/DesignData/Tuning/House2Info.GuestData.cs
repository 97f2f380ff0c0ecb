public static partial class House2Info
{
    /// <summary>How often guests come, how long they stay (seconds), and how they arrive.</summary>
    public class GuestData
    {
        public int
            leavingCooldown = 10, spawnRate = 5, happyBase = 50, happyRand = 5, energyBase = 50, energyRand, hungerBase = 50,
            hungerRand, dirtBase = 60, dirtRand, pooBase = 60, pooRand, ageBase = 24, ageRand = 6, healthBase = 80,
            healthRand = 20;
    }
}
