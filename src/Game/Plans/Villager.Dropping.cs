public partial class Villager
{
    /// <summary>Lets go of all that is carried.</summary>
    [PlanStep("drop")]
    public void UpdateDrop()
    {
        foreach (string id in GetCarryingObjectIds())
            SetCarrying(id, destroy: true, checkForExisting: false, "");
        if (CurrentStep is { action: "drop" })
            StepFinished(false);
    }
}
