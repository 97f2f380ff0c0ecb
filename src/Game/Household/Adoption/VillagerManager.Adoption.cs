using Engine;
using Screens;

public partial class VillagerManager
{
    /// <summary>The candidate that the adoption or the marriage card shows.</summary>
    internal Villager? Preview
    {
        get => _newVillagerPreview;
        set => _newVillagerPreview = value;
    }

    /// <param name="isChild">Whether the household takes in a child, or a founder begins a new one.</param>
    /// <param name="fromChildren">Whether a surviving child of the family should be the founder.</param>
    /// <param name="vil">The person chosen on the family tree.</param>
    public void TriggerAdoptionMenu(bool isChild, bool fromChildren, VillagerRecord? vil, bool fromCloning) =>
        new AdoptionMenu(this, ScreenManager.Instance.GetScreenInstance<AdoptionScreen>(), isChild).Open(fromChildren, vil, fromCloning);

    /// <summary>Called when the player accepts the candidate.</summary>
    public void HandleBtnAdopt(AdoptionScreen screen, bool isChild, bool fromChildren, int startingBalance)
    {
        Villager? preview = _newVillagerPreview;
        CrashReporter.Log($"newVillagerPreview isNull: {preview == null}");
        VillagerSave status = preview!.status!;
        if (isChild)
            HandleAdoptChild(screen, status);
        else
            HandleAdoptNonChild(screen, fromChildren, startingBalance, status);
        SaveController.ForceSave();
        screen.OnClosed += DismissPreview;
        screen.Close();

        void DismissPreview()
        {
            screen.OnClosed -= DismissPreview;
            if (preview != null)
                Destroy(preview!.Owner);
        }
    }

    /// <summary>Whether a family was evicted to get new starting coins.</summary>
    public static bool AbusingEviction() => GameSave.FamilyTree is { evictionCount: > 0, CurrentGeneration: <= 1 };

    /// <summary>Files the application; the answer comes by e-mail.</summary>
    public static void HandleAdoptChild(AdoptionScreen screen, VillagerSave status)
    {
        status.career.SetNoCareer();
        status.name = screen.GetNewName();
        GameSave.AdoptionPendingQueue = new AdoptionQueue
        {
            Save = status,
            adoptedAge = status.age,
            ParentCount = GameSave.FamilyTree.GetParentCount(),
            CurrentGen = GameSave.FamilyTree.CurrentGenNoCap,
        };
        float minutes = GameSave.TitleFlagAdoptionInfo().Timer;
        GameSave.AdoptionTimer = GameSystem.GetGameDateTime().AddMinutes(minutes);
        GameSave.AdoptionPending = true;

        // The fee is spent now. While its item is held, the next start pays it back.
        EventManager.Cloud.OnCloudScriptRequest("CleanupNonConsumedItems", null);
        string message = Utils.Localize("AdoptionApplication")
            .Replace("[name]", status.FirstName, StringComparison.Ordinal)
            .Replace("[value]", $"{minutes:0}", StringComparison.Ordinal);
        AlertPop.Show("AdoptApply", "", message, [AlertPop.OkString], (_, _) => { }, priority: false, width: 700);
    }

    /// <summary>The answer to an application comes by e-mail, once its time is up.</summary>
    public void CheckAdoptionTimer()
    {
        if (GameController.IsMainHouse() && !DataStorage.AdoptionEmailSent && GameSave.AdoptionPending
            && GameSystem.GetGameDateTime() > GameSave.AdoptionTimer)
            DataStorage.AddEmailMessage(AdoptionAnswer.Give());
    }

    private void HandleItemsPurchased(List<ServerInventoryItem> items)
    {
        foreach (ServerInventoryItem item in items)
        {
            if (DataStorage.GetStoreItem(item.ItemId) is not { } definition)
                Log.Error("couldn't find store item def from server item " + item.ItemId);
            else if (definition.Id == "Adoption")
                TriggerAdoptionMenu(isChild: true, fromChildren: false, vil: null, fromCloning: false);
        }
    }
}
