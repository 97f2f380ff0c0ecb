public abstract partial class AbstractVillager
{
    /// <summary>Text key of the current thought.</summary>
    protected string currentThought = "";

    protected string currentThoughtTarget = "";
    protected string currentThoughtIdentifier = "";

    public string GetCurrentThought() => currentThought;

    /// <param name="targetID">What the thought is about, if anything.</param>
    public void SetCurrentThought(string messageID, string myID, string? targetID)
    {
        currentThought = messageID;
        currentThoughtIdentifier = myID;
        currentThoughtTarget = targetID ?? "";
        if (VillagerSelectionAndReportController.SelectedAbstractVillager == this)
            EventManager.Game.OnStatusUpdate(new StatusReport(myID, currentThoughtTarget, messageID, important: false, this));
    }

    /// <summary>Sends the current thought to the selection panel when this character is selected.</summary>
    public void SendCurrentThought() =>
        EventManager.Game.OnStatusUpdate(
            new StatusReport(currentThoughtIdentifier, currentThoughtTarget, currentThought, important: false, this));
}
