using Engine;

public partial class RaffleSystem : Component
{
    /// <summary>Chooses the player's raffle.</summary>
    public static void SetAB()
    {
    }
}
