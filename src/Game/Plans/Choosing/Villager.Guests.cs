using Screens;

// Resort-only behaviour.
public partial class Villager
{
    private DateTime _guestLife;

    public override void UpdateSelfDestructStep()
    {
        if (villagerType == VillagerType.guest)
            ResortReport.Send(
                "RESORT.GUEST_DEPART", ("guestCount", VillagerManager.Instance.guests.Count - 1), ("guestsRemoved", 1));
        if (!_leavesWorkUndone)
            RepairCalls.EndVisit(villagerType);
        Kill();
        StepFinished();
    }

    /// <summary>Timed from the first call, which comes soon after arrival.</summary>
    private bool HasStayedLongEnough()
    {
        if (_guestLife == default)
            _guestLife = GameSystem.GetGameDateTime();
        return (int)(GameSystem.GetGameDateTime() - _guestLife).TotalSeconds >= House2Info.GetGuestData().leavingCooldown;
    }

    /// <summary>Checking the desk reserves it, so that check comes last.</summary>
    private bool HasResortMail() =>
        GameController.IsSecondHouse() && DisplayAge() > _ageData.ageNotTeenAger && villagerType <= VillagerType.normal && IsMailWaiting()
        && Island.instance
            ?.GetInteractiveObjectFromId(OfficeDecisions.FirstDesk)
            ?.IsSemaphoreFree(OfficeDecisions.FirstDesk, Identifier) == true;

    private static bool IsMailWaiting() =>
        ResortStoryEventsManager.GetResortStoryEvent(GameSave.NextResortStoryEvent) is { eventType: "PEEP_EMAIL" }
        && !ScreenManager.IsBusyForLong
        && VillagerManager.Instance.GetVillagerDoing(
            "WritingResortEventEmail",
            includeTempWorkers: false,
            isRandom: false,
            default) == null;
}
