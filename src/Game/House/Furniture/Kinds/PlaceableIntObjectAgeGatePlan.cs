/// <summary>Furniture that is only for people of some ages.</summary>
public sealed class PlaceableIntObjectAgeGatePlan : PlaceableInteractiveObject
{
    /// <summary>Years; 0 for no limit. With a lower limit the upper one doesn't count.</summary>
    public int minAge, maxAge;

    /// <summary>Key of what is said to others.</summary>
    public string failDealerSay = "";

    /// <summary>Plan of others.</summary>
    public string failBehavior = "";

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        int age = person.DisplayAge();
        if (minAge != 0 ? age >= minAge : maxAge == 0 || age <= maxAge)
        {
            pObject = this;
            return hotSpotPlanID;
        }

        if (failDealerSay.Length > 0)
            EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(failDealerSay), true, null));
        return failBehavior;
    }
}
