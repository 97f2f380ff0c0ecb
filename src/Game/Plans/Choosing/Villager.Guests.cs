using Engine;
using Screens;

// What only concerns the resort.
public partial class Villager
{
    private const int AgeForMail = 18;
    private DateTime _guestLife;

    public override void UpdateSelfDestructStep()
    {
        if (villagerType == VillagerType.guest)
            AnalyticSystem.ReportEvent("RESORT.GUEST_DEPART", new Dictionary<string, object>
            {
                ["foodBalance"] = GameSave.GetCurrency(Currency.Food),
                ["popularity"] = GameSave.ResortPopularity,
                ["approval"] = (int)GameSave.ResortApproval,
                ["guestCount"] = VillagerManager.Instance.guests.Count - 1,
                ["guestsRemoved"] = 1,
            });
        Kill();
        StepFinished(false);
    }

    /// <summary>Counts from the first question, which comes soon after the arrival.</summary>
    private bool HasStayedLongEnough()
    {
        if (_guestLife == default)
            _guestLife = GameSystem.GetGameDateTime();
        return (int)(GameSystem.GetGameDateTime() - _guestLife).TotalSeconds >= House2Info.GetGuestData().leavingCooldown;
    }

    /// <summary>Asking for the desk takes it, so that comes last.</summary>
    private bool HasResortMail() =>
        GameController.IsSecondHouse() && DisplayAge() > AgeForMail && villagerType <= VillagerType.normal && IsMailWaiting()
        && Island.instance.Ref()?.GetInteractiveObjectFromId(OfficeDecisions.FirstDesk)?.IsSemaphoreFree(OfficeDecisions.FirstDesk, Identifier) == true;

    private static bool IsMailWaiting() =>
        ResortStoryEventsManager.GetResortStoryEvent(GameSave.NextResortStoryEvent) is { eventType: "PEEP_EMAIL" }
        && !ScreenManager.Instance.ScreenIsOpen<ResortEmailScreen>()
        && VillagerManager.Instance.GetVillagerDoing("WritingResortEventEmail", false, false, default) == null;
}
