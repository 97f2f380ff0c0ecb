using Metadata;

/// <summary>A computer of the office: mail, work and the web.</summary>
public sealed class HotspotComputers : StationaryInteractiveObject
{
    private static readonly string[] s_used = ["OfficeWorkstation0", "OfficeWorkstation1"];

    private static bool HasMail => GameController.IsMainHouse() ? DataStorage.GetEmailMessage() != EmailMessage.None
        : GameController.IsSecondHouse() && DataStorage.GetResortEmailMessage() != EmailMessage.None;

    public HotspotComputers() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person)
            return "";
        bool isMain = GameController.IsMainHouse();
        string house = isMain ? "" : "House2";
        if (isMain && House.PropIsActive("MalfunctionComputer"))
            return Refuse("NeedTechFixingComputer");
        if (isMain && House.PropIsActive("MalfunctionInternet"))
            return Refuse("NeedComputerTechFixingInternet");
        if (HasMail && person.CareerObject.name != "none")
            return house + "ReadingEmail";
        if (person.CareerType != CareerType.office || person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return house + "BrowsingWeb";
        if (!person.IsSick(includeInfection: false) && !person.IsPregnant())
            return isMain ? "OfficeCarreerWork" : "House2BrowsingWeb";
        Hotspot.Say(person.Identifier, Utils.Localize("eSayNotUpForIt"));
        return house + "ShakeHead";
    }

    public override void TouchStart(GameInputControl handler)
    {
        foreach (string prop in s_used)
            if (PropIsActive(prop))
                DeactivateProp(prop);
        handler.SkipThisObject();
    }

    private string Refuse(string why)
    {
        Say(Utils.Localize(why), important: true);
        return "ShakeHead";
    }
}
