// Ghosts of the dead.
public partial class VillagerManager
{
    private const float GhostAlpha = 0.4f;

    /// <summary>Spawns a dead person's ghost at their position.</summary>
    public void SpawnGhost(Villager dead)
    {
        if (CreateVillager(new VillagerSave(dead.status!, fullCopy: true), VillagerType.ghost, dontSetId: true) is not { } ghost)
            return;
        ghost.SetPosition(dead.Position);
        ghost._peepAnimationController!.Alpha = GhostAlpha;
        dead.SetGhostRef(ghost);
    }
}
