using System.Numerics;
using Engine;

// The plans that the object offers, and its current users.
public partial class InteractiveObject
{
    /// <summary>Persons and pets that use the object, in the order in which they came.</summary>
    public List<AbstractVillager> villagerInteractingWith = [];

    public int VillagerInteractingCount => villagerInteractingWith.Count;

    public virtual VillagerPlan? GetPlan(Villager villager) => properties?.plan;

    public virtual string GetObjectPlan() => hotSpotPlanID;

    public virtual string GetPetObjectPlan() => hotSpotPetPlanID;

    /// <returns>The plan for this person or pet, or an empty string.</returns>
    /// <param name="pRoom">The room that the plan works on, if the object names one.</param>
    /// <param name="pObject">The object that the plan works on, if it is not this one.</param>
    public virtual string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        string chosen = villager switch { Pet => hotSpotPetPlanID, Villager => hotSpotPlanID, _ => "" };
        if (chosen.Length > 0)
        {
            if (DataStorage.FindPlan(chosen) is not null)
                return chosen;
            Log.Error($"Defined hotspot plan for object doesn't exist {Identifier} {chosen}");
        }

        string house = GameController.GetHousePrefix();
        string[] byName = [$"{Identifier}-plan", $"{ObjectType}-plan", $"{house}{Identifier}-plan", $"{house}{ObjectType}-plan"];
        return Array.Find(byName, id => DataStorage.FindPlan(id) is not null) ?? "";
    }

    /// <summary>Chooses the next plan when a decision step delegates to the object.</summary>
    /// <returns>A plan; "LOGIC_IGNORE" when the object has arranged everything; empty to refuse.</returns>
    /// <param name="failreason">Key of the thought that goes with a refusal.</param>
    public virtual string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = "";
        failicon = "";
        return "";
    }

    /// <param name="defaultTrue">The result if the object has no requirements.</param>
    public virtual bool MeetsRequirement(AbstractVillager villager, out string failure, bool defaultTrue)
    {
        failure = "";
        return properties?.requirements?.MeetsRequirement(villager, out failure) ?? defaultTrue;
    }

    /// <summary>Called when a person is dropped on the object, or another object touches it.</summary>
    /// <returns>Whether the interaction was handled.</returns>
    public virtual bool InteractWithObject(Vector3 source, InteractiveObject? other, bool userInteraction)
    {
        if (other.Ref() is not AbstractVillager villager)
            return false;
        if (userInteraction && villager is Villager person)
            SeatSearch.MakeRoom(this, person);
        return villager.SetCurrentObject(this, forgetPlans: true, triggerAbort: true, doPlan: true, ignoreCarrying: false);
    }

    /// <summary>Somebody left the object before the plan was done.</summary>
    public virtual void InteractionAborted(InteractiveObject other)
    {
    }

    /// <returns>Whether the calling plan step is finished.</returns>
    public virtual bool AdvanceState(AbstractVillager source) => true;

    public virtual void HandleGive(Villager source, string item)
    {
    }

    public void AddInteractingVillager(AbstractVillager villager)
    {
        if (!villagerInteractingWith.Contains(villager))
            villagerInteractingWith.Add(villager);
    }

    public void RemoveInteractingVillager(AbstractVillager villager) => villagerInteractingWith.Remove(villager);

    public bool VillagerIsInteractingWith(AbstractVillager villager) => villagerInteractingWith.Contains(villager);

    public int VillagerInteractingIndex(AbstractVillager? villager) => villager is null ? -1 : villagerInteractingWith.IndexOf(villager);

    public AbstractVillager? VillagerInteractingWith(int i) => villagerInteractingWith.ElementAtOrDefault(i);

    public bool VillagerInteractingIsCarrying(string obj) => villagerInteractingWith.Exists(villager => villager.HasCarryingObject(obj));
}
