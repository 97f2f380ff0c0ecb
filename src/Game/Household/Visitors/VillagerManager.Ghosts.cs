// The dead who walk about.
public partial class VillagerManager
{
    private const float GhostAlpha = 0.4f;

    /// <summary>Lets somebody's ghost stand where they are.</summary>
    public void SpawnGhost(Villager dead)
    {
        if (CreateVillager(new VillagerSave(dead.status!, fullCopy: true), VillagerType.ghost, dontSetId: true) is not { } ghost)
            return;
        ghost.SetPosition(dead.Position);
        ghost._peepAnimationController!.Alpha = GhostAlpha;
        dead.SetGhostRef(ghost);
    }
}
