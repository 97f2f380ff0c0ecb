using CheatsMenu.Attributes;
using Metadata;

public partial class Island
{
    [Cheat("Add Dating Email", "Life Event")]
    public static void AddDatingEmail() => DataStorage.AddEmailMessage(EmailMessage.Dating);

    /// <summary>Sends a single adult the dating e-mail once it is due.</summary>
    public void CheckForDatingTimer()
    {
        if (GameSave.CurrentDatingEventTime <= TimeSpan.Zero
            || VillagerManager.Instance.GetWorkingAdultPopulation() != 1
            || DataStorage.EmailMessageQueued(EmailMessage.Dating)
            || GameSave.FamilyTree.GetCurrentFamily() is null)
            return;

        if (GameSave.FamilyTree.CanMarry())
            AddDatingEmail();
        else
            GameSave.DatingTimer = default;
    }
}
