using Engine;
using Screens;

public partial class LifeEventQueue
{
    /// <returns>The first event that waits, or null.</returns>
    /// <param name="peekEvent">If true the event stays queued; otherwise it is shown and removed.</param>
    public ELifeEventId PopLifeEventPending(bool peekEvent)
    {
        // Only a damaged save has such entries; at the head of the queue one would block all others.
        eventQueue.RemoveAll(static waiting => waiting is null or { lifeEvent: ELifeEventId.eLifeEvent_None });
        ELifeEventId next = eventQueue is [var oldest, ..] ? oldest.lifeEvent : ELifeEventId.eLifeEvent_None;
        if (!peekEvent && next != ELifeEventId.eLifeEvent_None)
            Pop(eventQueue[0]);
        return next;
    }

    private void Pop(LifeEventSave shown)
    {
        Log.Info($"pop event queue {shown.lifeEvent}");
        int person = -1;
        if (shown.villagerUniqueID != -1 && VillagerManager.Present?.GetVillagerStatusByUniqueId(shown.villagerUniqueID) is { } known)
        {
            person = shown.villagerUniqueID;
            shown.targetName1 = known.FirstName;
        }
        else if (shown.lifeEvent != ELifeEventId.eLifeEvent_PetDeath)
        {
            // The dead are gone by now; only their full name is left.
            shown.targetName1 = VillagerSave.FirstNameOf(shown.targetName1);
        }

        bool isFarewell = shown.lifeEvent is ELifeEventId.eLifeEvent_Death or ELifeEventId.eLifeEvent_PetDeath;
        SoundController.PlayEffect(isFarewell ? "LifeEventSting_Farewell" : "LifeEventSting");
        Show(shown);
        GameSave.DailyEmail.RecordLifeEvent(shown.lifeEvent, person, shown.targetName1, shown.target1Gender);
        eventQueue.Remove(shown);
    }

    private static void Show(LifeEventSave shown)
    {
        switch (shown.lifeEvent)
        {
            case ELifeEventId.eLifeEvent_Wedding:
                Open<MarriageScreenAnimated>(shown, screen => screen.SetData(shown.targetName1, SpouseAt(shown)));
                break;
            case ELifeEventId.eLifeEvent_Birth:
                AnalyticSystem.ReportEvent("LIFEEVENTS.Birth", new() { ["Birth"] = true, ["Date"] = Clock.UtcNow });
                // Older saves name only one of the babies.
                Open<BabyScreenAnimated>(shown, screen => screen.SetData(
                    shown.newborns is [] ? Pregnancy.ExpectedWith(shown.villagerUniqueID) : shown.newborns));
                break;
            case ELifeEventId.eLifeEvent_Promotion:
                Open<PromotionScreenAnimated>(shown, screen => screen.SetData(shown.targetName1));
                break;
            case ELifeEventId.eLifeEvent_Death:
                Open<DeathScreenAnimated>(shown, screen => screen.SetData(shown.targetName1));
                break;
            case ELifeEventId.eLifeEvent_College:
                Open<CollegeScreenAnimated>(shown, screen => screen.SetData(shown.targetName1));
                break;
            case ELifeEventId.eLifeEvent_PetDeath:
                Open<PetDeathScreenAnimated>(shown, screen => screen.SetData(shown.targetName1));
                break;
            default:
                Log.Error($"screen not defined {shown.lifeEvent}");
                break;
        }
    }

    private static string SpouseAt(LifeEventSave wedding) =>
        VillagerManager.Present?.GetParentVillagers().FirstOrDefault(parent => parent.UniqueId != wedding.villagerUniqueID)?.FirstName
        ?? wedding.targetName2;

    private static void Open<T>(LifeEventSave shown, Action<T> fill) where T : AbstractScreen, ILifeEventScene
    {
        if (ScreenManager.Present is not { } screens)
            return;
        T screen = screens.GetScreenInstance<T>();
        screen.SubjectId = shown.villagerUniqueID;
        fill(screen);
        screen.Open();
    }
}
