using System.Numerics;
using Engine;

// When a washer or dryer breaks or is repaired, another item replaces it in the house and in the inventory.
public partial class FurnitureOnMapManager
{
    private const string Broken = "Broken";

    /// <summary>Breaks one of the household's machines.</summary>
    public void ReplaceLaundryWithBroken(bool washer = true, bool dryer = true)
    {
        if (!washer && !dryer)
            return;
        bool isDryer = washer && dryer ? RandomController.GetBool(0.5f) : dryer;
        if (GetRandomFurnitureOfType(isDryer ? "LaundryDryerFurn" : "LaundryWasherFurn") is { } machine)
            Swap(machine, Create(machine.identifier + Broken));
    }

    public void ReplaceBrokenLaundry(PlaceableInteractiveObject brokenLaundryMachine)
    {
        string id = brokenLaundryMachine.identifier;
        PlaceableInteractiveObject? repaired = Create(id.Replace(Broken, "", StringComparison.Ordinal));
        CrashReporter.Log($"Asset Found: {repaired is not null}, ID: {id}");
        Swap(brokenLaundryMachine, repaired);
    }

    /// <summary>Asks the backend to swap the old item for the new one; the save is updated on success.</summary>
    public void ReplaceFurniture(string oldFurnObjectId, Vector3 oldPos, PlaceableInteractiveObject newFurn)
    {
        if (GameSave.GetFurnitureFromMap(oldFurnObjectId, oldPos.X, oldPos.Y, oldPos.Z) is not { } oldRecord)
        {
            Log.Error($"There was a problem replacing: {oldFurnObjectId} with {newFurn.ObjectType}");
            return;
        }

        EventManager.Cloud.ServerInventoryUpdated += Finish;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + newFurn.identifier);

        void Finish()
        {
            ServerInventoryItem? granted = newFurn == null ? null : FreeInstance(newFurn);
            // The update may have answered another request; only a machine that is gone isn't worth waiting for.
            if (granted is not null || newFurn == null)
                EventManager.Cloud.ServerInventoryUpdated -= Finish;
            if (granted is null)
                return;
            newFurn!.keyID = granted.ItemInstanceId;
            GameSave.FurnitureSaveNew.AddObject(RecordOf(newFurn));
            if (GameSave.GetServerInventoryItem(oldFurnObjectId) is { } old)
                EventManager.Cloud.OnConsumeItem(old);
            GameSave.FurnitureSaveNew.RemoveObject(oldRecord);
            SendToSave();
        }
    }

    private void Swap(PlaceableInteractiveObject old, PlaceableInteractiveObject? other)
    {
        if (other is null)
            return;
        Vector3 at = old.Transform.Position;
        Place(other, at with { Z = 0 }, old.facingDirection);
        other.firstDrop = true;
        ReplaceFurniture(old.identifier, at, other);
        // A key of its own until the backend has granted it: machines from the save have none, and would count as the same.
        other.keyID = Guid.NewGuid().ToString("N");
        AddToTypeListsOld(other);
        RemoveFromTypeLists(old, pickUp: false);
        Destroy(old.Owner);
    }
}
