using Engine;

/// <summary>A status message from a person or object.</summary>
/// <remarks>
/// It can hold "[name]" and "[target]" for the names behind <see cref="id"/> and <see cref="target"/>, and words that
/// follow the reporter's gender.
/// </remarks>
public partial class StatusReport : ISaveObjectListObject, IComparable<StatusReport>, IComparable<string>
{
    /// <summary>The subject's id. A new report replaces an older one with the same id.</summary>
    public string id = "";

    /// <summary>Another character or object that it mentions, or empty.</summary>
    public string target = "";

    /// <summary>A text key or literal text; empty withdraws the report with this id.</summary>
    public string message = "";

    /// <summary>Whether it may show while somebody else is selected.</summary>
    public bool important;
    public AbstractVillager? reporter;
    public int listIndex = -1;

    public StatusReport()
    {
    }

    public StatusReport(string id, string? target, string message, bool important, AbstractVillager? villager)
    {
        this.id = id;
        this.target = target ?? "";
        this.message = message;
        this.important = important;
        reporter = villager;
    }

    public StatusReport(string id, string target, string message, AbstractVillager? villager)
        : this(id, target, message, important: false, villager)
    {
    }

    public StatusReport(string id, string message, bool important, AbstractVillager? villager) : this(id, "", message, important, villager)
    {
    }

    public StatusReport(string id, string message, AbstractVillager? villager) : this(id, "", message, important: false, villager)
    {
    }

    public StatusReport(string id, bool important, AbstractVillager? villager) : this(id, "", "", important, villager)
    {
    }

    public StatusReport(string id, AbstractVillager? villager) : this(id, "", "", important: false, villager)
    {
    }

    /// <summary>Game time at which it came on screen.</summary>
    public DateTime Started { get; private set; }

    public int index => listIndex;

    public void SetStarted() => Started = GameSystem.GetGameDateTime();

    public void SetIndex(int index) => listIndex = index;

    public int CompareTo(StatusReport? other) => string.CompareOrdinal(id, other?.id);

    public int CompareTo(string? other) => string.CompareOrdinal(id, other);

    /// <returns>The finished text, which the report then keeps.</returns>
    public string GetMessage()
    {
        if (message.Length == 0)
            return "";
        string text = Utils.Localize(message);
        if (text.Contains("[name]"))
            text = text.Replace("[name]", DataStorage.GetNameForID(id), StringComparison.Ordinal);
        if (text.Contains("[target]"))
            text = text.Replace("[target]", DataStorage.GetNameForID(target), StringComparison.Ordinal);
        return message = reporter.Ref() switch
        {
            Pet pet => Utils.LocalizeGenderReplace(text, pet.Gender),
            Villager person => Utils.LocalizeGenderReplace(text, person.Gender),
            _ => text,
        };
    }
}
