using System.Collections;
using Engine;

/// <content>Dismissing the maid or the gardener.</content>
public sealed partial class VillagerSelectionAndReportController
{
    private sealed record Service(string Work, string Alert, string Name, string Item, Action ResetTimer);

    private static readonly Service[] s_services =
    [
        new("MAID", "FireMaid", "Maid", "MaidService", static () => GameSave.MaidTimer = ServiceVisits.AtOnce),
        new("GARDENER", "FireGardener", "Gardener", "GardeningService", static () => GameSave.GardenerTimer = ServiceVisits.AtOnce),
    ];

    private void AskToFire(Villager worker)
    {
        if (Array.Find(s_services, service => service.Work == worker.TypeOfWork) is not { } service)
            return;
        AlertPop.AskToDestroy(
            service.Alert, HiredHelp.AskToFire(service.Name), "", "uiDeedDismiss", "uiKeepWorker", HandleAnswer, 1200);

        void HandleAnswer(string id, int button)
        {
            if (id == service.Alert && button == 0)
                Dismiss(service);
        }
    }

    private void Dismiss(Service service)
    {
        // Each house hires its own workers.
        string item = GameSave.ServiceHere(service.Item);
        if (GameSave.GetServerInventoryItem(item) is { } paid)
            EventManager.Cloud.OnConsumeItem(paid);
        // They may have gone home, or come back, while the question was open.
        foreach (Villager worker in VillagerManager.Instance.tempWorkers.FindAll(one => one.TypeOfWork == service.Work))
        {
            worker.EndBehaviorCleanUp();
            Destroy(worker.Owner);
        }

        UpdateSelected(null);
        StartRoutine(ResetLater(service));
    }

    private static IEnumerator ResetLater(Service service)
    {
        yield return Wait.For(1);
        service.ResetTimer();
    }
}
