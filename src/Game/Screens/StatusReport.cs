/// <summary>A line that a person or an object wants to see on the screen.</summary>
public partial class StatusReport : ISaveObjectListObject, IComparable<StatusReport>, IComparable<string>
{
    /// <summary>Whom it concerns. A new report takes the place of an older one with the same id.</summary>
    public string id = "";
    public string target = "";
    public string message = "";
    public bool important;
    public AbstractVillager? reporter;
    public int listIndex = -1;

    public StatusReport()
    {
    }

    public StatusReport(string id, string target, string message, bool important, AbstractVillager? villager)
    {
        this.id = id;
        this.target = target;
        this.message = message;
        this.important = important;
        reporter = villager;
    }

    public StatusReport(string id, string target, string message, AbstractVillager? villager) : this(id, target, message, false, villager)
    {
    }

    public StatusReport(string id, string message, bool important, AbstractVillager? villager) : this(id, "", message, important, villager)
    {
    }

    public StatusReport(string id, string message, AbstractVillager? villager) : this(id, "", message, false, villager)
    {
    }

    public StatusReport(string id, bool important, AbstractVillager? villager) : this(id, "", "", important, villager)
    {
    }

    public StatusReport(string id, AbstractVillager? villager) : this(id, "", "", false, villager)
    {
    }

    /// <summary>Game time at which it came on screen.</summary>
    public DateTime Started { get; private set; }

    public int index => listIndex;

    public void SetStarted() => Started = GameSystem.GetGameDateTime();

    public void SetIndex(int index) => listIndex = index;

    public int CompareTo(StatusReport? other) => string.CompareOrdinal(id, other?.id);

    public int CompareTo(string? other) => string.CompareOrdinal(id, other);
}
