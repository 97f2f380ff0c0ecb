// Workers and guests who come for a while.
public partial class VillagerManager
{
    /// <param name="planId">What they come for; empty for guests.</param>
    /// <param name="setFocus">Whether the player's eye follows them.</param>
    public void SpawnTempWorkersDoing(string planId, bool setFocus, VillagerType type, bool single, Room? room)
    {
    }
}
