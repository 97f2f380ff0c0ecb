/// <summary>An event that happens to the household, with the persons and the outcome that were last drawn for it. Not saved.</summary>
public sealed class IslandEventDefinition(
    string _id,
    string _type,
    IslandEventDefinition.CanFire _can,
    ImpactGame _imp,
    IslandEventDefinition.TargetVillager _vil,
    IslandEventDefinition.TargetVillager? _vil2)
{
    public const string Popup = "", Email = "EMAIL", Phone = "PHONE";

    public readonly string id = _id;

    /// <summary><see cref="Popup"/>, <see cref="Email"/> or <see cref="Phone"/>.</summary>
    public readonly string eventType = _type;

    /// <summary>Whether it may happen now. Each call draws the outcome anew.</summary>
    public readonly CanFire canFire = _can;

    public readonly ImpactGame impactGame = _imp;
    public readonly TargetVillager getVillager = _vil;
    public readonly TargetVillager? getVillager2 = _vil2;

    /// <summary>For the developers' console; few events give one.</summary>
    public string failReason = "";

    public Villager? villager, villager2;

    /// <summary>Who has opened the e-mail. The player may answer long after that person has left the desk.</summary>
    public Villager? reader;

    public Pet? pet;
    public bool dualOption;

    /// <summary>The amount that the texts show for "[award]".</summary>
    public int reward;

    /// <summary>Which outcome the first answer has; 0 for the plain one.</summary>
    public int resultOption;

    public delegate bool CanFire();

    public delegate Villager? TargetVillager();

    /// <summary>Its texts while a window shows it, else null. They keep the names of persons who are gone before the answer.</summary>
    public EventText? Shown { get; set; }

    public void Reset()
    {
        reward = 0;
        villager = null;
        pet = null;
    }
}
