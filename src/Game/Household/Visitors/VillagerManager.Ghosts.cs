using Engine;

// Ghosts of the dead.
public partial class VillagerManager
{
    private const float GhostAlpha = 0.4f;

    /// <summary>A translucent copy of the dead person appears at their position, waves and leaves.</summary>
    public void SpawnGhost(Villager original)
    {
        Log.Info("spawn ghost villager for dead ");
        if (original.status is not { } dead)
        {
            Log.Error("couldn't dupe status of original");
            return;
        }

        // Its fresh id is free for the next person, whose record the ghost must never replace.
        var copy = new VillagerSave(dead, fullCopy: false) { name = original.Name, tempWorker = true };
        Villager ghost = MakePerson(copy.gender, isGhost: false);
        ghost.Owner.Name = $"Villager_TempGhost_{(int)VillagerType.ghost}_{GenderName(copy.gender)}";
        ghost.Transform.SetParent(tempVillagerHolder);
        ghost.villagerType = VillagerType.ghost;
        ghost.SetupLoad(copy, dummy: false);
        ghost.SetPosition(original.Position);
        ghost._peepAnimationController!.Alpha = GhostAlpha;
        original.SetGhostRef(ghost);
        ghost.SetIdlePlan("WaveGoodbye", forgetPlans: true, triggerAbort: true);
    }
}
