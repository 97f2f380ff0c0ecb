/*
 * Explains why an item is locked and reports it. Show fills the popup before opening it. SetData
 * asks StoreLocks which locks hold and derives the chip, the explanation and the seals from the
 * answer; a caller with a different reason, such as a missing workshop, passes its own text key
 * and the room's name.
 */
using Engine.Drawing;
using Screens;

namespace UI.Store;

/// <summary>Says why something can't be bought yet: a later generation, more approval or another room comes first.</summary>
public sealed partial class InvalidGenerationPopup : ItemPopup
{
    /// <param name="textOverRide">Replaces the explanation.</param>
    /// <param name="roomNeeded">The name of the room that must be built first.</param>
    public static void Show(IStoreItem item, Sprite? picture, string textOverRide = "", string roomNeeded = "")
    {
        InvalidGenerationPopup popup = ScreenManager.Instance.GetScreenInstance<InvalidGenerationPopup>();
        popup.SetData(item, picture, textOverRide, roomNeeded);
        popup.Open();
        // A caller with its own text refuses for another reason, so the locks aren't reported.
        if (textOverRide.Length == 0)
            Report(item);
    }

    private static void Report(IStoreItem item)
    {
        // The two checks are independent: an item that lacks both approval and generation sends
        // two events.
        if (StoreLocks.NeedsApproval(item))
            AnalyticSystem.ReportEvent("STORE.NotEnoughApproval", new()
            {
                ["itemId"] = item.Id,
                [Currency.Food] = GameSave.GetCurrency(Currency.Food),
            });
        if (StoreLocks.NeedsGeneration(item))
            AnalyticSystem.ReportEvent("STORE.InvalidGeneration", new()
            {
                ["HadEnoughCoins"] = Purchase.Shortfall(item) == 0,
                ["item"] = item.Id,
            });
    }

    /// <summary>
    /// Sets every text and both seals each time, so nothing of an earlier item stays behind.
    /// </summary>
    private void SetData(IStoreItem item, Sprite? picture, string textOverRide, string roomNeeded)
    {
        CrashReporter.Log($"InvalidGenPopup_SetData: Item={item.Id}, ImageNull={picture is null}");
        // If both locks hold, the chip names only the generation while the explanation covers
        // both. If neither does, the explanation is empty unless the caller passes a text.
        bool generation = StoreLocks.NeedsGeneration(item), approval = StoreLocks.NeedsApproval(item);
        (string reason, string explanation) = (generation, approval) switch
        {
            (true, true) => ("FurnitureStore_NeedGeneration", "InvalidGenerationAndApproval"),
            (true, false) => ("FurnitureStore_NeedGeneration", "InvalidGenerationLevel"),
            (false, true) => ("ResortFurn_NeedApproval", "InvalidApprovalAmount"),
            _ => ("uiStoreLocked", ""),
        };
        // A missing room takes the chip over from the locks. The reason is then a finished text
        // with the room's name in it, no longer a text key.
        if (roomNeeded.Length > 0)
            reason = Utils.Localize("FurnitureStore_NeedRoom").Replace("[room]", roomNeeded, StringComparison.Ordinal);
        ShowPicture(item, picture);
        _roomNameText.Text = StoreItemLook.Name(item);
        _roomDescriptionText.Text = StoreItemLook.Description(item);
        _roomPriceText.Text = Utils.NumberFormat(item.Cost);
        _lockShortReasonText.Show(reason, "lock", ChipTone.Plain);
        _explanationText.Text = Utils.Localize(textOverRide.Length > 0 ? textOverRide : explanation);
        _lockText.Text = $"{item.GenerationLock}";
        _genLock.Owner.SetActive(generation);
        _approvalLockText.Text = Utils.NumberFormat(item.Approval);
        _approvalLock.Owner.SetActive(approval);
    }
}
