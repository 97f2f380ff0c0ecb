using Engine;

/// <summary>Decides what a person does who is put down at a fixture.</summary>
public partial class Hotspot : Component
{
    public string hotSpotPlanID = "";

    /// <param name="obj">The fixture beside which this spot sits.</param>
    public virtual string GetObjectPlan(AbstractVillager villager, InteractiveObject obj, out Room? pRoom, out InteractiveObject? pObject)
    {
        (pRoom, pObject) = (null, null);
        return hotSpotPlanID;
    }
}
