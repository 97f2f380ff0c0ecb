using Engine;

// State of the current plan. All of it is cleared when the plan ends. A thing that is gone reads as null.
public abstract partial class AbstractVillager
{
    private InteractiveObject? _planObject, _currentObject;

    /// <summary>The object in use. It is reserved through its list of users.</summary>
    public InteractiveObject? currentObject
    {
        get => _currentObject.Ref();
        set => _currentObject = value;
    }

    /// <summary>Prop that the plan switches.</summary>
    public string planProp = "";

    /// <summary>The room that the plan works in.</summary>
    public Room? planRoom { get => field.Ref(); set; }

    /// <summary>The bathroom that they were last sent to. They may fetch tools from another room first.</summary>
    internal Room? BathroomToRepair { get; set; }

    /// <summary>Seat taken on the plan's object; -1 for none.</summary>
    public int planSeat = -1;

    /// <summary>Furniture hidden from the map while the plan runs.</summary>
    public InteractiveObject? hiddenObject { get => field.Ref(); set; }

    /// <summary>The reserved place: a slot name, or object and seat.</summary>
    public string currentSemaphore = "";

    /// <summary>Scratch counter for the current step.</summary>
    public int tempCounter;

    /// <summary>The player has given this character a plan since the house was opened. It stays set when that plan has ended.</summary>
    public bool userActivatedPlan;

    /// <summary>The player has dropped this character on something, and it hasn't chosen anything by itself since.</summary>
    public bool IsDoingAsTold { get; private set; }

    /// <summary>The object that the steps go to, sit on and switch.</summary>
    public InteractiveObject? planObject
    {
        get => _planObject.Ref();
        set => _planObject = value;
    }

    public InteractiveObject? PlanObject
    {
        get => planObject;
        set => planObject = value;
    }

    public InteractiveObject? GetCurrentObject => currentObject;

    /// <summary>The plan had an object, which has been stored, sold, cleaned up or destroyed since.</summary>
    private bool HasLostPlanObject =>
        (_planObject is not null && planObject is null) || (_currentObject is not null && currentObject is null);

    public bool IsDoingUserPlan() => userActivatedPlan;
}
