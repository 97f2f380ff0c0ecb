public abstract partial class AbstractVillager
{
    /// <summary>Text key of what it thinks.</summary>
    protected string currentThought = "";

    protected string currentThoughtTarget = "";
    protected string currentThoughtIdentifier = "";

    public string GetCurrentThought() => currentThought;

    /// <param name="targetID">What the thought is about, if anything.</param>
    public void SetCurrentThought(string messageID, string myID, string? targetID) =>
        (currentThought, currentThoughtIdentifier, currentThoughtTarget) = (messageID, myID, targetID ?? "");
}
