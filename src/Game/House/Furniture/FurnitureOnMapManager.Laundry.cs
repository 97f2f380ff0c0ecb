using System.Numerics;
using Engine;

// When a washer or dryer breaks or is repaired, another item replaces it in the house and in the inventory.
public partial class FurnitureOnMapManager
{
    private const string Broken = "Broken";

    /// <summary>Breaks one of the household's machines.</summary>
    /// <returns>Whether one broke.</returns>
    public bool ReplaceLaundryWithBroken(bool washer = true, bool dryer = true)
    {
        if (!washer && !dryer)
            return false;
        bool isDryer = washer && dryer ? RandomController.GetBool(0.5f) : dryer;
        return GetRandomFurnitureOfType(isDryer ? "LaundryDryerFurn" : "LaundryWasherFurn") is { } machine
            && Swap(machine, Create(machine.identifier + Broken));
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

        int owned = GameSave.GetServerInventoryItemCount(newFurn.identifier);
        EventManager.Cloud.ServerInventoryUpdated += Finish;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + newFurn.identifier);

        void Finish()
        {
            // The inventory also changes with the answers to other requests.
            if (newFurn != null && GameSave.GetServerInventoryItemCount(newFurn.identifier) <= owned)
                return;
            EventManager.Cloud.ServerInventoryUpdated -= Finish;
            if (newFurn == null || FreeInstance(newFurn) is not { } granted)
                return;
            newFurn.keyID = granted.ItemInstanceId;
            GameSave.FurnitureSaveNew.AddObject(RecordOf(newFurn));
            Consume(oldFurnObjectId);
            GameSave.FurnitureSaveNew.RemoveObject(oldRecord);
        }
    }

    // Several machines can be replaced at once, and each takes an instance of its own with it.
    private static void Consume(string itemId)
    {
        if (GameSave.GetServerInventoryItemList(itemId)?.Find(item => !GameSave.BeingConsumed().ContainsKey(item.ItemInstanceId))
            is not { } owned)
            return;
        GameSave.ConsumingInstance(owned.ItemInstanceId, owned.RemainingUses);
        EventManager.Cloud.OnConsumeItem(owned);
    }

    private bool Swap(PlaceableInteractiveObject old, PlaceableInteractiveObject? other)
    {
        if (other is null)
            return false;
        Vector3 at = old.Transform.Position;
        if (!GameSave.FurnitureExistsOnMap(old.identifier, at.X, at.Y, at.Z))
        {
            // It has just been swapped itself, and the backend hasn't granted it yet.
            Destroy(other.Owner);
            return false;
        }

        Place(other, at with { Z = 0 }, old.facingDirection);
        other.firstDrop = true;
        ReplaceFurniture(old.identifier, at, other);
        // A key of its own until the backend has granted it: machines from the save have none, and would count as the same.
        other.keyID = Guid.NewGuid().ToString("N");
        AddToTypeListsOld(other);
        RemoveFromTypeLists(old, pickUp: false);
        old.ContentAdder?.RemoveFromMap();
        other.ContentAdder?.AddToMap();
        Destroy(old.Owner);
        return true;
    }
}
