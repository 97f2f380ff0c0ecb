using Engine;

/// <summary>
/// A component beside an object that chooses the plan for a person dropped on it. <see cref="Hotspots"/> lists the kinds.
/// </summary>
public sealed class Hotspot : Component
{
    /// <summary>Chooses a plan for a person; an empty result falls back to the age limits.</summary>
    internal delegate string Choice(Hotspot spot, Villager person, InteractiveObject obj, ref Target target);

    /// <summary>The room and the object that the plan works on, if the object names any.</summary>
    internal record struct Target(Room? Room, InteractiveObject? Object);

    /// <summary>Years; 0 for no limit.</summary>
    public int minAge, maxAge;

    /// <summary>Text key of the message for a person who is refused.</summary>
    public string failDealerSay = "";

    /// <summary>The plan for a person who is refused.</summary>
    public string failBehavior = "";

    public string hotSpotPlanID = "";

    /// <summary>The room that the object is built into, if any.</summary>
    public Room? myRoom { get => field.Ref(); set; }

    internal Choice Choose { get; init; } = static (Hotspot spot, Villager _, InteractiveObject _, ref Target _) => spot.hotSpotPlanID;

    /// <param name="obj">The object that the hotspot belongs to.</param>
    public string GetObjectPlan(AbstractVillager? villager, InteractiveObject obj, out Room? pRoom, out InteractiveObject? pObject)
    {
        var target = new Target();
        string plan = villager is Villager person ? Choose(this, person, obj, ref target) : hotSpotPlanID;
        pRoom = target.Room;
        pObject = target.Object;
        return plan.Length > 0 || villager is not Villager asked || asked.IsAged(minAge, maxAge) ? plan : Refuse(obj, asked.Name);
    }

    /// <summary>Shows the refusal message and returns the refusal plan.</summary>
    internal string Refuse(InteractiveObject obj, string name)
    {
        if (failDealerSay.Length > 0)
            Say(obj.Identifier, Utils.Localize(failDealerSay).Replace("[name]", name, StringComparison.Ordinal));
        return failBehavior;
    }

    internal static void Say(string id, string text) => EventManager.Game.OnDealerSay(new StatusReport(id, text, important: true, null));
}
