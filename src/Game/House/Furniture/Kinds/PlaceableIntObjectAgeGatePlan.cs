/// <summary>Furniture that is only for people of some ages.</summary>
public class PlaceableIntObjectAgeGatePlan : PlaceableInteractiveObject
{
    /// <summary>Years; 0 for no limit. If a minimum is set, the maximum is ignored.</summary>
    public int minAge, maxAge;

    /// <summary>Text key of the message for a person outside the age range.</summary>
    public string failDealerSay = "";

    /// <summary>The plan for a person outside the age range.</summary>
    public string failBehavior = "";

    public override string GetObjectPlan(AbstractVillager villager, out Room? pRoom, out InteractiveObject? pObject)
    {
        pRoom = null;
        pObject = null;
        if (villager is not Villager person)
            return "";
        if (person.IsAged(minAge, maxAge))
        {
            pObject = this;
            return hotSpotPlanID;
        }

        if (failDealerSay.Length > 0)
            EventManager.Game.OnDealerSay(new StatusReport(Identifier, Utils.Localize(failDealerSay), important: true, null));
        return failBehavior;
    }

    protected override string? WhyNot(Villager person) => person.IsAged(minAge, maxAge) ? base.WhyNot(person) : failDealerSay;
}
