// Places that only one character can use at a time: a seat, a desk, a shower.
public abstract partial class AbstractVillager
{
    public string GetCurrentSemaphoreId() => currentSemaphore;

    /// <summary>Records a place that other code has reserved.</summary>
    public void SetCurrentSemaphoreId(string semaId) => currentSemaphore = semaId;

    /// <param name="semaId">A place's name; "planObject" for any free seat of the plan's object.</param>
    public void OccupySemaphore(string semaId)
    {
        if (currentSemaphore.Length > 0)
            DebugTool.Log($"Already occuping semaphore {semaId} {currentSemaphore} {Identifier}");
        if (semaId is "Toilet" or "Shower" or "Sink" && planRoom is { } room)
        {
            currentSemaphore = semaId;
            room.HandleObjectSemaphore(semaId, semaId, this);
            return;
        }

        if (semaId == "planObject")
        {
            if (planObject is { } piece)
                TakeSeat(piece);
            return;
        }

        currentSemaphore = semaId;
        EventManager.Game.OnOccupySemaphore(semaId, Identifier);
    }

    public void ReleaseSemaphore()
    {
        currentSemaphore = "";
        EventManager.Game.OnReleaseSemaphore(Identifier);
    }

    [PlanStep("occupy semaphore")]
    public void UpdateOccupySemaphore()
    {
        OccupySemaphore(CurrentStep!.data.miscStr);
        StepFinished();
    }

    [PlanStep("release semaphore")]
    public void UpdateReleaseSemaphore()
    {
        ReleaseSemaphore();
        StepFinished();
    }

    private void TakeSeat(InteractiveObject piece)
    {
        // The seat that goes with their name may be free by now. They don't keep two.
        piece.HandleReleaseSemaphore(Identifier);
        int seat = FurnitureOnMapManager.Instance.FindPeepSlot(piece, this);
        if (seat < 0)
        {
            this.GiveWay();
            return;
        }

        planSeat = seat;
        piece.HandleOccupySemaphore($"Seat{seat}", Identifier);
        currentSemaphore = $"{piece.Identifier}Seat{seat}";
    }
}
