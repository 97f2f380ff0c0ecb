// What the running plan works with. Its end clears all of it.
public abstract partial class AbstractVillager
{
    /// <summary>The object in use. Its list of users is what keeps it for this person.</summary>
    public InteractiveObject? currentObject;

    /// <summary>Prop that the plan switches.</summary>
    public string planProp = "";

    /// <summary>The room that the plan works in.</summary>
    public Room? planRoom;

    /// <summary>Seat taken on the plan's object; -1 for none.</summary>
    public int planSeat = -1;

    /// <summary>Furniture that was taken off the map while the plan runs.</summary>
    public InteractiveObject? hiddenObject;

    /// <summary>The place that it holds somewhere: a slot's name, or object and seat.</summary>
    public string currentSemaphore = "";

    /// <summary>Counts for the current step.</summary>
    public int tempCounter;

    /// <summary>The player gave it something to do.</summary>
    public bool userActivatedPlan;

    /// <summary>The object that the steps go to, sit on and switch.</summary>
    public InteractiveObject? planObject;

    public InteractiveObject? PlanObject
    {
        get => planObject;
        set => planObject = value;
    }

    public InteractiveObject? GetCurrentObject => currentObject;

    public bool IsDoingUserPlan() => userActivatedPlan;
}
