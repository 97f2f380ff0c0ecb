using Engine;

// Children that are expected or cared for are seen as babies in the arms.
public partial class Villager
{
    /// <param name="destroy">Takes the babies away.</param>
    public void SetCarryingBaby(int count, bool destroy)
    {
        if (!GameController.IsOwnedHouse())
            return;
        for (int i = 0; i < count; i++)
        {
            string id = $"VillagerBaby_{i}";
            RemoveCarryObject(id);
            if (Hands.Find(id) is { } left)
                Destroy(left.Owner);
            if (!destroy)
                TakeBaby(id, i);
        }

        if (_peepAnimationController != null)
            ShowCarrying();
        if (destroy)
            StopRocking();
    }

    /// <summary>Whoever went on without the baby would be seen with another one.</summary>
    private void StopRocking()
    {
        if (Plans is [{ plan: { requirements.reqNursing: true } or { id: "Idle" } }, ..])
            GiveUp();
    }

    private void TakeBaby(string id, int number)
    {
        if (Island.instance?.CreateFromTemplate("holdable_VillagerBaby", id, Hands)?.Get<InteractiveObject>() is not { } thing)
        {
            CrashReporter.Log($"SetCarryingBaby: {id} was not created");
            return;
        }

        List<VillagerSave> expected = GameSave.PendingKids;
        if (thing is not VillagerBaby baby)
            CrashReporter.Log("SetCarryingBaby: no VillagerBaby component");
        else if (expected.Count == 0)
            Log.Error("no pending kids?");
        else
            baby.SetData(expected[Math.Min(number, expected.Count - 1)].uniqueId);
        carryingObjects.Add(new Holdable(id, thing));
    }
}
