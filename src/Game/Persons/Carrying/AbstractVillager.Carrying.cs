using Engine;

public abstract partial class AbstractVillager
{
    /// <summary>The carried objects, in pickup order.</summary>
    public List<Holdable> carryingObjects { get; } = [];

    /// <summary>What it carries moves with the figure, which sits higher than the ground and hangs from the player's hand.</summary>
    private protected Transform Hands => AnimationController.Transform;

    /// <summary>One carried object.</summary>
    /// <param name="id">The name used to pick it up and put it down.</param>
    public sealed record Holdable(string id, InteractiveObject obj);

    /// <param name="destroy">Puts the thing down instead of picking it up.</param>
    /// <param name="checkForExisting">Not used.</param>
    /// <param name="customId">A unique name, for carrying several of the same kind.</param>
    public virtual void SetCarrying(string id, bool destroy, bool checkForExisting, string? customId)
    {
        if (destroy)
            RemoveCarryObject(customId is { Length: > 0 } ? customId : id);
        else
            PickUp(id, id, customId);
        ShowCarrying();
    }

    public void RemoveCarryObject(string customId)
    {
        if (GetCarryingHoldable(customId) is not { } carried)
            return;
        carryingObjects.Remove(carried);
        if (carried.obj != null)
            Destroy(carried.obj.Owner);
    }

    public Holdable? GetCarryingHoldable(string id) => carryingObjects.Find(carried => carried.id == id);

    /// <param name="notBaby">Whether to prefer any other object over a baby.</param>
    public InteractiveObject? GetCarryingObject(bool notBaby) =>
        (notBaby ? carryingObjects.Find(carried => carried.obj.Identifier != "VillagerBaby") : null)?.obj ?? GetCarryingObject(0);

    public InteractiveObject? GetCarryingObject(int index) => carryingObjects.ElementAtOrDefault(index)?.obj;

    public InteractiveObject? GetCarryingObject(string id) => GetCarryingHoldable(id)?.obj;

    public List<string> GetCarryingObjectIds() => carryingObjects.ConvertAll(carried => carried.id);

    public bool HasCarryingObject(string id) => GetCarryingHoldable(id) is not null;

    /// <summary>Creates the object from its template and picks it up, replacing one of the same name.</summary>
    private protected void PickUp(string id, string template, string? customId)
    {
        string name = customId is { Length: > 0 } ? customId : id;
        RemoveCarryObject(name);
        if (Island.instance?.CreateFromTemplate(template, name, Hands)?.Get<InteractiveObject>() is not { } thing)
            return;
        if (name != id)
            thing.SetIdentifier(name);
        carryingObjects.Add(new Holdable(name, thing));
    }

    private protected void ShowCarrying()
    {
        AnimationController.IsCarrying = carryingObjects.Count > 0;
        // A baby needs both arms.
        bool holdsBaby = carryingObjects.Exists(static carried => carried.obj is VillagerBaby);
        AnimationController.HoldsFast = holdsBaby;
        foreach (Holdable carried in carryingObjects)
            if (carried.obj is CarriedObject thing && thing != null)
                thing.Owner.SetActive(!holdsBaby);
    }
}
