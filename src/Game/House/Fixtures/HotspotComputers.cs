using System.Numerics;
using Metadata;

/// <summary>A computer of the office: mail, work and the web.</summary>
public sealed class HotspotComputers : StationaryInteractiveObject
{
    private const float SeatReach = 8;

    private static readonly string[] s_used = ["OfficeWorkstation0", "OfficeWorkstation1"];

    private bool _isInUse;

    private static bool HasMail => GameController.IsMainHouse() ? DataStorage.GetEmailMessage() != EmailMessage.None
        : GameController.IsSecondHouse() && DataStorage.GetResortEmailMessage() != EmailMessage.None;

    private protected override Breakdown? ShownBreakdown =>
        GameController.IsMainHouse() ? Array.Find([Breakdowns.Computer, Breakdowns.Internet], static outage => outage.IsActive) : null;

    public HotspotComputers() => hotSpotPlanID = Decide;

    public override string DecidePlan(AbstractVillager source, string decision, out string failreason, out string failicon)
    {
        failreason = failicon = "";
        if (source is not Villager person)
            return "";
        bool isMain = GameController.IsMainHouse();
        string house = isMain ? "" : "House2";
        if (AnswerBreakdown(person) is { } answer)
            return answer;
        if (HasMail && person.CareerObject.name != "none")
            return house + "ReadingEmail";
        if (person.WorkroomComplaint is { } complaint)
            Hotspot.Say(person.Identifier, Utils.Localize(complaint));
        if (person.CareerType != CareerType.office || person.DisplayAge() < VillagerInfo.GetAgeData().ageUntilLeaveHome)
            return house + "BrowsingWeb";
        if (WhyNotToWork(person) is { } reason)
        {
            Hotspot.Say(person.Identifier, Utils.Localize(reason));
            return house + "ShakeHead";
        }

        return isMain ? "OfficeCarreerWork" : "House2BrowsingWeb";
    }

    internal bool IsAtSeat(Villager person) =>
        Vector2.Distance(person.Position.AsVector2(), GetSitPointInWorld(0).AsVector2()) < SeatReach;

    protected override string? WhyNot(Villager person) =>
        person.CareerType == CareerType.office && !HasMail ? WhyNotToWork(person) : null;

    // The screen is lit while somebody sits at it.
    protected override void OnLateFrame()
    {
        if (VillagerManager.IsNotNull() && IsSeatTaken() != _isInUse)
            ShowInUse(!_isInUse);
    }

    private static string? WhyNotToWork(Villager person) =>
        person.IsSick(includeInfection: false) ? "eSayNotUpForIt"
        : person.IsCaringForBaby() ? "eSayCaringForBaby"
        : null;

    private bool IsSeatTaken()
    {
        foreach (Villager person in VillagerManager.Instance.villagers)
            if (IsAtSeat(person))
                return true;
        return false;
    }

    private void ShowInUse(bool isInUse)
    {
        _isInUse = isInUse;
        foreach (Prop screen in props.OfType<Prop>().Where(static prop => s_used.Contains(prop.id)))
            if (isInUse && !Breakdowns.Computer.IsActive)
                screen.Activate(playSound: false);
            else
                screen.Deactivate(playSound: false);
    }
}
